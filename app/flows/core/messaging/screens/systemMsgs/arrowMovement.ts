import { useEffect } from "react";
import { Animated, Easing } from "react-native";
import { animatesNatively } from "@/platform/platform";

/** All arrows on the screen move together. */
const position = new Animated.Value(0);
let shownCount = 0;

const moveTo = (toValue: number) =>
  Animated.timing(position, {
    toValue,
    duration: 700,
    easing: Easing.inOut(Easing.cubic),
    useNativeDriver: animatesNatively,
  });
const movement = Animated.loop(Animated.sequence([moveTo(1), moveTo(0), Animated.delay(200)]));

/** From 0 to 1 and back, for as long as an arrow shows. */
export const useArrowPosition = () => {
  useEffect(() => {
    if (++shownCount === 1) movement.start();
    return () => {
      if (--shownCount > 0) return;
      movement.stop();
      movement.reset();
    };
  }, []);
  return position;
};
