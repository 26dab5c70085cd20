/*
 * Turns its children without end by animating one shared angle linearly from 0 to a full turn. A
 * change of direction or duration cancels the running animation and starts from 0 again.
 */
import { useEffect, type ReactNode } from "react";
import type { StyleProp, ViewStyle } from "react-native";
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from "react-native-reanimated";

export type CoreRotatingProps = {
  children: ReactNode;
  /** Milliseconds for each turn. */
  turnDuration: number;
  direction: "clockwise" | "counterclockwise";
  style?: StyleProp<ViewStyle>;
};

export const CoreRotating = ({ children, turnDuration, direction, style }: CoreRotatingProps) => {
  const angle = useSharedValue(0);

  useEffect(() => {
    angle.value = 0;
    const fullTurn = direction === "clockwise" ? 360 : -360;
    // -1 repeats without end. Each round starts over at 0, which looks the same as a full turn, so
    // no jump shows.
    angle.value = withRepeat(withTiming(fullTurn, { duration: turnDuration, easing: Easing.linear }), -1);
    return () => cancelAnimation(angle);
  }, [angle, direction, turnDuration]);

  const turning = useAnimatedStyle(() => ({ transform: [{ rotate: `${angle.value}deg` }] }));

  return <Animated.View style={[style, turning]}>{children}</Animated.View>;
};
