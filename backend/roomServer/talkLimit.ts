import type { WebSocket } from "ws";

/** What a lively game says in a second, many times over; and at once, as when a game hands out its whole state. */
const BYTES_A_SECOND = 1024 * 1024;
const BYTES_AT_ONCE = 4 * BYTES_A_SECOND;
/** Small words cost work too. */
const LEAST_BYTES = 1024;

/**
 * Takes the line away from a phone that floods its room: everybody gets what one says. Counts what comes on the
 * socket; other roads tell how much they bring.
 */
export const limitTalk = (socket: WebSocket) => {
  let heard = 0;
  let countedAt = Date.now();
  const count = (bytes: number) => {
    const now = Date.now();
    heard = Math.max(0, heard - ((now - countedAt) / 1000) * BYTES_A_SECOND) + Math.max(bytes, LEAST_BYTES);
    countedAt = now;
    if (heard > BYTES_AT_ONCE) socket.terminate();
  };
  socket.on("message", (data: Buffer) => count(data.length));
  return count;
};
