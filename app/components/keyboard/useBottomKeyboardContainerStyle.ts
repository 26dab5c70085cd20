import { useEffect, useRef } from "react";
import { Easing, useAnimatedStyle, useSharedValue, withTiming } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useKeyboardState } from "./useKeyboardState";

const timing = { duration: 150, easing: Easing.inOut(Easing.cubic) };

/** Keeps a container at the bottom of the screen above the keyboard. */
export const useBottomKeyboardContainerStyle = () => {
  const { isKeyboardShown, keyboardHeight } = useKeyboardState();
  const { bottom } = useSafeAreaInsets();
  const padding = useSharedValue(bottom);
  const previous = useRef({ isKeyboardShown, keyboardHeight });

  useEffect(() => {
    const { isKeyboardShown: wasShown, keyboardHeight: lastHeight } = previous.current;
    const target = isKeyboardShown ? keyboardHeight : bottom;
    // An open keyboard changes its height without an animation, so the padding does too.
    const isResized = isKeyboardShown && wasShown && keyboardHeight !== lastHeight;
    padding.value = isResized ? target : withTiming(target, timing);
    previous.current = { isKeyboardShown, keyboardHeight };
  }, [bottom, isKeyboardShown, keyboardHeight, padding]);

  const keyboardContainerStyle = useAnimatedStyle(() => ({ paddingBottom: padding.value }));
  return { keyboardContainerStyle, isKeyboardShown };
};
