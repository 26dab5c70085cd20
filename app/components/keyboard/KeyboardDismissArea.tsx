import type { ReactNode } from "react";
import { StyleSheet, TouchableWithoutFeedback, View } from "react-native";
import { dismissKeyboard } from "@/platform/keyboard";

/** Fills the screen; a tap that no control inside takes closes the keyboard. */
export const KeyboardDismissArea = ({ children }: { children: ReactNode }) => (
  <TouchableWithoutFeedback onPress={dismissKeyboard} accessible={false} focusable={false}>
    <View style={styles.area}>{children}</View>
  </TouchableWithoutFeedback>
);

const styles = StyleSheet.create({ area: { flex: 1 } });
