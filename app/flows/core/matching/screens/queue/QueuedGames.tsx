/*
 * Shows which games the search covers: a row of previews, and below it the first title with the
 * number of the others. The ids come from the store and are matched with the loaded games, so the
 * block fills up once both are there.
 */
import { StyleSheet, View } from "react-native";
import { previewFromTop } from "@/components/images/previewFromTop";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { TouchableOpacity } from "@/components/touch/touchables";
import { GamePreviewImage } from "@/flows/core/games/cards/GamePreviewImage";
import { useGamesQuery } from "@/flows/core/games/useGamesQuery";
import { navigate } from "@/routes/navigationService";
import { useTypedSelector } from "@/store/useTypedSelector";
import { skipTr, staticTr, t } from "@/translation/tr";

/**
 * Limits the previews but not the count in the text: with 8 games there are 5 previews, and the
 * title is followed by 7 more.
 */
const SHOWN = 5;

const explain = () => navigate("QUICK_MATCH_EXPLANATION_POP_UP", {});

/** The games of the current search. A tap opens an explanation. */
export const QueuedGames = () => {
  const gameIds = useTypedSelector(({ persistedAcrossUpdates }) => persistedAcrossUpdates.quickMatchGameIds);
  const { gamesMap } = useGamesQuery({ fetchPolicy: "cache-first" });
  // Keeps the order of the ids. An id without a loaded game becomes an empty array, which flatMap
  // drops, and null ids give an empty list.
  const games = (gameIds ?? []).flatMap((gameId) => gamesMap.get(gameId) ?? []);
  const [first] = games;
  // Is -1 for an empty list, but then there is no first game and the text is left out.
  const more = games.length - 1;

  return (
    <TouchableOpacity accessibilityRole="button" activeOpacity={0.8} onPress={explain} style={styles.block}>
      <PlioText type="helper" color="mauve" align="center">
        {staticTr(t("We’ll find a player who speaks your language and is ready to play:"))}
      </PlioText>
      <View style={styles.previews}>
        {games.slice(0, SHOWN).map(({ gameId, previewImgUrl }) => (
          <View key={gameId} style={styles.preview}>
            <View style={previewFromTop}>
              <GamePreviewImage previewImgUrl={previewImgUrl} />
            </View>
          </View>
        ))}
      </View>
      {first && (
        <PlioText type="helperBold" color="white" align="center" numberOfLines={2}>
          {skipTr(first.title)}
          {more > 0 && ` + ${staticTr(t("{moreGamesNum} more", { moreGamesNum: more }))}`}
        </PlioText>
      )}
    </TouchableOpacity>
  );
};

const styles = StyleSheet.create({
  block: { gap: rel(12) },
  previews: { flexDirection: "row", justifyContent: "center", gap: rel(8) },
  preview: {
    width: rel(40),
    height: rel(40),
    borderWidth: rel(1),
    borderColor: palette.lavender,
    borderRadius: rel(8),
    overflow: "hidden",
  },
});
