/*
 * Draws the signed-in tab bar and runs the app's recurring work beside it. CoreTabs holds both
 * back until the last used tab is known, then mounts the navigator and a sibling that only runs
 * hooks. The last tab lives in `currentTabAtom`: it is read as the initial route, and written
 * again on each state event of the navigator. Every tab gets the same `disabled` flag.
 */
import { useAtomValue } from "jotai";
import { store } from "@/atoms/atomStore";
import { isSplashShownAtom } from "@/atoms/isSplashShownAtom";
import { FadingEdge } from "@/components/frames/FadingEdge";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { FriendsTab } from "@/flows/core/friends/screens/FriendsTab";
import { GamesTab } from "@/flows/core/games/screens/GamesTab";
import { useGamesRefetchLogic } from "@/flows/core/games/useGamesRefetchLogic";
import { SettingsTab } from "@/flows/core/profile/screens/SettingsTab";
import { CreateRoomTab } from "@/flows/core/room/screens/CreateRoomTab";
import { RoomsTab } from "@/flows/core/room/screens/rooms/RoomsTab";
import { useTypedSelector } from "@/store/useTypedSelector";
import { useCheckForOtaUpdates } from "@/updates/useCheckForOtaUpdates";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { currentTabAtom, currentTabLoadedAtom } from "@/routes/currentTabAtom";
import { navigationStyles } from "@/componentsCore/header/navigationStyles";
import { useCoreTabBarHeight } from "@/components/tokens/useCoreTabBarHeight";
import type { TabName } from "@/routes/routes";
import { CoreTab } from "@/routes/coreTab";
import { guardTab } from "./guardScreen";
import { useArrivalAtCore } from "./useArrivalAtCore";
import { useHeartbeat } from "./heartbeat/useHeartbeat";
import { useMissedNews } from "./useMissedNews";

/**
 * The part of the navigator's state that is read here. The event types its state as unknown, hence
 * the cast below.
 */
type TabState = { index: number; routes: { name: string }[] };

/**
 * The event carries the state of the whole navigator, in which `index` points at the focused
 * route: with index 2, the name of `routes[2]` is stored.
 */
const rememberTab = ({ data }: { data: { state?: unknown } }) => {
  const { index, routes } = data.state as TabState;
  // The result is dropped, so switching tabs does not wait for the write.
  void store.set(currentTabAtom, routes[index]!.name as TabName);
};

/** The work that runs while the tabs exist. A component of its own, so that its updates do not redraw the tabs. */
const BackgroundWork = () => {
  useArrivalAtCore();
  useMissedNews();
  useCheckForOtaUpdates();
  useGamesRefetchLogic();
  useHeartbeat();
  return null;
};

const Tabs = () => {
  const isFetching = useTypedSelector(({ entityCache }) => entityCache.apps.isFetching);
  // Only behind the splash screen: on a slow connection the fetch may take long, and the tabs must work meanwhile.
  const disabled = useAtomValue(isSplashShownAtom) && isFetching;
  const height = useCoreTabBarHeight();
  // Becomes padding inside the bar, which keeps the icons clear of the system's gesture area.
  const { bottom } = useSafeAreaInsets();

  // `store.get` reads the tab without subscribing: the initial route counts only at the first
  // mount. The tabs are called as functions, not rendered as components, because a navigator
  // accepts only screens, groups and fragments as children.
  return (
    <CoreTab.Navigator
      id="CORE_TABS"
      screenLayout={guardTab}
      initialRouteName={store.get(currentTabAtom)}
      screenListeners={{ state: rememberTab }}
      screenOptions={{
        headerShown: false,
        tabBarBackground: () => <FadingEdge edge="top" color={palette.black} height={rel(28)} />,
        tabBarStyle: [navigationStyles.tabBar, { height, paddingBottom: bottom }],
        tabBarIconStyle: navigationStyles.tabIcon,
        tabBarLabelStyle: navigationStyles.tabLabel,
        tabBarActiveTintColor: palette.white,
        tabBarInactiveTintColor: palette.amethystSmoke,
        tabBarLabelPosition: "below-icon",
        tabBarLabel: "",
        tabBarAllowFontScaling: false,
      }}
    >
      {GamesTab(CoreTab, disabled)}
      {RoomsTab(CoreTab, disabled)}
      {CreateRoomTab(CoreTab, disabled)}
      {FriendsTab(CoreTab, disabled)}
      {SettingsTab(CoreTab, disabled)}
    </CoreTab.Navigator>
  );
};

/** Waits until the last tab has been read from the device: the tab shown first would overwrite it. */
export const CoreTabs = () => {
  const isTabKnown = useAtomValue(currentTabLoadedAtom);
  // The background work waits here too, so no hook of it runs before the tab is known.
  if (!isTabKnown) return null;
  return (
    <>
      <Tabs />
      <BackgroundWork />
    </>
  );
};
