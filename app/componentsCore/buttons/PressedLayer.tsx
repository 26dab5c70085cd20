import { StyleSheet, View } from "react-native";
import { palette } from "@/components/tokens/palette";

/** Lies over a button's background and under its content while a finger is down. */
export const PressedLayer = () => <View style={styles.layer} />;

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, backgroundColor: palette.white30 },
});
