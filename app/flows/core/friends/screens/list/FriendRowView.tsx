/*
 * Draws one friend in the list, with a message preview, the time of the newest message and a badge
 * for what matters most about that friend. `canJoin` decides both whether the badge offers to join
 * and whether the row has a join action, so the two cannot disagree. Pressing the row opens the
 * conversation, and both ways of joining dispatch the same request.
 */
import { memo } from "react";
import { CoreButtonBadge } from "@/componentsCore/buttons/CoreButtonBadge";
import { CoreUserListRow } from "@/componentsCore/rows/CoreUserListRow";
import { useMsgPreview } from "@/flows/core/messaging/useMsgPreview";
import { useOpenConversation } from "@/flows/core/messaging/useOpenConversation";
import { humanizedTimeSinceNow } from "@/flows/core/room/humanizedTimeSinceNow";
import type { FriendRecord } from "@/graphql/queries/mapFriend";
import { dispatch, request } from "@/requests/request";
import { useTypedSelector } from "@/store/useTypedSelector";
import { skipTr, staticTr, t } from "@/translation/tr";
import { useUpdateFriendMutation } from "../../useUpdateFriendMutation";
import { MsgBadge } from "./MsgBadge";

const joinRoom = ({ id }: FriendRecord) =>
  dispatch(request("room/handleJoinRoom", { friendId: id, source: "FRIENDS_ROW" }));

/**
 * Somebody whose request is still unanswered cannot be joined, even in an open room. A room with
 * an `endedAt` does not count either.
 */
const canJoin = ({ friendshipStatus, joinableRoom }: FriendRecord) =>
  friendshipStatus !== "REQUEST_RECEIVER" && Boolean(joinableRoom && !joinableRoom.endedAt);

/**
 * The first match wins: request, room, unseen messages, new friend. A new friend in an open room
 * with 3 unseen messages shows "Join", and "3" once the room has ended.
 */
const RowBadge = ({ friend }: { friend: FriendRecord }) => {
  const { friendshipStatus, group, isNewFriend } = friend;
  if (friendshipStatus === "REQUEST_RECEIVER")
    return <MsgBadge variant="default" roundness="subtle" label={staticTr(t("Accept?"))} />;
  if (canJoin(friend))
    return (
      <CoreButtonBadge
        variant="live"
        icon="game"
        label={staticTr(t("Join"))}
        accessibilityLabel={[staticTr(t("Join")), friend.displayName].filter(Boolean).join(", ")}
        onPress={() => joinRoom(friend)}
      />
    );
  // A count of 0 is falsy, so the check falls through to "New" and no badge with a zero appears.
  if (group?.unseenMsgsCount)
    return <MsgBadge variant="default" roundness="big" label={group.unseenMsgsCount} />;
  if (isNewFriend) return <MsgBadge variant="default" roundness="subtle" label={staticTr(t("New"))} />;
  return null;
};

export const FriendRowView = memo(function FriendRowView({ friend }: { friend: FriendRecord }) {
  const { id, displayName, avatar, status, joinableRoom, groupId, group, isNewFriend } = friend;
  const preview = useMsgPreview({ groupId });
  const { markFriendAsNotNew } = useUpdateFriendMutation();
  const openConversation = useOpenConversation();
  const timeZone = useTypedSelector(({ device }) => device.timeZone);
  // Undefined when there is no group or it has no messages, and then the row shows no time.
  const newestMessageAt = group?.groupMsgs.nodes[0]?.createdAt;

  const open = () => {
    // Marked before the conversation opens, and not awaited, so opening does not depend on the
    // reply.
    if (isNewFriend) markFriendAsNotNew(id);
    openConversation({ selectedGroupId: groupId, friendId: id });
  };

  return (
    <CoreUserListRow
      avatar={{ avatar, onlineStatus: status, joinable: Boolean(joinableRoom) }}
      name={skipTr(displayName ?? "")}
      subtitle={preview}
      rightContent={{
        top: newestMessageAt && humanizedTimeSinceNow(newestMessageAt, timeZone),
        bottom: <RowBadge friend={friend} />,
      }}
      actions={canJoin(friend) ? [{ label: staticTr(t("Join")), onPress: () => joinRoom(friend) }] : []}
      greyedOut={status === "INACTIVE"}
      onPress={open}
    />
  );
});
