import { screenCoreTab } from "@/navigation/header/screenOptions";
import type { CoreTabNavigator } from "@/navigation/tabs/coreTab";
import { getTabListeners } from "@/navigation/tabs/getTabListeners";
import { TabIcon } from "@/navigation/tabs/TabIcon";
import { staticTr, t } from "@/translation/tr";
import { RoomsScreen } from "./screens/RoomsScreen";

export const RoomsTab = (Tab: CoreTabNavigator, disabled: boolean) => (
  <Tab.Screen
    name="ROOMS_TAB"
    component={RoomsScreen}
    listeners={getTabListeners(disabled)}
    options={{
      ...screenCoreTab(staticTr(t("Rooms"))),
      tabBarAccessibilityLabel: staticTr(t("Rooms")),
      tabBarIcon: ({ focused }) => <TabIcon icon="rooms" focused={focused} />,
    }}
  />
);
