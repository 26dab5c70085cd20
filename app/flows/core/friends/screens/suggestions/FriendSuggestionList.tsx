/*
 * Shows friend suggestions as a row of cards that snaps from card to card, and keeps it up to
 * date. Closing a card dismisses its suggestion, a sent request moves on to the next card, and
 * seen cards and opened profiles are recorded. Suggestions are fetched again when the screen is
 * left, when the user returns to it after a room, and when the only card was closed. A flag
 * chooses between an animated list that folds open and shut and a plain one that comes and goes at
 * once.
 */
import { useNavigation } from "@react-navigation/native";
import { useCallback, useEffect, useMemo, useRef, useState } from "react";
import { FlatList, StyleSheet, View, type ViewToken } from "react-native";
import { Easing, FadeIn, FadeOut, LinearTransition } from "react-native-reanimated";
import { createAnimatedList } from "@/components/lists/createAnimatedList";
import { fixedItemLayout } from "@/components/lists/fixedItemLayout";
import { safeScrollToIndex } from "@/components/lists/safeScrollToIndex";
import { rel } from "@/components/tokens/sizes";
import { useDynamicFlags } from "@/config/flags/dynamicFlags";
import { useRoomSize } from "@/roomEngine/readModel/room";
import { navigate } from "@/routes/navigationService";
import { wp } from "@/utils/screenPercentages";
import { wait } from "@/utils/wait";
import { Folding } from "./Folding";
import {
  FriendSuggestionCard,
  friendSuggestionCardHeight,
  friendSuggestionCardWidth,
} from "./FriendSuggestionCard";
import { useFriendSuggestionsQuery } from "./friendSuggestionsQuery";
import {
  getFriendRequestSourceFromSuggestionReason,
  makeSuggestionItems,
  type SuggestionItem,
} from "./suggestionItems";
import {
  dismissFriendSuggestion,
  recordViewFriendSuggestion,
  recordViewProfileFromSuggestion,
} from "./suggestionMutations";

const GAP = rel(8);
/**
 * The distance from the start of one card to the start of the next, 284 + 8 = 292. Item layout,
 * snapping and the offset in makeRoomAtEnd all rely on it, so every card must have the same width.
 */
const STEP = friendSuggestionCardWidth + GAP;
const getItemLayout = fixedItemLayout(STEP);
const SIDE = rel(12);
/**
 * Used for the movement of the cards and for the waits in the handlers, so that these end together
 * with the animation.
 */
const MOVE_MS = 500;
const SCREEN_WIDTH = wp(100);

const AnimatedList = createAnimatedList({
  layout: LinearTransition.duration(MOVE_MS).easing(Easing.ease),
  entering: FadeIn.duration(250),
  exiting: FadeOut.duration(250),
});

/**
 * A card counts as seen once three quarters of it have been visible for a second. This object and
 * recordViews live outside the component because FlatList does not support changing them between
 * renders.
 */
const seen = { itemVisiblePercentThreshold: 75, minimumViewTime: 1000 };

/**
 * FlatList passes all the cards that are visible now, not just the new ones, so a card can come by
 * more than once.
 */
const recordViews = ({ viewableItems }: { viewableItems: ViewToken<SuggestionItem>[] }) =>
  viewableItems.forEach(({ item }) => recordViewFriendSuggestion(item.id, item.lastViewedAt));

const openProfile = ({ id, aboutUserId, topReason }: SuggestionItem) => {
  recordViewProfileFromSuggestion(id);
  navigate("PUBLIC_PROFILE", {
    aboutUserId,
    requestSource: getFriendRequestSourceFromSuggestionReason(topReason),
    groupId: null,
    popToTopAfterReportOrRemove: false,
    allowFriendRequest: true,
  });
};

/** Fetches new suggestions when the user leaves the screen, and after a room, where they may have met people. */
const useRefetchOnWay = (scrollToStart: () => void) => {
  const navigation = useNavigation();
  // A ref is enough, as only the focus listener reads the value and no drawing depends on it.
  const wasInRoom = useRef(false);
  const isWithOthers = useRoomSize() > 0;
  useEffect(() => {
    // Stays set when the others leave, and is cleared only when the screen gets focus again.
    if (isWithOthers) wasInRoom.current = true;
  }, [isWithOthers]);
  // The effect returns what addListener returns, the function that removes the listener.
  useEffect(() => navigation.addListener("blur", () => useFriendSuggestionsQuery.refetch({})), [navigation]);
  useEffect(
    () =>
      navigation.addListener("focus", () => {
        // Without a room in between there is nothing to do, because the blur has already started a
        // fetch.
        if (!wasInRoom.current) return;
        wasInRoom.current = false;
        scrollToStart();
        useFriendSuggestionsQuery.refetch({});
      }),
    [navigation, scrollToStart],
  );
};

const Gap = () => <View style={styles.gap} />;

export const FriendSuggestionList = ({ extraPadding = false }) => {
  const list = useRef<FlatList<SuggestionItem>>(null);
  const { suggestions, refetch } = useFriendSuggestionsQuery({ fetchPolicy: "cache-first" });
  const items = useMemo(() => makeSuggestionItems(suggestions), [suggestions]);
  /** Empty space behind the last card, so that the list can scroll while that card disappears. */
  const [hasPadder, setHasPadder] = useState(false);
  /** Keeps the list open after its last card was closed, until it is known whether there are more. */
  const [isKept, setIsKept] = useState(false);
  const isAnimated = Boolean(useDynamicFlags().dynamicFlags.animatedFriendSuggestionList);
  const count = suggestions.length;

  // Has to stay the same function between renders, or the focus listener would be removed and
  // added again each time.
  const scrollToStart = useCallback(() => list.current?.scrollToOffset({ offset: 0, animated: false }), []);
  useRefetchOnWay(scrollToStart);

  const makeRoomAtEnd = async () => {
    setHasPadder(true);
    // Scrolls to where the row will end with one card fewer, the last remaining card then standing
    // one GAP from the right edge. With five cards and a screen width of 390 this is 3 * 292 -
    // (390 - 292 - 12) = 790. With two cards the result would be negative, so it becomes 0.
    const offset = Math.max(0, (count - 2) * STEP - (SCREEN_WIDTH - STEP - SIDE));
    list.current?.scrollToOffset({ offset, animated: true });
    await wait(MOVE_MS);
    setHasPadder(false);
  };
  const close = async ({ id }: SuggestionItem, index: number) => {
    const isOnly = count === 1;
    // Closing one of the last two cards, index 3 or 4 of five, shortens the row under the visible
    // part, so the scrolling has to start along with the removal. At index 0 the row is already at
    // its start.
    if (index >= count - 2 && index !== 0) void makeRoomAtEnd();
    setIsKept(isOnly);
    // Waits for both, so that the list is not fetched again before the dismissal is done and the
    // card has had time to disappear.
    await Promise.all([dismissFriendSuggestion(id), wait(MOVE_MS)]);
    if (!isOnly) return;
    scrollToStart();
    // A failed fetch is ignored here, so that isKept is still cleared and the empty list can
    // close.
    await refetch().catch(() => undefined);
    setIsKept(false);
  };
  const showNext = async (index: number) => {
    await wait(MOVE_MS);
    // After the last card, index + 1 lies past the end, which is why this goes through
    // safeScrollToIndex.
    safeScrollToIndex(list.current, { index: index + 1 });
  };

  // While isKept is set, an empty list stays open, so it does not close and open again if the
  // fetch brings more.
  const isVisible = count > 0 || isKept;
  const List = isAnimated ? AnimatedList : FlatList;
  const carousel = (
    <List
      id="friend-suggestions"
      ref={list}
      horizontal
      data={items}
      keyExtractor={({ id }) => `friend-suggestion-${id}`}
      renderItem={({ item, index }) => (
        <FriendSuggestionCard
          suggestion={item}
          onPress={() => openProfile(item)}
          onClose={() => void close(item, index)}
          onSendRequest={() => void showNext(index)}
        />
      )}
      getItemLayout={getItemLayout}
      ItemSeparatorComponent={Gap}
      ListFooterComponent={hasPadder ? <View style={styles.padder} /> : null}
      onViewableItemsChanged={recordViews}
      viewabilityConfig={seen}
      snapToInterval={STEP}
      decelerationRate="fast"
      initialNumToRender={2}
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={extraPadding ? styles.contentApart : styles.content}
      style={styles.list}
    />
  );
  // Folding has to know the full height in advance: a card of 120 with a GAP of 8 above and below
  // makes 136, the same as in styles.list.
  if (isAnimated)
    return (
      <Folding isOpen={isVisible} height={friendSuggestionCardHeight + 2 * GAP}>
        {carousel}
      </Folding>
    );
  return isVisible ? carousel : null;
};

/**
 * The minimum width lets the content fill the screen even with a single card. The padder is as
 * wide as the screen, which leaves enough to scroll over while a card at the end disappears.
 */
const styles = StyleSheet.create({
  list: { flexGrow: 0, height: friendSuggestionCardHeight + 2 * GAP },
  content: { minWidth: SCREEN_WIDTH, paddingVertical: GAP, paddingHorizontal: SIDE },
  contentApart: { minWidth: SCREEN_WIDTH, paddingVertical: GAP, paddingHorizontal: rel(24) },
  gap: { width: GAP },
  padder: { width: SCREEN_WIDTH },
});
