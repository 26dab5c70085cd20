/*
 * Shows a scrolling list of game collections to pick from, with the room's current game as a
 * banner on top and a search button in the navigation header. The games query delivers the
 * collections, which are filtered by the number of people and then drawn as rows. While the query
 * has no settled answer, placeholders take the place of the rows. The banner runs the same query
 * with the same fetch policy and looks up its game by the id from the room's state.
 */
import { useNavigation } from "@react-navigation/native";
import type { StackNavigationProp } from "@react-navigation/stack";
import { useAtomValue } from "jotai";
import { useLayoutEffect, useMemo } from "react";
import { FlatList, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { RefreshControl } from "@/components/lists/RefreshControl";
import { refreshControlProps } from "@/components/lists/refreshControlProps";
import { orientationAnyLandscapeAtom } from "@/components/orientation/orientationAtoms";
import { useOrientationAwareHorizontalPadding } from "@/components/orientation/useOrientationAwareHorizontalPadding";
import { headerHeight, headerHeightLandscape } from "@/components/tokens/headerSizes";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { CoreButtonIcon } from "@/componentsCore/buttons/CoreButtonIcon";
import type { CurationRecord } from "@/flows/core/games/curationRecord";
import { updateRefetchedLastTime } from "@/flows/core/games/refetchGames";
import { CurationSkeleton } from "@/flows/core/games/rows/CurationSkeleton";
import { useGamesQuery } from "@/flows/core/games/useGamesQuery";
import type { CurationDisplayType, CurationKey } from "@/referenceData/enums.generated";
import { useGameId, useRoomSize } from "@/roomEngine/readModel/room";
import { navigate } from "@/routes/navigationService";
import type { RoomStackParams } from "@/routes/routes";
import { staticTr, t } from "@/translation/tr";
import { NowPlayingBanner } from "./NowPlayingBanner";
import { RoomCurationItemWithActionsContext } from "./RoomCurationItemWithActionsContext";

/**
 * The `skeleton` property tells the two kinds apart. Its presence counts and not its value, as a
 * placeholder may have `skeleton: null`.
 */
type Row = CurationRecord | { id: number; skeleton: CurationDisplayType | null };

/**
 * Used when no collection is left to copy the shape from. The ids serve as list keys, so they must
 * differ from each other.
 */
const firstSkeletons: Row[] = [-1, -2, -3, -4].map((id) => ({ id, skeleton: "SIMPLE_LIST" }));

/**
 * Keeps the id, so a placeholder and its real row share one list key and the content is exchanged
 * in place when loading ends.
 */
const toSkeleton = ({ id, displayType }: CurationRecord): Row => ({ id, skeleton: displayType });

const searchAllGames = () => navigate("GAMES_LIST", { searchAll: true, autoFocusSearch: true });
/**
 * Only opens the pop-up; the press itself restarts nothing.
 */
const askToRestart = () => navigate("CONFIRM_RESTART_GAME_POP_UP");

const SearchButton = () => (
  <CoreButtonIcon
    variant="cta"
    icon="search"
    accessibilityLabel={staticTr(t("Search"))}
    onPress={searchAllGames}
  />
);

const Gap = () => <View style={styles.gap} />;

const CurrentGame = () => {
  const gameId = useGameId();
  const { gamesMap } = useGamesQuery({ fetchPolicy: "cache-first" });
  const { horizontalPaddingStyle } = useOrientationAwareHorizontalPadding();
  // Without a game id, or while the map doesn't have that game yet, the header stays empty and
  // takes no space, since the bottom padding belongs to the banner's own wrapper.
  const game = gameId ? gamesMap.get(gameId) : undefined;
  if (!game) return null;
  return (
    <View style={[styles.banner, horizontalPaddingStyle]}>
      <NowPlayingBanner game={game} onRestart={askToRestart} />
    </View>
  );
};

/** Lists that are only shown for a certain number of people. */
const bestFor: Partial<Record<CurationKey, (people: number) => boolean>> = {
  BEST_FOR_1: (people) => people === 1,
  BEST_FOR_2: (people) => people === 2,
  BEST_FOR_3: (people) => people === 3,
  BEST_FOR_4_PLUS: (people) => people >= 4,
};

/**
 * A list with a rule in `bestFor` follows that rule; one without a key, or with a key that has no
 * rule, gives null or undefined and passes. This needs `??`: with `||`, a rule's `false` would
 * turn into `true` and no list would ever be dropped for the number of people.
 */
const chooseCurations = (curations: CurationRecord[], people: number) =>
  curations.filter(
    ({ homeGames, showIn, key }) =>
      homeGames.length > 0 && showIn !== "HOME_ONLY" && ((key && bestFor[key]?.(people)) ?? true),
  );

/** The choice of the next game, with lists that suit the number of people in the room. */
export const RoomChangeGameScreen = () => {
  const navigation = useNavigation<StackNavigationProp<RoomStackParams>>();
  const isLandscape = useAtomValue(orientationAnyLandscapeAtom);
  const { bottom } = useSafeAreaInsets();
  const { curations, isKnown, loading, refresh, refreshing } = useGamesQuery({
    fetchPolicy: "cache-first",
  });
  // A room size of 2 gives 3 people here, so `BEST_FOR_3` stays while `BEST_FOR_1`, `BEST_FOR_2`
  // and `BEST_FOR_4_PLUS` are dropped.
  const people = useRoomSize() + 1;

  // A layout effect sets the button before the screen is painted, so the header doesn't appear
  // without it first.
  useLayoutEffect(() => navigation.setOptions({ headerRight: SearchButton }), [navigation]);

  const offered = useMemo(() => chooseCurations(curations, people), [curations, people]);
  // During a reload the placeholders copy the lists offered last, in number, order and display
  // type, so the page keeps its shape. The four general ones appear only when nothing is offered.
  const skeletons = useMemo(() => (offered.length > 0 ? offered.map(toSkeleton) : firstSkeletons), [offered]);
  const refreshAll = () => {
    // The empty handler keeps a failed refresh from becoming an unhandled promise rejection.
    refresh().catch(() => undefined);
    updateRefetchedLastTime();
  };
  // Serves both the content and the refresh control, so that the two agree about where the list
  // begins in either orientation.
  const paddingTop = (isLandscape ? headerHeightLandscape : headerHeight) + rel(12);

  // Once the query is settled and no list suits, `offered` is empty and only the banner remains.
  // `CurrentGame` and `Gap` are passed as components defined outside the screen; inline functions
  // would be new types on each render and would be mounted afresh.
  return (
    <FlatList<Row>
      data={loading || !isKnown ? skeletons : offered}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) =>
        "skeleton" in item ? (
          <CurationSkeleton skeleton={item.skeleton} />
        ) : (
          <RoomCurationItemWithActionsContext curation={item} />
        )
      }
      ListHeaderComponent={CurrentGame}
      ItemSeparatorComponent={Gap}
      initialNumToRender={4}
      maxToRenderPerBatch={2}
      windowSize={6}
      showsVerticalScrollIndicator={false}
      overScrollMode="always"
      style={styles.screen}
      contentContainerStyle={{ paddingTop, paddingBottom: bottom + rel(24) }}
      refreshControl={<RefreshControl {...refreshControlProps(refreshAll, refreshing, paddingTop)} />}
    />
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: palette.nightfall },
  gap: { height: rel(12) },
  banner: { paddingBottom: rel(12) },
});
