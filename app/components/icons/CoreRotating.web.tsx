import { StyleSheet, View, type ViewStyle } from "react-native";
import type { CoreRotatingProps } from "./CoreRotating";

/** A CSS animation, so that no script has to run for each frame. */
export const CoreRotating = ({ children, turnDuration, direction, style }: CoreRotatingProps) => (
  <View
    key={turnDuration}
    style={[
      style,
      styles.turning,
      styles[direction],
      { animationDuration: `${turnDuration}ms` } as ViewStyle,
    ]}
  >
    {children}
  </View>
);

const turnTo = (degrees: number) =>
  ({
    // Plain CSS: keyframes ignore a transform that is written as a list, as in other styles.
    animationKeyframes: {
      from: { transform: "rotate(0deg)" },
      to: { transform: `rotate(${degrees}deg)` },
    },
  }) as ViewStyle;

const styles = StyleSheet.create({
  turning: { animationTimingFunction: "linear", animationIterationCount: "infinite" } as ViewStyle,
  clockwise: turnTo(360),
  counterclockwise: turnTo(-360),
});
