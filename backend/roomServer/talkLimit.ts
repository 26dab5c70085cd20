import type { WebSocket } from "ws";
import { makeBudget } from "../../app/utils/makeBudget";

/** Many times what a lively game says in a second, and what it may say at once, as when it hands out its state. */
const BYTES_A_SECOND = 1024 * 1024;
const BYTES_AT_ONCE = 4 * BYTES_A_SECOND;
/** Every message costs work, however short it is. */
const LEAST_BYTES = 1024;

/**
 * Closes the socket of a phone that floods its room: everybody there gets what one phone says. Counts what comes over
 * the socket; for what comes another way, call the function that it returns.
 */
export const limitTalk = (socket: WebSocket) => {
  const maySay = makeBudget({ atOnce: BYTES_AT_ONCE, aSecond: BYTES_A_SECOND });
  const count = (bytes: number) => {
    if (!maySay(Math.max(bytes, LEAST_BYTES))) socket.terminate();
  };
  socket.on("message", (data: Buffer) => count(data.length));
  return count;
};
