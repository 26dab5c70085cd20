/*
 * Draws a game as a card with two separate buttons: the picture with its texts, and a round button
 * in the top right corner. Neither handles the press itself. Both hand the game's id and the
 * card's index to the actions that the surrounding list provides through context, so the same card
 * works in different lists. The round button changes its look and its spoken label when the game
 * is the one that `useGameId` returns.
 */
import { memo, useContext } from "react";
import { StyleSheet, View } from "react-native";
import { GradientView } from "@/components/GradientView";
import { CoreIcon } from "@/components/icons/CoreIcon";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { TouchableOpacity } from "@/components/touch/touchables";
import { useGameId } from "@/roomEngine/readModel/room";
import { abbreviateNumber } from "@/translation/abbreviateNumber";
import { skipTr, staticTr, t } from "@/translation/tr";
import type { GameRecord } from "../gameRecord";
import { gameItemFrame, gameItemHeight } from "./cardSizes";
import { GameItemActionsContext } from "./GameItemActionsContext";
import { GamePreviewImage } from "./GamePreviewImage";

/**
 * `index` is not drawn. It goes back to the list's actions with each press, so it has to match the
 * card's place there.
 */
export type GameItemProps = { game: GameRecord; index: number };

/** The small card in rows and grids of games. */
export const GameItem = memo(function GameItem({ game, index }: GameItemProps) {
  const { onGamePress, onGamePlayPress } = useContext(GameItemActionsContext);
  const { gameId, title, plays, previewImgUrl } = game;
  // This switches the gradient, the icon, the border and the spoken label together, so that the
  // button reads as "Restart" in all of them or in none.
  const isPlayedHere = useGameId() === gameId;
  // The two buttons are siblings, not nested, so a press on the round one does not also count as a
  // press on the card. The round one comes last and is therefore drawn on top.
  return (
    <View style={gameItemFrame}>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={skipTr(title)}
        activeOpacity={0.8}
        onPress={() => onGamePress(gameId, index)}
        style={StyleSheet.absoluteFill}
      >
        <GamePreviewImage previewImgUrl={previewImgUrl} />
        <GradientView gradient={palette.gradientDarken} style={styles.shade} />
        <View style={styles.texts}>
          <PlioText type="smallBold" color="white" numberOfLines={2} customStyle={styles.title}>
            {skipTr(title)}
          </PlioText>
          <PlioText type="small" color="white" numberOfLines={1} adjustsFontSizeToFit>
            {staticTr(t("{0} plays", { 0: abbreviateNumber(plays) }))}
          </PlioText>
        </View>
      </TouchableOpacity>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={`${isPlayedHere ? staticTr(t("Restart")) : staticTr(t("Play"))}, ${title}`}
        hitSlop={rel(8)}
        onPress={() => onGamePlayPress(gameId, index)}
        style={[styles.play, !isPlayedHere && styles.playBorder]}
      >
        <GradientView
          gradient={isPlayedHere ? palette.gradientPlio : palette.gradientCyanPurple}
          style={styles.playDisc}
        />
        <CoreIcon icon={isPlayedHere ? "restart" : "game"} size={isPlayedHere ? rel(20) : rel(16)} />
      </TouchableOpacity>
    </View>
  );
});

const PLAY_SIZE = rel(32);

/**
 * `shade` starts at 0.5375 of the card's height: with a height of 160 that is 86, so the gradient
 * covers the lower 74.
 */
const styles = StyleSheet.create({
  shade: { position: "absolute", top: 0.5375 * gameItemHeight, bottom: 0, left: 0, right: 0 },
  texts: { position: "absolute", bottom: rel(8), left: rel(8), right: rel(8) },
  // The shadow keeps a title of two lines readable, because it reaches above the shade.
  title: {
    textShadowColor: palette.nightfall,
    textShadowOffset: { width: 0, height: 0 },
    textShadowRadius: rel(3),
  },
  play: {
    position: "absolute",
    top: rel(8),
    right: rel(8),
    width: PLAY_SIZE,
    height: PLAY_SIZE,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: PLAY_SIZE / 2,
  },
  playBorder: { borderWidth: rel(1), borderColor: palette.white },
  playDisc: { ...StyleSheet.absoluteFill, borderRadius: PLAY_SIZE / 2 },
});
