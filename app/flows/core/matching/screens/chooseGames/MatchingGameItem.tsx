/*
 * Draws one game as a square checkbox tile. A tap toggles the game's id in the shared selection
 * atom, and the tile reads back only whether its own id is in there. The picture lies at the
 * bottom, then the darkening gradient, the title, and last the mark of a selected tile; this order
 * of the children decides what covers what.
 */
import { atom, useAtomValue } from "jotai";
import { memo, useMemo } from "react";
import { StyleSheet, View } from "react-native";
import { GradientView } from "@/components/GradientView";
import { CoreIcon } from "@/components/icons/CoreIcon";
import { previewFromTop } from "@/components/images/previewFromTop";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { TouchableOpacity } from "@/components/touch/touchables";
import { gameItemWidth } from "@/flows/core/games/cards/cardSizes";
import { GamePreviewImage } from "@/flows/core/games/cards/GamePreviewImage";
import type { GameRecord } from "@/flows/core/games/gameRecord";
import { skipTr } from "@/translation/tr";
import { selectedMatchingGamesAtom, toggleMatchingGameSelected } from "../../selectedMatchingGames";

/**
 * `MatchingGameList` computes its column gap and row height from this size, so the tile's height
 * must stay equal to it.
 */
export const matchingGameItemSize = gameItemWidth;

/** So that only the tile whose selection changes is drawn anew. */
const useIsSelected = (gameId: number) =>
  useAtomValue(useMemo(() => atom((get) => get(selectedMatchingGamesAtom).includes(gameId)), [gameId]));

/**
 * Comes last in the tile, so that the frame and the badge lie over the picture and the title.
 */
const Mark = () => (
  <>
    <View style={styles.frame} />
    <View style={styles.badge}>
      <CoreIcon icon="checkmark" size={rel(16)} />
    </View>
  </>
);

/**
 * Redrawn when the `game` object is a different one or when its own selection changes. The
 * selection is read inside, so `memo` does not hold that back.
 */
export const MatchingGameItem = memo(function MatchingGameItem({ game }: { game: GameRecord }) {
  const { gameId, title, previewImgUrl } = game;
  const isSelected = useIsSelected(gameId);
  return (
    <TouchableOpacity
      accessibilityRole="checkbox"
      aria-checked={isSelected}
      accessibilityLabel={skipTr(title)}
      activeOpacity={0.8}
      onPress={() => toggleMatchingGameSelected(gameId)}
      style={[styles.tile, isSelected && styles.selected]}
    >
      <View style={previewFromTop}>
        <GamePreviewImage previewImgUrl={previewImgUrl} />
      </View>
      <GradientView gradient={palette.gradientDarken} style={styles.shade} />
      <PlioText type="smallBold" color="white" numberOfLines={2} customStyle={styles.title}>
        {skipTr(title)}
      </PlioText>
      {isSelected && <Mark />}
    </TouchableOpacity>
  );
});

const RADIUS = rel(12);
/**
 * The selected tile keeps a border of this width and only makes it transparent, so its content
 * does not shift. Absolute children are placed inside the border, hence the frame's offsets of
 * `-BORDER`, which bring it to the outer edge.
 */
const BORDER = rel(1);
const BADGE_SIZE = rel(24);

/**
 * The shade starts at 100 * 15 / 52, about 28.8% of the height, and leaves the top of the picture
 * clear.
 */
const styles = StyleSheet.create({
  tile: {
    width: matchingGameItemSize,
    // Narrower on a phone that was folded since the start of the app, so that no column is off the screen.
    flexShrink: 1,
    height: matchingGameItemSize,
    justifyContent: "flex-end",
    borderWidth: BORDER,
    borderColor: palette.lavender,
    borderRadius: RADIUS,
    overflow: "hidden",
  },
  selected: { borderColor: palette.transparent },
  shade: { position: "absolute", top: `${(100 * 15) / 52}%`, right: 0, bottom: 0, left: 0 },
  title: { margin: rel(8) },
  frame: {
    position: "absolute",
    top: -BORDER,
    right: -BORDER,
    bottom: -BORDER,
    left: -BORDER,
    borderWidth: rel(4),
    borderColor: palette.christi,
    borderRadius: RADIUS,
  },
  badge: {
    position: "absolute",
    top: rel(8),
    right: rel(8),
    width: BADGE_SIZE,
    height: BADGE_SIZE,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: rel(3),
    borderColor: palette.white,
    borderRadius: BADGE_SIZE / 2,
    backgroundColor: palette.black50,
  },
});
