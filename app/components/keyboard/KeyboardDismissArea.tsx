import type { ReactNode } from "react";
import { StyleSheet, TouchableWithoutFeedback, View } from "react-native";
import { dismissKeyboard } from "@/platform/keyboard";

/** Fills the screen. A tap beside its buttons and fields closes the keyboard. */
export const KeyboardDismissArea = ({ children }: { children: ReactNode }) => (
  <TouchableWithoutFeedback onPress={dismissKeyboard} accessible={false} focusable={false}>
    <View style={styles.area}>{children}</View>
  </TouchableWithoutFeedback>
);

const styles = StyleSheet.create({ area: { flex: 1 } });
