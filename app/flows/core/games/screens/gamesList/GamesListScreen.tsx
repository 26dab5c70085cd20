/*
 * Shows a grid of either the whole catalogue or one curation, as the route params decide. The
 * games come from the catalogue query, pass through the search typed in the navigation header, and
 * go to the grid as null while they are loading or not yet known. The header height is handed on
 * twice, as a spacer above the cards and as an offset for the refresh control. Card presses reach
 * their actions through a context, built from the same curation and search text.
 */
import type { StackNavigationProp } from "@react-navigation/stack";
import { useNavigation } from "@react-navigation/native";
import { ImageBackground, StyleSheet } from "react-native";
import Animated from "react-native-reanimated";
import { nativeAssets } from "@/components/images/nativeAssets";
import { RefreshControl } from "@/components/lists/RefreshControl";
import { refreshControlProps } from "@/components/lists/refreshControlProps";
import { palette } from "@/components/tokens/palette";
import { useNavHeaderSearch } from "@/componentsCore/header/useNavHeaderSearch";
import type { RootStackParams } from "@/routes/routes";
import { useParams } from "@/routes/useParams";
import { staticTr, t } from "@/translation/tr";
import { GameItemActionsContext } from "../../cards/GameItemActionsContext";
import { updateRefetchedLastTime } from "../../refetchGames";
import { GamesListEmpty } from "../../search/GamesListEmpty";
import { showSearchIfMoreThanGames, useGamesSearch } from "../../search/useGamesSearch";
import { useGamesQuery } from "../../useGamesQuery";
import { GamesGrid } from "./GamesGrid";
import { useListActions } from "./useListActions";

/**
 * One shared array keeps its identity between renders, so the memos in useGamesSearch that depend
 * on the list do not rerun while the curation is unknown.
 */
const noGames: never[] = [];

/** All games, or those of one curation. */
export const GamesListScreen = () => {
  const navigation = useNavigation<StackNavigationProp<RootStackParams>>();
  const params = useParams("GAMES_LIST");
  const { games, curationsMap, isKnown, loading, refresh, refreshing } = useGamesQuery({
    fetchPolicy: "cache-first",
  });
  // Without a curationId the lookup falls back to 0; an id that the map does not hold gives
  // undefined and so an empty list.
  const curation = params.searchAll ? undefined : curationsMap.get(params.curationId ?? 0);
  const listed = params.searchAll ? games : (curation?.games ?? noGames);

  // A user who came here to search can type before the games are loaded.
  const isAwaited = !isKnown && params.autoFocusSearch === true;
  // Once the games are known the count alone decides: 16 games keep the field, 15 give way to the
  // title.
  const hasSearch = listed.length > showSearchIfMoreThanGames || isAwaited;
  const allGamesTitle = hasSearch ? undefined : staticTr(t("All Games"));
  const title = params.searchAll ? allGamesTitle : curation?.title || undefined;
  const { searchText, listTopOffset, listTopOffsetStyle } = useNavHeaderSearch(navigation, {
    disabled: !hasSearch,
    title,
    autoFocus: params.autoFocusSearch,
  });
  const shown = useGamesSearch({ games: listed, searchText });
  const actions = useListActions(params.userJourney, curation, searchText);
  const refreshAll = () => {
    // Nothing awaits this promise, so without the catch a failed refresh would surface as an
    // unhandled rejection.
    refresh().catch(() => undefined);
    updateRefetchedLastTime();
  };

  return (
    <ImageBackground source={nativeAssets.artHomeBackground} style={styles.screen}>
      <GameItemActionsContext value={actions}>
        <GamesGrid
          games={loading || !isKnown ? null : shown}
          header={<Animated.View style={listTopOffsetStyle} />}
          empty={searchText ? <GamesListEmpty /> : undefined}
          refreshControl={<RefreshControl {...refreshControlProps(refreshAll, refreshing, listTopOffset)} />}
        />
      </GameItemActionsContext>
    </ImageBackground>
  );
};

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: palette.plum } });
