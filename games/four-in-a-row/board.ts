/** The layout of the page, and the parts that are drawn only once. */
import { colors, fillCircle, fillRound, makeSprite, paintNight, type Ink } from "../kit/page/art";
import type { Screen } from "../kit/page/screen";
import { COLUMNS, ROWS } from "./rules";

/** Space for the players above the board, and for the app's bars below it. */
const ABOVE = 74;
const BELOW = 64;
const WIDEST_CELL = 84;

export type Board = {
  cell: number;
  /** The upper left corner of the highest row. */
  left: number;
  top: number;
  /** How far the board can move up, so that the app's card does not cover it. */
  rise: number;
  x: (column: number) => number;
  y: (row: number) => number;
  columnAt: (x: number) => number;
  night: HTMLCanvasElement;
  /** The front of the board, with holes. Discs are drawn behind it. */
  front: HTMLCanvasElement;
  margin: number;
};

const paintFront = (context: CanvasRenderingContext2D, cell: number, margin: number) => {
  const width = cell * COLUMNS + 2 * margin;
  const height = cell * ROWS + 2 * margin;
  const wood = context.createLinearGradient(0, 0, 0, height);
  wood.addColorStop(0, "#9b5cff");
  wood.addColorStop(1, "#5213c4");
  fillRound(context, [0, 4, width, height], margin * 2.2, "#2b0070");
  fillRound(context, [0, 0, width, height], margin * 2.2, wood);
  for (let column = 0; column < COLUMNS; column++)
    for (let row = 0; row < ROWS; row++) {
      const x = margin + (column + 0.5) * cell;
      const y = margin + (row + 0.5) * cell;
      fillCircle(context, x, y + 1.5, cell * 0.435, "rgba(255, 255, 255, 0.28)");
      fillCircle(context, x, y - 1, cell * 0.435, "rgba(35, 0, 90, 0.55)");
      context.globalCompositeOperation = "destination-out";
      fillCircle(context, x, y, cell * 0.41, "#000");
      context.globalCompositeOperation = "source-over";
    }
};

export const layOutBoard = ({ width, height }: Screen, sharpness: number): Board => {
  // One more row than the board has, for the disc that is about to fall.
  const cell = Math.min(WIDEST_CELL, (width - 24) / COLUMNS, (height - ABOVE - BELOW) / (ROWS + 1.1));
  const margin = cell * 0.14;
  const left = (width - cell * COLUMNS) / 2;
  const free = height - ABOVE - BELOW - cell * (ROWS + 1.1);
  const top = ABOVE + free * 0.4 + cell;
  return {
    cell,
    margin,
    left,
    top,
    rise: top - margin - ABOVE,
    x: (column) => left + (column + 0.5) * cell,
    y: (row) => top + (ROWS - 0.5 - row) * cell,
    columnAt: (x) => Math.min(COLUMNS - 1, Math.max(0, Math.floor((x - left) / cell))),
    night: makeSprite(width, height, sharpness, (context) => paintNight(context, width, height)),
    front: makeSprite(cell * COLUMNS + 2 * margin, cell * ROWS + 2 * margin + 4, sharpness, (context) =>
      paintFront(context, cell, margin),
    ),
  };
};

export const drawDisc = (
  context: CanvasRenderingContext2D,
  [x, y, radius]: readonly [number, number, number],
  { light, base, dark }: Ink,
) => {
  const shine = context.createRadialGradient(x - radius * 0.3, y - radius * 0.4, 0, x, y, radius * 1.1);
  shine.addColorStop(0, light);
  shine.addColorStop(0.55, base);
  shine.addColorStop(1, dark);
  fillCircle(context, x, y, radius, shine);
  context.strokeStyle = colors.white40;
  context.lineWidth = radius * 0.09;
  context.beginPath();
  context.arc(x, y, radius * 0.66, 0, 2 * Math.PI);
  context.stroke();
};
