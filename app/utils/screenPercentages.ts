import { Dimensions } from "react-native";

/** Measured once, so that sizes stay the same when the phone is turned. */
const { height, width } = Dimensions.get("window");
const longSide = Math.max(height, width);
const shortSide = Math.min(height, width);

/** A percentage of the window's long side, in layout units. */
export const hp = (percentage: number) => (longSide * percentage) / 100;

/** A percentage of the window's short side, in layout units. */
export const wp = (percentage: number) => (shortSide * percentage) / 100;
