/*
 * Draws a thin line with a margin of `rel(24)` above it and none below.
 */
import { StyleSheet, View } from "react-native";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";

export const Separator = () => <View style={styles.line} />;

const styles = StyleSheet.create({
  line: { height: rel(1), marginTop: rel(24), backgroundColor: palette.edge80 },
});
