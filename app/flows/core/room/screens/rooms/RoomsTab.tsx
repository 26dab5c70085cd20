/*
 * Registers the rooms tab and keeps its icon's live count up to date. The icon runs both room
 * queries, and their results give the count for the badge and for the tab news. The same queries
 * fill the cache that RoomsScreen reads, so the screen depends on this icon being mounted.
 */
import { memo } from "react";
import { CoreTabBarBadge } from "@/componentsCore/badges/CoreTabBarBadge";
import { getTabListeners } from "@/componentsCore/header/getTabListeners";
import { screenCoreTab } from "@/componentsCore/header/screenOptions";
import { TabIcon } from "@/componentsCore/header/TabIcon";
import { useTabNews } from "@/componentsCore/header/useTabNews";
import type { CoreTabNavigator } from "@/routes/coreTab";
import { useTypedSelector } from "@/store/useTypedSelector";
import { staticTr, t } from "@/translation/tr";
import { useRoomHistoryListQuery } from "../../useRoomHistoryListQuery";
import { countLiveRooms } from "./roomLists";
import { RoomsScreen } from "./RoomsScreen";
import { useJoinableRoomsQuery } from "./useJoinableRoomsQuery";

/** Also fetches the rooms for the whole app, since this icon is always on the screen. */
const RoomsTabIcon = memo(function RoomsTabIcon({ focused }: { focused: boolean }) {
  const isSignedIn = useTypedSelector(({ appUser }) => appUser.loginStatus === "LOGGED_IN");
  // Cached rooms appear first and are then updated from the network. Nothing is requested until
  // the user is logged in; the change of loginStatus then starts both queries.
  const options = { fetchPolicy: "cache-and-network", skip: !isSignedIn } as const;
  const { rooms: history } = useRoomHistoryListQuery(options);
  const { rooms: joinable } = useJoinableRoomsQuery(options);
  const count = countLiveRooms({ joinable, history });
  useTabNews(staticTr(t("Rooms")), staticTr(t("Live")), count);
  return (
    <TabIcon
      icon="rooms"
      focused={focused}
      badge={count > 0 && <CoreTabBarBadge variant="live" content={count} />}
    />
  );
});

/**
 * Called as a function rather than rendered as a component, because a React Navigation navigator
 * accepts only its own screen elements, groups and fragments as direct children.
 */
export const RoomsTab = (Tab: CoreTabNavigator, disabled: boolean) => (
  <Tab.Screen
    name="ROOMS_TAB"
    component={RoomsScreen}
    listeners={getTabListeners(disabled)}
    options={{
      ...screenCoreTab(staticTr(t("Rooms"))),
      tabBarAccessibilityLabel: staticTr(t("Rooms")),
      // Returning an element lets the hooks run inside the icon's own component instead of in this
      // callback.
      tabBarIcon: ({ focused }) => <RoomsTabIcon focused={focused} />,
    }}
  />
);
