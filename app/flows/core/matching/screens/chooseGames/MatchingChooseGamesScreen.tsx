/*
 * Lets the user pick games and start a search with them. `useCurationData` supplies the games, the
 * search text narrows them, and `getSections` turns the result into the rows of an outer list. The
 * tiles, the header and the start button do not pass the selection to each other: they share it
 * through one atom. Two effects adjust that atom, one when the route params change and one when
 * the games do.
 */
import { useNavigation } from "@react-navigation/native";
import type { StackNavigationProp } from "@react-navigation/stack";
import { useEffect, useMemo } from "react";
import { FlatList, StyleSheet, View } from "react-native";
import Animated, { useAnimatedStyle } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { FadingEdge } from "@/components/frames/FadingEdge";
import { ListLoading } from "@/components/lists/ListLoading";
import { useAnimatedScrollOffset } from "@/components/lists/useAnimatedScrollOffset";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { useNavHeaderSearch } from "@/componentsCore/header/useNavHeaderSearch";
import { useDynamicFlags } from "@/config/flags/dynamicFlags";
import { showSearchIfMoreThanGames, useGamesSearch } from "@/flows/core/games/search/useGamesSearch";
import type { RootStackParams } from "@/routes/routes";
import { useParams } from "@/routes/useParams";
import { staticTr, t } from "@/translation/tr";
import { dropMissingSelectedGames, selectMatchingGames } from "../../selectedMatchingGames";
import { useCurationData } from "../../useCurationData";
import { HeaderWithSelectedCount } from "./HeaderWithSelectedCount";
import { getSections, type Section } from "./getSections";
import { MatchingGameList } from "./MatchingGameList";
import { StartMatchingButton } from "./StartMatchingButton";

const Heading = ({ label }: { label: string }) => (
  <View style={styles.heading}>
    <PlioText type="smallBold" color="lilac">
      {label}
    </PlioText>
  </View>
);

const Separator = () => <View style={styles.separator} />;

/**
 * A section of games is a single row of the outer list, however many tiles it holds. Whatever is
 * neither a heading nor games is drawn as a separator, so a new kind of section needs its own
 * branch here.
 */
const SectionItem = ({ item }: { item: Section }) => {
  if (item.type === "heading") return <Heading label={item.label} />;
  return item.type === "games" ? <MatchingGameList games={item.games} /> : <Separator />;
};

/** Here the user selects the games for which to find a teammate. */
export const MatchingChooseGamesScreen = () => {
  const navigation = useNavigation<StackNavigationProp<RootStackParams>>();
  const params = useParams("MATCHING_CHOOSE_GAMES");
  const { title, games, homeGames, isKnown } = useCurationData(params);
  const { gemsForMatching, animatedMatchingChooseGames } = useDynamicFlags().dynamicFlags;
  const isAnimated = Boolean(animatedMatchingChooseGames);
  const { bottom } = useSafeAreaInsets();

  // Not whenever `games` changes: they are fetched again each time the user comes back to the app.
  useEffect(() => {
    // Replaces the whole selection with this one game. Without a game in the params the earlier
    // selection stays.
    if (params.withGameId) selectMatchingGames([params.withGameId]);
  }, [params]);
  // An earlier selection is kept until the list of games has arrived.
  useEffect(() => {
    // An empty list would make each selected game look missing. With games 1, 2 and 3 known, a
    // selection of [1, 77] becomes [1].
    if (games.length) void dropMissingSelectedGames(games);
  }, [games]);

  // A short list gets no search field. An empty title is passed on as undefined, not as an empty
  // string.
  const { searchText, listTopOffsetStyle } = useNavHeaderSearch(navigation, {
    disabled: games.length <= showSearchIfMoreThanGames,
    title: (gemsForMatching ? staticTr(t("Choose Games")) : title) || undefined,
  });
  const found = useGamesSearch({ games, searchText });
  // Spaces alone do not count as a search, so they leave the usual sections in place instead of
  // the search results.
  const isSearching = searchText.trim() !== "";
  // No sections means that the data is not known yet, and the list then shows its loading state.
  // Once it is known there are at least a heading and a list, even with no games, and the inner
  // list reports that it is empty.
  const sections = useMemo(
    () => (isKnown ? getSections({ games, homeGames, found: isSearching ? found : null }) : []),
    [found, games, homeGames, isKnown, isSearching],
  );

  const { scrollOffset, scrollHandler } = useAnimatedScrollOffset();
  // Holds the header still when the list is pulled down past its top. At an offset of -30 the
  // content has moved down by 30, and the header is moved up by 30 to make up for it. At an offset
  // of 200 the result is 0, and the sticky position does the work.
  const stillStyle = useAnimatedStyle(() => ({
    transform: [{ translateY: Math.min(0, scrollOffset.get()) }],
  }));
  // The animated scroll handler is attached only to the animated list. If the flag flips while the
  // screen is open, the component type changes and the list is mounted anew.
  const List = isAnimated ? Animated.FlatList<Section> : FlatList<Section>;

  // The list header counts as index 0, which is why that index is the sticky one. Taps are handled
  // while the keyboard is open, so a game found by search can be ticked at the first touch. The
  // bottom padding is the larger of the device inset and `rel(24)`.
  return (
    <View style={styles.screen}>
      <List
        data={sections}
        keyExtractor={({ key }) => key}
        renderItem={({ item }) => (
          <View style={styles.section}>
            <SectionItem item={item} />
          </View>
        )}
        ListHeaderComponent={
          <Animated.View style={isAnimated && stillStyle}>
            <Animated.View style={listTopOffsetStyle} />
            {isKnown && <HeaderWithSelectedCount games={games} />}
          </Animated.View>
        }
        ListEmptyComponent={<ListLoading top={rel(160)} />}
        stickyHeaderIndices={[0]}
        {...(isAnimated && { onScroll: scrollHandler })}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
      />
      <View style={[styles.bottom, { paddingBottom: Math.max(bottom, rel(24)) }]}>
        <FadingEdge edge="top" color={palette.nightfall} />
        <StartMatchingButton
          userJourney={[
            ...params.userJourney,
            { view: "MatchingChooseGames", action: { type: "tapStartMatching" } },
          ]}
          allGames={games}
        />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: palette.nightfall },
  content: { paddingBottom: rel(24) },
  section: { paddingHorizontal: rel(16) },
  bottom: { paddingTop: rel(24), paddingHorizontal: rel(16) },
  heading: { height: rel(58), justifyContent: "center" },
  separator: { height: rel(1), marginTop: rel(24), backgroundColor: palette.edge80 },
});
