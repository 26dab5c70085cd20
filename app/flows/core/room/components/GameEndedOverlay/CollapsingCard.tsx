import { useEffect, useState, type ReactNode } from "react";
import { StyleSheet, useWindowDimensions } from "react-native";
import Animated, {
  Easing,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { solidColor, type PaletteColor } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { BAR_HEIGHT, BAR_LIFT, getSideInset } from "./cardSizes";

type CollapsingCardProps = {
  background: PaletteColor;
  isCollapsed: boolean;
  isLandscape: boolean;
  children: ReactNode;
};

const transition = { duration: 400, easing: Easing.inOut(Easing.cubic) };

/** Shrinks into the bar below it, and fades out at the end. */
export const CollapsingCard = ({ background, isCollapsed, isLandscape, children }: CollapsingCardProps) => {
  const { height: screenHeight } = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const [naturalHeight, setNaturalHeight] = useState<number>();
  const collapsed = useSharedValue(isCollapsed ? 1 : 0);
  useEffect(() => {
    collapsed.value = withTiming(isCollapsed ? 1 : 0, transition);
  }, [collapsed, isCollapsed]);

  const side = getSideInset(isLandscape);
  const barBottom = insets.bottom + BAR_LIFT;
  const expandedPadding = Math.max(insets.bottom, rel(24));
  const [wideRadius, narrowRadius] = [rel(32), rel(8)];
  const style = useAnimatedStyle(() => {
    const opacity = interpolate(collapsed.value, [0.75, 1], [1, 0], "clamp");
    // Has its full size until it has been measured, even if it starts collapsed.
    const progress = naturalHeight === undefined ? 0 : collapsed.value;
    const between = (expanded: number, bar: number) => interpolate(progress, [0, 1], [expanded, bar]);
    const inset = isLandscape ? side : between(0, side);
    const topRadius = between(wideRadius, narrowRadius);
    const bottomRadius = between(0, narrowRadius);
    return {
      opacity,
      display: progress > 0.99 ? "none" : "flex",
      left: inset,
      right: inset,
      bottom: between(0, barBottom),
      maxHeight: between(naturalHeight ?? screenHeight, BAR_HEIGHT),
      paddingBottom: between(expandedPadding, 0),
      borderTopLeftRadius: topRadius,
      borderTopRightRadius: topRadius,
      borderBottomLeftRadius: bottomRadius,
      borderBottomRightRadius: bottomRadius,
    };
  });
  return (
    <Animated.View
      onLayout={({ nativeEvent }) => setNaturalHeight((known) => known ?? nativeEvent.layout.height)}
      style={[styles.card, { backgroundColor: solidColor(background) }, style]}
    >
      {children}
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  card: { position: "absolute", paddingTop: rel(24), overflow: "hidden" },
});
