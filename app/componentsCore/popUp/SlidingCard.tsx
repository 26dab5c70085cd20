import { useEffect, useState, type ReactNode } from "react";
import { StyleSheet, View, type StyleProp, type ViewStyle } from "react-native";
import Animated from "react-native-reanimated";
import { popUpAnimations, popUpAnimationTimings } from "./popUpAnimations";

type SlidingCardProps = { style?: StyleProp<ViewStyle>; children: ReactNode };

/**
 * Brings a card in from below and takes it away again. The second of two quick taps was meant for what lay there
 * before, so touches reach the card once it has come to rest; keys and screen readers use it at once.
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
