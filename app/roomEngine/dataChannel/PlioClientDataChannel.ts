/** A socket whose messages take a data channel to the server as soon as the server has offered one. */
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

export type DataChannelOptions = SocketOptions & {
  iceServers: RTCIceServer[];
  peerConnectionFactory: PeerConnectionFactory;
};

type Signal = {
  description?: RTCSessionDescriptionInit;
  candidate?: { candidate: string; mid: string };
};

export class PlioClientDataChannel {
  connectionStatus: SocketConnectionStatus = "DISCONNECTED";
  readonly log: SocketOptions["log"];

  private readonly options: DataChannelOptions;
  private readonly websocket: PlioClientWebSocket;
  private readonly dataChannelClient: ReturnType<typeof createDataChannelClient>;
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

  disconnect() {
    this.websocket.disconnect();
  }

  private handleStatus(status: SocketConnectionStatus) {
    this.connectionStatus = status;
    // The owner may have something to send at once, which counts already.
    if (status === "CONNECTED") this.dataChannelClient.reset();
    else this.closePeerConnection();
    this.options.onConnectionStatusChange?.(status);
  }

  private handleWebSocketMessage(message: ServerMessage) {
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

  /** Whatever fails on the way, the web socket goes on carrying the messages. */
  private async answer(offer: RTCSessionDescriptionInit) {
    this.closePeerConnection();
    this.nextSdpLineIndex = 0;
    const peer = this.options.peerConnectionFactory({ iceServers: this.options.iceServers });
    this.peerConnection = peer;
    const signal = (data: Signal) => {
      if (this.peerConnection === peer) this.sendMsg({ action: "DATA_CHANNEL_SIGNALING", data });
    };

    /** Candidates wait for the answer, without which the server has no use for them. */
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

    await peer.setRemoteDescription(offer);
    await peer.setLocalDescription();
    const description = peer.getLocalDescription();
    if (!description) return;
    signal({ description });
    waiting.forEach(signal);
    waiting = null;
  }

  private useChannel(channel: ServerDataChannel) {
    this.report("DATA_CHANNEL_OPEN", "INFO", { msg: "Data channel has been established" });
    this.dataChannel = channel;
    channel.onClose(() => {
      // One that was given up closes without a consequence.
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
      // The server waits for what is missing, so everything begins anew.
      this.giveUp("A message could not be sent on the data channel");
    }
  }

  private handleFrame(data: unknown) {
    if (typeof data === "string") {
      this.report("DATA_CHANNEL_ERROR", "ERR", { msg: "Unexpected data on data channel" });
      return;
    }
    const message = this.dataChannelClient.onDataChannelMessage(new Uint8Array(data as ArrayBuffer));
    try {
      if (message) this.options.onMsg(message, this.websocket.socketName);
    } catch {
      // As on the web socket, a message that nobody understands costs nothing.
    }
  }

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
