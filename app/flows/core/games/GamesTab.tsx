/*
 * Describes the tab of the games screen for the tab navigator. It is a function to call and not a
 * component to render, because a navigator accepts only its own screen elements as children.
 */
import { screenCoreTab } from "@/navigation/header/screenOptions";
import type { CoreTabNavigator } from "@/navigation/tabs/coreTab";
import { getTabListeners } from "@/navigation/tabs/getTabListeners";
import { staticTr, t } from "@/translation/tr";
import { TabIcon } from "@/navigation/tabs/TabIcon";
import { GamesScreen } from "./GamesScreen";

export const GamesTab = (Tab: CoreTabNavigator, disabled: boolean) => (
  <Tab.Screen
    name="GAMES_TAB"
    component={GamesScreen}
    listeners={getTabListeners(disabled)}
    options={{
      ...screenCoreTab(""),
      tabBarAccessibilityLabel: staticTr(t("Games")),
      // An icon says nothing to a screen reader, which is why the label above names the tab.
      tabBarIcon: ({ focused }) => <TabIcon icon="home" focused={focused} />,
    }}
  />
);
