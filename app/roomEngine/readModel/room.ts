/** The current room, for screens. */
import { atom, useAtomValue, type Getter } from "jotai";
import { selectAtom } from "jotai/utils";
import { hasPhoneAtom } from "../dependencies/dependencyAtoms";
import { userRoomActorAtom } from "../dependencies/userRoomActorAtom";
import type { LockStatus } from "../dependencies/roomTypes";
import { liveRoommates } from "../room/roommates";
import type { SocketConnectionStatus } from "../socket/socketTypes";
import type { UserRoomSnapshot } from "../userRoom/userRoomSnapshot";

/** The latest room, even if it has ended. */
const latestRoom = (userRoom: UserRoomSnapshot) => userRoom.context.roomActor?.getSnapshot();

/**
 * Returns the context, not the snapshot, so a caller that needs `matches` must start from
 * latestRoom.
 */
const liveRoom = (userRoom: UserRoomSnapshot) => {
  const room = latestRoom(userRoom);
  return room?.status === "active" ? room.context : null;
};

// Every atom reads from the user-room machine, because a roommate can change while the room's own snapshot does not.
const getLatestRoom = (get: Getter) => latestRoom(get(userRoomActorAtom));
const getLiveRoom = (get: Getter) => liveRoom(get(userRoomActorAtom));

/**
 * Null as soon as the room has ended, even though its snapshot can still be read. That is why
 * sendToRoom then does nothing.
 */
export const roomSocketAtom = atom((get) => getLiveRoom(get)?.roomSocket ?? null);
export const roomSocketConnectionStatusAtom = atom<SocketConnectionStatus | null>(null);

export const roomLockStatusAtom = atom((get): LockStatus => getLiveRoom(get)?.lockStatus ?? "LOCKED");
/** The user's own request until the server has answered, then the server's value. */
export const pendingRoomLockStatusAtom = atom<LockStatus>("LOCKED");

/**
 * All three fields are undefined without a live room; the object itself is always there.
 */
type RoomInfo = { roomId?: number; joinedAt?: Date; joinedTick?: number };

/**
 * The selector builds a new object for each change of the machine. The comparison keeps the old
 * one while room id and tick are equal, so readers aren't woken by, say, a change in a roommate. A
 * change in joinedAt alone goes unnoticed.
 */
export const roomInfoAtom = selectAtom(
  userRoomActorAtom,
  (userRoom): RoomInfo => {
    const room = liveRoom(userRoom);
    return { roomId: room?.roomId, joinedAt: room?.joinedAt, joinedTick: room?.joinedTick };
  },
  (a, b) => a.roomId === b.roomId && a.joinedTick === b.joinedTick,
);

export const currentRoomTypeAtom = atom((get) => getLiveRoom(get)?.roomType ?? null);
/**
 * Read from the latest room, so the value outlives the room's end. An id of 0 is turned into null.
 */
export const roomAddedByUserIdAtom = atom((get) => getLatestRoom(get)?.context.addedByUserId || null);

/**
 * Counts the live roommates: two give 2. No room gives 0 as well.
 */
export const roomSizeAtom = atom((get) => {
  const room = get(hasPhoneAtom) && getLiveRoom(get);
  return room ? liveRoommates(room).length : 0;
});
/**
 * Also true without a room, so check isInRoomAtom too where the difference matters.
 */
export const isInRoomAloneAtom = atom((get) => get(roomSizeAtom) === 0);

/**
 * Needs the snapshot for `matches`, so it tests for a live room itself.
 */
export const isIncomingCallAtom = atom((get) => {
  const room = getLatestRoom(get);
  return room?.status === "active" && room.matches({ ACCEPTING: "FRIEND_CALLING" });
});

/**
 * A write stores nothing here; it sends an event, and the value read changes only when the
 * machine's context does. Any truthy value mutes, so even the text "false" would.
 */
export const roomMutedAtom = atom(
  (get) => getLatestRoom(get)?.context.isMuted ?? false,
  (_get, set, muted: unknown) => set(userRoomActorAtom, { type: "onSetMute", muted: Boolean(muted) }),
);

/** The check is needed because games are also shown before the engine has its dependencies. */
export const gameAtom = atom((get) => (get(hasPhoneAtom) && getLiveRoom(get)?.gameInfo) || null);
/**
 * `||` makes an empty id null, like a missing game, so readers have one case to test for. The next
 * two atoms do the same.
 */
export const gameIdAtom = atom((get) => get(gameAtom)?.gameId || null);
export const gameSessionIdAtom = atom((get) => get(gameAtom)?.gameSessionId || null);
export const playerIdAtom = atom((get) => get(gameAtom)?.playerId || null);

/**
 * Rerenders only when roomInfoAtom's comparison finds a difference, not on each event of the
 * machine.
 */
export const useRoomInfo = () => useAtomValue(roomInfoAtom);
export const useLockStatusValue = () => useAtomValue(roomLockStatusAtom);
export const useRoomSize = () => useAtomValue(roomSizeAtom);
export const useGameInfo = () => useAtomValue(gameAtom);
export const useGameId = () => useAtomValue(gameIdAtom);
export const useGameSessionId = () => useAtomValue(gameSessionIdAtom);
export const usePlayerId = () => useAtomValue(playerIdAtom);
