/*
 * Lays absolutely positioned layers behind a header's content. On iOS these are a blur with a tint
 * over it; elsewhere it is a plate in `androidColor` over `PlateBlur`. Being memoized, the
 * background renders again only when one of its props changes.
 */
import { BlurView, type BlurTint } from "expo-blur";
import { memo } from "react";
import { StyleSheet, View, type ColorValue } from "react-native";
import { solidColor, type PaletteColor } from "@/components/tokens/palette";
import { platform } from "@/platform/platform";
import { blurIntensity } from "./blurIntensity";
import { PlateBlur } from "./PlateBlur";

type CoreBlurredBackgroundProps = {
  androidColor: PaletteColor;
  iosBlurType: BlurTint;
  iosOverlayColor: ColorValue;
  hidden?: boolean;
  /** For the component catalogue: shows the looks of both platforms, one above the other. */
  testMode?: boolean;
};

const Backdrop = ({ androidColor, iosBlurType, iosOverlayColor, testMode }: CoreBlurredBackgroundProps) => {
  const plate = { backgroundColor: solidColor(androidColor) };
  // Everything but iOS leaves here, the web included, so `testMode` and both iOS props have no
  // effect there.
  if (platform.OS !== "ios")
    return (
      <>
        <PlateBlur />
        <View style={[StyleSheet.absoluteFill, plate]} />
      </>
    );
  // In test mode the blur and its tint shrink to the top half, which leaves the bottom half for
  // the Android plate.
  const blurred = testMode ? styles.topHalf : StyleSheet.absoluteFill;
  return (
    <>
      <BlurView tint={iosBlurType} intensity={blurIntensity} style={blurred} />
      <View style={[blurred, { backgroundColor: iosOverlayColor }]} />
      {testMode && <View style={[styles.bottomHalf, plate]} />}
    </>
  );
};

/** The background of a header, which blurs or dims the content that scrolls below it. */
export const CoreBlurredBackground = memo((props: CoreBlurredBackgroundProps) =>
  props.hidden ? null : <Backdrop {...props} />,
);

const styles = StyleSheet.create({
  topHalf: { position: "absolute", top: 0, left: 0, right: 0, bottom: "50%" },
  bottomHalf: { position: "absolute", top: "50%", left: 0, right: 0, bottom: 0 },
});
