/** A web socket for JSON. Messages wait until it is open, keep-alives are answered, and it reconnects by itself. */
import { appTimer } from "@/utils/appTimer";
import type {
  ClientMessage,
  ServerMessage,
  SocketConnectionStatus,
  SocketLogRecord,
  SocketOptions,
} from "./socketTypes";

export const PLIO_SOCKET_MIN_RECONNECTION_DELAY_MS = 500;
export const PLIO_SOCKET_MAX_RECONNECTION_DELAY_MS = 1500;
export const PLIO_SOCKET_READY_STATE_MONITOR_INTERVAL = 1000;
const PLIO_SOCKET_OPENING_TIMEOUT_MS = 8000;

/**
 * Values of the standard `readyState`: 0 is connecting, 1 open, 2 closing and 3 closed.
 */
const OPEN = 1;
const CLOSING = 2;

type Timer = ReturnType<typeof setTimeout>;

const ignore = () => {};

/** Android cannot close a socket before it is open. */
const giveUp = (socket: WebSocket) => {
  // Replaces the normal open handler, so a socket that opens after being given up is closed
  // instead of becoming the current connection.
  socket.onopen = () => socket.close();
  socket.close();
};

/** Messages are logged without their content, because signalling holds people's network addresses. */
const actionsOf = (messages: ClientMessage[]) => messages.map(({ action }) => action);

/**
 * Holds at most one current socket. `connectToUrl` creates it, `handleOpen` starts the monitors
 * and sends the queue, and `handleClose` either ends in DISCONNECTED or sets a timer that calls
 * `connectToUrl` again. Status callbacks may call back into the client, so code that goes on after
 * `setStatus` first compares `this.socket` with the socket it started with.
 */
export class PlioClientWebSocket {
  readonly socketName: string;
  connectionStatus: SocketConnectionStatus = "DISCONNECTED";

  private readonly options: SocketOptions;
  private readonly keepAliveWindowMs: number;
  /**
   * Stays set after a connection is lost, until `clear` runs for the next attempt or for
   * `disconnect`.
   */
  private socket: WebSocket | null = null;
  private url: string | null = null;
  private onOpenMsgs: ClientMessage[] = [];
  /**
   * Updated by every incoming frame, not just by keep-alives.
   */
  private lastKeepAliveTick: number | null = null;
  /**
   * Shared by two successive timers: the limit on opening, and after that the idle check.
   */
  private connectionMonitor?: Timer;
  private readyStateMonitor?: Timer;
  private reconnection?: Timer;

  constructor(options: SocketOptions) {
    this.options = options;
    this.socketName = `PLIO_SOCKET_${options.name}`;
    this.keepAliveWindowMs = (options.keepAliveTimeoutSeconds ?? 12) * 1000;
  }

  /**
   * Serves first connections and retries alike. A retry keeps the status RECONNECTING, so
   * listeners do not see CONNECTING between two attempts. Errors are logged and not thrown to the
   * caller.
   */
  connectToUrl(url: string) {
    try {
      // Must come before the new socket is stored, because it detaches and closes whatever
      // `this.socket` holds. Otherwise a late close of the old socket would be handled as the loss
      // of the new one.
      this.clear();
      if (this.connectionStatus !== "RECONNECTING") this.setStatus("CONNECTING");
      this.log("SOCKET_OPENING", "INFO", { transport: this.options.transport ?? "WEBSOCKET" });

      const socket = new WebSocket(url + this.options.getUrlSuffix());
      this.socket = socket;
      // Kept without the suffix, so each retry appends a fresh one instead of piling them up.
      this.url = url;
      socket.onopen = () => this.handleOpen(socket);
      socket.onmessage = ({ data }) => this.handleFrame(data);
      socket.onerror = (event) => {
        const err = "message" in event ? event.message : event.type;
        this.log("SOCKET_ERR", "WARN", { readyState: socket.readyState }, err);
      };
      socket.onclose = ({ code, reason, wasClean }) => {
        const { readyState } = socket;
        this.handleClose();
        this.log("SOCKET_CLOSED", "INFO", { readyState, event: { code, reason, wasClean } });
      };
      this.watchOpening(socket);
    } catch (err) {
      // Only the error's name, because its text may hold the address with the token.
      const kind = err instanceof Error ? err.name : typeof err;
      this.log("CONNECT_TO_URL_FAILED", "ERR", { readyState: this.socket?.readyState }, kind);
    }
  }

  /**
   * Does not throw if the socket refuses the message. A message queued while the first attempt is
   * opening goes out in `handleOpen`, but one queued after a loss is discarded when the next
   * attempt begins.
   */
  sendMsg(message: ClientMessage) {
    if (this.socket?.readyState !== OPEN) {
      this.onOpenMsgs.push(message);
      return;
    }
    try {
      this.socket.send(JSON.stringify(message));
    } catch (err) {
      this.onOpenMsgs.push(message);
      const { readyState } = this.socket;
      const info = { msg: { action: message.action }, socketExists: true, readyState };
      this.log("SOCKET_SEND_MSG_ERR", "WARN", info, err);
    }
  }

  sendMsgOnOpen(message: ClientMessage) {
    this.onOpenMsgs.push(message);
  }

  forceReconnect() {
    if (!this.socket || this.connectionStatus !== "CONNECTED") return;
    this.log("SOCKET_ERR", "WARN", { msg: "Socket forced reconnection requested" });
    // The idle check is no longer needed. The ready state monitor keeps running, so the
    // reconnection starts even if the platform does not report the close.
    clearTimeout(this.connectionMonitor);
    this.socket.close();
  }

  disconnect() {
    // Runs before the status changes, so the callback finds no socket and no pending reconnection.
    this.clear();
    this.setStatus("DISCONNECTED");
    this.log("SOCKET_CLOSED", "INFO", { reason: "CLOSED_BY_CLIENT" });
  }

  private handleOpen(socket: WebSocket) {
    // Starts the idle window at the opening, not at the last frame of an earlier connection. Both
    // monitors must start before `setStatus`: if its callback disconnects, `clear` can still
    // cancel them, whereas timers started afterwards would live on.
    this.lastKeepAliveTick = appTimer.getTick();
    this.watchKeepAlive();
    this.watchReadyState();
    this.setStatus("CONNECTED");
    // The callback for the status may have closed this socket.
    if (this.socket !== socket) return;

    // The queue is swapped before sending, because `sendMsg` puts a message that fails into
    // `onOpenMsgs`. Looping over that same array could go on without end.
    const waiting = this.onOpenMsgs;
    this.onOpenMsgs = [];
    for (const message of waiting) this.sendMsg(message);
    this.log("SOCKET_OPENED", "INFO", { readyState: socket.readyState, onOpenMsgCount: waiting.length });
  }

  private handleFrame(data: unknown) {
    // Set before parsing, since even an unreadable frame shows that the connection is alive.
    this.lastKeepAliveTick = appTimer.getTick();
    try {
      const message: ServerMessage = JSON.parse(String(data));
      if (message.type === "KEEP_ALIVE") this.sendHeartbeat(message.tick);
      else this.options.onMsg(message, this.socketName);
    } catch {
      // An invalid message must not close the connection.
    }
  }

  private sendHeartbeat(tick: unknown) {
    const { checkActiveUser } = this.options;
    this.sendMsg({
      action: "HEARTBEAT",
      ...(typeof tick === "number" && { tick }),
      ...(checkActiveUser && { activeUser: checkActiveUser() }),
    });
  }

  /**
   * Reached from the socket's own close event or from the ready state monitor, whichever comes
   * first.
   */
  private handleClose() {
    this.stopMonitors();
    const { socket, url } = this;
    if (url === null || !this.options.checkReconnect(url)) {
      this.setStatus("DISCONNECTED");
      return;
    }
    this.setStatus("RECONNECTING");
    // The callback for the status may have closed this socket.
    if (this.socket !== socket) return;

    this.log("SOCKET_RECONNECTING", "WARN", { msg: "Socketing reconnecting on close" });
    // `Math.random` stays below 1, so the delay runs from 500 to 1499 ms; 0.25 gives 500 + 250 =
    // 750. The spread keeps clients that lost the server together from all returning at the same
    // moment.
    const spread = PLIO_SOCKET_MAX_RECONNECTION_DELAY_MS - PLIO_SOCKET_MIN_RECONNECTION_DELAY_MS;
    const delay = PLIO_SOCKET_MIN_RECONNECTION_DELAY_MS + Math.floor(Math.random() * spread);
    clearTimeout(this.reconnection);
    this.reconnection = setTimeout(() => {
      // Asked again, because the answer may have changed during the delay.
      if (this.options.checkReconnect(url)) this.connectToUrl(url);
      else this.setStatus("DISCONNECTED");
    }, delay);
  }

  /** Some networks accept a connection but never answer, so the attempt is limited. */
  private watchOpening(socket: WebSocket) {
    // The ready state monitor does not run while a socket is opening, so it is started here to
    // turn the abandoned attempt into a reconnection.
    this.connectionMonitor = setTimeout(() => {
      this.log("SOCKET_ERR", "WARN", { msg: "Socket takes too long to open" });
      giveUp(socket);
      this.watchReadyState();
    }, PLIO_SOCKET_OPENING_TIMEOUT_MS);
  }

  /** Closes a connection that has received nothing for `keepAliveWindowMs`. */
  private watchKeepAlive() {
    clearTimeout(this.connectionMonitor);
    // Checks once per window instead of resetting a timer for each frame, so silence can last
    // almost two windows. With 12 s and a last frame 1 s after the opening, the check at 12 s
    // passes (1 >= 0) and the one at 24 s fails (1 < 12), after 23 s of silence.
    this.connectionMonitor = setTimeout(() => {
      if (this.connectionStatus !== "CONNECTED") return;
      const lastKeepAlive = this.lastKeepAliveTick;
      const timeoutWindow = appTimer.getTick() - this.keepAliveWindowMs;
      if (lastKeepAlive !== null && lastKeepAlive >= timeoutWindow) {
        this.watchKeepAlive();
        return;
      }
      this.log("SOCKET_ERR", "WARN", { msg: "Socket is idle for too long", lastKeepAlive, timeoutWindow });
      this.socket?.close();
    }, this.keepAliveWindowMs);
  }

  /** The platform may take minutes to report the close of a dead connection. */
  private watchReadyState() {
    clearTimeout(this.readyStateMonitor);
    // Polls every second. A socket found closing is treated as lost without waiting for its close
    // event.
    this.readyStateMonitor = setTimeout(() => {
      if (this.socket?.readyState !== CLOSING) {
        this.watchReadyState();
        return;
      }
      // Detached first, so that a close event arriving later does not start a second reconnection.
      this.socket.onclose = ignore;
      this.log("SOCKET_CLOSING", "INFO", { msg: "Socket detected in CLOSING ready state" });
      this.handleClose();
    }, PLIO_SOCKET_READY_STATE_MONITOR_INTERVAL);
  }

  private stopMonitors() {
    clearTimeout(this.connectionMonitor);
    clearTimeout(this.readyStateMonitor);
  }

  /**
   * Does nothing without a socket, which lets messages queued before the first connection survive.
   * Otherwise the handlers are removed before the socket is closed, so this close does not lead to
   * `handleClose` and a retry.
   */
  private clear() {
    const { socket } = this;
    if (!socket) return;
    socket.onmessage = ignore;
    socket.onerror = ignore;
    socket.onclose = ignore;
    this.stopMonitors();
    clearTimeout(this.reconnection);
    this.socket = null;
    this.url = null;

    if (this.onOpenMsgs.length) {
      const discarded = actionsOf(this.onOpenMsgs);
      this.onOpenMsgs = [];
      const err = `Discarding ${discarded.length} unsent messages`;
      this.log("SOCKET_ERR", "WARN", { actions: discarded }, err);
    }
    giveUp(socket);
  }

  private setStatus(status: SocketConnectionStatus) {
    // Repeated failures therefore report RECONNECTING once, not once per attempt.
    if (status === this.connectionStatus) return;
    // Stored before the callback runs, so the callback sees the new status and may change it again
    // through `disconnect`.
    this.connectionStatus = status;
    this.options.onConnectionStatusChange?.(status);
  }

  private log(msg: string, level: SocketLogRecord["level"], info: Record<string, unknown>, err?: unknown) {
    this.options.log({ name: this.socketName, msg, level, info, ...(err !== undefined && { err }) });
  }
}
