import { PlioClientDataChannel, type DataChannelOptions } from "../dataChannel/PlioClientDataChannel";
import { PlioClientWebSocket } from "./PlioClientWebSocket";

/** The client for a transport. It does not connect: its owner does. */
export const createPlioClientSocket = ({ transport = "WEBSOCKET", ...options }: DataChannelOptions) => {
  if (transport === "WEBSOCKET") return new PlioClientWebSocket(options);
  if (transport === "DATACHANNEL") return new PlioClientDataChannel(options);
  throw new Error(`Unrecognized socket transport: ${transport}`);
};
