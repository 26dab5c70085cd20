/*
 * Draws a pill-shaped button in one of three looks: a gradient for playing, a half-transparent
 * fill for finding a teammate, or an empty shape while loading. The looks differ only in fill,
 * border, icon and text, while the layout stays the same.
 */
import { StyleSheet, View } from "react-native";
import { CoreIcon } from "@/components/icons/CoreIcon";
import { GradientView } from "@/components/GradientView";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { TouchableOpacity } from "@/components/touch/touchables";
import { staticTr, t } from "@/translation/tr";
import { wp } from "@/utils/screenPercentages";

type PlayButtonProps = {
  /**
   * Without this the button is disabled, as it is for the skeleton, which is drawn with no
   * handler.
   */
  onPress?: () => void;
  /** The game's title, for screen readers. */
  title?: string;
  /** The button searches for a teammate. */
  matchingMode?: boolean;
  /** Draws only the shape, while the game is being loaded. */
  skeleton?: boolean;
};

/**
 * The skeleton still lays out its icon and text, only with no opacity, because the pill has no
 * fixed width and takes it from its content. Removing the content would shrink the shape.
 */
export const PlayButton = ({ onPress, title, matchingMode = false, skeleton = false }: PlayButtonProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    accessibilityLabel={title && `${staticTr(t("Play"))}, ${title}`}
    disabled={!onPress}
    hitSlop={rel(18)}
    onPress={onPress}
    style={[styles.pill, matchingMode && styles.matching, skeleton && styles.skeleton]}
  >
    {!matchingMode && !skeleton && (
      <GradientView gradient={palette.gradientCyanPurple} style={StyleSheet.absoluteFill} />
    )}
    <View style={[styles.content, skeleton && styles.unseen]}>
      <CoreIcon icon={matchingMode ? "teammate" : "game"} />
      <PlioText
        type="subheadingBold"
        color="white"
        numberOfLines={1}
        adjustsFontSizeToFit
        customStyle={styles.label}
      >
        {matchingMode ? staticTr(t("Find Teammate")) : staticTr(t("Play"))}
      </PlioText>
    </View>
  </TouchableOpacity>
);

/**
 * The pill's ends are half circles because its radius is half of this height. Its hidden overflow
 * cuts the gradient to that shape.
 */
const HEIGHT = rel(51);

const styles = StyleSheet.create({
  pill: {
    alignSelf: "center",
    maxWidth: wp(90),
    height: HEIGHT,
    paddingHorizontal: rel(16),
    justifyContent: "center",
    borderWidth: rel(2),
    borderColor: palette.white,
    borderRadius: HEIGHT / 2,
    overflow: "hidden",
  },
  matching: { backgroundColor: palette.black50 },
  skeleton: { backgroundColor: palette.black25, borderColor: palette.transparent },
  content: { flexDirection: "row", alignItems: "center", gap: rel(8) },
  unseen: { opacity: 0 },
  label: { flexShrink: 1 },
});
