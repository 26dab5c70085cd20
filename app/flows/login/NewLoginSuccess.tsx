/*
 * Covers the screen with confetti, fades it out and then clears the atom for it, all driven by two
 * timers that start on mounting.
 */
import { useEffect } from "react";
import { StyleSheet } from "react-native";
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from "react-native-reanimated";
import { palette } from "@/components/tokens/palette";
import { store } from "@/atoms/atomStore";
import { Confetti } from "./screens/transitions/Confetti";
import { showNewLoginSuccessAtom } from "./signedInAtoms";

/**
 * The fade begins at 1600 ms and takes 400 ms, so the atom is cleared at 2000 ms, when the layer
 * has become transparent.
 */
const SHOWN_MS = 1600;
const FADE_MS = 400;

/** Confetti for a user who has just signed in. It disappears without being told. */
export const NewLoginSuccess = () => {
  const opacity = useSharedValue(1);
  const fading = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  useEffect(() => {
    const fade = setTimeout(() => opacity.set(withTiming(0, { duration: FADE_MS })), SHOWN_MS);
    const end = setTimeout(() => store.set(showNewLoginSuccessAtom, false), SHOWN_MS + FADE_MS);
    // If the layer goes early, a leftover timer could otherwise clear the atom during a later
    // celebration.
    return () => {
      clearTimeout(fade);
      clearTimeout(end);
    };
  }, [opacity]);
  return (
    <Animated.View style={[styles.layer, fading]}>
      <Confetti />
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, backgroundColor: palette.nightfall80 },
});
