import { PlioClientDataChannel, type DataChannelOptions } from "../dataChannel/PlioClientDataChannel";
import { PlioClientWebSocket } from "./PlioClientWebSocket";

/** Makes the client for a transport. The caller must connect it. */
export const createPlioClientSocket = ({ transport = "WEBSOCKET", ...options }: DataChannelOptions) => {
  if (transport === "WEBSOCKET") return new PlioClientWebSocket(options);
  if (transport === "DATACHANNEL") return new PlioClientDataChannel(options);
  throw new Error(`Unrecognized socket transport: ${transport}`);
};
