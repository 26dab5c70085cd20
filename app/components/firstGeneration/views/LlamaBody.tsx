/*
 * Draws a container that shows either its children or a spinner, and closes the keyboard when a
 * touch begins inside it. The handler runs in the capture phase, so it comes before the touched
 * child handles the touch.
 */
import type { ReactNode } from "react";
import { ActivityIndicator, View, type StyleProp, type ViewStyle } from "react-native";
import { theme } from "@/components/tokens/theme";
import { dismissKeyboard } from "@/platform/keyboard";

/** Returns false, so that the touched element still gets the touch. */
const dismissKeyboardOnTouch = () => {
  dismissKeyboard();
  return false;
};

type LlamaBodyProps = { children?: ReactNode; loading: boolean; style: StyleProp<ViewStyle> };

export const LlamaBody = ({ children, loading, style }: LlamaBodyProps) => (
  <View onStartShouldSetResponderCapture={dismissKeyboardOnTouch} style={style}>
    {loading ? <ActivityIndicator size="large" color={theme.colors.activityIndicator} /> : children}
  </View>
);
