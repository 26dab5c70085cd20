import type { ScrollViewProps, ViewStyle } from "react-native";

type Snapping = { listProps: Partial<ScrollViewProps>; itemStyle?: ViewStyle };

/** Lets a list come to rest with an item in its middle, one further at most with each fling. */
export const makeSnapping = (itemWidth: number): Snapping => ({
  listProps: { snapToInterval: itemWidth, disableIntervalMomentum: true, decelerationRate: "fast" },
});
