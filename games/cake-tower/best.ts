/** Where the highest cake is kept from one day to the next, for each player of this phone. */
import type { PlayerId } from "../kit/rules";

type Shelf = {
  read: (playerId: PlayerId) => unknown;
  write: (playerId: PlayerId, best: string) => unknown;
};

let shelf: Shelf | undefined;
let owner: PlayerId | undefined;
let best = 0;

/** 0 before there is one. */
export const getBest = () => best;

export const keepBest = (height: number) => {
  if (height <= best || owner === undefined) return;
  best = height;
  shelf?.write(owner, String(height));
};

export const keepBestOn = (chosen: Shelf) => {
  shelf = chosen;
};

/** Who plays is known only once the round has begun. */
export const recallBestOf = async (playerId: PlayerId) => {
  if (owner !== undefined) return;
  owner = playerId;
  const kept = Number(await shelf?.read(playerId)) || 0;
  if (kept < best) shelf?.write(playerId, String(best));
  best = Math.max(best, kept);
};
