/*
 * Checks the pure geometry functions: the size and shift of a glyph in its box, then the choice
 * and folding of angles.
 */
import { foldedTurn, navIconGeometry, nearestTurn } from "./navIconGeometry";

// For the arrow the shift is (18 - 8.9) / 2 = 4.55; centred or horizontal glyphs need none.
it.each([
  ["up", "left", 4.55, 0],
  ["up", "right", -4.55, 0],
  ["down", "top", 0, -4.55],
  ["down", "bottom", 0, 4.55],
  ["up", "center", 0, 0],
  ["left", "left", 0, 0],
] as const)("puts an arrow that points %s at the %s side of its box", (direction, align, x, y) => {
  const { width, height, translateX, translateY } = navIconGeometry({
    icon: "arrow",
    size: 24,
    direction,
    align,
  });
  expect([width, height]).toEqual([8.9, 18]);
  expect([translateX, translateY]).toEqual([expect.closeTo(x), expect.closeTo(y)]);
});

// From 270 to 0 the candidates are 0, 360 and -360, and 360 is only 90 away. 360 itself stays
// unfolded.
it.each([
  ["from left to right", 0, 180, 180, 180],
  ["from right back to left", 180, 0, 0, 0],
  ["from down to left", 270, 0, 360, 360],
  ["from there up", 360, 90, 450, 90],
  ["from left down", 0, 270, -90, 270],
])("turns the shorter way %s", (_, current, target, turned, folded) => {
  expect(nearestTurn(current, target)).toBe(turned);
  expect(foldedTurn(turned)).toBe(folded);
});
