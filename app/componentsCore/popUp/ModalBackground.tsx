/*
 * Fills its parent with a dark plate: at 0.6 opacity over a blur on iOS, and opaque elsewhere
 * unless the caller asks for a translucent one.
 */
import { BlurView } from "expo-blur";
import { StyleSheet, View } from "react-native";
import { palette } from "@/components/tokens/palette";
import { platform } from "@/platform/platform";
import { blurIntensity } from "./blurIntensity";
import { PlateBlur } from "./PlateBlur";

type ModalBackgroundProps = {
  /** Lets the screen below shine through a little on Android, which has no blur. */
  androidFillTranslucent?: boolean;
};

/**
 * `PlateBlur` comes only with the translucent plate, as nothing would show through an opaque one.
 * iOS ignores the prop.
 */
export const ModalBackground = ({ androidFillTranslucent = false }: ModalBackgroundProps) =>
  platform.OS === "ios" ? (
    <>
      <BlurView tint="dark" intensity={blurIntensity} style={StyleSheet.absoluteFill} />
      <View style={[StyleSheet.absoluteFill, styles.plate, styles.overBlur]} />
    </>
  ) : (
    <>
      {androidFillTranslucent && <PlateBlur />}
      <View style={[StyleSheet.absoluteFill, styles.plate, androidFillTranslucent && styles.translucent]} />
    </>
  );

/**
 * The opacity can sit on the plate itself, because it has no children that would fade with it.
 */
const styles = StyleSheet.create({
  plate: { backgroundColor: palette.nightfall },
  overBlur: { opacity: 0.6 },
  translucent: { opacity: 0.9 },
});
