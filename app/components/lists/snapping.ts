import type { ScrollViewProps, ViewStyle } from "react-native";

type Snapping = { listProps: Partial<ScrollViewProps>; itemStyle?: ViewStyle };

/** Makes a list stop with an item in its middle, and move on by one item at most with each fling. */
export const makeSnapping = (itemWidth: number): Snapping => ({
  listProps: { snapToInterval: itemWidth, disableIntervalMomentum: true, decelerationRate: "fast" },
});
