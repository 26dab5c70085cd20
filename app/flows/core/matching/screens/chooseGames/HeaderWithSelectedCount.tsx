/*
 * Draws the strip at the head of the game choice and keeps no state of its own. The count and the
 * label follow the shared selection atom, so a tap on a tile further down changes them too. The
 * button writes the selection through `selectMatchingGames`, which makes the atom notify this
 * strip in turn.
 */
import { useAtomValue } from "jotai";
import { StyleSheet, View } from "react-native";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { CoreButtonBadge } from "@/componentsCore/buttons/CoreButtonBadge";
import type { GameRecord } from "@/flows/core/games/gameRecord";
import { staticTr, t } from "@/translation/tr";
import { selectedMatchingGamesAtom, selectMatchingGames } from "../../selectedMatchingGames";

/** The number of selected games, and a button that selects all or none. */
export const HeaderWithSelectedCount = ({ games }: { games: GameRecord[] }) => {
  const selected = useAtomValue(selectedMatchingGamesAtom);
  // Extra ids do not matter: with games 1 and 2 and a selection of [1, 2, 3], the button offers to
  // deselect, while the count shows 3. Deselecting passes an empty list, so id 3 goes as well.
  const areAllSelected = games.every(({ gameId }) => selected.includes(gameId));
  return (
    <View style={styles.strip}>
      <PlioText
        type="helperBold"
        color="white"
        numberOfLines={1}
        adjustsFontSizeToFit
        customStyle={styles.count}
      >
        {staticTr(t("Selected Games ({0})", { 0: selected.length }))}
      </PlioText>
      <CoreButtonBadge
        variant="cta"
        label={staticTr(areAllSelected ? t("Deselect All") : t("Select All"))}
        onPress={() => selectMatchingGames(areAllSelected ? [] : games.map(({ gameId }) => gameId))}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  strip: {
    height: rel(58),
    flexDirection: "row",
    alignItems: "center",
    gap: rel(16),
    paddingHorizontal: rel(16),
    backgroundColor: palette.nightfall,
  },
  count: { flex: 1 },
});
