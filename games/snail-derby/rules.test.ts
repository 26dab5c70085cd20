import { GOAL, snailDerby, type SnailDerby } from "./rules";
import { STEP } from "../kit/rules";

const [MARA, THEO, YUKI] = [101, 102, 103];

const wait = (state: SnailDerby, seconds: number) => {
  let now = state;
  for (let time = 0; time < seconds; time += STEP) now = snailDerby.advance!(now);
  return now;
};
const until = (state: SnailDerby, phase: SnailDerby["phase"]) => {
  let now = state;
  for (let steps = 0; now.phase !== phase; steps++) {
    if (steps > 60 * 60) throw new Error(`Never comes to ${phase}`);
    now = snailDerby.advance!(now);
  }
  return now;
};
const find = (state: SnailDerby, playerId: number) => state.snails.find(({ id }) => id === playerId)!;

it("every player starts in the same place in each round", () => {
  const placesOf = (players: number[]) =>
    Object.fromEntries(snailDerby.begin(players).snails.map(({ id, x, y }) => [id, [x, y]]));
  expect(placesOf([YUKI, MARA, THEO])).toEqual(placesOf([MARA, THEO, YUKI]));
});

it("a dash pushes the other into the water, and the third point ends it", () => {
  let state = snailDerby.begin([MARA, THEO]);
  for (let points = 1; points <= GOAL; points++) {
    state = until(state, "PLAY");
    // Theo stands still on the right.
    state = wait(snailDerby.move(state, MARA, { x: 1, y: 0 }), 1);
    state = snailDerby.move(state, MARA, "DASH");
    state = until(state, "SPLASH");
    expect(state.snails.map(({ isWet }) => isWet)).toEqual([false, true]);
    expect(find(state, MARA).points).toBe(points);
    state = snailDerby.move(state, MARA, { x: 0, y: 0 });
  }
  expect(snailDerby.getResult(state)).toBeNull();
  expect(snailDerby.getResult(until(state, "OVER"))?.players).toEqual({ [MARA]: GOAL, [THEO]: 0 });
});

it("the pad gets too small for two, and players who fall together get no point", () => {
  const state = until(until(snailDerby.begin([MARA, THEO]), "PLAY"), "SPLASH");
  expect(state.snails.map(({ isWet, points }) => [isWet, points])).toEqual([
    [true, 0],
    [true, 0],
  ]);
});

it("a dash is possible only during play, after a rest and on the pad", () => {
  const ready = snailDerby.begin([MARA, THEO]);
  expect(snailDerby.move(ready, MARA, "DASH")).toBe(ready);
  const playing = until(ready, "PLAY");
  const dashed = snailDerby.move(playing, MARA, "DASH");
  expect(find(dashed, MARA).speed.x).toBeGreaterThan(50);
  expect(snailDerby.move(dashed, MARA, "DASH")).toBe(dashed);
  for (const move of ["JUMP", { x: NaN, y: 0 }, { x: 1 }, null])
    expect(snailDerby.move(playing, MARA, move)).toBe(playing);
  const pulled = snailDerby.move(playing, MARA, { x: 3000, y: 4000 });
  expect(find(pulled, MARA).pull).toEqual({ x: 0.6, y: 0.8 });
});

it("a late player waits in the water until the next start, and a player who leaves takes the snail along", () => {
  const playing = snailDerby.join!(until(snailDerby.begin([MARA, THEO]), "PLAY"), YUKI);
  expect(find(playing, YUKI).isWet).toBe(true);
  const next = until(until(playing, "SPLASH"), "READY");
  expect(next.snails.map(({ isWet }) => isWet)).toEqual([false, false, false]);
  const left = snailDerby.leave!(until(next, "PLAY"), YUKI);
  expect(left.snails.map(({ id }) => id)).toEqual([MARA, THEO]);
});
