/*
 * Puts the app's data channel client behind the events and methods of a web socket, so that tests
 * written for a socket can drive it. The constructor first replaces the global `WebSocket`, then
 * creates the client and connects. What the client reports through its callbacks comes out as
 * "open", "message" and "close" events.
 */
import { EventEmitter } from "node:events";
import { RTCPeerConnection } from "node-datachannel/polyfill";
import { WebSocket } from "ws";
import { PlioClientDataChannel } from "@/roomEngine/dataChannel/PlioClientDataChannel";
import { adaptPeerConnection } from "@/roomEngine/dataChannel/rtcFactory";

/** The app's own client in the clothes of a web socket, which is open once its data channel is. */
export class DataChannelPhone extends EventEmitter {
  private readonly client: PlioClientDataChannel;
  private socket?: WebSocket;

  constructor(url: string) {
    super();
    const keep = (socket: WebSocket) => {
      this.socket = socket;
      socket.on("unexpected-response", (...refusal) => this.emit("unexpected-response", ...refusal));
    };
    // Must be in place before `connectToUrl` runs. Each phone installs a class of its own, so a
    // socket made through the global goes to the phone that was constructed last.
    globalThis.WebSocket = class extends WebSocket {
      constructor(address: string) {
        super(address);
        keep(this);
      }
    } as unknown as typeof globalThis.WebSocket;

    this.client = new PlioClientDataChannel({
      name: "ROOM",
      onMsg: (message) => this.emit("message", JSON.stringify(message)),
      log: ({ msg }) => msg === "DATA_CHANNEL_OPEN" && this.emit("open"),
      checkReconnect: () => false,
      getUrlSuffix: () => "&transport=DATACHANNEL",
      onConnectionStatusChange: (status) => {
        if (status !== "DISCONNECTED") return;
        // Whoever is turned away at once never gets a channel.
        this.emit("open");
        this.emit("close");
      },
      iceServers: [],
      peerConnectionFactory: (configuration) =>
        adaptPeerConnection(new RTCPeerConnection(configuration) as unknown as globalThis.RTCPeerConnection),
    });
    this.client.connectToUrl(url);
  }

  send(text: string) {
    this.client.sendMsg(JSON.parse(text));
  }
  terminate() {
    // `socket` is undefined as long as the client has opened none.
    this.socket?.terminate();
    this.client.disconnect();
  }
}
