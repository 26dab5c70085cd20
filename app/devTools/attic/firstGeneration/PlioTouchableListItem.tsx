/*
 * Wraps a list row in a pressable that gives feedback in the manner of each platform.
 */
import type { ReactNode } from "react";
import type { PressableProps, StyleProp, ViewStyle } from "react-native";
import { theme } from "@/components/tokens/theme";
import { Pressable } from "@/components/touch/touchables";
import { platform } from "@/platform/platform";

type PlioTouchableListItemProps = Pick<PressableProps, "hitSlop"> & {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  onPress?: () => void;
};

/**
 * Android shows the ripple, so the background for a pressed row is set on iOS only. It comes after
 * `style` in order to cover the row's own background.
 */
export const PlioTouchableListItem = ({ children, style, hitSlop, onPress }: PlioTouchableListItemProps) => (
  <Pressable
    android_ripple={{ borderless: false }}
    hitSlop={hitSlop}
    onPress={onPress}
    style={({ pressed }) => [
      style,
      pressed && platform.OS === "ios" && { backgroundColor: theme.colors.touchableHighlightBackground },
    ]}
  >
    {children}
  </Pressable>
);
