import type { IncomingMessage } from "node:http";
import type { Duplex } from "node:stream";
import { WebSocketServer, type WebSocket } from "ws";

const server = new WebSocketServer({ noServer: true, maxPayload: 1024 * 1024 });

/** The most bytes that may wait to be sent to a phone on a slow line. */
export const MOST_WAITING = 16 * 1024 * 1024;

export const acceptSocket = (request: IncomingMessage, socket: Duplex, head: Buffer): Promise<WebSocket> =>
  new Promise((resolve) =>
    server.handleUpgrade(request, socket, head, (accepted) => {
      accepted.on("error", () => accepted.terminate());
      resolve(accepted);
    }),
  );
