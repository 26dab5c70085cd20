/*
 * Lays out its children in a row that wraps, with the same gap between items and between lines.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { rel } from "@/components/tokens/sizes";

export const ProfileBadgeList = ({ children }: { children: ReactNode }) => (
  <View style={styles.row}>{children}</View>
);

const styles = StyleSheet.create({ row: { flexDirection: "row", flexWrap: "wrap", gap: rel(8) } });
