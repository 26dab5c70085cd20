/** Each player piles up a cake. What hangs over is cut off. A layer that misses ends the cake, except the first one. */
import type { PlayerId, Result, Rules } from "../kit/rules";

/** Measured on a table that is 100 wide. */
export type Layer = { left: number; width: number };
export type Tower = { layers: Layer[]; isDone: boolean; perfectInARow: number };
export type CakeTower = { towers: Record<PlayerId, Tower> };

export const TABLE = 100;
/** A layer that is at most this far off counts as a perfect fit. */
const PERFECT = 1.6;
/** After this many perfect layers in a row, the cake grows wider again. */
export const GROWS_FROM = 3;
const GROWTH = 4;
const WIDEST = 46;
/** Seconds without a drop after which the players who are done no longer wait for the others. */
export const PATIENCE = 20;

const createTower = (): Tower => ({
  layers: [{ left: (TABLE - WIDEST) / 2, width: WIDEST }],
  isDone: false,
  perfectInARow: 0,
});

export const getTop = ({ layers }: Tower): Layer => layers.at(-1)!;

/** The first layer does not count. */
export const getHeight = ({ layers }: Tower) => layers.length - 1;

export const drop = (tower: Tower, left: number): Tower => {
  const top = getTop(tower);
  if (Math.abs(left - top.left) <= PERFECT) {
    const perfectInARow = tower.perfectInARow + 1;
    const growth = perfectInARow >= GROWS_FROM ? Math.min(GROWTH, WIDEST - top.width) : 0;
    const layer = { left: top.left - growth / 2, width: top.width + growth };
    return { ...tower, layers: [...tower.layers, layer], perfectInARow };
  }
  const start = Math.max(left, top.left);
  const width = Math.min(left, top.left) + top.width - start;
  if (width <= 0) return { ...tower, isDone: getHeight(tower) > 0, perfectInARow: 0 };
  return { ...tower, layers: [...tower.layers, { left: start, width }], perfectInARow: 0 };
};

export const cakeTower: Rules<CakeTower> = {
  begin: (players) => ({ towers: Object.fromEntries(players.map((id) => [id, createTower()])) }),
  move: (state, playerId, left) => {
    const tower = state.towers[playerId];
    const isPlace = typeof left === "number" && left >= -TABLE && left <= TABLE;
    if (!tower || tower.isDone || !isPlace) return state;
    return { towers: { ...state.towers, [playerId]: drop(tower, left) } };
  },
  join: ({ towers }, playerId) => ({ towers: { ...towers, [playerId]: createTower() } }),
  leave: ({ towers }, playerId) => ({
    towers: Object.fromEntries(Object.entries(towers).filter(([id]) => Number(id) !== playerId)),
  }),
  idle: {
    after: PATIENCE,
    pass: (state) => {
      const all = Object.entries(state.towers);
      if (!all.some(([, { isDone }]) => isDone)) return state;
      return { towers: Object.fromEntries(all.map(([id, tower]) => [id, { ...tower, isDone: true }])) };
    },
  },
  getResult: ({ towers }) => {
    const all = Object.entries(towers);
    if (!all.every(([, { isDone }]) => isDone)) return null;
    const heights = all.map(([id, tower]) => [id, getHeight(tower)] as const);
    const highest = Math.max(...heights.map(([, height]) => height));
    const isTie = heights.filter(([, height]) => height === highest).length > 1;
    // The app's card calls the first player in the list the winner, even if the next one has the same score.
    const players: Result["players"] = isTie
      ? Object.fromEntries(heights.map(([id, height]) => [id, height === highest ? "TIE" : "LOST"]))
      : Object.fromEntries(heights);
    return { players, minimizePopUp: true, delayPopUp: true };
  },
};
