import type { PushPayloads } from "../../app/push/intake/pushPayloads";
import { findDeviceUserInfo } from "../accounts/accounts";
import { Refusal } from "../server/refusal";
import { hasBeenInside, isRung, RING } from "../rooms/rooms";
import type { Room, RoomUserStatus, User } from "../state/model";
import type { Context } from "./context";
import { findFriendship, isBlocked } from "./friendships";
import { findSharedGroup } from "./groupMembers";
import { findUser } from "./users";

/** Versions of the protocol between app, room server and games. */
export const PROTOCOLS = { clientProtocolVersion: 3, sdkProtocolVersion: 3 };

export const getRoomLink = ({ parts }: Context, { linkKey }: Room) =>
  `${parts.addresses.http("rooms")}/${linkKey}`;

/** Returns the group through which the two know each other, if the caller named one. */
export const invite = (
  context: Context,
  room: Room,
  other: User,
  groupId: number | null | undefined,
  source: string,
) => {
  const group = findSharedGroup(context, groupId, other.id);
  const way = { invitedByUserId: context.me.id, groupId: group?.id ?? null, source };
  context.parts.rooms.invite(room.id, other.id, way);
  return group;
};

type Inviter = Pick<PushPayloads["PUSH_CONNECT_ROOM_SOCKET"], "addedByUserId" | "addedUsingGroup">;

/** Sends the phone the address of the room. It then shows a call or, if the room is a match, enters at once. */
export const announceRoom = async (context: Context, room: Room, toUserId: number, inviter: Inviter) => {
  const { rooms, pushes } = context.parts;
  const people = rooms.getStays(room.id).flatMap(({ userId, status }) => {
    const user = status === "IN_ROOM" && findUser(context, userId);
    return user ? [{ userId, displayName: user.displayName ?? "", avatar: user.avatar }] : [];
  });
  const { id, type, gameId, gameVersionId, gameStatus, maxRoommateCount, lockStatus } = room;
  const payload = {
    gameId,
    gameVersionId,
    gameStatus,
    maxRoommateCount,
    lockStatus,
    ...PROTOCOLS,
    roomId: id,
    roomType: type,
    roommates: people,
    roomSocketUrl: await rooms.createSocketUrl(id, toUserId),
    iceServers: [],
    callKeepId: room.callKeepId,
    callKeepUuid: room.callKeepUuid,
    ...inviter,
    shareLink: getRoomLink(context, room),
    createdAt: room.createdAt,
  };
  pushes.toUser(toUserId, [{ pushActionName: "PUSH_CONNECT_ROOM_SOCKET", payload }]);
};

export const ring = async (context: Context, room: Room, other: User, groupId?: number | null) => {
  const group = invite(context, room, other, groupId, RING);
  const addedUsingGroup = group ? { name: group.name, emoji: group.emoji, appId: null } : null;
  const inviter = { addedByUserId: context.me.id, addedUsingGroup };
  await announceRoom(context, room, other.id, inviter);
};

/** A friend, or somebody from a group that both belong to. */
export const isReachable = (context: Context, userId: number, groupId?: number | null) => {
  const isFriend = findFriendship(context, context.me.id, userId)?.status === "FRIEND";
  return isFriend || (!!findSharedGroup(context, groupId, userId) && !isBlocked(context, userId));
};

export const needReachable = (context: Context, userId: number, groupId?: number | null): User => {
  const other = findUser(context, userId);
  if (other && other !== context.me && isReachable(context, userId, groupId)) return other;
  throw new Refusal("USER_NOT_FRIEND", { text: "You can only call friends" });
};

/** Whether people in the room wait for this person. Not if they were invited without a call, or have declined. */
export const isExpected = (stay: RoomUserStatus) =>
  stay.status === "INVITED" ? isRung(stay) : hasBeenInside(stay);

/** How long phones wait for an answer at most, in milliseconds. */
const LONGEST_WAIT = 30_000;

/** Refuses a request that was on its way for so long that the user has entered another room meanwhile. */
export const checkIsAwaited = ({ parts, me, askedAt = Infinity }: Context, wanted?: Room) => {
  const room = parts.rooms.getCurrent(me.id);
  if (!room || room === wanted) return;
  const stay = parts.rooms.getStays(room.id).find(({ userId }) => userId === me.id);
  const enteredAt = Date.parse(stay?.joinedAt ?? "");
  const answeredAt = stay?.source === RING ? enteredAt : 0;
  // After a restart of the app its requests are newer than the answer.
  const isLatest = answeredAt > parts.presence.getAppStart(me.id);
  if (enteredAt > askedAt || (isLatest && Date.now() - answeredAt < LONGEST_WAIT))
    throw new Refusal("USER_ENTER_ROOM_CALL_ANSWERED");
};

/** The room in which somebody waits for the caller to answer. */
export const findRingingRoom = ({ parts, me }: Context, other: User): Room | undefined => {
  const room = parts.rooms.getCurrent(other.id);
  const isRungByOther = (stay: RoomUserStatus) =>
    stay.userId === me.id && isRung(stay) && stay.invitedByUserId === other.id;
  const isOpen = room && !parts.rooms.hasBlocked(room.id, me.id);
  return isOpen && parts.rooms.getStays(room.id).some(isRungByOther) ? room : undefined;
};

/**
 * Whether the other phone rings already, as it can for one call only. A call from the caller's own room does not
 * count.
 */
const isRungElsewhere = ({ parts: { rooms }, me }: Context, other: User) =>
  rooms
    .getStaysOf(other.id)
    .filter(isRung)
    .some(({ roomId }) => !rooms.find(roomId)?.endedAt && rooms.getCurrent(me.id)?.id !== roomId);

export const checkCanRing = (
  context: Context,
  other: User,
  operation: "USER_CREATE_ROOM" | "USER_ADD_USER_TO_ROOM",
) => {
  const { parts } = context;
  const status: string = parts.presence.getStatus(other.id);
  const info = findDeviceUserInfo(parts, other.id, other.activeDeviceId);
  if (status === "ROOM" || status === "MATCHING_IN_PROGRESS" || isRungElsewhere(context, other))
    throw new Refusal(`${operation}_INVALID_RECEIVER_STATUS`);
  const isGone = status === "OFFLINE" || status === "INACTIVE";
  // The push service reaches a phone whose app is closed.
  if (isGone && !parts.pushes.isListening(other.id)) throw new Refusal(`${operation}_RECEIVER_OFFLINE`);
  if (info?.micPermission === "DENIED") throw new Refusal(`${operation}_NO_MIC_PERMISSION`);
};
