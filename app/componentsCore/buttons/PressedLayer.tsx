import { StyleSheet, View } from "react-native";
import { palette } from "@/components/tokens/palette";

/** Lights up a button while it is pressed. Place it between the button's background and its content. */
export const PressedLayer = () => <View style={styles.layer} />;

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, backgroundColor: palette.white30 },
});
