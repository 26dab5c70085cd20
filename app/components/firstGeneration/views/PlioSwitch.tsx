/*
 * Draws a switch that keeps its own copy of the on state, so that a press shows at once. The press
 * flips `isOn` and reports the new state through `onChange`; a later change of `value` overwrites
 * `isOn`. Whichever of the two changed it, the effect then springs the circle to the matching
 * side.
 */
import { memo, useEffect, useState } from "react";
import { Image, StyleSheet, type ImageSourcePropType } from "react-native";
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from "react-native-reanimated";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { Pressable } from "@/components/touch/touchables";

type PlioSwitchProps = {
  value: boolean;
  onChange: (value: boolean) => void;
  disabled?: boolean;
  circleImage?: ImageSourcePropType;
};

const softSpring = { duration: 300, dampingRatio: 0.8 };

/** Moves as soon as it is touched, before `value` changes. */
export const PlioSwitch = memo(({ value, onChange, disabled = false, circleImage }: PlioSwitchProps) => {
  const [isOn, setIsOn] = useState(value);
  const [lastValue, setLastValue] = useState(value);
  // Setting state during the render makes React render again before it shows the outdated state.
  // Only a change of `value` resets `isOn`; a re-render with the same `value` leaves a press in
  // place.
  if (lastValue !== value) {
    setLastValue(value);
    setIsOn(value);
  }

  // The argument counts only in the first render, where it puts the circle in place without
  // movement.
  const translateX = useSharedValue(isOn ? travel : -travel);
  useEffect(() => {
    translateX.set(withSpring(isOn ? travel : -travel, softSpring));
  }, [isOn, translateX]);
  const circleStyle = useAnimatedStyle(() => ({ transform: [{ translateX: translateX.get() }] }));

  return (
    <Pressable
      accessibilityRole="switch"
      aria-checked={isOn}
      disabled={disabled}
      hitSlop={{ top: overhang, bottom: overhang }}
      onPress={() => {
        setIsOn(!isOn);
        onChange(!isOn);
      }}
      style={[styles.switch, disabled && styles.disabled]}
    >
      <Animated.View style={[styles.bar, isOn && styles.barOn]} />
      <Animated.View style={[styles.circle, circleStyle]}>
        {circleImage && <Image source={circleImage} style={styles.image} />}
      </Animated.View>
    </Pressable>
  );
});

const circleSize = rel(20);
const barHeight = rel(16);
const borderWidth = rel(0.5);
/** How far the circle goes to each side of the bar's middle. */
const travel = circleSize / 3;
/**
 * Used as side padding and as extra touch area. If `rel` left sizes unchanged, it would be 20 - 16
 * + 0.5 = 4.5, enough room for the circle, which goes 6.7 + 10 - 14 = 2.7 past the bar's end.
 */
const overhang = circleSize - barHeight + borderWidth;

const styles = StyleSheet.create({
  switch: { alignItems: "center", justifyContent: "center", paddingHorizontal: overhang, height: circleSize },
  disabled: { opacity: 0.4 },
  bar: {
    width: 1.4 * circleSize,
    height: barHeight,
    borderRadius: barHeight / 2,
    backgroundColor: "grey",
  },
  barOn: { backgroundColor: palette.lilac },
  circle: {
    position: "absolute",
    width: circleSize,
    height: circleSize,
    borderRadius: circleSize / 2,
    borderWidth,
    borderColor: "lightgrey",
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: palette.white,
  },
  image: { width: rel(12), height: rel(12) },
});
