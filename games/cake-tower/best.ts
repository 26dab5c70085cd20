/** Where the highest cake is kept from one day to the next. */
type Shelf = { read: () => unknown; write: (best: string) => unknown };

let best = 0;
let shelf: Shelf | undefined;

/** 0 before there is one. */
export const getBest = () => best;

export const keepBest = (height: number) => {
  if (height <= best) return;
  best = height;
  shelf?.write(String(height));
};

export const keepBestOn = async (chosen: Shelf) => {
  shelf = chosen;
  const kept = Number(await chosen.read()) || 0;
  if (kept < best) chosen.write(String(best));
  best = Math.max(best, kept);
};
