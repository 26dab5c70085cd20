import { screenCoreTab } from "@/componentsCore/header/screenOptions";
import type { CoreTabNavigator } from "@/routes/coreTab";
import { getTabListeners } from "@/componentsCore/header/getTabListeners";
import { TabIcon } from "@/componentsCore/header/TabIcon";
import { staticTr, t } from "@/translation/tr";
import { RoomsScreen } from "./RoomsScreen";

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
