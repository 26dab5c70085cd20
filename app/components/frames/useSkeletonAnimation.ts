/*
 * Gives a style whose opacity goes from 1 to 0.7 and back, 400 ms each way, without end because
 * the repeat count is -1.
 */
import { useEffect } from "react";
import {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withSequence,
  withTiming,
} from "react-native-reanimated";

const DURATION = 400;

/** Makes a placeholder for loading content pulse. */
export const useSkeletonAnimation = () => {
  const opacity = useSharedValue(1);
  // `opacity` stays the same object between renders, so a re-render does not restart the pulse.
  useEffect(() => {
    opacity.set(
      withRepeat(
        withSequence(
          withTiming(0.7, { duration: DURATION, easing: Easing.in(Easing.ease) }),
          withTiming(1, { duration: DURATION, easing: Easing.out(Easing.ease) }),
        ),
        -1,
      ),
    );
  }, [opacity]);
  const skeletonAnimatedStyle = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  return { skeletonAnimatedStyle };
};
