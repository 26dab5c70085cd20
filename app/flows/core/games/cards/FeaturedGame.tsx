/*
 * Draws a game as a large picture with its texts over the lower part. A press on the card and a
 * press on the play button lead to different handlers, which both get the game's id and its index.
 * The orientation sets the height of the card, the place of the play button and whether the
 * description is shown.
 */
import { useAtomValue } from "jotai";
import { memo, useContext } from "react";
import { StyleSheet, View } from "react-native";
import { GradientView } from "@/components/GradientView";
import { previewFromTop } from "@/components/images/previewFromTop";
import { orientationAnyLandscapeAtom } from "@/components/orientation/orientationAtoms";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { TouchableOpacity } from "@/components/touch/touchables";
import { abbreviateNumber } from "@/translation/abbreviateNumber";
import { skipTr, staticTr, t } from "@/translation/tr";
import { featuredGameHeight, featuredGameHeightLandscape, featuredGameWidth } from "./cardSizes";
import { GameBadge } from "./GameBadge";
import type { GameItemProps } from "./GameItem";
import { GameItemActionsContext } from "./GameItemActionsContext";
import { GamePreviewImage } from "./GamePreviewImage";
import { PlayButton } from "./PlayButton";

/** The large card of `FeaturedGameList`. */
export const FeaturedGame = memo(function FeaturedGame({ game, index }: GameItemProps) {
  // The handlers come by context, so the props are only the game and its index, and `memo` can
  // skip a redraw while these stay the same. A new context value still redraws each card.
  const { onGamePress, onGamePlayPress } = useContext(GameItemActionsContext);
  const { gameId, title, description, plays, badge, previewImgUrl } = game;
  const isLandscape = useAtomValue(orientationAnyLandscapeAtom);
  // The play button is a sibling of the touchable area, not a child. It comes later and so lies on
  // top, its press does not also count as one on the card, and a screen reader finds two separate
  // buttons.
  return (
    <View style={[styles.card, isLandscape && styles.cardLandscape]}>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={skipTr(title)}
        activeOpacity={0.9}
        onPress={() => onGamePress(gameId, index)}
        style={StyleSheet.absoluteFill}
      >
        <View style={previewFromTop}>
          <GamePreviewImage previewImgUrl={previewImgUrl} />
        </View>
        <GradientView gradient={palette.gradientDarken} style={styles.shade} />
        {badge && (
          <View style={styles.badge}>
            <GameBadge type="small" badge={badge} />
          </View>
        )}
        <View style={styles.texts}>
          <PlioText type="headingBold" color="white" numberOfLines={2}>
            {skipTr(title)}
          </PlioText>
          <PlioText type="helper" color="white">
            {staticTr(t("{0} plays", { 0: abbreviateNumber(plays) }))}
          </PlioText>
          {!isLandscape && (
            <PlioText type="helper" color="lightGrey" numberOfLines={2}>
              {description && skipTr(description)}
            </PlioText>
          )}
        </View>
      </TouchableOpacity>
      <View style={[styles.play, isLandscape && styles.playLandscape]}>
        <PlayButton title={title} onPress={() => onGamePlayPress(gameId, index)} />
      </View>
    </View>
  );
});

/**
 * Keeps the badge and the texts at the same distance from the edges.
 */
const INSET = rel(24);

/**
 * `overflow` cuts the picture off at the rounded corners. The texts hang on the bottom edge, so a
 * title of two lines grows upwards into the shade. The percentages refer to the card's height: at
 * a height of 400 the shade begins at 188 and the play button at 152, or at 112 in landscape. The
 * landscape styles come second in their arrays and replace just the one value they name.
 */
const styles = StyleSheet.create({
  card: {
    width: featuredGameWidth,
    height: featuredGameHeight,
    borderRadius: rel(16),
    overflow: "hidden",
  },
  cardLandscape: { height: featuredGameHeightLandscape },
  shade: { position: "absolute", top: "47%", bottom: 0, left: 0, right: 0 },
  badge: { position: "absolute", top: INSET, left: INSET },
  texts: { position: "absolute", bottom: INSET, left: INSET, right: INSET, gap: rel(4) },
  play: { position: "absolute", top: "38%", alignSelf: "center" },
  playLandscape: { top: "28%" },
});
