/*
 * Helpers for React Native's own `Animated`: one turns a progress value into a translation, the
 * other builds the config for a timed animation.
 */
import { Easing, type Animated } from "react-native";
import { animatesNatively } from "@/platform/platform";

/** A transform that moves a view along one axis while `progress` goes from 0 to 1. */
export const interpolateTranslate = (
  axis: "x" | "y",
  progress: Animated.Value,
  outputRange: [number, number, ...number[]],
) => {
  const lastStep = outputRange.length - 1;
  // Spreads the outputs evenly over the progress: [0, 10, 0] gets the inputs 0, 0.5 and 1. The
  // type asks for at least two outputs, so `lastStep` is never 0.
  const inputRange = outputRange.map((_, index) => index / lastStep);
  const translation = progress.interpolate({ inputRange, outputRange });
  return axis === "x" ? { translateX: translation } : { translateY: translation };
};

const easings = { inOut: Easing.inOut(Easing.cubic), out: Easing.out(Easing.cubic), linear: Easing.linear };

export const timing = (
  toValue: number,
  duration: number,
  easing: keyof typeof easings = "linear",
): Animated.TimingAnimationConfig => ({
  toValue,
  duration,
  useNativeDriver: animatesNatively,
  easing: easings[easing],
});
