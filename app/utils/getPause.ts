const LONGEST_MS = 60_000;

/** Until something that has failed is tried again: twice as long after each failure in a row. */
export const getPause = (firstMs: number, failuresBefore: number) =>
  Math.min(firstMs * 2 ** failuresBefore, LONGEST_MS);
