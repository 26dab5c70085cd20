import { StyleSheet } from "react-native";
import { wp } from "@/utils/screenPercentages";
import { VectorAnimation, type AnimationObject } from "./VectorAnimation";

const animation = require("../../assets/animations/loadingIndicator.json") as AnimationObject;

/** For older screens only: new ones use `ProcessingSpinner`. */
export const LoadingIndicatorDeprecated = () => (
  <VectorAnimation animation={animation} style={styles.indicator} />
);

const styles = StyleSheet.create({ indicator: { width: wp(10), aspectRatio: 1 } });
