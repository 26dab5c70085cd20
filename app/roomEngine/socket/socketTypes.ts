export type SocketConnectionStatus = "DISCONNECTED" | "CONNECTING" | "CONNECTED" | "RECONNECTING";

/** Messages of the server have their kind in `type`, those of the client in `action`. */
export type ServerMessage = { type: string; [field: string]: unknown };
export type ClientMessage = { action: string; [field: string]: unknown };

export type SocketTransport = "WEBSOCKET" | "DATACHANNEL";

export type SocketLogRecord = {
  name: string;
  msg: string;
  level: "INFO" | "WARN" | "ERR";
  info?: Record<string, unknown>;
  err?: unknown;
};

export type SocketOptions = {
  /** For the log, where it follows "PLIO_SOCKET_". */
  name: string;
  onMsg: (message: ServerMessage, socketName: string) => void;
  log: (record: SocketLogRecord) => void;
  /** Whether a lost connection to this address may be opened again. */
  checkReconnect: (url: string) => boolean;
  /** If given, its result is sent with every heartbeat. */
  checkActiveUser?: (() => boolean) | null;
  /** Called before every attempt, so that its values are up to date. */
  getUrlSuffix: () => string;
  onConnectionStatusChange?: ((status: SocketConnectionStatus) => void) | null;
  keepAliveTimeoutSeconds?: number;
  transport?: SocketTransport;
};

/** The part of a socket that the rest of the engine uses. */
export type RoomSocket = {
  readonly connectionStatus: SocketConnectionStatus;
  sendMsg: (message: ClientMessage) => void;
  disconnect: () => void;
};
