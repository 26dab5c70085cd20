/*
 * Plays whole games through `fourInARow.move` and checks lines, ties and refusals. `play` picks
 * the player by the number of discs, so the lists hold just columns, and a refused move would
 * leave the same player on turn.
 */
import { findLine, fourInARow } from "./rules";

const [MARA, THEO] = [101, 102];
/** Mara and Theo take turns, Mara first. */
const play = (columns: unknown[]) =>
  columns.reduce<ReturnType<typeof fourInARow.begin>>(
    (state, column) => fourInARow.move(state, state.discs.length % 2 ? THEO : MARA, column),
    fourInARow.begin([MARA, THEO]),
  );

// The last column of each list closes the line. The lists have odd lengths, so it is Theo's turn
// afterwards and only the win can make his move count for nothing.
it.each([
  ["across", [0, 0, 1, 1, 2, 2, 3]],
  ["across, closed in the middle", [0, 0, 1, 1, 3, 3, 2]],
  ["up", [5, 6, 5, 6, 5, 6, 5]],
  ["up to the right", [0, 1, 1, 2, 2, 3, 2, 3, 3, 6, 3]],
  ["up to the left", [6, 5, 5, 4, 4, 3, 4, 3, 3, 0, 3]],
])("four %s win", (_, columns) => {
  expect(fourInARow.getResult(play(columns.slice(0, -1)))).toBeNull();
  const state = play(columns);
  expect(fourInARow.getResult(state)?.players).toEqual({ [MARA]: "WON", [THEO]: "LOST" });
  expect(findLine(state)).toHaveLength(4);
  // No move counts after the end.
  expect(fourInARow.move(state, THEO, 6)).toBe(state);
});

it("a full board without a line is a tie", () => {
  // Pairs of columns, filled so that no four of one player meet.
  const full = [0, 1, 0, 1, 1, 0, 1, 0, 0, 1, 0, 1, 2, 3, 2, 3, 3, 2, 3, 2, 2, 3, 2, 3];
  const rest = [4, 5, 4, 5, 5, 4, 5, 4, 4, 5, 4, 5, 6, 6, 6, 6, 6, 6];
  const state = play([...full, ...rest]);
  // A refused move adds no disc, so 42 discs prove that the whole list was accepted.
  expect(state.discs).toHaveLength(42);
  expect(fourInARow.getResult(state)).toMatchObject({ everyone: "TIE" });
});

it("takes no move out of turn, beside the board or on a full column", () => {
  // Six discs fill column 3 and make it Mara's turn again: Theo is refused for the turn, Mara for
  // the column.
  const state = play([3, 3, 3, 3, 3, 3]);
  expect(fourInARow.move(state, THEO, 0)).toBe(state);
  for (const column of [3, -1, 7, 1.5, "0", null, { column: 0 }])
    expect(fourInARow.move(state, MARA, column)).toBe(state);
});
