import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { rel } from "@/components/tokens/sizes";
import { gemBalanceMaxWidth } from "./GemsBalance";

export const headerButtonGap = rel(8);

/** Buttons at the other side of a header, as wide as the balance, so that the title is in the middle. */
export const AcrossFromGems = ({ children }: { children: ReactNode }) => (
  <View style={styles.buttons}>{children}</View>
);

const styles = StyleSheet.create({
  buttons: { width: gemBalanceMaxWidth, flexDirection: "row", gap: headerButtonGap },
});
