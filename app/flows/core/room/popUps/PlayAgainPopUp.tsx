import { useMemo, useState } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { PlioAvatar } from "@/components/avatar/PlioAvatar";
import { PlioText } from "@/components/PlioText";
import { rel } from "@/components/tokens/sizes";
import { TouchableOpacity } from "@/components/touch/touchables";
import { Checkbox } from "@/componentsCore/inputs/Checkbox";
import { CorePopUp } from "@/componentsCore/popUp/CorePopUp";
import { getCacheListKey } from "@/graphql/cache/getCacheListKey";
import type {
  RoomHistoryUserConnectionFragment,
  RoomHistoryUserFragment,
} from "@/graphql/documents.generated";
import { useFriendsAndGroupsQuery } from "@/graphql/queries/useFriendsAndGroupsQuery";
import { dispatch, request } from "@/requests/request";
import { useParams } from "@/routes/useParams";
import { useTypedSelector } from "@/store/useTypedSelector";
import { skipTr, staticTr, t } from "@/translation/tr";
import { hp } from "@/utils/screenPercentages";
import { formatUsernamesString } from "../screens/rooms/formatUsernamesString";
import { useRoomHistoryDetailsQuery } from "../screens/rooms/useRoomHistoryDetailsQuery";

type Person = { user: RoomHistoryUserFragment; wasThere: boolean };

const toPerson = ({ user, status }: RoomHistoryUserConnectionFragment): Person[] =>
  user ? [{ user, wasThere: status !== "INVITED" }] : [];

const nameOf = ({ userProfileEditable }: RoomHistoryUserFragment) => userProfileEditable?.displayName ?? "";

/** The other people of a room, as friends and strangers. Friends who came to the room are listed first. */
const usePeople = (roomId: number) => {
  const ownId = useTypedSelector(({ appUser }) => appUser.id);
  const { room } = useRoomHistoryDetailsQuery({ roomId, fetchPolicy: "cache-first" });
  const { friends, isKnown } = useFriendsAndGroupsQuery({ fetchPolicy: "cache-and-network" });
  return useMemo(() => {
    const friendIds = new Set(
      friends.filter(({ friendshipStatus }) => friendshipStatus === "FRIEND").map(({ id }) => id),
    );
    const others = (room?.users.nodes ?? []).flatMap(toPerson).filter(({ user }) => user.id !== ownId);
    return {
      friends: others
        .filter(({ user }) => friendIds.has(user.id))
        .toSorted((a, b) => Number(b.wasThere) - Number(a.wasThere)),
      strangers: isKnown ? others.filter(({ user }) => !friendIds.has(user.id)) : [],
    };
  }, [friends, isKnown, ownId, room]);
};

/** Selects everybody who was there. The user's changes are kept as long as the list has the same people. */
const useSelection = (people: Person[]) => {
  const listed = people.map(({ user }) => user.id).join();
  const preselect = () => ({
    listed,
    ids: people.filter(({ wasThere }) => wasThere).map(({ user }) => user.id),
  });
  const [selection, setSelection] = useState(preselect);
  const current = selection.listed === listed ? selection : preselect();
  if (current !== selection) setSelection(current);

  const toggle = (id: number) =>
    setSelection(({ ids }) => ({
      listed,
      ids: ids.includes(id) ? ids.filter((each) => each !== id) : [...ids, id],
    }));
  return { ids: current.ids, toggle };
};

const startRoom = (inviteUserIds: number[]) =>
  dispatch(
    request("room/createRoomAndInvite", {
      userJourney: [{ view: "PlayAgainPopUp", action: { type: "tapStartRoom" } }],
      source: "PLAY_AGAIN_SHEET",
      inviteUserIds,
    }),
  );

type FriendRowProps = { user: RoomHistoryUserFragment; isSelected: boolean; onPress: () => void };

const FriendRow = ({ user, isSelected, onPress }: FriendRowProps) => (
  <TouchableOpacity
    accessibilityRole="checkbox"
    accessibilityLabel={nameOf(user)}
    aria-checked={isSelected}
    onPress={onPress}
    style={styles.row}
  >
    <PlioAvatar avatar={user.userProfileEditable?.avatar} size={rel(40)} />
    <PlioText type="helperBold" colorType="light" numberOfLines={1} customStyle={styles.name}>
      {skipTr(nameOf(user))}
    </PlioText>
    <Checkbox checked={isSelected} />
  </TouchableOpacity>
);

/** Starts a new room with the friends from an old one. */
export const PlayAgainPopUp = () => {
  const { roomId } = useParams("PLAY_AGAIN_POP_UP");
  const { friends, strangers } = usePeople(roomId);
  const { ids, toggle } = useSelection(friends);
  const nonFriendNamesString = formatUsernamesString(strangers.map(({ user }) => nameOf(user))) ?? "";

  return (
    <CorePopUp
      heading={staticTr(t("Play Together Again!"))}
      subheading={staticTr(t("Select the friends you want to include and start a new room together 🥳"))}
      helperText={
        strangers.length > 0
          ? staticTr(
              t(
                "{0, plural, one {{nonFriendNamesString} is not your friend. You can only invite friends to your room!} two {{nonFriendNamesString} are not your friends. You can only invite friends to your room!} few {{nonFriendNamesString} are not your friends. You can only invite friends to your room!} many {{nonFriendNamesString} are not your friends. You can only invite friends to your room!} other {{nonFriendNamesString} are not your friends. You can only invite friends to your room!}}",
                { 0: strangers.length, nonFriendNamesString },
              ),
            )
          : undefined
      }
      buttons={[
        {
          type: "primary",
          variant: "cta",
          label: staticTr(t("Start Room")),
          disabled: ids.length === 0,
          onPress: () => startRoom(ids),
        },
      ]}
    >
      {friends.length > 0 && (
        <ScrollView nestedScrollEnabled style={styles.list}>
          {friends.map(({ user }) => (
            <FriendRow
              key={getCacheListKey(user)}
              user={user}
              isSelected={ids.includes(user.id)}
              onPress={() => toggle(user.id)}
            />
          ))}
        </ScrollView>
      )}
    </CorePopUp>
  );
};

const styles = StyleSheet.create({
  list: { maxHeight: hp(30) },
  row: { height: rel(64), flexDirection: "row", alignItems: "center", gap: rel(12) },
  name: { flex: 1 },
});
