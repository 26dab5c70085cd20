import { useEffect, useState, type ReactNode } from "react";
import { StyleSheet, View, type StyleProp, type ViewStyle } from "react-native";
import Animated from "react-native-reanimated";
import { popUpAnimations, popUpAnimationTimings } from "./popUpAnimations";

type SlidingCardProps = { style?: StyleProp<ViewStyle>; children: ReactNode };

/**
 * A card that slides in from below and out again. It ignores touches while it slides in: the second of two quick taps
 * was meant for the screen below. Keys and screen readers can use it at once.
 */
export const SlidingCard = ({ style, children }: SlidingCardProps) => {
  const [isMoving, setIsMoving] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setIsMoving(false), popUpAnimationTimings.enter);
    return () => clearTimeout(timer);
  }, []);
  return (
    <Animated.View entering={popUpAnimations.entering} exiting={popUpAnimations.exiting} style={style}>
      {children}
      {isMoving && <View testID="untouchable" collapsable={false} style={StyleSheet.absoluteFill} />}
    </Animated.View>
  );
};
