export type RoomType = "FRIEND" | "MATCHING";
export type LockStatus = "LOCKED" | "UNLOCKED_FRIENDS_GROUPMATES";

/** The server pairs two people anew whenever their link has to be replaced; ids only rise. */
export type ConnectionInfo = { connectionId: number; isLeader: boolean };

export type GameInfo = {
  gameId: number;
  gameVersion: number;
  gameStatus: string | null;
  gameSessionId: number | null;
  playerId: number | null;
  landscape: boolean;
};

/** The server's names for the room's call on the phone's display. */
export type CallKeepInfo = { callKeepId: number; callKeepUuid: string };
