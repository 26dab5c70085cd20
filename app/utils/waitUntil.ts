import { Failure } from "./Failure";

export type Watched<Value> = { read: () => Value; subscribe: (listener: () => void) => () => void };

type Options = {
  /** Called once the wait has begun. With it, the present value does not count, only later ones. */
  begin?: () => void;
  signal?: AbortSignal;
  timeoutMs?: number;
};

/**
 * Returns the first value for which `isDone` is true. Fails if `isDone` throws, when time is up, or on the signal.
 */
export const waitUntil = <Value>(
  { read, subscribe }: Watched<Value>,
  isDone: (value: Value) => boolean,
  { begin, signal, timeoutMs }: Options = {},
) =>
  new Promise<Value>((resolve, reject) => {
    const present = read();
    if (!begin && isDone(present)) {
      resolve(present);
      return;
    }
    const end = () => {
      stop();
      clearTimeout(timer);
      signal?.removeEventListener("abort", giveUp);
    };
    const fail = (err: unknown) => {
      end();
      reject(err);
    };
    const giveUp = () => fail(new Error("Nobody waits any more"));
    const tellTooLate = () =>
      fail(new Failure("TIMED_OUT", `Timed out waiting for state change after ${timeoutMs} milliseconds`));
    const timer = timeoutMs === undefined ? undefined : setTimeout(tellTooLate, timeoutMs);
    const stop = subscribe(() => {
      try {
        const changed = read();
        if (!isDone(changed)) return;
        end();
        resolve(changed);
      } catch (err) {
        fail(err);
      }
    });
    if (signal?.aborted) return giveUp();
    signal?.addEventListener("abort", giveUp);
    begin?.();
  });
