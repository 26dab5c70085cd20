/*
 * Runs the rooms tab: a filtered list of joinable and earlier rooms, with filter tabs and a start
 * button in the navigation header. Two queries are merged into one list by useRooms, then narrowed
 * by the filter that useFilter holds, and the result is drawn as a list or as NoRooms. The filter
 * also flows into the header, which is rebuilt when it changes and whose tabs set it. Joinable
 * rooms are only read from the cache on render, so the tab icon's query has to fill it; focusing
 * the screen and pulling down both ask for fresh data.
 */
import type { BottomTabNavigationProp } from "@react-navigation/bottom-tabs";
import {
  useFocusEffect,
  useNavigation,
  useRoute,
  useScrollToTop,
  type ParamListBase,
} from "@react-navigation/native";
import { useLayoutEffect, useMemo, useRef, useState } from "react";
import { FlatList, ImageBackground, StyleSheet, View } from "react-native";
import { nativeAssets } from "@/components/images/nativeAssets";
import { canUseRemoveClippedSubviews } from "@/components/lists/canUseRemoveClippedSubviews";
import { RefreshControl } from "@/components/lists/RefreshControl";
import { refreshControlProps } from "@/components/lists/refreshControlProps";
import { PlioText } from "@/components/PlioText";
import { headerHeight, searchHeight } from "@/components/tokens/headerSizes";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { useCoreTabBarHeight } from "@/components/tokens/useCoreTabBarHeight";
import { CoreScreensPersistentBanner } from "@/componentsCore/alerts/CoreScreensPersistentBanner";
import { CoreButtonIcon } from "@/componentsCore/buttons/CoreButtonIcon";
import { PlioLoadingView } from "@/componentsCore/gate/PlioLoadingView";
import { NavigationHeader } from "@/componentsCore/header/NavigationHeader";
import { FilterTab } from "@/componentsCore/rows/FilterTab";
import { AcrossFromGems } from "@/flows/core/gems/AcrossFromGems";
import { GemsBalance } from "@/flows/core/gems/GemsBalance";
import { getCacheListKey } from "@/graphql/cache/getCacheListKey";
import { navigate } from "@/routes/navigationService";
import { useTypedSelector } from "@/store/useTypedSelector";
import { msg, staticTr, t } from "@/translation/tr";
import { useRoomHistoryListQuery } from "../../useRoomHistoryListQuery";
import { NoRooms } from "./NoRooms";
import { getItemLayout, ROOM_GAP, RoomListItem } from "./RoomListItem";
import { filterRooms, mergeRooms, type ListedRoom, type RoomFilter } from "./roomLists";
import { useJoinableRoomsQuery } from "./useJoinableRoomsQuery";

/**
 * The Record type demands a label for every filter, and the order of the keys is the order of the
 * tabs in the header. The labels are translated later, when the header is built.
 */
const filters: Record<RoomFilter, string> = {
  all: msg("All"),
  missed: msg("Missed"),
  joined: msg("Joined"),
};

/** The server does not store more rooms. */
const LONGEST_HISTORY = 25;

/**
 * The current filter goes into the journey, so the request to start a room records which tab the
 * user was looking at.
 */
const startRoom = (tab: RoomFilter) =>
  navigate("CREATE_ROOM_POP_UP", {
    userJourney: [{ view: "Rooms", state: { tab }, action: { type: "tapStartRoom" } }],
    source: "ROOMS",
  });

/** The route that opens the tab may choose a filter, which the user can then change. */
const useFilter = () => {
  const { tab } = (useRoute().params ?? {}) as { tab?: RoomFilter };
  // Remembers the last filter seen in the route, so that a new one can be told from one already
  // applied.
  const [asked, setAsked] = useState(tab);
  const [filter, setFilter] = useState<RoomFilter>(tab ?? "all");
  // State is adjusted during render, so React renders again at once without first showing the old
  // filter. Setting asked makes the condition false on the next pass, which prevents an endless
  // loop. Opened with "missed", the tab shows that filter; if the user then picks "all", the route
  // still says "missed", nothing differs and the choice stands. A later "joined" in the route
  // replaces it.
  if (asked !== tab) {
    setAsked(tab);
    // When the filter disappears from the route, the current one is kept rather than reset to
    // "all".
    if (tab) setFilter(tab);
  }
  return [filter, setFilter] as const;
};

const useRooms = () => {
  const history = useRoomHistoryListQuery({ fetchPolicy: "cache-first" });
  // From the cache only, because the tab's icon already fetches them.
  const joinable = useJoinableRoomsQuery({ fetchPolicy: "cache-only" });
  // Keeps the same array while neither source changes, so the memoized filtering in RoomsScreen is
  // not repeated for nothing.
  const rooms = useMemo(
    () => mergeRooms({ joinable: joinable.rooms, history: history.rooms }),
    [joinable.rooms, history.rooms],
  );
  // The two requests run side by side, and each has its own catch, so a failure in one neither
  // stops the other nor ends as an unhandled rejection.
  const refresh = () => {
    history.refresh().catch(() => undefined);
    joinable.refresh().catch(() => undefined);
  };
  // History must be known before anything is shown. If the merged list is then empty, loading also
  // waits for the joinable rooms, so the screen does not claim there are none too early. With
  // three rooms in the history, the list appears without waiting for the joinable ones.
  return {
    rooms,
    refresh,
    refreshing: history.refreshing || joinable.refreshing,
    loading: !history.isKnown || (rooms.length === 0 && !joinable.isKnown),
  };
};

/**
 * Defined at module level because useFocusEffect runs its effect again whenever the callback
 * changes; an inline function would refetch on every render. The block body returns nothing, since
 * the hook would treat a returned value as a cleanup function.
 */
const refetchRooms = () => {
  useRoomHistoryListQuery.refetch({});
  useJoinableRoomsQuery.refetch({});
};

const useTabHeader = (
  navigation: BottomTabNavigationProp<ParamListBase>,
  filter: RoomFilter,
  setFilter: (filter: RoomFilter) => void,
) =>
  useLayoutEffect(() => {
    const bar = (
      <View style={styles.filters}>
        {(Object.keys(filters) as RoomFilter[]).map((each) => (
          <FilterTab
            key={each}
            label={staticTr(t(filters[each]))}
            active={each === filter}
            onPress={() => setFilter(each)}
          />
        ))}
      </View>
    );
    navigation.setOptions({
      header: (props) => <NavigationHeader {...props} bottomContent={bar} />,
      headerLeft: () => (
        <AcrossFromGems>
          <CoreButtonIcon
            variant="cta"
            icon="game"
            accessibilityLabel={staticTr(t("Start Room"))}
            onPress={() => startRoom(filter)}
          />
        </AcrossFromGems>
      ),
      headerRight: () => <GemsBalance />,
    });
  }, [filter, navigation, setFilter]);

/**
 * This and the two below are constants outside the component, so their identity is stable and the
 * list does not remount its parts on each render.
 */
const Gap = () => <View style={styles.gap} />;

const Banner = () => <CoreScreensPersistentBanner style={styles.banner} />;

const renderRoom = ({ item }: { item: ListedRoom }) => <RoomListItem room={item} screen="history" />;

/** The open rooms of friends, and earlier rooms which the user joined or missed. */
export const RoomsScreen = () => {
  const navigation = useNavigation<BottomTabNavigationProp<ParamListBase>>();
  const ownId = useTypedSelector(({ appUser }) => appUser.id);
  const tabBarHeight = useCoreTabBarHeight();
  // useScrollToTop uses this ref to scroll the list up when the tab that is already active is
  // tapped. It is null while no list is shown.
  const list = useRef<FlatList<ListedRoom>>(null);
  useScrollToTop(list);
  const [filter, setFilter] = useFilter();
  const { rooms, refresh, refreshing, loading } = useRooms();
  // Filtering happens on the device, so changing the filter needs no request.
  const shown = useMemo(() => filterRooms(rooms, filter, ownId), [rooms, filter, ownId]);
  useTabHeader(navigation, filter, setFilter);

  // Runs each time the screen gains focus, not just on the first mount, since tab screens stay
  // mounted while another tab is open.
  useFocusEffect(refetchRooms);

  // "all" and "joined" share one wording; only an empty "missed" filter is presented as good news.
  const empty =
    filter === "missed"
      ? {
          heading: t("No missed rooms"),
          text: t("Good news, you haven't missed anything. Start a new room with some friends? 🎮"),
        }
      : { heading: t("No rooms yet"), text: t("Wanna try out a room with some friends? 🎮") };

  return (
    <ImageBackground source={nativeAssets.artRoomsTabBackround} style={styles.screen}>
      <PlioLoadingView loading={loading} isTransparent currentTab="ROOMS_TAB" viewStyle={styles.body}>
        {shown.length === 0 && !loading && (
          <View style={[styles.empty, { paddingBottom: tabBarHeight }]}>
            <NoRooms
              heading={staticTr(empty.heading)}
              picture={nativeAssets.artNoRooms}
              text={staticTr(empty.text)}
              onStart={() => startRoom(filter)}
            />
          </View>
        )}
        {shown.length > 0 && (
          <FlatList
            // A new list for each filter, so that it starts at the top.
            key={filter}
            ref={list}
            data={shown}
            renderItem={renderRoom}
            keyExtractor={getCacheListKey}
            getItemLayout={getItemLayout}
            ItemSeparatorComponent={Gap}
            ListHeaderComponent={Banner}
            ListFooterComponent={
              <View style={styles.footer}>
                {rooms.length >= LONGEST_HISTORY && (
                  <PlioText type="small" color="veryLightGrey" align="center">
                    {staticTr(t("Older rooms are no longer available."))}
                  </PlioText>
                )}
              </View>
            }
            initialNumToRender={4}
            maxToRenderPerBatch={4}
            windowSize={8}
            removeClippedSubviews={canUseRemoveClippedSubviews}
            showsVerticalScrollIndicator={false}
            overScrollMode="always"
            contentContainerStyle={{ paddingTop: TOP, paddingBottom: tabBarHeight }}
            refreshControl={<RefreshControl {...refreshControlProps(refresh, refreshing, TOP)} />}
          />
        )}
      </PlioLoadingView>
    </ImageBackground>
  );
};

/**
 * The content and the refresh control start below the header, its extra row and a gap of 16. It
 * must be defined before the styles, which read it as soon as the module loads.
 */
const TOP = headerHeight + searchHeight + rel(16);

/**
 * The footer has a fixed height, so the space at the end is the same with or without the note
 * about older rooms. That note depends on the merged list before filtering, so it does not vary
 * with the filter.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: palette.nightfall },
  body: { backgroundColor: palette.transparent },
  filters: { flex: 1, flexDirection: "row" },
  empty: { flex: 1, paddingTop: TOP },
  gap: { height: ROOM_GAP },
  banner: { paddingHorizontal: rel(16), paddingBottom: rel(16) },
  footer: { height: rel(56), justifyContent: "center" },
});
