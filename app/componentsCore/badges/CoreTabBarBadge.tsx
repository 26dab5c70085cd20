/*
 * Draws a small round badge that overhangs the upper right corner of its parent and shows a short
 * text or number. The variant picks the fill from a table, and two variants add a layer or an icon
 * before the content. The content shrinks to stay on one line inside the fixed circle.
 */
import { StyleSheet, View } from "react-native";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { CoreAnimatedLiveBackground } from "@/components/icons/CoreAnimatedLiveBackground";
import { CoreIcon } from "@/components/icons/CoreIcon";

/**
 * `live` has no fill because an animated background is drawn inside the badge instead, and the
 * badge's hidden overflow cuts that to the circle.
 */
const fills = {
  default: palette.edge,
  red: palette.red,
  live: undefined,
  "flag-override": palette.red,
};

type CoreTabBarBadgeProps = { variant?: keyof typeof fills; content?: number | string | null };

/** A badge on the upper right corner of its parent. */
export const CoreTabBarBadge = ({ variant = "default", content }: CoreTabBarBadgeProps) => (
  <View style={[styles.badge, { backgroundColor: fills[variant] }]}>
    {variant === "live" && <CoreAnimatedLiveBackground />}
    {variant === "flag-override" && <CoreIcon icon="flag" size={rel(14)} />}
    <PlioText
      type="microBold"
      color="white"
      align="center"
      numberOfLines={1}
      adjustsFontSizeToFit
      customStyle={styles.content}
    >
      {content}
    </PlioText>
  </View>
);

const SIZE = rel(20);

const styles = StyleSheet.create({
  badge: {
    position: "absolute",
    top: -rel(5),
    right: -rel(10),
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    overflow: "hidden",
  },
  content: { flexShrink: 1, paddingHorizontal: rel(2) },
});
