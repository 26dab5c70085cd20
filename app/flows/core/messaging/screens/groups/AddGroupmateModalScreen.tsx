import { useState } from "react";
import { FlatList, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { CoreIcon } from "@/components/icons/CoreIcon";
import { PlioText } from "@/components/PlioText";
import { rel } from "@/components/tokens/sizes";
import { CoreUserListRow } from "@/componentsCore/rows/CoreUserListRow";
import { ModalView } from "@/componentsCore/sheets/ModalView";
import { ShareRowMsg } from "@/flows/core/friends/share/ShareRowMsg";
import { useTrackShareOpened } from "@/flows/core/friends/share/useTrackShareOpened";
import { getCacheListKey } from "@/graphql/cache/getCacheListKey";
import type { FriendRecord } from "@/graphql/queries/mapFriend";
import { useFriendsAndGroupsQuery } from "@/graphql/queries/useFriendsAndGroupsQuery";
import { useParams } from "@/routes/useParams";
import { skipTr, staticTr, t } from "@/translation/tr";
import { compareFriendsForSort } from "@/utils/friendOrder";
import { useGroupmatesQuery } from "../../useGroupmatesQuery";
import { useGroupQuery } from "../../useGroupQuery";
import { useAddUsersToGroupMutation } from "./useAddUsersToGroupMutation";
import { useGroupShareInfo } from "./useGroupShareInfo";

type FriendRowProps = { friend: FriendRecord; isInvited: boolean; onInvite: () => void };

const FriendRow = ({ friend, isInvited, onInvite }: FriendRowProps) => (
  <CoreUserListRow
    avatar={{ avatar: friend.avatar, onlineStatus: friend.status }}
    name={skipTr(friend.displayName ?? "")}
    afterName={
      isInvited && (
        <View style={styles.invited}>
          <CoreIcon icon="checkmark" size={rel(12)} color="lilac" />
          <PlioText type="micro" color="lilac">
            {staticTr(t("Invited"))}
          </PlioText>
        </View>
      )
    }
    rightContent={<CoreIcon icon={isInvited ? "friended" : "invite"} color={isInvited ? "lilac" : "white"} />}
    disabled={isInvited}
    onPress={onInvite}
  />
);

/** Lets the user add friends to a group, or share its link. */
export const AddGroupmateModalScreen = () => {
  const { groupId, source } = useParams("ADD_GROUPMATE");
  const { group } = useGroupQuery({ id: groupId, fetchPolicy: "cache-first" });
  const { groupmates } = useGroupmatesQuery({ groupId: group?.id, fetchPolicy: "cache-first" });
  const { friends } = useFriendsAndGroupsQuery({ fetchPolicy: "cache-first" });
  const [invitedUserIds, setInvitedUserIds] = useState<readonly number[]>([]);
  const { addUsersToGroup } = useAddUsersToGroupMutation();
  const shareInfo = useGroupShareInfo(group, source);
  useTrackShareOpened(shareInfo);
  const { bottom } = useSafeAreaInsets();

  const memberIds = new Set(groupmates.map(({ userId }) => userId));
  const invitable = friends
    .filter(({ friendshipStatus, status }) => friendshipStatus === "FRIEND" && status !== "INACTIVE")
    // Friends who were added just now stay in the list, marked as invited.
    .filter(({ id }) => !memberIds.has(id) || invitedUserIds.includes(id))
    .toSorted(compareFriendsForSort);

  const invite = async (userId: number) => {
    if (!group) return;
    setInvitedUserIds((ids) => [...ids, userId]);
    const isAdded = await addUsersToGroup({ aboutUserIds: [userId], groupId });
    if (!isAdded) setInvitedUserIds((ids) => ids.filter((id) => id !== userId));
  };

  return (
    <ModalView noScroll noSafeBottomOffset>
      <FlatList
        data={invitable}
        extraData={invitedUserIds}
        keyExtractor={getCacheListKey}
        renderItem={({ item }) => (
          <FriendRow
            friend={item}
            isInvited={invitedUserIds.includes(item.id)}
            onInvite={() => void invite(item.id)}
          />
        )}
        showsVerticalScrollIndicator={false}
        style={styles.list}
        contentContainerStyle={[styles.rows, { paddingBottom: bottom }]}
        ListHeaderComponent={
          shareInfo && (
            <View style={styles.share}>
              <ShareRowMsg shareInfo={shareInfo} />
            </View>
          )
        }
      />
    </ModalView>
  );
};

const styles = StyleSheet.create({
  list: { flex: 1 },
  rows: { gap: rel(4) },
  share: { paddingHorizontal: rel(16), paddingBottom: rel(12) },
  invited: { flexDirection: "row", alignItems: "center", gap: rel(2) },
});
