/*
 * Draws the tabs and keeps the chosen one in `currentTabAtom`. `CoreTabs` reads the atom and
 * mounts `Tabs` once it holds a name; from then on, each change of the navigator's state writes
 * the focused tab back to the same atom.
 */
import { useAtomValue, useSetAtom } from "jotai";
import { palette } from "@/components/tokens/palette";
import { FriendsTab } from "@/flows/core/friends/FriendsTab";
import { GamesTab } from "@/flows/core/games/GamesTab";
import { useGamesRefetchLogic } from "@/flows/core/games/useGamesRefetchLogic";
import { SettingsTab } from "@/flows/core/profile/SettingsTab";
import { CreateRoomTab } from "@/flows/core/room/CreateRoomTab";
import { RoomsTab } from "@/flows/core/room/RoomsTab";
import { useTypedSelector } from "@/store/useTypedSelector";
import { useCheckForOtaUpdates } from "@/updates/useCheckForOtaUpdates";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { currentTabAtom } from "../currentTabAtom";
import { navigationStyles } from "../header/navigationStyles";
import { useCoreTabBarHeight } from "../header/useCoreTabBarHeight";
import type { TabName } from "../routes";
import { CoreTab } from "./coreTab";
import { useArrivalAtCore } from "./useArrivalAtCore";
import { useHeartbeat } from "../heartbeat/useHeartbeat";

/**
 * Just the part of the navigation state that `rememberTab` reads; the event gives its state as
 * `unknown`, hence the cast.
 */
type TabState = { index: number; routes: { name: string }[] };

const Tabs = ({ initialTab }: { initialTab: TabName }) => {
  const disabled = useTypedSelector(({ entityCache }) => entityCache.apps.isFetching);
  const setCurrentTab = useSetAtom(currentTabAtom);
  const height = useCoreTabBarHeight();
  const { bottom } = useSafeAreaInsets();
  // These hooks stand in `Tabs`, not in `CoreTabs`, so none of them runs before the stored tab is
  // known.
  useArrivalAtCore();
  useCheckForOtaUpdates();
  useGamesRefetchLogic();
  useHeartbeat();

  const rememberTab = ({ data }: { data: { state?: unknown } }) => {
    // `index` points at the focused route: with `index` 3, the name of `routes[3]`, the fourth
    // tab, is stored.
    const { index, routes } = data.state as TabState;
    void setCurrentTab(routes[index]!.name as TabName);
  };

  // The tabs are called as functions, not written as elements, because a navigator accepts only
  // screens, groups and fragments as direct children.
  return (
    <CoreTab.Navigator
      id="CORE_TABS"
      initialRouteName={initialTab}
      screenListeners={{ state: rememberTab }}
      screenOptions={{
        headerShown: false,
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

/** They wait for the tab of the last run: the first tab that shows is the one that is remembered. */
export const CoreTabs = () => {
  const storedTab = useAtomValue(currentTabAtom);
  // The navigator uses `initialRouteName` only when it mounts, so later writes to the atom render
  // this again without moving the user.
  return storedTab ? <Tabs initialTab={storedTab} /> : null;
};
