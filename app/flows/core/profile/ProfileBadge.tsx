/*
 * Draws a pressable pill with one line of text and, if given, an icon before it. The name of the
 * background is looked up in a table of gradients, and the icon and the text share one colour.
 */
import { StyleSheet } from "react-native";
import { GradientView } from "@/components/GradientView";
import { CoreIcon } from "@/components/icons/CoreIcon";
import type { IconName } from "@/components/icons/icons";
import { PlioText } from "@/components/PlioText";
import { palette, type PaletteColor } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { TouchableOpacity } from "@/components/touch/touchables";

/**
 * Plain white is written as a gradient between two equal colours, so that both styles can go
 * through GradientView.
 */
const backgrounds = {
  white: { colors: [palette.white, palette.white] },
  gradientGlass: palette.gradientGlass,
} as const;

type ProfileBadgeProps = {
  label: string;
  icon?: IconName;
  backgroundStyle: keyof typeof backgrounds;
  textColor: PaletteColor;
  onPress: () => void;
};

export const ProfileBadge = ({ label, icon, backgroundStyle, textColor, onPress }: ProfileBadgeProps) => (
  <TouchableOpacity accessibilityRole="button" onPress={onPress} hitSlop={touchMargin}>
    <GradientView gradient={backgrounds[backgroundStyle]} style={styles.pill}>
      {icon && <CoreIcon icon={icon} size={rel(14)} color={textColor} />}
      <PlioText type="microBold" color={textColor} numberOfLines={1}>
        {label}
      </PlioText>
    </GradientView>
  </TouchableOpacity>
);

/**
 * With 16 above and below, the pill of height 22 can be touched over a height of 54, all in rel
 * units. The sides add only 4, so neighbours with a gap of 8 do not overlap.
 */
const touchMargin = { top: rel(16), bottom: rel(16), left: rel(4), right: rel(4) };

const styles = StyleSheet.create({
  pill: {
    flexDirection: "row",
    alignItems: "center",
    gap: rel(2),
    height: rel(22),
    borderRadius: rel(11),
    paddingHorizontal: rel(8),
    overflow: "hidden",
  },
});
