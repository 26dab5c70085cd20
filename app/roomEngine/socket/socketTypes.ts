export type SocketConnectionStatus = "DISCONNECTED" | "CONNECTING" | "CONNECTED" | "RECONNECTING";

/** Server messages name their kind in `type`, client messages theirs in `action`. */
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
  /** Short name of the socket; its records are named "PLIO_SOCKET_" and this. */
  name: string;
  onMsg: (message: ServerMessage, socketName: string) => void;
  log: (record: SocketLogRecord) => void;
  /** Whether a lost connection to this address may be opened again. */
  checkReconnect: (url: string) => boolean;
  /** When given, every heartbeat tells its answer. */
  checkActiveUser?: (() => boolean) | null;
  /** Asked at every attempt, so that what it tells is never old. */
  getUrlSuffix: () => string;
  onConnectionStatusChange?: ((status: SocketConnectionStatus) => void) | null;
  keepAliveTimeoutSeconds?: number;
  transport?: SocketTransport;
};

/** What the owners of a connected socket use of it. */
export type RoomSocket = {
  readonly connectionStatus: SocketConnectionStatus;
  sendMsg: (message: ClientMessage) => void;
  disconnect: () => void;
};
