/*
 * Draws a horizontal row of large cards that seems endless: a virtual list of 5000 places maps an
 * index back to a game by remainder and starts about a third of the way in. The scroll offset
 * lives in a ref that `onScroll` writes and `useAutoScroll` reads on each tick, so scrolling
 * causes no render here. Drags go to the same hook, which then pauses, and its `isMovingOn` guards
 * the play press that the cards take from the context. At least one game is needed, as both the
 * start and the remainder divide by the number of games.
 */
import { useContext, useMemo, useRef, useState } from "react";
import { StyleSheet, View, VirtualizedList } from "react-native";
import Animated, { Easing, FadeIn } from "react-native-reanimated";
import { dragEvents } from "@/components/lists/dragEvents";
import { fixedItemLayout } from "@/components/lists/fixedItemLayout";
import { makeSnapping } from "@/components/lists/snapping";
import { rel } from "@/components/tokens/sizes";
import { useDynamicFlags } from "@/config/flags/dynamicFlags";
import { wp } from "@/utils/screenPercentages";
import { featuredGameWidth } from "../cards/cardSizes";
import { FeaturedGame } from "../cards/FeaturedGame";
import type { GameItemProps } from "../cards/GameItem";
import { GameItemActionsContext, type GameItemActions } from "../cards/GameItemActionsContext";
import type { GameRecord } from "../gameRecord";
import { useAutoScroll } from "./useAutoScroll";

export const FEATURED_GAP = rel(8);

/** The games are repeated up to this length, so that the user never reaches an end. */
const listSize = 5000;
/**
 * One step of the row, from card to card. Cell layout, snapping and the automatic moves all use
 * this value; if they differed, cards would come to rest off centre.
 */
const itemScrollWidth = featuredGameWidth + FEATURED_GAP;
const { listProps, itemStyle } = makeSnapping(itemScrollWidth);

/** An index of the first game that is far from both ends of the list. */
const findStart = (gameCount: number) => gameCount * Math.round(listSize / (3 * gameCount));

const getItemCount = () => listSize;
/**
 * With 7 games, index 1666 gives game 0 and 1667 gives game 1. The index passed on is the one in
 * the long list, and the key adds the lap (1666 / 7 = 238), because the same game id occurs many
 * times.
 */
const getItem = (games: GameRecord[], index: number): GameItemProps => ({
  game: games[index % games.length]!,
  index,
});
/**
 * Known cell sizes let the list open at a far index without measuring the cells before it.
 */
const getItemLayout = fixedItemLayout(itemScrollWidth);

const FadingIn = (props: GameItemProps) => (
  <Animated.View entering={FadeIn.duration(250).easing(Easing.ease)}>
    <FeaturedGame {...props} />
  </Animated.View>
);

/** Ignores a press while the list moves on by itself, which was meant for the card before. */
const useActionsAtRest = (isMovingOn: () => boolean) => {
  const actions = useContext(GameItemActionsContext);
  return useMemo(
    (): GameItemActions => ({
      ...actions,
      // Overrides the spread action of the same name, so it has to come after the spread.
      onGamePlayPress: (gameId, index) => {
        if (!isMovingOn()) actions.onGamePlayPress(gameId, index);
      },
    }),
    [actions, isMovingOn],
  );
};

/** An endless row of large cards, which moves on by one every few seconds. */
export const FeaturedGameList = ({ homeGames }: { homeGames: GameRecord[] }) => {
  const listRef = useRef<VirtualizedList<GameItemProps> | null>(null);
  // Kept from the first render, so a later change in the number of games does not move the start.
  // For 7 games it is 7 * Math.round(5000 / 21) = 1666, a multiple of 7, which puts the first game
  // in front.
  const [start] = useState(() => findStart(homeGames.length));
  // Begins at the initial place and not at 0, or a tick before the first scroll event would send
  // the row to index 1.
  const scrollOffset = useRef(start * itemScrollWidth);
  const { onDragStart, onDragEnd, isMovingOn } = useAutoScroll({
    listRef: listRef as never,
    scrollOffset,
    listSize,
    itemScrollWidth,
    autoScrollEvery: 5000,
    resumeSinceLastInteraction: 10_000,
  });
  const actions = useActionsAtRest(isMovingOn);
  const Item = useDynamicFlags().dynamicFlags.animatedFeaturedGameItem ? FadingIn : FeaturedGame;

  return (
    <GameItemActionsContext value={actions}>
      <VirtualizedList<GameItemProps>
        {...listProps}
        {...dragEvents(onDragStart, onDragEnd)}
        ref={listRef}
        horizontal
        data={homeGames}
        getItemCount={getItemCount}
        getItem={getItem}
        getItemLayout={getItemLayout}
        keyExtractor={({ game, index }) => `${game.gameId}-${Math.floor(index / homeGames.length)}`}
        initialScrollIndex={start}
        renderItem={({ item }) => (
          <View style={[styles.item, itemStyle]}>
            <Item {...item} />
          </View>
        )}
        onScroll={({ nativeEvent }) => {
          scrollOffset.current = nativeEvent.contentOffset.x;
        }}
        scrollEventThrottle={16}
        initialNumToRender={3}
        maxToRenderPerBatch={3}
        windowSize={3}
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.content}
      />
    </GameItemActionsContext>
  );
};

/**
 * The side padding centres a card: with a width of 390 and a card of 300, 45 is left on each side.
 * It is worked out once, when the module loads.
 */
const styles = StyleSheet.create({
  content: { paddingHorizontal: (wp(100) - featuredGameWidth) / 2 },
  item: { width: featuredGameWidth, marginRight: FEATURED_GAP },
});
