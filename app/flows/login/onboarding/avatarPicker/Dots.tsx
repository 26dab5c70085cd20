/*
 * Draws one dot per page of a horizontal list and fills the dots according to the scroll offset.
 * The offset is a shared value, so the filling follows the finger without rendering the components
 * again.
 */
import { StyleSheet, View } from "react-native";
import Animated, {
  Extrapolation,
  interpolate,
  useAnimatedStyle,
  type SharedValue,
} from "react-native-reanimated";
import { GradientView } from "@/components/GradientView";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";

export const DOT_SIZE = rel(10);

type ScrollProps = { scrollOffset: SharedValue<number>; itemWidth: number };

export const Dot = ({ index, scrollOffset, itemWidth }: ScrollProps & { index: number }) => {
  // Halfway between two pages both of their dots are half filled: offset 148 with a width of 296
  // is page 0.5, so dots 0 and 1 get 0.5. Clamping keeps the dots further away at 0 instead of
  // below it.
  const filling = useAnimatedStyle(() => ({
    opacity: interpolate(
      scrollOffset.get() / itemWidth,
      [index - 1, index, index + 1],
      [0, 1, 0],
      Extrapolation.CLAMP,
    ),
  }));
  return (
    <View style={styles.dot}>
      <Animated.View style={[StyleSheet.absoluteFill, filling]}>
        <GradientView gradient={palette.gradientConnectedRing} style={StyleSheet.absoluteFill} />
      </Animated.View>
    </View>
  );
};

export const Dots = ({ numberOfGames, ...scroll }: ScrollProps & { numberOfGames: number }) => (
  <View style={styles.row}>
    {Array.from({ length: numberOfGames }, (_, index) => (
      <Dot key={index} index={index} {...scroll} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: "row", justifyContent: "center", gap: DOT_SIZE },
  dot: {
    width: DOT_SIZE,
    height: DOT_SIZE,
    borderRadius: DOT_SIZE / 2,
    overflow: "hidden",
    backgroundColor: palette.black50,
  },
});
