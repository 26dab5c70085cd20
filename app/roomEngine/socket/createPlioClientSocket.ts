import { PlioClientWebSocket } from "./PlioClientWebSocket";
import type { SocketOptions } from "./socketTypes";

/** The client for a transport. It does not connect: its owner does. */
export const createPlioClientSocket = ({ transport = "WEBSOCKET", ...options }: SocketOptions) => {
  if (transport === "WEBSOCKET") return new PlioClientWebSocket(options);
  throw new Error(`Unrecognized socket transport: ${transport}`);
};
