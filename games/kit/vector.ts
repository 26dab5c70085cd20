export type Vector = { x: number; y: number };

/** The same way, but no longer than 1. */
export const limitLength = ({ x, y }: Vector): Vector => {
  const length = Math.max(1, Math.hypot(x, y));
  return { x: x / length, y: y / length };
};
