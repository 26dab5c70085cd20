/*
 * Draws a text in a box with a gradient and, if both side and position are given, a little arrow
 * at its top or bottom edge. One image serves both sides: it is turned around for the bottom and
 * tinted with the gradient's first or second colour to match the edge it touches.
 */
import { StyleSheet, View } from "react-native";
import { GradientView } from "@/components/GradientView";
import { nativeAssets } from "@/components/images/nativeAssets";
import { TintedImage } from "@/components/images/TintedImage";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";

/**
 * The arrow's position is measured within this width, so half of it puts the arrow in the middle.
 */
export const tooltipWidth = rel(300);

type CoreTooltipProps = {
  text: string;
  /** The side of the box with the little arrow. */
  tipSide?: "top" | "bottom";
  /** Distance from the box's left edge to the middle of the arrow. */
  tipPosition?: number;
};

/**
 * The arrow is placed by its left edge, hence the subtraction: for a position of `rel(150)` it
 * starts half its width, `rel(23)`, further left. `tipSide` without a position draws no arrow but
 * still adds the space for one.
 */
export const CoreTooltip = ({ text, tipSide, tipPosition }: CoreTooltipProps) => (
  <View
    style={[styles.container, tipSide === "top" && styles.tipAbove, tipSide === "bottom" && styles.tipBelow]}
  >
    {tipSide && tipPosition ? (
      <View style={[styles.nib, styles[tipSide], { left: tipPosition - nibWidth / 2 }]}>
        <TintedImage
          source={nativeAssets.iconRoomPopupNibble}
          tintColor={gradient.colors[tipSide === "top" ? 0 : 1]}
          style={styles.nibImage}
        />
      </View>
    ) : null}
    <GradientView gradient={gradient} style={styles.box}>
      <PlioText type="bodyBold" colorType="light" align="center">
        {text}
      </PlioText>
    </GradientView>
  </View>
);

const gradient = palette.gradientCyanPurpleStraight;
const nibWidth = rel(46);
/**
 * How far the arrow sticks out. Its image is `rel(32)` high, so about `rel(19)` of it lies under
 * the box, which is drawn later and covers that part.
 */
const nibOverhang = rel(13);

/**
 * `top` and `bottom` must be named like the values of `tipSide`, because the component looks them
 * up with `styles[tipSide]`.
 */
const styles = StyleSheet.create({
  container: { alignSelf: "center", width: tooltipWidth },
  tipAbove: { paddingTop: nibOverhang },
  tipBelow: { paddingBottom: nibOverhang },
  nib: { position: "absolute" },
  top: { top: 0 },
  bottom: { bottom: 0, transform: [{ rotate: "180deg" }] },
  nibImage: { width: nibWidth, height: rel(32) },
  box: {
    minHeight: rel(86),
    paddingVertical: rel(15),
    paddingHorizontal: rel(32),
    borderRadius: rel(24),
    alignItems: "center",
    justifyContent: "center",
  },
});
