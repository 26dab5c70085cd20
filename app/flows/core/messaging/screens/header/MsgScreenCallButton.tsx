/*
 * Shows the button at the side of a conversation's header that leads into a voice room. Live rooms
 * of the group come first, then a friend's joinable room, and both show a Join badge. Otherwise a
 * plain icon button rings the friend or opens the group's rooms.
 */
import { CoreButtonBadge } from "@/componentsCore/buttons/CoreButtonBadge";
import { CoreButtonIcon } from "@/componentsCore/buttons/CoreButtonIcon";
import { useLiveRoomsWithInvitedGroup } from "@/flows/core/room/useLiveRoomsWithInvitedGroup";
import { dispatch, request } from "@/requests/request";
import { useIsInRoom } from "@/roomEngine/isInRoomAtom";
import { navigate } from "@/routes/navigationService";
import { staticTr, t } from "@/translation/tr";
import { canCallFriend } from "@/utils/onlineStatus";
import { useFriendBySelectedGroupOrId } from "../../useFriendBySelectedGroupOrId";
import { useGroupmatesQuery } from "../../useGroupmatesQuery";
import { useSelectedMsgsGroup } from "../../useSelectedMsgsGroup";

/**
 * The group id is null because this room is meant for the friend alone; groups go through the
 * GROUP_ROOMS screen instead.
 */
const ring = (friendId: number) =>
  dispatch(
    request("room/createRoomAndRing", {
      userJourney: [{ view: "MsgHeader", action: { type: "tapRing" } }],
      friendId,
      groupId: null,
      source: "FRIENDS_MESSAGING_CALL_BUTTON",
    }),
  );

/** Joins the open room of this friend or group, or starts a new one. */
export const MsgScreenCallButton = () => {
  const isInRoom = useIsInRoom();
  const { friend } = useFriendBySelectedGroupOrId();
  const { group } = useSelectedMsgsGroup();
  const { groupmates } = useGroupmatesQuery({ groupId: group?.id, fetchPolicy: "cache-first" });
  const { rooms } = useLiveRoomsWithInvitedGroup(group?.id);
  const look = { variant: "live", icon: "game", label: staticTr(t("Join")) } as const;

  // Checked before the friend, so a live room that the group is invited to wins over the friend's
  // own. The hooks stay above this return, as React needs them on each render.
  if (group && rooms.length > 0)
    return (
      <CoreButtonBadge
        {...look}
        counter={rooms.length}
        onPress={() => navigate("GROUP_ROOMS", { groupId: group.id })}
      />
    );
  // Joining is blocked while the user is in a room.
  if (friend?.joinableRoom)
    return (
      <CoreButtonBadge
        {...look}
        disabled={isInRoom}
        onPress={() =>
          dispatch(request("room/handleJoinRoom", { friendId: friend.id, source: "MESSAGING_HEADER" }))
        }
      />
    );

  // A conversation of two friends is also a group, of type FRIEND. While its friend is not loaded,
  // this test keeps the button disabled.
  const isOwnGroup = group !== undefined && group.type !== "FRIEND";
  // A friend needs a suitable status and must not be in the REQUEST_RECEIVER state. A group needs
  // at least one other member, so a user alone in a group can't press the button.
  const canCall = friend
    ? canCallFriend(friend.status) && friend.friendshipStatus !== "REQUEST_RECEIVER"
    : isOwnGroup && groupmates.length > 0;
  const call = () => {
    if (friend) ring(friend.id);
    else if (group) navigate("GROUP_ROOMS", { groupId: group.id });
  };
  return (
    <CoreButtonIcon
      variant="cta"
      icon="game"
      accessibilityLabel={friend ? staticTr(t("Start Voice Chat")) : staticTr(t("Rooms"))}
      disabled={!canCall}
      onPress={call}
    />
  );
};
