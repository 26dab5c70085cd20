/*
 * Draws one ready-made message as a button, as a picture or as a pill with words, and hands its id
 * to the caller on a tap. The memo only helps while the caller keeps `item` and `onPress` the same
 * between renders.
 */
import { memo } from "react";
import { StyleSheet } from "react-native";
import { PlioSticker } from "@/components/firstGeneration/views/PlioSticker";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { TouchableOpacity } from "@/components/touch/touchables";
import { staticTr, t } from "@/translation/tr";
import { wp } from "@/utils/screenPercentages";
import type { SendableMsg } from "./cannedMsgSelectors";

type PlioInputProps = { item: SendableMsg; onPress: (id: number) => void };

/**
 * Two pictures share the screen's width, less three gaps: left, middle and right. If `rel(16)` is
 * 16 on a screen 360 wide, each gets (360 - 48) / 2 = 156. The filter keeps an empty `msg` from
 * leaving a loose comma in the spoken label.
 */
const PlioStickerInput = ({ item: { id, msg, contentSlug, appId }, onPress }: PlioInputProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    accessibilityLabel={[staticTr(t("Send sticker")), msg].filter(Boolean).join(", ")}
    onPress={() => onPress(id)}
    style={styles.sticker}
  >
    <PlioSticker
      contentSlug={contentSlug ?? ""}
      appId={appId}
      fixedWidth={(wp(100) - 3 * rel(16)) / 2}
      customStyle={styles.picture}
    />
  </TouchableOpacity>
);

/** A ready-made message in a panel. A tap sends it. */
export const PlioInput = memo(function PlioInput({ item, onPress }: PlioInputProps) {
  if (item.type === "STICKER" || item.type === "GIF")
    return <PlioStickerInput item={item} onPress={onPress} />;
  // A message of another type takes up no space.
  if (item.type !== "TEXT") return null;
  return (
    <TouchableOpacity accessibilityRole="button" onPress={() => onPress(item.id)} style={styles.pill}>
      <PlioText type="helper" colorType="light">
        {item.msg}
      </PlioText>
    </TouchableOpacity>
  );
});

/**
 * Half of this as the radius makes the ends of the pill round.
 */
const HEIGHT = rel(32);

const styles = StyleSheet.create({
  sticker: { alignSelf: "center", marginBottom: rel(12) },
  picture: { borderRadius: rel(9) },
  pill: {
    height: HEIGHT,
    justifyContent: "center",
    marginRight: rel(8),
    marginBottom: rel(12),
    paddingHorizontal: rel(16),
    borderWidth: 1,
    borderRadius: HEIGHT / 2,
    borderColor: palette.amethystSmoke,
  },
});
