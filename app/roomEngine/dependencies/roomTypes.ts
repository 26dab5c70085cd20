export type RoomType = "FRIEND" | "MATCHING";
export type LockStatus = "LOCKED" | "UNLOCKED_FRIENDS_GROUPMATES";

/** The link between two people. When it has to be replaced, the server gives the new one a higher id. */
export type ConnectionInfo = { connectionId: number; isLeader: boolean };

export type GameInfo = {
  gameId: number;
  gameVersion: number;
  gameStatus: string | null;
  gameSessionId: number | null;
  playerId: number | null;
  landscape: boolean;
};

/** The server's ids for the room as a call on the phone's display. */
export type CallKeepInfo = { callKeepId: number; callKeepUuid: string };
