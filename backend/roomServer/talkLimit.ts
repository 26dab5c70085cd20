import type { WebSocket } from "ws";
import { makeBudget } from "../../app/utils/makeBudget";

/** Far above what the liveliest game sends in a second, and at once when it sends its whole state. */
const BYTES_A_SECOND = 1024 * 1024;
const BYTES_AT_ONCE = 4 * BYTES_A_SECOND;
/** Counted for each message at least, because short messages cost work too. */
const LEAST_BYTES = 1024;

/**
 * Closes the socket of a phone that sends too much, since everybody in the room receives it. Counts what comes over the
 * socket; call the returned function with the size of what comes another way.
 */
export const limitTalk = (socket: WebSocket) => {
  const maySay = makeBudget({ atOnce: BYTES_AT_ONCE, aSecond: BYTES_A_SECOND });
  const count = (bytes: number) => {
    if (!maySay(Math.max(bytes, LEAST_BYTES))) socket.terminate();
  };
  socket.on("message", (data: Buffer) => count(data.length));
  return count;
};
