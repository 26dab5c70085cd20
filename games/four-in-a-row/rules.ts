/** Two players drop discs into seven columns. Four discs in a line win. */
import type { PlayerId, Result, Rules } from "../kit/rules";

export const COLUMNS = 7;
export const ROWS = 6;

export type Disc = { column: number; row: number; playerId: PlayerId };

export type FourInARow = {
  /** The first one in the list begins. */
  players: PlayerId[];
  /** In the order in which they fell; row 0 is the lowest. */
  discs: Disc[];
};

export const getTurn = ({ players, discs }: FourInARow) => players[discs.length % players.length];

const directions = [
  [1, 0],
  [0, 1],
  [1, 1],
  [1, -1],
] as const;

/** The discs of the line, or lines, that the last disc has closed. */
export const findLine = ({ discs }: FourInARow): Disc[] => {
  const last = discs.at(-1);
  if (!last) return [];
  const own = discs.filter(({ playerId }) => playerId === last.playerId);
  const found = new Set<Disc>();
  for (const [right, up] of directions) {
    const line = [last];
    for (const way of [1, -1])
      for (let steps = way; ; steps += way) {
        const next = own.find(
          ({ column, row }) => column === last.column + steps * right && row === last.row + steps * up,
        );
        if (!next) break;
        line.push(next);
      }
    if (line.length >= 4) line.forEach((disc) => found.add(disc));
  }
  return [...found];
};

const getResult = (state: FourInARow): Result | null => {
  const [winner] = findLine(state);
  if (winner)
    return {
      players: Object.fromEntries(
        state.players.map((id) => [id, id === winner.playerId ? ("WON" as const) : ("LOST" as const)]),
      ),
      delayPopUp: true,
    };
  return state.discs.length === COLUMNS * ROWS ? { everyone: "TIE", delayPopUp: true } : null;
};

export const fourInARow: Rules<FourInARow> = {
  begin: (players) => ({ players, discs: [] }),
  move: (state, playerId, column) => {
    const row = state.discs.filter((disc) => disc.column === column).length;
    const isColumn = Number.isInteger(column) && Number(column) >= 0 && Number(column) < COLUMNS;
    if (!isColumn || row >= ROWS || getTurn(state) !== playerId || getResult(state)) return state;
    return { ...state, discs: [...state.discs, { column: Number(column), row, playerId }] };
  },
  getResult,
};
