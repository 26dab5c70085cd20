/*
 * Draws a small rounded label on a gradient, with its colours and corner radius chosen by name
 * from two tables.
 */
import { StyleSheet, View } from "react-native";
import { GradientView } from "@/components/GradientView";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";

const fills = { default: palette.gradientGlass, live: palette.gradientCyanPurple };
/**
 * The big radius is half of the badge's 26, which gives fully round ends.
 */
const radii = { subtle: rel(8), big: rel(13) };

type MsgBadgeProps = {
  variant: keyof typeof fills;
  roundness: keyof typeof radii;
  label: string | number;
};

/** A number of unread messages, or a word such as "New", at the end of a row. */
export const MsgBadge = ({ variant, roundness, label }: MsgBadgeProps) => (
  <View style={[styles.badge, { borderRadius: radii[roundness] }]}>
    <GradientView gradient={fills[variant]} style={StyleSheet.absoluteFill} />
    <PlioText type="microBold" colorType="light" align="center">
      {label}
    </PlioText>
  </View>
);

/**
 * Used as height and minimum width, so a single digit gets a circle with the big radius, and
 * longer labels widen it.
 */
const SIZE = rel(26);

const styles = StyleSheet.create({
  badge: {
    height: SIZE,
    minWidth: SIZE,
    justifyContent: "center",
    paddingHorizontal: rel(8),
    overflow: "hidden",
  },
});
