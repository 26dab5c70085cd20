/** The messages between a game's page and the app. */
type PlayerId = number | string;

export type GamePlayer = { playerId: PlayerId; displayName: string; avatarUrl: string };

export type GameResult = "WON" | "LOST" | "TIE";

/** How a round ended. */
export type GameOverContext = {
  reason: "gameEnded" | "playerLeft" | "minPlayers" | "err";
  players: Record<PlayerId, GamePlayer>;
  /** Only if the round was played to its end. */
  options?: {
    /** The score or result of the whole team. */
    everyone?: number | GameResult;
    /** A score or a result for each player, all of the same kind. */
    players?: Record<PlayerId, number> | Record<PlayerId, GameResult>;
    /** Shows the card as a small bar first. */
    minimizePopUp?: boolean;
    /** The card waits until the game asks for it, a few seconds at most. */
    delayPopUp?: boolean;
  };
};

type LogInfo = { logInfo?: object };
type Request = { reqId: number | string };

/** From the game. An event with another `gameId` comes from the page of the room's earlier game. */
export type GameEvent = { gameId: number } & (
  | { type: "ON_STATE_SYNC" | "ON_CHANGE" | "SHOW_GAME_OVER_POP_UP" | "SHOW_INVITE_SHEET" }
  | ({ type: "INIT"; version: string } & LogInfo)
  | { type: "GAME_OVER"; context: GameOverContext }
  | ({ type: "ERR"; msg: string; err: string; stack?: string; errInfo?: unknown } & LogInfo)
  | ({ type: "WINDOW_ERR"; err: unknown } & LogInfo)
  | ({ type: "WARNING" | "INFO"; msg: string; data?: unknown } & LogInfo)
  | ({ type: "WINDOW_ALERT"; message: string } & LogInfo)
  | ({ type: "OPEN_EXTERNAL_APP"; url: string } & LogInfo)
  | ({ type: "CLIPBOARD_WRITE_REQ"; text: string } & Request & LogInfo)
  | ({ type: "CLIPBOARD_READ_REQ" } & Request)
  | ({ type: "STORAGE_READ_REQ"; key: string } & Request)
  | ({ type: "STORAGE_WRITE_REQ"; key: string; value: string } & Request)
  | { type: "SHOW_SHARE_IMAGE"; img?: string }
);

/** To the game. */
export type GameCommand =
  | { type: "READY_TO_REQUEST_STATE_SYNC" | "DISCONNECTED" }
  | ({ type: "CLIPBOARD_WRITE_RES" | "STORAGE_WRITE_RES"; success: boolean } & Request)
  | ({ type: "CLIPBOARD_READ_RES"; text: string | null } & Request)
  | ({ type: "STORAGE_READ_RES"; value: string | null } & Request)
  | { type: "setDebugOverlayStatus"; enabled: boolean }
  | { type: "setForceMuteStatus"; muted: boolean };
