/** What a phone is told about its room after every change. */
import type { Parts } from "../parts";
import type { Room, RoomUserStatus } from "../state/model";
import type { Rounds } from "../games/rounds";
import type { Lines } from "./lines";
import type { Pairs } from "./pairs";

type Sources = { parts: Pick<Parts, "rooms" | "store">; lines: Lines; pairs: Pairs };
type Round = ReturnType<Rounds["get"]>;

/** Null for a user who only watches. */
const findPlayerId = (userId: number, round: Round) => (round?.players.includes(userId) ? userId : null);

const describeGame = ({ store }: Sources["parts"], room: Room, userId: number, round: Round) => {
  // Finds nothing when the room has no game or the store lacks it; `gameLandscape` then falls back
  // to false.
  const game = store.state.games.find(({ id }) => id === room.gameId);
  return {
    gameId: room.gameId,
    gameVersion: room.gameVersionId,
    gameStatus: room.gameStatus,
    gameSessionId: round?.id,
    playerId: findPlayerId(userId, round),
    gameLandscape: game?.landscape ?? false,
    gameLastUpdatedByUserId: room.gameLastUpdatedByUserId,
  };
};

/**
 * Builds the message for one receiver, so the same room reads differently for two users: `userId`
 * is left out of `roommates`, and the `playerId` at the top level is the receiver's own. Without a
 * round, all player ids are null.
 */
export const describeRoom = ({ parts, lines, pairs }: Sources, room: Room, userId: number, round?: Round) => {
  const stays = parts.rooms.getStays(room.id);
  const isIn = (stay?: RoomUserStatus) => stay?.status === "IN_ROOM";
  // Also false for a receiver with no stay in the room, who then gets no `connection` to anybody.
  const amIn = isIn(stays.find((stay) => stay.userId === userId));

  const roommates = stays.flatMap((stay) => {
    const line = lines.get(room.id, stay.userId);
    // A user who was invited but whose phone is not ringing is not shown as a roommate.
    if (stay.userId === userId || (stay.status === "INVITED" && !line)) return [];
    const user = parts.store.state.users.find(({ id }) => id === stay.userId);
    const isConnected = isIn(stay) && line !== undefined;
    const hasLeft = stay.status === "GONE_LEFT";
    // The order matters: a user who left is ENDED even if a line still exists. IN_ROOM with a line
    // gives CONNECTED, IN_ROOM without one RECONNECTING, and INVITED with a line falls through to
    // RINGING.
    const socketStatus = hasLeft
      ? "ENDED"
      : isConnected
        ? "CONNECTED"
        : isIn(stay)
          ? "RECONNECTING"
          : "RINGING";
    const roommate = {
      // There is no sound before the call is answered.
      ...(amIn && isConnected && { connection: pairs.get(room.id, userId, stay.userId) }),
      socketStatus,
      playerId: findPlayerId(stay.userId, round),
      displayName: user?.displayName ?? "",
      avatar: user?.avatar ?? [],
      source: stay.source,
    };
    // `flatMap` removes one level of array, so the outer brackets keep the id and its roommate
    // together as a pair for `Object.fromEntries`.
    return [[stay.userId, roommate] as const];
  });

  return {
    type: "ROOM_STATE_CHANGED",
    roommates: Object.fromEntries(roommates),
    hasNewerGamePersistEntry: false,
    lockStatus: room.lockStatus,
    lockStatusUpdatedByUserId: room.lockStatusUpdatedByUserId,
    ...describeGame(parts, room, userId, round),
  };
};
