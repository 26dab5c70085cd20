/*
 * Shows the home list of curations, with skeleton rows in their place while data is awaited.
 * `useGamesQuery` delivers the curations, which are filtered for home and drawn by `CurationRow`,
 * each inside its own actions context. Focus steers the data: out of focus the query goes to
 * standby, and on return it is observed again. Pulling down refreshes through the same query.
 */
import type { BottomTabNavigationProp } from "@react-navigation/bottom-tabs";
import { useIsFocused, useNavigation, useScrollToTop, type ParamListBase } from "@react-navigation/native";
import { memo, useEffect, useRef } from "react";
import { ImageBackground, StyleSheet, View, type FlatList } from "react-native";
import Animated from "react-native-reanimated";
import { nativeAssets } from "@/components/images/nativeAssets";
import { canUseRemoveClippedSubviews } from "@/components/lists/canUseRemoveClippedSubviews";
import { RefreshControl } from "@/components/lists/RefreshControl";
import { refreshControlProps } from "@/components/lists/refreshControlProps";
import { headerHeight } from "@/components/tokens/headerSizes";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { useCoreTabBarHeight } from "@/components/tokens/useCoreTabBarHeight";
import { PlioLoadingView } from "@/componentsCore/gate/PlioLoadingView";
import type { CurationDisplayType } from "@/referenceData/enums.generated";
import { GameItemActionsContext } from "../cards/GameItemActionsContext";
import type { CurationRecord } from "../curationRecord";
import { updateRefetchedLastTime } from "../refetchGames";
import { CurationRow } from "../rows/curationItemComponents";
import { CurationSkeleton } from "../rows/CurationSkeleton";
import { useGamesQuery } from "../useGamesQuery";
import { useGamesScreenHeader } from "./home/useGamesScreenHeader";
import { useRowActions } from "./home/useRowActions";

/**
 * The presence of the `skeleton` key tells the two kinds apart in `renderItem`, so a curation
 * record must not have a field of that name.
 */
type Row = CurationRecord | { id: number; skeleton: CurationDisplayType | null };

/**
 * Stand in while no home curation is known. The ids are drawn once at module load, so the keys
 * stay the same between renders.
 */
const firstSkeletons: Row[] = [
  { id: Math.random(), skeleton: "FEATURED" },
  { id: Math.random(), skeleton: "SIMPLE_LIST" },
];

/**
 * Rows without games are dropped here, which `FeaturedGameList` relies on when it divides by their
 * number.
 */
const isForHome = ({ homeGames, showIn }: CurationRecord) => homeGames.length > 0 && showIn !== "ROOM_ONLY";

/**
 * Keeps the id, and so the list key: a row and its skeleton take turns in the same cell.
 */
const toSkeleton = ({ id, displayType }: CurationRecord): Row => ({ id, skeleton: displayType });

const Gap = () => <View style={styles.gap} />;

type CurationItemProps = { curation: CurationRecord; index: number };

const CurationItemWithActionsContext = memo(function CurationItemWithActionsContext({
  curation,
  index,
}: CurationItemProps) {
  // The actions are made per row, as they depend on the curation and its index; the cards and the
  // title below read them from the context.
  const actions = useRowActions(curation, index);
  const { displayType, emoji, title, homeGames } = curation;
  return (
    <GameItemActionsContext value={actions}>
      <CurationRow displayType={displayType} emoji={emoji} title={title} homeGames={homeGames} />
    </GameItemActionsContext>
  );
});

export const GamesScreen = () => {
  const navigation = useNavigation<BottomTabNavigationProp<ParamListBase>>();
  const isFocused = useIsFocused();
  const list = useRef<FlatList<Row>>(null);
  // Pressing the tab again while it is open scrolls this list to the top.
  useScrollToTop(list);
  const tabBarHeight = useCoreTabBarHeight();
  const { scrollHandler } = useGamesScreenHeader(navigation);
  const { curations, isKnown, loading, observable, refresh, refreshing } = useGamesQuery({
    fetchPolicy: "cache-first",
    nextFetchPolicy: isFocused ? "cache-first" : "standby",
  });
  // After "standby" the client does not look at the cache again by itself.
  useEffect(() => {
    // Runs on mount and on each return to the screen. A rejection is swallowed, as nothing here
    // awaits the result.
    if (isFocused) observable.reobserve().catch(() => undefined);
  }, [isFocused, observable]);

  const homeCurations = curations.filter(isForHome);
  // A reload imitates the rows already known: three home curations give three skeletons with the
  // same display types.
  const skeletons = homeCurations.length > 0 ? homeCurations.map(toSkeleton) : firstSkeletons;
  // The time is updated at once, without waiting for the refresh and also if that fails.
  const refreshAll = () => {
    refresh().catch(() => undefined);
    updateRefetchedLastTime();
  };

  // The list shows skeletons until the curations are known, and again during a load in focus.
  // `homeCurations` may be empty once they are known, and then the list is empty too.
  return (
    <ImageBackground source={nativeAssets.artHomeBackground} style={styles.screen}>
      <PlioLoadingView dark currentTab="GAMES_TAB" viewStyle={styles.body}>
        <Animated.FlatList<Row>
          ref={list as never}
          // While another tab is open, a refetch keeps the rows, and with them the scroll position.
          data={!isKnown || (loading && isFocused) ? skeletons : homeCurations}
          keyExtractor={({ id }) => String(id)}
          renderItem={({ item, index }) =>
            "skeleton" in item ? (
              <CurationSkeleton skeleton={item.skeleton} />
            ) : (
              <CurationItemWithActionsContext curation={item} index={index} />
            )
          }
          ItemSeparatorComponent={Gap}
          onScroll={scrollHandler}
          scrollEventThrottle={16}
          initialNumToRender={2}
          maxToRenderPerBatch={2}
          windowSize={4}
          removeClippedSubviews={canUseRemoveClippedSubviews}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={{ paddingTop: headerHeight, paddingBottom: tabBarHeight + rel(24) }}
          refreshControl={<RefreshControl {...refreshControlProps(refreshAll, refreshing)} />}
        />
      </PlioLoadingView>
    </ImageBackground>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: palette.plum },
  body: { backgroundColor: palette.transparent },
  gap: { height: rel(12) },
});
