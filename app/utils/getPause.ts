const LONGEST_MS = 60_000;

/** How long to wait before another try: twice as long after each failure in a row. */
export const getPause = (firstMs: number, failuresBefore: number) =>
  Math.min(firstMs * 2 ** failuresBefore, LONGEST_MS);
