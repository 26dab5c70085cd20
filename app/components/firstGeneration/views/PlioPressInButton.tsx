/*
 * Shrinks its content to 95% while it is pressed and lets it grow back on release. Both movements
 * animate one value, `pressed`, from which the scale is derived.
 */
import { useState, type ReactNode } from "react";
import { Animated, Easing, type StyleProp, type ViewStyle } from "react-native";
import { Pressable } from "@/components/touch/touchables";
import { animatesNatively } from "@/platform/platform";

type PlioPressInButtonProps = {
  /**
   * Gets the button's `id`, which is -1 if none was given.
   */
  onPress?: (id: number) => void;
  children?: ReactNode;
  id?: number;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
};

export const PlioPressInButton = ({
  onPress,
  children,
  id = -1,
  disabled = false,
  style,
}: PlioPressInButtonProps) => {
  // The initializer function runs once, so a re-render in the middle of an animation keeps the
  // same value.
  const [pressed] = useState(() => new Animated.Value(0));
  const moveTo = (toValue: number) => () =>
    Animated.timing(pressed, {
      toValue,
      duration: 300,
      easing: Easing.out(Easing.quad),
      useNativeDriver: animatesNatively,
    }).start();
  const scale = pressed.interpolate({ inputRange: [0, 1], outputRange: [1, 0.95] });

  return (
    <Pressable
      accessibilityRole="button"
      disabled={disabled}
      onPressIn={moveTo(1)}
      onPressOut={moveTo(0)}
      onPress={() => onPress?.(id)}
    >
      <Animated.View style={[style, { transform: [{ scale }] }]}>{children}</Animated.View>
    </Pressable>
  );
};
