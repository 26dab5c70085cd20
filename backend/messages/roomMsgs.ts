/**
 * A conversation that is invited to a room gets a message about it, which changes with the room: offered, joined, over
 * or missed.
 */
import type { Parts } from "../parts";
import { getDuration } from "../rooms/rooms";
import { whenSettled } from "../rooms/whenSettled";
import type { GroupMsg, Room } from "../state/model";
import { addMsg, changeMsg, getMsgsAbout, isMember, needFriendConversation } from "./conversations";

/**
 * One message still to be written. Apart from groupId, the fields carry the names they have in the
 * message, because writeNew spreads them into it unchanged.
 */
type Invitation = {
  groupId: number;
  systemInitiatorUserId: number;
  systemAboutUserIds: number[];
};

/** A group is invited as a whole. Friends are invited one by one, each in their own conversation. */
const findInvitations = ({ rooms, store }: Parts, room: Room): Invitation[] => {
  // The creator counts as the one who invites and is not listed among the guests. Blocked members
  // are left out of the list, but the group still gets its message.
  const toGroups = room.invitedGroupIds.map((groupId) => ({
    groupId,
    systemInitiatorUserId: room.createdByUserId,
    systemAboutUserIds: store.state.groupUsers
      .filter((row) => row.groupId === groupId && isMember(row) && row.userId !== room.createdByUserId)
      .map(({ userId }) => userId)
      .filter((userId) => !rooms.hasBlocked(room.id, userId)),
  }));
  // A stay that came about through a group has a groupId and is skipped here, since the group's
  // own message covers it.
  const toFriends = rooms.getStays(room.id).flatMap(({ userId, status, invitedByUserId, groupId }) => {
    if (status !== "INVITED" || invitedByUserId === null || groupId !== null) return [];
    if (rooms.hasBlocked(room.id, userId)) return [];
    const find = (one: number, other: number) =>
      store.state.friendships.find(
        (row) => row.userId === one && row.aboutUserId === other && row.status === "FRIEND",
      );
    // A friendship is kept as two rows, one for each direction. Both must say FRIEND, so a request
    // that is still open brings no message.
    const [mine, theirs] = [find(invitedByUserId, userId), find(userId, invitedByUserId)];
    if (!mine || !theirs) return [];
    return {
      groupId: needFriendConversation({ store }, mine, theirs).id,
      systemInitiatorUserId: invitedByUserId,
      systemAboutUserIds: [userId],
    };
  });
  return [...toGroups, ...toFriends];
};

/**
 * Covers all stays in the room, not just the guests of one message, and leaves out people whose
 * duration is 0.
 */
const getDurations = ({ rooms }: Parts, roomId: number): Record<string, number> =>
  Object.fromEntries(
    rooms
      .getStays(roomId)
      .map((stay) => [stay.userId, getDuration(stay)] as const)
      .filter(([, duration]) => duration > 0),
  );

/** What has to change in the message, or undefined if it is up to date. */
const findNews = (parts: Parts, room: Room, msg: GroupMsg): Partial<GroupMsg> | undefined => {
  const isGuest = (userId: number) => msg.systemAboutUserIds?.includes(userId);
  const guests = parts.rooms.getStays(room.id).filter(({ userId }) => isGuest(userId));
  // Earlier time counts too, so a guest who came and left again before the end still makes the
  // room COMPLETED, not MISSED.
  const hasCome = guests.some(({ status, earlierDuration }) => status === "IN_ROOM" || earlierDuration > 0);
  const state = msg.systemInfo?.state;
  if (room.endedAt && hasCome)
    return { systemInfo: { state: "COMPLETED", room_user_duration: getDurations(parts, room.id) } };
  // For a guest who was rung, the new type alone closes the message, because isOpen asks for
  // SYSTEM_VOICE_CHAT.
  if (room.endedAt)
    return guests.some(({ source }) => source === "RING")
      ? { type: "SYSTEM_VOICE_CHAT_MISSED" }
      : { systemInfo: { state: "MISSED" } };
  // A message that is already JOINED yields undefined, so further arrivals do not change it again.
  return hasCome && state === "INVITED" ? { systemInfo: { state: "JOINED" } } : undefined;
};

/**
 * COMPLETED and MISSED are final: a message in one of these states is not picked up again, however
 * often the room changes.
 */
const isOpen = ({ type, systemInfo }: GroupMsg) =>
  type === "SYSTEM_VOICE_CHAT" && (systemInfo?.state === "INVITED" || systemInfo?.state === "JOINED");

const moveOn = (parts: Parts, room: Room) => {
  // Messages about the same room are judged one by one, each by its own guests: one can become
  // COMPLETED while another becomes MISSED.
  for (const msg of getMsgsAbout(parts, room.id).filter(isOpen)) {
    const news = findNews(parts, room, msg);
    if (news) changeMsg(parts, msg, news);
  }
};

/**
 * Can run at every change of the room: a conversation that already has a message about it gets no
 * second one, while one invited later still gets its first.
 */
const writeNew = (parts: Parts, room: Room) => {
  for (const { groupId, ...people } of findInvitations(parts, room))
    if (!getMsgsAbout(parts, room.id).some((msg) => msg.groupId === groupId))
      addMsg(parts, groupId, {
        type: "SYSTEM_VOICE_CHAT",
        ...people,
        systemInfo: { state: "INVITED" },
        roomId: room.id,
      });
};

export const startRoomMsgs = (parts: Parts) => {
  const { find, onChange } = parts.rooms;
  // While the room is open, a change only writes invitations. The step to JOINED is left to the
  // listener below, but the end is handled here at once.
  onChange((roomId) => {
    const room = find(roomId);
    if (room?.endedAt) moveOn(parts, room);
    else if (room) writeNew(parts, room);
  });
  whenSettled(parts.rooms, (roomId) => {
    const room = find(roomId);
    if (room) moveOn(parts, room);
  });
};
