/** Tells phones about changes of the rooms in their lists. */
import { isMember } from "../messages/conversations";
import type { Parts } from "../parts";
import type { Room } from "../state/model";
import { getDuration, getShownStatus } from "./rooms";
import { whenSettled } from "./whenSettled";

const findListeners = ({ rooms, store }: Parts, room: Room): Set<number> => {
  const { id: roomId, invitedGroupIds: groupIds } = room;
  const stays = rooms.getStays(roomId);
  const { friendships, groupUsers } = store.state;
  const others = [
    ...friendships
      .filter(({ userId, status }) => status === "FRIEND" && stays.some((stay) => stay.userId === userId))
      .map(({ aboutUserId }) => aboutUserId),
    ...groupUsers
      .filter((row) => groupIds.includes(row.groupId) && isMember(row))
      .map(({ userId }) => userId),
  ];
  return new Set([
    // A phone lists every room that it hears of, and an unopened room must not appear.
    ...(rooms.isUnopened(room) ? [] : stays.map(({ userId }) => userId)),
    ...others.filter((userId) => !rooms.hasBlocked(roomId, userId)),
  ]);
};

const tell = (parts: Parts, roomId: number) => {
  const { rooms, store, pushes } = parts;
  const room = rooms.find(roomId);
  if (!room) return;
  const { lockStatus, invitedGroupIds } = room;
  const groups = store.state.groups
    .filter(({ id }) => invitedGroupIds.includes(id))
    .map(({ id: groupId, name, emoji }) => ({
      groupId,
      name,
      emoji,
      appId: null,
      userCount: store.state.groupUsers.filter((row) => row.groupId === groupId && isMember(row)).length,
    }));
  const isConcerned = (userId: number) =>
    rooms.getStays(roomId).some((stay) => stay.userId === userId) ||
    store.state.groupUsers.some(
      (row) => row.userId === userId && invitedGroupIds.includes(row.groupId) && isMember(row),
    );
  for (const userId of findListeners(parts, room)) {
    const roommates = rooms
      .getSeenStays(roomId, userId)
      .map((stay) => ({ userId: stay.userId, status: getShownStatus(stay), duration: getDuration(stay) }));
    // Friends outside a locked room do not learn who is in it.
    const people =
      lockStatus === "LOCKED" && !isConcerned(userId) ? { roommates: [], groups: [] } : { roommates, groups };
    const payload = { roomId, endedAt: rooms.getEnd(room, userId), lockStatus, ...people };
    pushes.toUser(userId, [{ pushActionName: "PUSH_ROOM_UPDATED", payload }]);
  }
};

export const startRoomNews = (parts: Parts) => {
  const { find, onChange } = parts.rooms;
  const hasEnded = (roomId: number) => Boolean(find(roomId)?.endedAt);
  // An end is told at once: whoever has just left sees the tabs again, where a badge counts the open rooms.
  onChange((roomId) => {
    if (hasEnded(roomId)) tell(parts, roomId);
  });
  whenSettled(parts.rooms, (roomId) => {
    if (!hasEnded(roomId)) tell(parts, roomId);
  });
};
