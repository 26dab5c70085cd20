/*
 * Builds the tab entry for the games screen. It has to be called as a function and not rendered as
 * a component, because a navigator accepts only its own screen elements, groups and fragments as
 * children.
 */
import { screenCoreTab } from "@/componentsCore/header/screenOptions";
import type { CoreTabNavigator } from "@/routes/coreTab";
import { getTabListeners } from "@/componentsCore/header/getTabListeners";
import { staticTr, t } from "@/translation/tr";
import { TabIcon } from "@/componentsCore/header/TabIcon";
import { GamesScreen } from "./GamesScreen";

export const GamesTab = (Tab: CoreTabNavigator, disabled: boolean) => (
  <Tab.Screen
    name="GAMES_TAB"
    component={GamesScreen}
    listeners={getTabListeners(disabled)}
    options={{
      ...screenCoreTab(""),
      tabBarAccessibilityLabel: staticTr(t("Games")),
      // The navigator passes `focused`, so the icon follows the selected tab.
      tabBarIcon: ({ focused }) => <TabIcon icon="home" focused={focused} />,
    }}
  />
);
