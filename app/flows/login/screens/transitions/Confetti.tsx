import { StyleSheet, useWindowDimensions, View } from "react-native";
import { VectorAnimation, type AnimationObject } from "@/components/VectorAnimation";

const animation = require("../../../../../assets/animations/confetti.json") as AnimationObject;

/** A single burst. It covers the screen in portrait and in landscape. */
export const Confetti = () => {
  const { width, height } = useWindowDimensions();
  const size = 1.4 * Math.max(width, height);
  return (
    <View style={styles.layer}>
      <VectorAnimation once animation={animation} style={{ width: size, height: size, flexShrink: 0 }} />
    </View>
  );
};

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: "center",
    justifyContent: "center",
    overflow: "hidden",
    pointerEvents: "none",
  },
});
