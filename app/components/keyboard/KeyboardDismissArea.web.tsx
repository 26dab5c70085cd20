import type { MouseEvent, ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { dismissKeyboard } from "@/platform/keyboard";

/** In a browser, clicks on a text field reach this area too. */
const dismissBesideFields = ({ target }: MouseEvent) => {
  if (target instanceof Element && !target.closest("input, textarea")) dismissKeyboard();
};

export const KeyboardDismissArea = ({ children }: { children: ReactNode }) => (
  <View style={styles.area} {...{ onClick: dismissBesideFields }}>
    {children}
  </View>
);

const styles = StyleSheet.create({ area: { flex: 1 } });
