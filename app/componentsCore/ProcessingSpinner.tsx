/*
 * Plays the bundled processing animation in a square of `rel(72)`. The height comes from the
 * aspect ratio, so changing the width is enough to resize it.
 */
import { StyleSheet } from "react-native";
import { rel } from "@/components/tokens/sizes";
import { VectorAnimation, type AnimationObject } from "@/components/VectorAnimation";

export const ProcessingSpinnerAnimation =
  require("../../assets/animations/processingSpinner.json") as AnimationObject;

export const ProcessingSpinner = () => (
  <VectorAnimation animation={ProcessingSpinnerAnimation} style={styles.spinner} />
);

const styles = StyleSheet.create({ spinner: { width: rel(72), aspectRatio: 1 } });
