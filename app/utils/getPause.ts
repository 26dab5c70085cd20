const LONGEST_MS = 60_000;

/** Milliseconds to wait before the next attempt: twice as long after each failure, up to a minute. */
export const getPause = (firstMs: number, failuresBefore: number) =>
  Math.min(firstMs * 2 ** failuresBefore, LONGEST_MS);
