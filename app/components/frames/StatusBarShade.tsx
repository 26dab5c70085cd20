import { StyleSheet, View } from "react-native";
import { palette } from "../tokens/palette";
import { rel } from "../tokens/sizes";
import { FadingEdge } from "./FadingEdge";

/** Lies over a bright picture that reaches up to the screen's edge: the phone's own signs there are white. */
export const StatusBarShade = () => (
  <View style={styles.top}>
    <FadingEdge edge="bottom" color={palette.plum} opacity={0.6} height={rel(80)} />
  </View>
);

const styles = StyleSheet.create({ top: { position: "absolute", top: 0, left: 0, right: 0 } });
