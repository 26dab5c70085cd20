/** Rooms and who is in them, for the API and the room server. Listeners to the changes tell the phones. */
import { randomUUID } from "node:crypto";
import { createLinkKey } from "../accounts/makeUser";
import { isBlockedBetween } from "../people/blocks";
import type { Addresses } from "../server/hosts";
import { Refusal } from "../server/refusal";
import { firstValues } from "../state/firstValues";
import type { Room, RoomUserStatus } from "../state/model";
import { rowsBy } from "../state/rowsBy";
import type { Store } from "../state/store";
import type { Tokens } from "../state/tokens";
import { countPlay } from "./plays";

const CAPACITY = 8;
const TOKEN_LIFETIME = "12h";
/** Milliseconds after a change of phones in which a goodbye is taken to come from the old phone. */
const LATE_GOODBYE = 15_000;

type Way = Partial<Pick<RoomUserStatus, "source" | "invitedByUserId" | "groupId">>;

export type Rooms = {
  create: (
    userId: number,
    settings?: Partial<
      Pick<Room, "gameId" | "gameVersionId" | "invitedGroupIds" | "lockStatus" | "maxRoommateCount" | "type">
    >,
  ) => Room;
  find: (roomId: number) => Room | undefined;
  /** One record for each user who is, was or is invited in the room. */
  getStays: (roomId: number) => readonly RoomUserStatus[];
  /** Those that the user may see: only their own while somebody is inside whom they have blocked, or the reverse. */
  getSeenStays: (roomId: number, userId: number) => readonly RoomUserStatus[];
  /** The same records of one user, for all rooms. */
  getStaysOf: (userId: number) => readonly RoomUserStatus[];
  /** The live room that the user is in. */
  getCurrent: (userId: number) => Room | undefined;
  isFull: (roomId: number) => boolean;
  /** Whether its creator's phone has not connected yet and nobody is invited. No list shows such a room. */
  isUnopened: (room: Room) => boolean;
  /** Whether somebody is inside whom the user has blocked, or who has blocked the user. */
  hasBlocked: (roomId: number, userId: number) => boolean;
  /** When the room ended. A user with a block between them and somebody inside is told that it has just ended. */
  getEnd: (room: Room, userId: number) => string | null;
  /**
   * Refuses if the room is full, or if a block stands between the user and somebody inside. Takes the user out of any
   * other room first.
   */
  enter: (roomId: number, userId: number, way?: Way) => void;
  /** Does nothing for a user who is already in the room. */
  invite: (roomId: number, userId: number, way: Way) => void;
  /** The room ends when the last user leaves. */
  leave: (roomId: number, userId: number) => void;
  /**
   * For a phone's message that the user leaves. Ignored if it was sent before the user came back, or if it comes from a
   * phone that another one has just replaced.
   */
  sayGoodbye: (roomId: number, userId: number, saidAt?: number) => void;
  replacePhone: (roomId: number, userId: number) => void;
  change: (roomId: number, changes: Partial<Room>) => void;
  /** Calls the listener after every change of a room. Returns a function that stops this. */
  onChange: (listener: (roomId: number) => void) => () => void;
  /** The address of the room server for the user's phone. It holds a token, so it is a secret. */
  createSocketUrl: (roomId: number, userId: number) => Promise<string>;
};

/** Seconds that the user has spent in the room. */
export const getDuration = ({ joinedAt, earlierDuration }: RoomUserStatus) =>
  Math.round((earlierDuration + (joinedAt ? Date.now() - Date.parse(joinedAt) : 0)) / 1000);

/** False for a user who was only called or invited. */
export const hasBeenInside = ({ joinedAt, earlierDuration }: RoomUserStatus) =>
  joinedAt !== null || earlierDuration > 0;

export const RING = "RING";

/** Whether somebody is calling the user into the room and waits for the answer. */
export const isRung = ({ status, source }: RoomUserStatus) => status === "INVITED" && source === RING;

/** The status that the app shows: a user who declined a call was never inside, so they still count as invited. */
export const getShownStatus = (stay: RoomUserStatus) =>
  stay.status === "GONE_LEFT" && !hasBeenInside(stay) ? "INVITED" : stay.status;

const findStaysIn = rowsBy<RoomUserStatus>(({ roomId }) => roomId);
const findStaysOf = rowsBy<RoomUserStatus>(({ userId }) => userId);

export const createRooms = (store: Store, tokens: Tokens, addresses: Addresses): Rooms => {
  const listeners = new Set<(roomId: number) => void>();
  const announce = (roomId: number) => {
    store.changed();
    for (const listener of listeners) listener(roomId);
  };

  /** When a user changed phones in a room, by `roomId-userId`. */
  const replacedAt = new Map<string, number>();

  const find = (roomId: number) => store.state.rooms.find(({ id }) => id === roomId);
  const getStays = (roomId: number) => findStaysIn(store.state.roomUserStatuses, roomId);
  const getPresent = (roomId: number) => getStays(roomId).filter(({ status }) => status === "IN_ROOM");

  const setStay = (roomId: number, userId: number, changes: Partial<RoomUserStatus>) => {
    const known = getStays(roomId).find((stay) => stay.userId === userId);
    if (known) Object.assign(known, changes);
    else
      store.state.roomUserStatuses.push({
        ...firstValues.roomUserStatuses(),
        id: store.newId(),
        roomId,
        userId,
        ...changes,
      });
  };

  const getCurrent = (userId: number) =>
    store.state.rooms.find(
      ({ id, endedAt }) =>
        !endedAt && getStays(id).some((stay) => stay.userId === userId && stay.status === "IN_ROOM"),
    );

  const leave = (roomId: number, userId: number) => {
    const stay = getStays(roomId).find((candidate) => candidate.userId === userId);
    if (!stay || stay.status === "GONE_LEFT") return;
    const earlierDuration =
      stay.earlierDuration + (stay.joinedAt ? Date.now() - Date.parse(stay.joinedAt) : 0);
    Object.assign(stay, { status: "GONE_LEFT", joinedAt: null, earlierDuration });
    const room = find(roomId);
    if (room && !getPresent(roomId).length) room.endedAt ??= new Date().toISOString();
    announce(roomId);
  };

  const isFull = (roomId: number) => getPresent(roomId).length >= (find(roomId)?.maxRoommateCount ?? 0);
  const hasBlocked = (roomId: number, userId: number) =>
    getPresent(roomId).some((stay) => isBlockedBetween(store, userId, stay.userId));

  const enter: Rooms["enter"] = (roomId, userId, way) => {
    const current = getCurrent(userId);
    if (current?.id === roomId) return;
    // The user must not learn of the block.
    if (hasBlocked(roomId, userId)) throw new Refusal("USER_JOIN_ROOM_ROOM_IS_LOCKED");
    if (isFull(roomId)) throw new Refusal("USER_JOIN_ROOM_ROOM_IS_FULL");
    if (current) leave(current.id, userId);
    setStay(roomId, userId, { status: "IN_ROOM", joinedAt: new Date().toISOString(), ...way });
    const gameId = find(roomId)?.gameId;
    if (gameId != null) countPlay(store, gameId, userId);
    announce(roomId);
  };

  return {
    create: (userId, settings) => {
      const room: Room = {
        ...firstValues.rooms(),
        id: store.newId(),
        createdAt: new Date().toISOString(),
        createdByUserId: userId,
        maxRoommateCount: CAPACITY,
        linkKey: createLinkKey(),
        awaitsFirstPhone: true,
        callKeepId: store.newId(),
        callKeepUuid: randomUUID(),
        ...settings,
      };
      store.state.rooms.push(room);
      enter(room.id, userId);
      return room;
    },
    find,
    getStays,
    getSeenStays: (roomId, userId) =>
      getStays(roomId).filter((stay) => stay.userId === userId || !hasBlocked(roomId, userId)),
    getStaysOf: (userId) => findStaysOf(store.state.roomUserStatuses, userId),
    getCurrent,
    isFull,
    isUnopened: ({ id, awaitsFirstPhone, invitedGroupIds }) =>
      awaitsFirstPhone && getStays(id).length === 1 && !invitedGroupIds.length,
    hasBlocked,
    getEnd: ({ id, endedAt }, userId) =>
      endedAt ?? (hasBlocked(id, userId) ? new Date().toISOString() : null),
    enter,
    invite: (roomId, userId, way) => {
      if (getStays(roomId).some((stay) => stay.userId === userId && stay.status === "IN_ROOM")) return;
      setStay(roomId, userId, { status: "INVITED", ...way });
      announce(roomId);
    },
    leave,
    sayGoodbye: (roomId, userId, saidAt = Infinity) => {
      const joinedAt = getStays(roomId).find((stay) => stay.userId === userId)?.joinedAt;
      if (Date.parse(joinedAt ?? "") > saidAt) return;
      const key = `${roomId}-${userId}`;
      const isOld = Date.now() - (replacedAt.get(key) ?? 0) < LATE_GOODBYE;
      replacedAt.delete(key);
      if (!isOld) leave(roomId, userId);
    },
    replacePhone: (roomId, userId) => void replacedAt.set(`${roomId}-${userId}`, Date.now()),
    change: (roomId, changes) => {
      const room = find(roomId);
      if (!room) return;
      Object.assign(room, changes);
      if (changes.gameId != null)
        for (const { userId } of getPresent(roomId)) countPlay(store, changes.gameId, userId);
      announce(roomId);
    },
    onChange: (listener) => {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    createSocketUrl: async (roomId, userId) => {
      const token = await tokens.sign("room", { user_id: userId, room_id: roomId }, TOKEN_LIFETIME);
      return `${addresses.ws("rooms")}/?token=${token}`;
    },
  };
};
