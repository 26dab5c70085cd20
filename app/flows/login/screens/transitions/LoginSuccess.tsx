import { useEffect } from "react";
import { StyleSheet } from "react-native";
import Animated, { useAnimatedStyle, useSharedValue, withDelay, withTiming } from "react-native-reanimated";
import { Confetti } from "./Confetti";

const SHOWN_MS = 2000;
const FADE_MS = 500;

export const LoginSuccess = () => {
  const opacity = useSharedValue(1);
  const fading = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  useEffect(() => {
    opacity.set(withDelay(SHOWN_MS, withTiming(0, { duration: FADE_MS })));
  }, [opacity]);
  return (
    <Animated.View style={[styles.box, fading]}>
      <Confetti />
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  box: { width: "100%", height: "105%", zIndex: 2, pointerEvents: "none" },
});
