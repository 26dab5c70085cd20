/*
 * Plays a cake tower move by move and checks the states and results that come back. The helper
 * `drop` aims beside the top layer of Mara's cake, while direct calls of `move` name a place on
 * the table. An accepted move returns a new state, which a test must carry along; a refused one
 * returns the same object, which is what `toBe` checks.
 */
import { cakeTower, getHeight, getTop, type CakeTower } from "./rules";

const [MARA, THEO] = [101, 102];
const topOf = (state: CakeTower) => getTop(state.towers[MARA]!);
const drop = (state: CakeTower, beside: number) => cakeTower.move(state, MARA, topOf(state).left + beside);

// The first layer lies at 27 and is 46 wide. Dropped at 37, the next one keeps 37 to 73; dropped
// at 17, it keeps 27 to 63.
it("the part of a layer that hangs over is cut off, on either side", () => {
  const start = cakeTower.begin([MARA]);
  const { left, width } = topOf(start);
  expect(topOf(drop(start, 10))).toEqual({ left: left + 10, width: width - 10 });
  expect(topOf(drop(start, -10))).toEqual({ left, width: width - 10 });
});

// The first drop leaves a width of 36. Shifts of up to 1.6 are perfect, so the third adds 4, the
// fourth another 4, and the fifth just 2, because 46 is the limit.
it("perfect layers lose nothing, and three in a row make the cake grow again, never beyond the first layer", () => {
  const narrow = drop(cakeTower.begin([MARA]), 10);
  const widths = [1, -1, 0, 1, 0, 0, 0].reduce<{ state: CakeTower; widths: number[] }>(
    ({ state, widths: before }, beside) => {
      const next = drop(state, beside);
      return { state: next, widths: [...before, topOf(next).width] };
    },
    { state: narrow, widths: [] },
  ).widths;
  expect(widths).toEqual([36, 36, 40, 44, 46, 46, 46]);
});

it("ends when everybody has missed, with the heights of all", () => {
  let state = drop(drop(cakeTower.begin([MARA, THEO]), 5), 5);
  // The top lies at 37 and is 36 wide, so a layer dropped at -23 ends at 13 and misses it.
  state = drop(state, -60);
  expect(cakeTower.getResult(state)).toBeNull();
  expect(drop(state, 0)).toBe(state);
  // A miss with the first layer does not end a player's cake.
  state = cakeTower.move(state, THEO, 100);
  expect(cakeTower.getResult(state)).toBeNull();
  // The drop at 30 lands and gives Theo a height of 1, so this time the miss at 100 ends his cake.
  for (const left of [30, 100]) state = cakeTower.move(state, THEO, left);
  expect(cakeTower.getResult(state)?.players).toEqual({ [MARA]: 2, [THEO]: 1 });
  expect(getHeight(state.towers[MARA]!)).toBe(2);
});

it("waits for somebody who drops nothing only until another one is done", () => {
  const { pass } = cakeTower.idle!;
  const baking = drop(cakeTower.begin([MARA, THEO]), 5);
  expect(pass(baking)).toBe(baking);
  // Mara's miss lets `pass` end Theo's cake as well, at height 0.
  expect(cakeTower.getResult(pass(drop(baking, -60)))?.players).toEqual({ [MARA]: 1, [THEO]: 0 });
});

it("has no winner when the highest cakes are equally high", () => {
  const LUNA = 103;
  // Going from 30 to 32 trims the layer from 43 to 41, but a result compares numbers of layers,
  // not widths.
  const drops = [
    [MARA, 30],
    [MARA, 32],
    [THEO, 30],
    [THEO, 32],
    [LUNA, 30],
  ] as const;
  let state = cakeTower.begin([MARA, THEO, LUNA]);
  for (const [id, left] of drops) state = cakeTower.move(state, id, left);
  for (const id of [MARA, THEO, LUNA]) state = cakeTower.move(state, id, 100);
  expect(cakeTower.getResult(state)?.players).toEqual({ [MARA]: "TIE", [THEO]: "TIE", [LUNA]: "LOST" });
});

it("takes only places on the table, and only from those who bake", () => {
  const state = cakeTower.begin([MARA]);
  // NaN fails the range comparisons, 101 is just past the edge, and the text "20" is not converted
  // to a number.
  for (const place of [NaN, Infinity, 101, "20", null])
    expect(cakeTower.move(state, MARA, place)).toBe(state);
  expect(cakeTower.move(state, THEO, 20)).toBe(state);
});
