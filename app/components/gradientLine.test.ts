/*
 * Checks where gradients start and end, as fractions of the box. At 135 degrees in the wide box,
 * half the length is (141.4 + 70.7) / 2 = 106.1, so x goes 106.1 * 0.707 / 200 = 0.375 to each
 * side of 0.5.
 */
import { gradientLine } from "./gradientLine";

const wide = { width: 200, height: 100 };

it.each([
  ["down", 180, wide, [0.5, 0, 0.5, 1]],
  ["to the right", 90, wide, [0, 0.5, 1, 0.5]],
  ["into the corners of a square", 135, { width: 80, height: 80 }, [0, 0, 1, 1]],
  [
    "past the edges of a wide box, so that its corners get the last colours",
    135,
    wide,
    [0.125, -0.25, 0.875, 1.25],
  ],
])("a gradient runs %s", (_, angle, size, expected) => {
  const { start, end } = gradientLine(angle, size);
  [start.x, start.y, end.x, end.y].forEach((value, index) => expect(value).toBeCloseTo(expected[index]!));
});
