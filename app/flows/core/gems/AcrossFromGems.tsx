import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { rel } from "@/components/tokens/sizes";
import { gemBalanceMaxWidth } from "./GemsBalance";

export const headerButtonGap = rel(8);

/** For the buttons on the left of a header. As wide as the gem balance on the right, so that the title is centred. */
export const AcrossFromGems = ({ children }: { children: ReactNode }) => (
  <View style={styles.buttons}>{children}</View>
);

const styles = StyleSheet.create({
  buttons: { width: gemBalanceMaxWidth, flexDirection: "row", gap: headerButtonGap },
});
