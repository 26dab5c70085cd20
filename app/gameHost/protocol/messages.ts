/** What a game's page and the app say to each other. */
type PlayerId = number | string;

export type GamePlayer = { playerId: PlayerId; displayName: string; avatarUrl: string };

export type GameResult = "WON" | "LOST" | "TIE";

/** How a round ended. */
export type GameOverContext = {
  reason: "gameEnded" | "playerLeft" | "minPlayers" | "err";
  players: Record<PlayerId, GamePlayer>;
  /** Only for games that came to their end. */
  options?: {
    /** One for the whole team: its score, or how it did. */
    everyone?: number | GameResult;
    /** One for each player, all of the same kind. */
    players?: Record<PlayerId, number> | Record<PlayerId, GameResult>;
    /** The card starts as a bar. */
    minimizePopUp?: boolean;
    /** The card waits until the game asks for it, a few seconds at most. */
    delayPopUp?: boolean;
  };
};

type LogInfo = { logInfo?: object };
type Request = { reqId: number | string };

/** From the game. Each one also names the game, and may come from a page that the room has left behind. */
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
