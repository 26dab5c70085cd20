import type * as ReactNative from "react-native";
import type * as Sizes from "./sizes";

/** Sizes are computed when the module loads, so it is loaded again for each window. */
const relOn = (width: number, height: number) => {
  jest.resetModules();
  const { Dimensions } = require("react-native") as typeof ReactNative;
  jest.spyOn(Dimensions, "get").mockReturnValue({ width, height, scale: 2, fontScale: 1 });
  return (require("./sizes") as typeof Sizes).rel;
};

it.each([
  [320, 568, 16, 14],
  [320, 568, 48, 41],
  [375, 812, 48, 48],
  [414, 896, 16, 18],
  [768, 1024, 16, 24],
  [812, 375, 48, 48],
  [375, 812, 0, 1],
  [375, 812, 0.2, 1],
  [375, 812, -0.2, -1],
  [375, 812, -24, -24],
])("on a window of %d by %d, %d units are %d points", (width, height, units, points) => {
  expect(relOn(width, height)(units)).toBe(points);
});
