/*
 * Draws the friends tab's list: active friends and groups, with a banner, suggestions and a
 * collapsible section of inactive friends between them. Query results are split into active and
 * inactive, `arrangeRows` puts them in order, and `layOutRows` turns that order and the measured
 * heights into positions for the `FlatList`. Rows are either records or plain strings that name
 * the special rows, and `renderRow` tells them apart by type. Returning to the screen or the app
 * refetches the list, while a separate poll refreshes statuses as long as the screen is focused
 * and the user is not in a room.
 */
import { useFocusEffect, useIsFocused, useScrollToTop } from "@react-navigation/native";
import { useAtomValue } from "jotai";
import { memo, useCallback, useEffect, useMemo, useRef, useState } from "react";
import { FlatList, StyleSheet, View } from "react-native";
import { CoreIcon } from "@/components/icons/CoreIcon";
import { canUseRemoveClippedSubviews } from "@/components/lists/canUseRemoveClippedSubviews";
import { RefreshControl } from "@/components/lists/RefreshControl";
import { refreshControlProps } from "@/components/lists/refreshControlProps";
import { SCREENS_DRAWN } from "@/components/lists/screensDrawn";
import { rel } from "@/components/tokens/sizes";
import { useCoreTabBarHeight } from "@/components/tokens/useCoreTabBarHeight";
import { CoreScreensPersistentBanner } from "@/componentsCore/alerts/CoreScreensPersistentBanner";
import { CoreUserListSectionHeader } from "@/componentsCore/rows/CoreUserListSectionHeader";
import { getCacheListKey } from "@/graphql/cache/getCacheListKey";
import { useFriendsAndGroupsQuery } from "@/graphql/queries/useFriendsAndGroupsQuery";
import { useIsInRoom } from "@/roomEngine/isInRoomAtom";
import { appStateAtom } from "@/atoms/appStateAtom";
import { navigate } from "@/routes/navigationService";
import { useTypedSelector } from "@/store/useTypedSelector";
import { staticTr, t } from "@/translation/tr";
import { isGroup, useActiveFriendsAndGroups } from "../../useActiveFriendsAndGroups";
import { FriendSuggestionList } from "../suggestions/FriendSuggestionList";
import {
  arrangeRows,
  layOutRows,
  ROW_GAP,
  type Between,
  type FriendListRow,
  type Heights,
} from "./friendListRows";
import { FriendRowView } from "./FriendRowView";
import { GroupRowView } from "./GroupRowView";
import { NoFriendsBanner } from "./NoFriendsBanner";
import { usePollRecentlyActiveFriendStatusesQuery } from "./usePollRecentlyActiveFriendStatusesQuery";
import { useSetSystemTimeOnFriends } from "./useSetSystemTimeOnFriends";

/** Fetches the list again when the user comes back to it. The first time, its query does so by itself. */
const useRefetchOnReturn = () => {
  const isActive = useAtomValue(appStateAtom) === "active";
  const isMade = useRef(false);
  // The callback changes with `isActive`, so the effect runs again when the app returns to the
  // foreground with this screen focused, not just when the screen gains focus.
  useFocusEffect(
    useCallback(() => {
      if (isActive && isMade.current) useFriendsAndGroupsQuery.refetch({});
      isMade.current = true;
    }, [isActive]),
  );
};

/**
 * Milliseconds between the toggle and the scroll, so that the list can take in the added or
 * removed rows first.
 */
const SCROLL_DELAY = 100;
const ROWS_SEEN_WITH_INACTIVE = 3;

/**
 * A named row is its own key, which requires that each name occurs at most once in the list.
 */
const keyOf = (row: FriendListRow) => (typeof row === "string" ? row : getCacheListKey(row));

/** Asks for the microphone once the user has a friend. The pop-up itself records that it was shown. */
const useMicPromptSheetTrigger = () => {
  // With "cache-first", a list that is already cached answers this query without another request.
  const { friends } = useFriendsAndGroupsQuery({ fetchPolicy: "cache-first" });
  const isAllowed = useTypedSelector(({ appUser }) => appUser.micPermissionStatus === "AUTHORIZED");
  const wasShown = useTypedSelector(({ permissions }) => permissions.micPromptShown);
  // The pop-up must not open above a room or a game.
  const isFocused = useIsFocused();
  const hasOwnFriend = friends.some(({ type }) => type !== "BOOST");
  useEffect(() => {
    if (isFocused && hasOwnFriend && !isAllowed && !wasShown) navigate("MIC_PROMPT_POP_UP");
  }, [isFocused, hasOwnFriend, isAllowed, wasShown]);
};

/** A component of its own: in `FriendList`, each poll would draw the whole list again. */
const StatusPoll = () => {
  const isFocused = useIsFocused();
  const isInRoom = useIsInRoom();
  usePollRecentlyActiveFriendStatusesQuery({ skip: !isFocused || isInRoom });
  useMicPromptSheetTrigger();
  return null;
};

export const FriendList = memo(function FriendList() {
  const tabBarHeight = useCoreTabBarHeight();
  const list = useRef<FlatList<FriendListRow>>(null);
  useScrollToTop(list);
  const scrolling = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [isInactiveShown, setIsInactiveShown] = useState(false);
  // The named rows have heights known only after they are drawn. They count as 0 until `onLayout`
  // reports them, and then the positions are computed again.
  const [heights, setHeights] = useState<Heights>({ banner: 0, suggestions: 0, inactiveHeader: 0 });

  const { data, friends, groups, systemTime, refresh, refreshing } = useFriendsAndGroupsQuery({
    fetchPolicy: "cache-and-network",
  });

  useRefetchOnReturn();
  useSetSystemTimeOnFriends({ data, systemTime });

  const active = useActiveFriendsAndGroups({ friends, groups });
  const inactive = useMemo(() => friends.filter(({ status }) => status === "INACTIVE"), [friends]);
  const rows = useMemo(
    () => arrangeRows({ active, inactive, isInactiveShown }),
    [active, inactive, isInactiveShown],
  );
  // `FlatList` needs these positions to scroll to a row it has not drawn yet. A wrong height
  // shifts each row below it.
  const layout = useMemo(() => layOutRows(rows, heights), [rows, heights]);

  // Cancels a pending scroll when the list unmounts.
  useEffect(() => () => clearTimeout(scrolling.current), []);
  /** Scrolls to the inactive friends when they open, with the last active ones above them. */
  const toggleInactive = () => {
    setIsInactiveShown(!isInactiveShown);
    // Counts three back from the last active entry. With five active entries the rows are banner,
    // three people, suggestions, two people and the header, so the third person at index 3 moves
    // to the top. With two entries `at(-3)` is undefined and the first one is used; with none, the
    // header is.
    const lastActive = active.at(-ROWS_SEEN_WITH_INACTIVE) ?? active[0] ?? "inactiveHeader";
    // `rows` is still the order from before the toggle. The indexes stay valid because inactive
    // friends come after the header, so opening or closing them moves nothing above it. When
    // closing, `viewPosition: 1` puts the header at the bottom of the view.
    const target = isInactiveShown
      ? { index: rows.indexOf("inactiveHeader"), viewPosition: 1 }
      : { index: rows.indexOf(lastActive), viewPosition: 0 };
    clearTimeout(scrolling.current);
    scrolling.current = setTimeout(() => list.current?.scrollToIndex(target), SCROLL_DELAY);
  };

  const renderBetween = (row: Between) => {
    if (row === "suggestions") return <FriendSuggestionList />;
    if (row === "banner")
      return <CoreScreensPersistentBanner checkMicPermission={friends.length > 0} style={styles.banner} />;
    return (
      <CoreUserListSectionHeader
        title={staticTr(t("Inactive Friends"))}
        expanded={isInactiveShown}
        onToggleExpanded={toggleInactive}
      />
    );
  };

  const renderRow = (row: FriendListRow) => {
    // Rows of people are not measured, so `layOutRows` has to know their height in advance. The
    // gap is padding inside the row and therefore part of that height.
    if (typeof row !== "string")
      return (
        <View style={styles.row}>
          {isGroup(row) ? <GroupRowView group={row} /> : <FriendRowView friend={row} />}
        </View>
      );
    // Returning the same object for an unchanged height makes React skip the update. A new object
    // each time would recompute the layout without need.
    const measure = (height: number) =>
      setHeights((known) => (known[row] === height ? known : { ...known, [row]: height }));
    return (
      <View onLayout={({ nativeEvent }) => measure(nativeEvent.layout.height)}>{renderBetween(row)}</View>
    );
  };

  // Without data, an empty list could mean "not loaded yet", so the spinner stands in for the "no
  // friends" banner. This return must stay below the hooks, which have to run in the same order on
  // each render.
  if (!data)
    return (
      <View style={styles.loading}>
        <CoreIcon icon="loading" size={rel(36)} color="lilac" />
      </View>
    );
  return (
    <>
      <StatusPoll />
      <FlatList
        ref={list}
        data={rows}
        keyExtractor={keyOf}
        getItemLayout={(_rows, index) => layout[index] ?? { length: 0, offset: 0, index }}
        renderItem={({ item }) => renderRow(item)}
        ListEmptyComponent={NoFriendsBanner}
        windowSize={SCREENS_DRAWN}
        removeClippedSubviews={canUseRemoveClippedSubviews}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.content, { paddingBottom: tabBarHeight + rel(16) }]}
        refreshControl={
          <RefreshControl
            {...refreshControlProps(() => void refresh().catch(() => undefined), refreshing, 0)}
          />
        }
        style={styles.list}
      />
    </>
  );
});

const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { flexGrow: 1 },
  loading: { flex: 1, alignItems: "center", justifyContent: "center" },
  banner: { paddingHorizontal: rel(16), paddingTop: rel(8) },
  row: { paddingBottom: ROW_GAP },
});
