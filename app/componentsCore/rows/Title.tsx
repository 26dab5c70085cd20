/*
 * Draws the heading of a section, with an emoji before the title. With `onPress` it is a button
 * and shows an arrow; without it, it is a heading that takes no taps.
 */
import { StyleSheet } from "react-native";
import { CoreIcon } from "@/components/icons/CoreIcon";
import { PlioText } from "@/components/PlioText";
import { rel } from "@/components/tokens/sizes";
import { TouchableOpacity } from "@/components/touch/touchables";

type TitleProps = {
  emoji?: string | null;
  /** Translated. */
  title?: string | null;
  /** Opens the full list, of which the row below shows the first items. */
  onPress?: () => void;
};

/**
 * One touchable serves both cases. Role, `disabled` and arrow all depend on `onPress`, so they
 * cannot contradict each other.
 */
export const Title = ({ emoji, title, onPress }: TitleProps) => (
  <TouchableOpacity
    accessibilityRole={onPress ? "button" : "header"}
    disabled={!onPress}
    hitSlop={{ top: rel(15), bottom: rel(12) }}
    onPress={onPress}
    style={styles.line}
  >
    <PlioText type="bodyBold" color="white" numberOfLines={1}>
      {emoji}
    </PlioText>
    <PlioText type="bodyBold" color="white" numberOfLines={1} adjustsFontSizeToFit customStyle={styles.title}>
      {title}
    </PlioText>
    {onPress && <CoreIcon icon="arrowRightSmall" />}
  </TouchableOpacity>
);

/**
 * `title` may shrink, so a long one gives way and the emoji and the arrow stay visible.
 */
const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "center", gap: rel(6), minHeight: rel(24) },
  title: { flexShrink: 1 },
});
