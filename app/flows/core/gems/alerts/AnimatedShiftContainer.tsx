/*
 * Moves, shrinks and fades its children according to their place in the stack. A change of place
 * sets a new target, and one shared value runs towards it, so the three effects stay in step.
 */
import { useEffect, type ReactNode } from "react";
import { useAnimatedStyle, useSharedValue, withTiming } from "react-native-reanimated";
import { Animated } from "@/components/Animated";
import { rel } from "@/components/tokens/sizes";
import { alertDuration, alertEasing } from "./alertAnimations";

export const maxVisibleAlerts = 3;
const maxShift = rel(24);

type AnimatedShiftContainerProps = {
  indexFromTop: number;
  pointerEvents: "none" | "box-none";
  children: ReactNode;
};

/** The newest lies in front; each older one looks out below it, smaller and paler. */
export const AnimatedShiftContainer = ({
  indexFromTop,
  pointerEvents,
  children,
}: AnimatedShiftContainerProps) => {
  // Places 0, 1 and 2 give 1, 2/3 and 1/3; from 3 on it stays at 0, which is invisible.
  const target = Math.max(0, 1 - indexFromTop / maxVisibleAlerts);
  // Starts at the target, so a newly mounted alert does not animate its depth.
  const level = useSharedValue(target);
  useEffect(() => {
    level.set(withTiming(target, { duration: alertDuration, easing: alertEasing }));
  }, [level, target]);

  const style = useAnimatedStyle(() => ({
    opacity: level.get(),
    transform: [{ translateY: maxShift * (1 - level.get()) }, { scale: 0.9 + 0.1 * level.get() }],
  }));
  return (
    <Animated.View pointerEvents={pointerEvents} style={style}>
      {children}
    </Animated.View>
  );
};
