export type Vector = { x: number; y: number };

/** The same direction, with a length of 1 at most. */
export const limitLength = ({ x, y }: Vector): Vector => {
  const length = Math.max(1, Math.hypot(x, y));
  return { x: x / length, y: y / length };
};
