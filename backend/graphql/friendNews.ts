/** Tells each phone what has changed about the friends of its user since the last look. */
import type { PushAction } from "../../app/push/intake/pushPayloads";
import type { Parts } from "../parts";
import { getSystemTime } from "../people/systemTime";
import type { Friendship, OnlineStatus } from "../state/model";
import { t } from "../speech/tr";
import type { Context } from "./context";
import { getFriends } from "./friendships";
import { findJoinableRoom } from "./joinableRooms";

const isGone = (status: OnlineStatus) => status === "OFFLINE" || status === "INACTIVE";

/**
 * What was last told is kept in memory by the returned function's closure, so it must be created
 * once and reused: a new one knows nothing and stays silent at its first look.
 */
export const createFriendNews = ({ store, presence, pushes }: Parts) => {
  /** By the friendship's id. */
  const known = new Map<number, { status: OnlineStatus; roomId?: number }>();

  const tellAbout = (
    context: Context,
    { id, aboutUserId, status: friendshipStatus, groupId }: Friendship,
  ) => {
    // The new state is stored before the comparison, so each change is told once. The first look
    // at a friendship only records it.
    const before = known.get(id);
    const status = presence.getStatus(aboutUserId);
    const roomId = findJoinableRoom(context, aboutUserId)?.id;
    known.set(id, { status, roomId });
    if (!before || (before.status === status && before.roomId === roomId)) return;

    const news: PushAction = {
      pushActionName: "PUSH_FRIEND_UPDATED",
      payload: {
        userId: aboutUserId,
        userStatus: status,
        friendshipStatus,
        statusAt: getSystemTime(),
        joinableRoom: roomId === undefined ? null : { id: roomId },
        groupId,
      },
    };
    // Only a step from gone to not gone is announced, such as from `OFFLINE` to `ONLINE`. From
    // `OFFLINE` to `INACTIVE`, or when only the room changes, the phone just gets the news. The
    // announcement carries the same news, so the phone's data is updated either way.
    const friend = store.state.users.find((user) => user.id === aboutUserId);
    // No announcement for residents, who come and go all day.
    if (!friend || friend.isResident || !isGone(before.status) || isGone(status))
      pushes.toUser(context.me.id, [news]);
    else
      pushes.announce(
        context.me.id,
        {
          setting: "notificationFriendOnline",
          title: friend.displayName ?? "",
          body: t("is online 👋"),
          from: friend,
          collapseKey: `FRIEND_CAME_ONLINE:userId=${friend.id}`,
        },
        [news],
      );
  };

  return (context: Context) => {
    for (const row of getFriends(context, context.me.id)) tellAbout(context, row);
  };
};
