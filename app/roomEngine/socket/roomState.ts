/** Passes the room's state and the state of its connection on to the machines. */
import { store } from "@/atoms/atomStore";
import type { GameInfo, LockStatus } from "../dependencies/roomTypes";
import { sendUserRoomEvent } from "../facade/userRoomEvents";
import { pendingRoomLockStatusAtom, roomSocketConnectionStatusAtom } from "../readModel/room";
import type { SocketConnectionStatus } from "./socketTypes";

export type RoomStateMessage = {
  lockStatus: LockStatus;
  lockStatusUpdatedByUserId: number | null;
  gameId?: number | null;
  gameVersion?: number | null;
  gameStatus?: string | null;
  gameSessionId?: number | null;
  playerId?: number | null;
  gameLandscape?: boolean;
  gameLastUpdatedByUserId?: number | null;
};

/**
 * A game counts only if both its id and its version are present; an id of 5 without a version
 * gives null. An id of 0 is kept, because the test is for null and undefined. Absent optional
 * fields become null, and an absent `gameLandscape` becomes false.
 */
const gameOf = (message: RoomStateMessage): GameInfo | null => {
  const { gameId, gameVersion, gameStatus = null, gameSessionId = null, playerId = null } = message;
  if (gameId == null || gameVersion == null) return null;
  const landscape = message.gameLandscape ?? false;
  return { gameId, gameVersion, gameStatus, gameSessionId, playerId, landscape };
};

export const handleRoomStateChange = (roomId: number, message: RoomStateMessage) => {
  const { lockStatus, lockStatusUpdatedByUserId, gameLastUpdatedByUserId = null } = message;
  const gameInfo = gameOf(message);
  // Replaces the user's own request, which may have been lost with the connection.
  store.set(pendingRoomLockStatusAtom, lockStatus);
  sendUserRoomEvent({ type: "onLockStatusChange", lockStatus, lockStatusUpdatedByUserId });
  // Sent even when there is no game, with `gameInfo` null, and then the user who last updated it
  // is null too.
  sendUserRoomEvent({
    type: "onGameUpdated",
    roomId,
    gameInfo,
    gameLastUpdatedByUserId: gameInfo && gameLastUpdatedByUserId,
  });
};

/**
 * The machine hears of just two of the four statuses, while the atom receives all of them. The
 * event is sent before the atom changes.
 */
export const handleConnectionStatusChange = (status: SocketConnectionStatus) => {
  if (status === "CONNECTED") sendUserRoomEvent({ type: "onRoomSocketConnected" });
  if (status === "RECONNECTING") sendUserRoomEvent({ type: "onRoomSocketReconnecting" });
  store.set(roomSocketConnectionStatusAtom, status);
};
