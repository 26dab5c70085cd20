/*
 * Draws a bar whose width follows `progress`. The effect measures the time between two changes and
 * animates over that time, while the animated style turns the shared value into a percentage
 * without rendering the component again.
 */
import { useEffect, useRef } from "react";
import { StyleSheet, View } from "react-native";
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from "react-native-reanimated";
import { GradientView } from "@/components/GradientView";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";

/** `progress` goes from 0 to 1. Each step is animated for as long as the last one took, so the bar never stops. */
export const MatchingProgressBar = ({ progress }: { progress: number }) => {
  const shown = useSharedValue(progress);
  const changedAt = useRef<number>(null);

  // The first run finds no earlier change, so its duration is 0. With a change each second, later
  // steps take about 1000 ms. From 1 on, a short step of 250 ms finishes the bar.
  useEffect(() => {
    const now = Date.now();
    const sinceChange = now - (changedAt.current ?? now);
    changedAt.current = now;
    shown.set(
      progress < 1
        ? withTiming(progress, { duration: sinceChange, easing: Easing.linear })
        : withTiming(progress, { duration: 250 }),
    );
  }, [progress, shown]);

  const width = useAnimatedStyle(() => ({ width: `${100 * shown.get()}%` }));
  return (
    <GradientView gradient={palette.gradientDeepPurple} style={styles.track}>
      <Animated.View style={[styles.bar, width]}>
        <GradientView gradient={palette.gradientJoining} style={StyleSheet.absoluteFill} />
      </Animated.View>
      <View style={styles.rest} />
    </GradientView>
  );
};

/**
 * Progress can exceed 1, as with 31/30. The bar does not shrink then, and the track cuts off the
 * excess.
 */
const styles = StyleSheet.create({
  track: {
    flexDirection: "row",
    borderWidth: rel(1),
    borderColor: palette.black,
    borderRadius: rel(8),
    overflow: "hidden",
  },
  bar: { height: rel(18), flexShrink: 0 },
  rest: { flex: 1, borderLeftWidth: rel(1), borderColor: palette.black },
});
