/** A web socket client that also sends and receives over a data channel, as soon as the server has offered one. */
import { PlioClientWebSocket } from "../socket/PlioClientWebSocket";
import type {
  ClientMessage,
  ServerMessage,
  SocketConnectionStatus,
  SocketLogRecord,
  SocketOptions,
} from "../socket/socketTypes";
import { createDataChannelClient } from "./createDataChannelClient";
import type { PeerConnectionFactory, ServerDataChannel, ServerPeerConnection } from "./rtcFactory";

/**
 * The whole object is also spread into the web socket's options, with the two callbacks replaced
 * by this class's own. `peerConnectionFactory` is called again for each offer and has to return a
 * new connection, because the previous one is closed by then.
 */
export type DataChannelOptions = SocketOptions & {
  iceServers: RTCIceServer[];
  peerConnectionFactory: PeerConnectionFactory;
};

/**
 * If both fields are set, `handleSignal` takes the description and ignores the candidate.
 */
type Signal = {
  description?: RTCSessionDescriptionInit;
  candidate?: { candidate: string; mid: string };
};

/**
 * Messages go out through `dataChannelClient`, which picks the data channel while it is open and
 * the web socket otherwise. What arrives on either side, except EXIT_ROOM, passes the same client,
 * so a message that came on both reaches `onMsg` once. The web socket leads: its status resets the
 * numbering or closes the peer connection, and a failed send or an undecodable frame on the data
 * channel ends in its `forceReconnect`.
 */
export class PlioClientDataChannel {
  connectionStatus: SocketConnectionStatus = "DISCONNECTED";
  readonly log: SocketOptions["log"];

  private readonly options: DataChannelOptions;
  private readonly websocket: PlioClientWebSocket;
  private readonly dataChannelClient: ReturnType<typeof createDataChannelClient>;
  /**
   * This field and the next also serve as identity: callbacks compare their own peer or channel
   * with them and do nothing once it has been replaced or closed.
   */
  private peerConnection?: ServerPeerConnection;
  private dataChannel?: ServerDataChannel;
  private nextSdpLineIndex = 0;

  constructor(options: DataChannelOptions) {
    this.options = options;
    this.log = options.log;
    this.websocket = new PlioClientWebSocket({
      ...options,
      transport: "DATACHANNEL",
      onMsg: (message) => this.handleWebSocketMessage(message),
      onConnectionStatusChange: (status) => this.handleStatus(status),
    });
    this.dataChannelClient = createDataChannelClient({
      dataChannel: {
        // Without a channel the comparison is `undefined === "open"`, so messages take the web
        // socket.
        isOpen: () => this.dataChannel?.getReadyState() === "open",
        sendMessageBinary: (frame) => this.sendFrame(frame),
      },
      websocket: { sendMessage: (message) => this.websocket.sendMsg(message) },
      checkActiveUser: options.checkActiveUser,
      onFutureSequenceNumber: (seqNum, expectedNum) => {
        const msg = "Received sequence number thats later than the one we're expecting";
        this.report("DATA_CHANNEL_WARN", "WARN", { msg, seqNum, expectedNum });
      },
      onInvalidData: () =>
        this.giveUp("Invalid fragments which could not be decoded received on data channel"),
      onInvalidOutOfBandMessage: () => this.giveUp("An invalid out of band message was received"),
    });
  }

  connectToUrl(url: string) {
    this.websocket.connectToUrl(url);
  }

  sendMsg(message: ClientMessage) {
    this.dataChannelClient.send(message);
  }

  /**
   * The peer connection is not closed here but in `handleStatus`, when the web socket reports a
   * status other than CONNECTED.
   */
  disconnect() {
    this.websocket.disconnect();
  }

  private handleStatus(status: SocketConnectionStatus) {
    this.connectionStatus = status;
    // Before the callback, because its messages already belong to the new numbering.
    if (status === "CONNECTED") this.dataChannelClient.reset();
    else this.closePeerConnection();
    this.options.onConnectionStatusChange?.(status);
  }

  private handleWebSocketMessage(message: ServerMessage) {
    // EXIT_ROOM skips the number check, so it is delivered even if an earlier message was lost.
    // For other messages `undefined` means that they came out of turn, and they are dropped.
    const next = message.type === "EXIT_ROOM" ? message : this.dataChannelClient.onWebSocketMessage(message);
    if (next?.type === "DATA_CHANNEL_SIGNALING") this.handleSignal(next.data as Signal);
    else if (next) this.options.onMsg(next, this.websocket.socketName);
  }

  private handleSignal({ description, candidate }: Signal) {
    if (description) void this.answer(description).catch(() => undefined);
    else if (candidate)
      this.peerConnection
        ?.addIceCandidate({
          candidate: candidate.candidate,
          sdpMid: candidate.mid,
          sdpMLineIndex: this.nextSdpLineIndex++,
        })
        .catch(() => undefined);
  }

  /** If any step fails, the web socket goes on carrying the messages. */
  private async answer(offer: RTCSessionDescriptionInit) {
    // A new offer replaces the connection in use. From here on, callbacks of the old peer and an
    // older `answer` that still waits on a step have no effect.
    this.closePeerConnection();
    this.nextSdpLineIndex = 0;
    const peer = this.options.peerConnectionFactory({ iceServers: this.options.iceServers });
    this.peerConnection = peer;
    // This may run after an await, when a newer offer or a lost web socket has already taken
    // `peer` out of use; its signals are then discarded.
    const signal = (data: Signal) => {
      if (this.peerConnection === peer) this.sendMsg({ action: "DATA_CHANNEL_SIGNALING", data });
    };

    /** Candidates that wait until the answer is sent, because the server cannot use them before. */
    let waiting: Signal[] | null = [];
    peer.onIceCandidate(({ candidate: { candidate, sdpMid } }) => {
      if (!candidate) return;
      const data = { candidate: { candidate, mid: sdpMid ?? "" } };
      if (waiting) waiting.push(data);
      else signal(data);
    });
    peer.onDataChannel(({ channel }) => {
      if (this.peerConnection === peer) this.useChannel(channel);
    });

    // The offer has to be applied first, because `setLocalDescription` without an argument then
    // creates the matching answer.
    await peer.setRemoteDescription(offer);
    await peer.setLocalDescription();
    const description = peer.getLocalDescription();
    if (!description) return;
    signal({ description });
    // No await lies between sending the answer, sending these candidates and setting `waiting` to
    // null, so no candidate can slip in between and be lost.
    waiting.forEach(signal);
    waiting = null;
  }

  private useChannel(channel: ServerDataChannel) {
    this.report("DATA_CHANNEL_OPEN", "INFO", { msg: "Data channel has been established" });
    this.dataChannel = channel;
    channel.onClose(() => {
      // Ignores a channel that was already replaced.
      if (this.dataChannel === channel) this.websocket.forceReconnect();
    });
    channel.onMessage(({ data }) => {
      if (this.dataChannel === channel) this.handleFrame(data);
    });
  }

  private sendFrame(frame: Uint8Array) {
    try {
      this.dataChannel?.send(frame);
    } catch {
      // The server would wait for this message for ever, so both connections start again.
      this.giveUp("A message could not be sent on the data channel");
    }
  }

  private handleFrame(data: unknown) {
    if (typeof data === "string") {
      this.report("DATA_CHANNEL_ERROR", "ERR", { msg: "Unexpected data on data channel" });
      return;
    }
    // Relies on the binary type "arraybuffer", which `adaptChannel` sets.
    const message = this.dataChannelClient.onDataChannelMessage(new Uint8Array(data as ArrayBuffer));
    try {
      if (message) this.options.onMsg(message, this.websocket.socketName);
    } catch {
      // As on the web socket, an error of the listener must not close the connection.
    }
  }

  /**
   * The fields are emptied before closing, so the channel's close handler no longer finds its
   * channel in `dataChannel`. Otherwise a deliberate close could look like a lost channel and call
   * `forceReconnect`.
   */
  private closePeerConnection() {
    const { dataChannel, peerConnection } = this;
    this.dataChannel = undefined;
    this.peerConnection = undefined;
    dataChannel?.close();
    peerConnection?.close();
  }

  private giveUp(msg: string) {
    this.report("DATA_CHANNEL_ERROR", "ERR", { msg });
    this.websocket.forceReconnect();
  }

  private report(msg: string, level: SocketLogRecord["level"], info: Record<string, unknown>) {
    this.log({ name: this.websocket.socketName, msg, level, info });
  }
}
