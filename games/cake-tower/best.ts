/** The highest cake of this phone; 0 before there is one. */
const KEY = "cake-tower-best";

/** A browser may keep a page inside another from storing anything. */
const attempt = <Value>(access: () => Value) => {
  try {
    return access();
  } catch {
    return undefined;
  }
};

let best = Number(attempt(() => localStorage.getItem(KEY))) || 0;

export const getBest = () => best;

export const keepBest = (height: number) => {
  if (height <= best) return;
  best = height;
  attempt(() => localStorage.setItem(KEY, String(height)));
};
