/*
 * Shows a heart for a moment after a call to showHeartAnimation. The call sets an atom in the
 * shared store; HeartAnimation reads it and mounts Heart, whose timer sets it back after DURATION,
 * which unmounts Heart and starts its exit animation.
 */
import { atom } from "jotai/vanilla";
import { useAtomValue } from "jotai";
import { useEffect } from "react";
import { StyleSheet } from "react-native";
import Animated, { FadeIn, ZoomOut } from "react-native-reanimated";
import { store } from "@/atoms/atomStore";
import { VectorAnimation, type AnimationObject } from "@/components/VectorAnimation";
import { rel } from "@/components/tokens/sizes";
import { useDynamicFlags } from "@/config/flags/dynamicFlags";

const heart = require("../../../../../../assets/animations/heart.json") as AnimationObject;

/** In milliseconds. */
const DURATION = 600;

/**
 * Setting this to true again while the heart is shown restarts neither the timer nor the
 * animation.
 */
const isHeartShownAtom = atom(false);

export const showHeartAnimation = () => store.set(isHeartShownAtom, true);
const hideHeartAnimation = () => store.set(isHeartShownAtom, false);

const Heart = () => {
  const isAnimated = Boolean(useDynamicFlags().dynamicFlags.animatedAllLayout);
  useEffect(() => {
    const timer = setTimeout(hideHeartAnimation, DURATION);
    return () => clearTimeout(timer);
  }, []);
  return (
    <Animated.View
      entering={isAnimated ? FadeIn.duration(300) : undefined}
      exiting={isAnimated ? ZoomOut.duration(300) : undefined}
      style={styles.layer}
    >
      <VectorAnimation once animation={heart} duration={DURATION} style={styles.heart} />
    </Animated.View>
  );
};

/** A heart over the game's picture, when the user has made it a favourite. */
export const HeartAnimation = () => {
  const isShown = useAtomValue(isHeartShownAtom);
  // The arrow returns the function as cleanup instead of calling it. Leaving the page early clears
  // the flag, which Heart's cancelled timer no longer would.
  useEffect(() => hideHeartAnimation, []);
  return isShown ? <Heart /> : null;
};

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: "center",
    justifyContent: "center",
    pointerEvents: "none",
  },
  heart: { width: rel(300), height: rel(300) },
});
