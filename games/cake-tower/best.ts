/** Keeps the height of the best cake between rounds and days, for each player of this phone. */
import type { PlayerId } from "../kit/rules";

type Shelf = {
  read: (playerId: PlayerId) => unknown;
  write: (playerId: PlayerId, best: string) => unknown;
};

let shelf: Shelf | undefined;
let owner: PlayerId | undefined;
let best = 0;

export const getBest = () => best;

/** Returns whether the height is a new record. */
export const keepBest = (height: number): boolean => {
  if (height <= best || owner === undefined) return false;
  best = height;
  shelf?.write(owner, String(height));
  return true;
};

export const keepBestOn = (chosen: Shelf) => {
  shelf = chosen;
};

/** Called when a round begins, because the page does not know its player earlier. */
export const recallBestOf = async (playerId: PlayerId) => {
  if (owner !== undefined) return;
  owner = playerId;
  const kept = Number(await shelf?.read(playerId)) || 0;
  if (kept < best) shelf?.write(playerId, String(best));
  best = Math.max(best, kept);
};
