import { StyleSheet } from "react-native";
import Animated, { interpolate, useAnimatedStyle, type SharedValue } from "react-native-reanimated";
import { palette } from "../tokens/palette";
import { fullScreenTopPadding } from "../tokens/theme";

type StatusBarCoverProps = {
  scrollOffset: SharedValue<number>;
  /** The scroll offset from which the cover is opaque. */
  opaqueAt: number;
};

/** Keeps the status bar readable while a list scrolls below it. */
export const StatusBarCover = ({ scrollOffset, opaqueAt }: StatusBarCoverProps) => {
  const style = useAnimatedStyle(() => ({
    opacity: interpolate(scrollOffset.get(), [0, opaqueAt], [0, 1], "clamp"),
  }));
  return <Animated.View style={[styles.cover, style]} />;
};

const styles = StyleSheet.create({
  cover: {
    position: "absolute",
    top: 0,
    left: 0,
    right: 0,
    height: fullScreenTopPadding,
    backgroundColor: palette.plum90,
    pointerEvents: "none",
  },
});
