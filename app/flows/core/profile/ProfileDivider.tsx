/*
 * Draws a thin horizontal line that separates what stands above and below it.
 */
import { StyleSheet, View } from "react-native";
import { palette } from "@/components/tokens/palette";

export const ProfileDivider = () => <View style={styles.line} />;

const styles = StyleSheet.create({ line: { height: 1, backgroundColor: palette.lavender45 } });
