import { StackActions, useNavigation, useRoute } from "@react-navigation/native";
import { useEffect, useState } from "react";
import { useFriendsAndGroupsQuery } from "@/graphql/queries/useFriendsAndGroupsQuery";
import { change, dispatch } from "@/requests/request";
import { closeRoute, dispatch as dispatchToNavigator, navigate } from "@/routes/navigationService";
import { useParams } from "@/routes/useParams";
import { staticTr, t } from "@/translation/tr";
import { useGroupQuery } from "../../useGroupQuery";
import { getRandomGroupEmoji } from "../emojiPicker/emojisByCategory";
import { GroupForm } from "./GroupForm";
import { useCreateGroupMutation } from "./useCreateGroupMutation";
import { useUpdateGroupInfoMutation } from "./useUpdateGroupInfoMutation";

const openNewGroup = (groupId: number) => {
  dispatch(change("friends/selectMsgsGroup", { groupId, friendId: null }));
  dispatchToNavigator(StackActions.popToTop());
  navigate("MSG", { screen: "MSG_SCREEN" });
  navigate("ADD_GROUPMATE", { groupId, source: "NEW_CHAT_NEW_GROUP_ADD_MEMBERS" });
};

const NewGroup = () => {
  const { key } = useRoute();
  const navigation = useNavigation();
  const [name, setName] = useState("");
  const [emoji, setEmoji] = useState(getRandomGroupEmoji);
  const { createGroup, createGroupLoading } = useCreateGroupMutation();

  const submit = async () => {
    // A second tap while the screen is closing would create a second group.
    if (!navigation.isFocused()) return;
    const group = await createGroup({ name, emoji });
    if (group === false) return;
    // If the user has left the screen meanwhile, the group only appears in the list.
    if (!navigation.isFocused()) return closeRoute(key);
    if (group) return openNewGroup(group.id);
    useFriendsAndGroupsQuery.refetch({});
    dispatchToNavigator(StackActions.popToTop());
  };

  return (
    <GroupForm
      name={name}
      emoji={emoji}
      onChangeName={setName}
      onPickEmoji={setEmoji}
      onSubmit={submit}
      isSaving={createGroupLoading}
    />
  );
};

/** The typed name stays even if another member renames the group meanwhile. A new icon is saved at once. */
const KnownGroup = ({ groupId }: { groupId: number }) => {
  const { key } = useRoute();
  const navigation = useNavigation();
  const { group } = useGroupQuery({ id: groupId, fetchPolicy: "cache-first" });
  const [typedName, setTypedName] = useState<string>();
  const [pickedEmoji, setPickedEmoji] = useState<string>();
  const { updateGroupInfo: updateName, updateGroupInfoLoading } = useUpdateGroupInfoMutation();
  const { updateGroupInfo: updateEmoji } = useUpdateGroupInfoMutation();
  const name = typedName ?? group?.name ?? "";

  const isKnown = group !== undefined;
  useEffect(() => {
    if (isKnown) navigation.setOptions({ headerTitle: staticTr(t("Edit Group")) } as object);
  }, [isKnown, navigation]);

  const submit = async () => {
    if (await updateName({ groupId, name })) closeRoute(key);
  };
  const pickEmoji = async (emoji: string) => {
    setPickedEmoji(emoji);
    await updateEmoji({ groupId, emoji });
    // The answer is here: from now on the group's own icon shows, unless a later choice is still being saved.
    setPickedEmoji((latest) => (latest === emoji ? undefined : latest));
  };

  return (
    <GroupForm
      name={name}
      savedName={group?.name}
      emoji={pickedEmoji ?? group?.emoji}
      onChangeName={setTypedName}
      onPickEmoji={pickEmoji}
      onSubmit={submit}
      isSaving={updateGroupInfoLoading}
    />
  );
};

export const CreateGroupScreen = () => {
  const { editGroupId } = useParams("CREATE_GROUP") ?? {};
  return editGroupId ? <KnownGroup groupId={editGroupId} /> : <NewGroup />;
};
