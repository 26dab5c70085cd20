/*
 * Draws a thin bar on the top edge of its parent, which slides in from the left while `show` is
 * true. A timer counts steps, and the place of the bar follows from the step.
 */
import { useEffect, useState } from "react";
import { Animated, StyleSheet } from "react-native";
import { theme } from "@/components/tokens/theme";
import { animatesNatively } from "@/platform/platform";
import { hp, wp } from "@/utils/screenPercentages";

const TICK = 150;
const LAST_STEP = 30;
const WIDTH = wp(100);
const HEIGHT = hp(0.8);

const move = (value: Animated.Value, toValue: number) =>
  Animated.timing(value, { toValue, duration: TICK, useNativeDriver: animatesNatively }).start();

/** Grows more and more slowly while a message is being sent, and disappears after about five seconds. */
export const LoadingBar = ({ show }: { show: boolean }) => {
  const [step, setStep] = useState(1);
  const [wasShown, setWasShown] = useState(false);
  // Done while rendering, so the count has left 1 before the effect below runs. At 1 that effect
  // starts no timer.
  if (show !== wasShown) {
    setWasShown(show);
    if (show) setStep((current) => current + 1);
  }

  useEffect(() => {
    if (step === 1) return;
    // After the last step, or once `show` is false, the count falls back to 1 and the timer rests.
    const timer = setTimeout(() => setStep(show && step < LAST_STEP ? step + 1 : 1), TICK);
    return () => clearTimeout(timer);
  }, [step, show]);

  const [place] = useState(() => new Animated.Value(-WIDTH));
  const [opacity] = useState(() => new Animated.Value(0));
  // Step 1 hides the bar fully, step 2 shows half of it and step 4 three quarters.
  useEffect(() => move(place, -WIDTH / step), [place, step]);
  useEffect(() => move(opacity, show ? 1 : 0), [opacity, show]);

  return <Animated.View style={[styles.bar, { opacity, transform: [{ translateX: place }] }]} />;
};

const styles = StyleSheet.create({
  bar: {
    position: "absolute",
    left: 0,
    top: -HEIGHT / 2,
    width: WIDTH,
    height: HEIGHT,
    zIndex: 1,
    borderTopRightRadius: HEIGHT / 2,
    borderBottomRightRadius: HEIGHT / 2,
    backgroundColor: theme.colors.outgoingMsgBackground,
    pointerEvents: "none",
  },
});
