import { useEffect } from "react";
import { Image, StyleSheet } from "react-native";
import { nativeAssets } from "@/components/images/nativeAssets";
import { BOTTOM_TABS_HEIGHT } from "@/components/tokens/headerSizes";
import { logAnything } from "@/logging/logAnything";
import { navigate } from "@/routes/navigationService";
import type { CoreTabNavigator } from "@/routes/coreTab";
import { staticTr, t } from "@/translation/tr";

const openCreateRoomPopUp = () =>
  navigate("CREATE_ROOM_POP_UP", {
    userJourney: [{ view: "CoreTabs", action: { type: "tapStartRoom" } }],
    source: "NAV_BAR",
  });

/** Never shown: the tab is only a button. */
const CreateRoomScreen = () => {
  useEffect(() => {
    logAnything("UNEXPECTED_EVENT", { action: "CreateRoomScreen", msg: "RENDERED" });
    navigate("CORE", { screen: "GAMES_TAB", params: {} });
  }, []);
  return null;
};

/** A tab that opens a pop-up instead of a screen. */
export const CreateRoomTab = (Tab: CoreTabNavigator, disabled: boolean) => (
  <Tab.Screen
    name="CREATE_ROOM_TAB"
    component={CreateRoomScreen}
    listeners={{
      tabPress: (event) => {
        event.preventDefault();
        if (!disabled) openCreateRoomPopUp();
      },
    }}
    options={{
      tabBarAccessibilityLabel: staticTr(t("Start Room")),
      tabBarItemStyle: styles.item,
      // The icon is higher than the tab bar.
      tabBarIconStyle: undefined,
      tabBarIcon: () => <Image source={nativeAssets.iconRoomTabIcon} style={styles.icon} />,
    }}
  />
);

const SIZE = 1.3 * BOTTOM_TABS_HEIGHT;

const styles = StyleSheet.create({
  item: { marginHorizontal: 0.16 * BOTTOM_TABS_HEIGHT },
  icon: { width: SIZE, height: SIZE, top: 0.05 * BOTTOM_TABS_HEIGHT },
});
