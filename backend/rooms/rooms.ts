/**
 * Rooms and who is in them. Both the API and the room server change them here; whoever talks to the phones in a
 * room listens for the changes.
 */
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
/** A replaced phone says goodbye within this time, or never. */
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
  /** Everybody whom the room has had or has invited. */
  getStays: (roomId: number) => readonly RoomUserStatus[];
  /** The user's own, in every room. */
  getStaysOf: (userId: number) => readonly RoomUserStatus[];
  /** The live room that the user is in. */
  getCurrent: (userId: number) => Room | undefined;
  isFull: (roomId: number) => boolean;
  /**
   * Whether it was only just made: its maker's phone has not connected yet, and nobody is invited. No list shows it.
   */
  isUnopened: (room: Room) => boolean;
  /** Whether somebody is inside whom the user has blocked, or who has blocked the user. */
  hasBlocked: (roomId: number, userId: number) => boolean;
  /** When the room ended, as the user is to see it: for whoever is blocked it is over. */
  getEnd: (room: Room, userId: number) => string | null;
  /**
   * Every way into a room ends here. Refuses if the room is full, or if a block stands between the user and somebody
   * inside. Takes the user out of any other room first.
   */
  enter: (roomId: number, userId: number, way?: Way) => void;
  /** A user who is in the room already stays in it. */
  invite: (roomId: number, userId: number, way: Way) => void;
  /** The last one to leave ends the room. */
  leave: (roomId: number, userId: number) => void;
  /**
   * A phone says that the user leaves; one that has just been replaced does not speak for the user. Nor does a
   * goodbye count that was said before the user came back.
   */
  sayGoodbye: (roomId: number, userId: number, saidAt?: number) => void;
  replacePhone: (roomId: number, userId: number) => void;
  change: (roomId: number, changes: Partial<Room>) => void;
  /** Called after every change, with the room's id; returns what ends it. */
  onChange: (listener: (roomId: number) => void) => () => void;
  /** Where the user's phone meets the room server; holds a token, so it is a secret. */
  createSocketUrl: (roomId: number, userId: number) => Promise<string>;
};

/** Seconds that the user has spent in the room. */
export const getDuration = ({ joinedAt, earlierDuration }: RoomUserStatus) =>
  Math.round((earlierDuration + (joinedAt ? Date.now() - Date.parse(joinedAt) : 0)) / 1000);

/** Who was only rung or invited has not. */
export const hasBeenInside = ({ joinedAt, earlierDuration }: RoomUserStatus) =>
  joinedAt !== null || earlierDuration > 0;

export const RING = "RING";

/** Somebody waits for them to answer. */
export const isRung = ({ status, source }: RoomUserStatus) => status === "INVITED" && source === RING;

/** As people see it: who has declined a call was invited, and has left nothing. */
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

  /** By room and user. */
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
    // Nobody is told that they are blocked.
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
