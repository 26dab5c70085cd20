/*
 * Lets code written for a `ws` socket drive the app's data-channel client: text goes in through
 * `send`, and what happens comes out as events. The client negotiates through `createPeer`, which
 * gives a `node-datachannel` peer the shape of a browser's connection. The constructor swaps the
 * global `WebSocket` first and connects last, so that a socket opened on the way is kept for
 * `terminate` and its refusal is passed on.
 */
import { EventEmitter } from "node:events";
import { PeerConnection, type DescriptionType } from "node-datachannel";
import { WebSocket } from "ws";
import { PlioClientDataChannel } from "@/roomEngine/dataChannel/PlioClientDataChannel";
import type { PeerConnectionFactory } from "@/roomEngine/dataChannel/rtcFactory";

const createPeer: PeerConnectionFactory = () => {
  const peer = new PeerConnection("phone", { iceServers: [] });
  // The peer writes its answer by itself once it has the remote offer, so `setLocalDescription`
  // only waits for that. Listening from the start means that an early answer is not missed.
  const answered = new Promise<void>((resolve) => peer.onLocalDescription(() => resolve()));
  return {
    getLocalDescription: () => peer.localDescription() as RTCSessionDescriptionInit | null,
    setLocalDescription: () => answered,
    setRemoteDescription: async ({ sdp = "", type }) =>
      peer.setRemoteDescription(sdp, type as DescriptionType),
    onDataChannel: (handler) =>
      peer.onDataChannel((channel) =>
        handler({
          channel: {
            getReadyState: () => (channel.isOpen() ? "open" : "closed"),
            send: (frame) => void channel.sendMessageBinary(frame),
            onClose: (closed) => channel.onClosed(closed),
            onMessage: (hear) => channel.onMessage((data) => hear({ data })),
            close: () => channel.close(),
          },
        }),
      ),
    onIceCandidate: (handler) =>
      peer.onLocalCandidate((candidate, sdpMid) => handler({ candidate: { candidate, sdpMid } })),
    addIceCandidate: async ({ candidate = "", sdpMid }) => peer.addRemoteCandidate(candidate, sdpMid ?? ""),
    close: () => peer.close(),
  };
};

/** The app's own data-channel client, with the interface of a web socket. */
export class DataChannelPhone extends EventEmitter {
  readonly client: PlioClientDataChannel;
  private socket?: WebSocket;

  constructor(url: string) {
    super();
    const keep = (socket: WebSocket) => {
      this.socket = socket;
      socket.on("unexpected-response", (...refusal) => this.emit("unexpected-response", ...refusal));
    };
    globalThis.WebSocket = class extends WebSocket {
      constructor(address: string) {
        super(address);
        keep(this);
      }
    } as unknown as typeof globalThis.WebSocket;

    this.client = new PlioClientDataChannel({
      name: "ROOM",
      // The client delivers objects, but listeners to a web socket expect text; `send` converts
      // the other way.
      onMsg: (message) => this.emit("message", JSON.stringify(message)),
      log: ({ msg }) => this.emit(msg),
      checkReconnect: () => false,
      getUrlSuffix: () => "&transport=DATACHANNEL",
      onConnectionStatusChange: (status) => {
        if (status === "CONNECTED") this.emit("open");
        if (status === "DISCONNECTED") this.emit("close");
      },
      iceServers: [],
      peerConnectionFactory: createPeer,
    });
    this.client.connectToUrl(url);
  }

  send(text: string) {
    this.client.sendMsg(JSON.parse(text));
  }
  /**
   * Cuts the socket without a closing handshake, if one was opened, and then ends the client's
   * side.
   */
  terminate() {
    this.socket?.terminate();
    this.client.disconnect();
  }
}
