/*
 * Draws a small pill with an emoji and a translated label for a game's badge code. The code is
 * looked up in a fixed table, and a code that is not in the table makes the component render
 * nothing, so callers can pass on the value unchecked.
 */
import { StyleSheet, View } from "react-native";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { msg, staticTr, t } from "@/translation/tr";

/**
 * `msg` holds each label untranslated, because this table is built once on import. `t` looks the
 * label up on render.
 */
const badges: { [badge: string]: { emoji: string; label: string } | undefined } = {
  POPULAR: { emoji: "🌟", label: msg("Popular") },
  NEW: { emoji: "🔥", label: msg("New") },
  TRENDING: { emoji: "🚀", label: msg("Trending") },
  TOP_RATED: { emoji: "🤩", label: msg("Top-Rated") },
  CONTROVERSIAL: { emoji: "💬", label: msg("Controversial") },
  UPDATED: { emoji: "🔄", label: msg("Updated") },
  COMPETITIVE: { emoji: "🏆", label: msg("Competitive") },
};

/** Shows nothing for a badge that this version does not know. */
export const GameBadge = ({ badge }: { badge: string; type: "small" }) => {
  // The own-property check keeps inherited names such as "toString" from counting as a badge.
  const known = Object.hasOwn(badges, badge) ? badges[badge] : undefined;
  if (!known) return null;
  return (
    <View style={styles.pill}>
      <PlioText type="smallBold" colorType="light" customStyle={styles.emoji}>
        {known.emoji}
      </PlioText>
      <PlioText type="smallBold" colorType="light">
        {staticTr(t(known.label))}
      </PlioText>
    </View>
  );
};

const styles = StyleSheet.create({
  pill: {
    alignSelf: "flex-start",
    flexDirection: "row",
    alignItems: "center",
    gap: rel(3),
    paddingHorizontal: rel(8),
    paddingVertical: rel(4),
    borderRadius: rel(20),
    backgroundColor: palette.nightfall80,
  },
  emoji: { fontSize: rel(12) },
});
