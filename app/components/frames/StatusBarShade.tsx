import { StyleSheet, View } from "react-native";
import { palette } from "../tokens/palette";
import { rel } from "../tokens/sizes";
import { FadingEdge } from "./FadingEdge";

/** Darkens the top of a bright picture, so that the white text of the status bar stays readable. */
export const StatusBarShade = () => (
  <View style={styles.top}>
    <FadingEdge edge="bottom" color={palette.plum} opacity={0.6} height={rel(80)} />
  </View>
);

const styles = StyleSheet.create({ top: { position: "absolute", top: 0, left: 0, right: 0 } });
