/** Which rooms a user may enter. */
import { hasBeenInside } from "../rooms/rooms";
import type { Room } from "../state/model";
import type { Context } from "./context";
import { findFriendship } from "./friendships";
import { getOwnGroups, isGroupMember } from "./groupMembers";

export const hasStay = ({ parts, me }: Context, room: Room) =>
  parts.rooms.getStays(room.id).some(({ userId }) => userId === me.id);

/**
 * Invited people may enter, and everybody who has the link. Friends and groupmates may, too, while the room is
 * unlocked. Nobody may if they have blocked somebody inside, or the other way round.
 */
export const mayEnter = (context: Context, room: Room, hasLink = false) => {
  const { parts, me } = context;
  if (parts.rooms.hasBlocked(room.id, me.id)) return false;
  const isInvited = room.invitedGroupIds.some((groupId) => isGroupMember(context, groupId, me.id));
  if (hasLink || isInvited || hasStay(context, room)) return true;
  if (room.lockStatus === "LOCKED") return false;
  const isGroupmate = (userId: number) =>
    getOwnGroups(context).some(({ id }) => isGroupMember(context, id, userId));
  return parts.rooms
    .getStays(room.id)
    .some(
      ({ userId, status }) =>
        status === "IN_ROOM" &&
        (findFriendship(context, me.id, userId)?.status === "FRIEND" || isGroupmate(userId)),
    );
};

export const findJoinableRoom = (context: Context, userId: number): Room | null => {
  const room = context.parts.rooms.getCurrent(userId);
  return room && mayEnter(context, room) ? room : null;
};

/** Counts the rooms in which the user has met somebody. */
export const countRooms = ({ parts: { rooms }, me }: Context, type?: Room["type"]) =>
  rooms
    .getStaysOf(me.id)
    .filter(
      (own) =>
        hasBeenInside(own) &&
        (!type || rooms.find(own.roomId)?.type === type) &&
        rooms.getStays(own.roomId).some((stay) => stay.userId !== me.id && hasBeenInside(stay)),
    ).length;

/** The room is named by one of these. */
type Target = { pLinkKey?: string | null; pFriendId?: number | null; pRoomId?: number | null };

const findRoom = (context: Context, { pLinkKey, pFriendId, pRoomId }: Target) => {
  const { rooms, store } = context.parts;
  if (pLinkKey) return store.state.rooms.find(({ linkKey }) => linkKey === pLinkKey);
  if (pRoomId) return rooms.find(pRoomId);
  // Strangers do not learn whether somebody is in a room.
  const isFriend = pFriendId && findFriendship(context, context.me.id, pFriendId)?.status === "FRIEND";
  return isFriend ? rooms.getCurrent(pFriendId) : undefined;
};

/** The room, if the user may know of it, and the reason why they cannot enter. */
export const lookForRoom = (
  context: Context,
  target: Target,
): { room?: Room; obstacle?: "ENDED" | "FULL" | "LOCKED" } => {
  const { parts, me } = context;
  const room = findRoom(context, target);
  const hasLink = !!target.pLinkKey;
  if (!room) return { obstacle: "ENDED" };
  if (room.endedAt) return { obstacle: "ENDED", ...((hasLink || hasStay(context, room)) && { room }) };
  if (!mayEnter(context, room, hasLink)) return { obstacle: "LOCKED" };
  const isFull = parts.rooms.isFull(room.id) && parts.rooms.getCurrent(me.id) !== room;
  return isFull ? { room, obstacle: "FULL" } : { room };
};
