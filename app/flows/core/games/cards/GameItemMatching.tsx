/*
 * Draws a game as a card split into two buttons that do not overlap: the picture above and a bar
 * with the title below. It takes the same props and context actions as `GameItem`, so a list can
 * swap one card for the other. Here the large picture calls `onGamePlayPress` and the bar calls
 * `onGamePress`, while in `GameItem` the picture calls `onGamePress`.
 */
import { memo, useContext } from "react";
import { StyleSheet, View } from "react-native";
import { CoreIcon } from "@/components/icons/CoreIcon";
import { previewFromTop } from "@/components/images/previewFromTop";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { TouchableOpacity } from "@/components/touch/touchables";
import { skipTr, staticTr, t } from "@/translation/tr";
import { gameItemFrame } from "./cardSizes";
import type { GameItemProps } from "./GameItem";
import { GameItemActionsContext } from "./GameItemActionsContext";
import { GamePreviewImage } from "./GamePreviewImage";

/** A game to play with a stranger. A press on the picture searches for a teammate, on the title opens the game. */
export const GameItemMatching = memo(function GameItemMatching({ game, index }: GameItemProps) {
  // Without a surrounding provider these are the context's default actions, which do nothing.
  const { onGamePress, onGamePlayPress } = useContext(GameItemActionsContext);
  const { gameId, title, previewImgUrl } = game;
  return (
    <View style={gameItemFrame}>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={`${staticTr(t("Find Teammate"))}, ${title}`}
        activeOpacity={0.8}
        onPress={() => onGamePlayPress(gameId, index)}
        style={styles.top}
      >
        <View style={previewFromTop}>
          <GamePreviewImage previewImgUrl={previewImgUrl} />
        </View>
        <View style={styles.teammate}>
          <CoreIcon icon="teammate" size={rel(36)} />
        </View>
      </TouchableOpacity>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={skipTr(title)}
        activeOpacity={0.8}
        onPress={() => onGamePress(gameId, index)}
        style={styles.bar}
      >
        <PlioText type="smallBold" color="white" numberOfLines={2} customStyle={styles.title}>
          {skipTr(title)}
        </PlioText>
        <CoreIcon icon="info" size={rel(16)} />
      </TouchableOpacity>
    </View>
  );
});

/**
 * Half of this is the border radius, which makes the box around the icon a circle.
 */
const TEAMMATE_SIZE = rel(54);

/**
 * `bar` has a fixed height and `top` takes what is left of the frame, so a change to the bar's
 * height also changes how much of the picture is seen. `top` hides its overflow so that the
 * picture cannot reach into the bar.
 */
const styles = StyleSheet.create({
  top: { flex: 1, alignItems: "center", justifyContent: "center", overflow: "hidden" },
  teammate: {
    width: TEAMMATE_SIZE,
    height: TEAMMATE_SIZE,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: rel(2),
    borderColor: palette.white,
    borderRadius: TEAMMATE_SIZE / 2,
    backgroundColor: palette.black50,
  },
  bar: {
    height: rel(44),
    flexDirection: "row",
    alignItems: "center",
    gap: rel(4),
    paddingHorizontal: rel(8),
    backgroundColor: palette.christalle,
  },
  title: { flex: 1 },
});
