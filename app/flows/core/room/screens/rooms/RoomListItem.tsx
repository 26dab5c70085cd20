/*
 * Draws one room as a card of fixed height and decides what a tap on it does. The room and the
 * screen it is listed on go from RoomListItem to openRoom, which either sends a join request or
 * navigates to the details. The height and gap constants are shared with the list layout, so the
 * lists can compute positions without measuring cards.
 */
import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { CoreAnimatedLiveBackground } from "@/components/icons/CoreAnimatedLiveBackground";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { innerActions } from "@/components/touch/innerActions";
import { TouchableOpacity } from "@/components/touch/touchables";
import { CoreButtonIcon } from "@/componentsCore/buttons/CoreButtonIcon";
import { dispatch, request } from "@/requests/request";
import { navigate } from "@/routes/navigationService";
import { useTypedSelector } from "@/store/useTypedSelector";
import { staticTr, t } from "@/translation/tr";
import { formatUsernamesString } from "./formatUsernamesString";
import { RoomInfo } from "./RoomInfo";
import { shouldShowPlayAgain, type ListedRoom } from "./roomLists";

/**
 * The card style and getItemLayout must both use this height, or the list would compute wrong
 * positions.
 */
const ROOM_LIST_ITEM_HEIGHT = rel(132);
export const ROOM_GAP = rel(16);

/**
 * Each earlier row takes its height plus one gap, so before scaling the row at index 2 starts at
 * (132 + 16) * 2 = 296. This holds only while the lists use separators of exactly ROOM_GAP.
 */
export const getItemLayout = (_data: unknown, index: number) => ({
  length: ROOM_LIST_ITEM_HEIGHT,
  offset: (ROOM_LIST_ITEM_HEIGHT + ROOM_GAP) * index,
  index,
});

type RoomListItemProps = { room: ListedRoom; screen: "history" | "groupRooms" };

/** Joins an open room. If the room has ended or the user has left it, opens its details. */
const openRoom = ({ room, screen }: RoomListItemProps, ownId: number | null) => {
  const { id: roomId, endedAt, users, joinableThroughFriendIds = [] } = room;
  // Takes either a room or a friend as the way in, and the source tells the request which kind of
  // row was tapped.
  const join = (way: { roomId: number } | { friendId: number }, source: string) =>
    dispatch(request("room/handleJoinRoom", { ...way, source }));

  // Comes before the other checks, so in a group's list neither the user's status nor endedAt is
  // looked at.
  if (screen === "groupRooms") return join({ roomId }, "ROOMS_LIST_GROUP");
  const ownStatus = users.nodes.find(({ user }) => user?.id === ownId)?.status;
  // The user can still get back into a live room they left, through the rejoin button on the
  // details screen.
  if (endedAt || ownStatus === "GONE_LEFT") return navigate("ROOM_HISTORY_DETAILS", { roomId });
  // Only the first friend is used: with the ids 12 and 40 the request names friend 12. Comparing
  // with undefined rather than testing for truth means that only a missing id falls back to
  // joining by room id.
  const [friendId] = joinableThroughFriendIds;
  if (friendId === undefined) return join({ roomId }, "ROOMS_LIST_OTHER");
  return join({ friendId }, "ROOMS_LIST_UNLOCKED_FRIENDS");
};

/**
 * memo skips a render when the list passes the same room object and screen again; a change of the
 * user's id in the store still gets through.
 */
export const RoomListItem = memo(function RoomListItem({ room, screen }: RoomListItemProps) {
  const ownId = useTypedSelector(({ appUser }) => appUser.id);
  const canPlayAgain = shouldShowPlayAgain(room, ownId);
  // One object serves both the inner action of the card and the visible button, so their label and
  // effect cannot drift apart.
  const playAgain = {
    label: staticTr(t("Play Again")),
    onPress: () => navigate("PLAY_AGAIN_POP_UP", { roomId: room.id }),
  };
  // An empty array disappears in flatMap, so the user, missing users and people without a display
  // name leave no gaps in the label.
  const others = room.users.nodes.flatMap(({ user }) =>
    user && user.id !== ownId ? (user.userProfileEditable?.displayName ?? []) : [],
  );
  return (
    <TouchableOpacity
      accessibilityRole="button"
      {...innerActions(canPlayAgain ? [playAgain] : [])}
      onPress={() => openRoom({ room, screen }, ownId)}
      style={styles.card}
    >
      {!room.endedAt && <CoreAnimatedLiveBackground big />}
      <View style={styles.info}>
        <RoomInfo room={room} />
      </View>
      {canPlayAgain && (
        <CoreButtonIcon
          variant="cta"
          icon="game"
          accessibilityLabel={[playAgain.label, formatUsernamesString(others)].filter(Boolean).join(", ")}
          onPress={playAgain.onPress}
        />
      )}
    </TouchableOpacity>
  );
});

/**
 * Hiding the overflow clips the animated background of a live room to the rounded corners.
 */
const styles = StyleSheet.create({
  card: {
    height: ROOM_LIST_ITEM_HEIGHT,
    flexDirection: "row",
    alignItems: "center",
    gap: rel(8),
    marginHorizontal: rel(16),
    paddingHorizontal: rel(16),
    borderRadius: rel(16),
    backgroundColor: palette.plum80,
    overflow: "hidden",
  },
  info: { flex: 1 },
});
