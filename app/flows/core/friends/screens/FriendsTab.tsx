import { StyleSheet, View } from "react-native";
import { rel } from "@/components/tokens/sizes";
import { CoreTabBarBadge } from "@/componentsCore/badges/CoreTabBarBadge";
import { CoreButtonIcon } from "@/componentsCore/buttons/CoreButtonIcon";
import { GemsBalance } from "@/flows/core/gems/GemsBalance";
import { useFriendsAndGroupsQuery } from "@/graphql/queries/useFriendsAndGroupsQuery";
import { TransparentHeader } from "@/componentsCore/header/NavigationHeader";
import { screenCoreTab } from "@/componentsCore/header/screenOptions";
import { navigate } from "@/routes/navigationService";
import type { CoreTabNavigator } from "@/routes/coreTab";
import { getTabListeners } from "@/componentsCore/header/getTabListeners";
import { TabIcon } from "@/componentsCore/header/TabIcon";
import { staticTr, t } from "@/translation/tr";
import { countFriendsNews } from "../countFriendsNews";
import { FriendsScreen } from "./FriendsScreen";

const FriendsTabIcon = ({ focused }: { focused: boolean }) => {
  const count = countFriendsNews(useFriendsAndGroupsQuery({}));
  return (
    <TabIcon icon="friends" focused={focused} badge={count > 0 && <CoreTabBarBadge content={count} />} />
  );
};

const HeaderButtons = () => (
  <View style={styles.buttons}>
    <CoreButtonIcon
      variant="cta"
      icon="invite"
      onPress={() => navigate("ADD_FRIEND", { source: "FRIENDS_ADD_FRIEND" })}
    />
    <CoreButtonIcon variant="cta" icon="message" onPress={() => navigate("NEW_CHAT", {})} />
  </View>
);

/** Suggested friends take the whole screen. */
const FriendsHeader = (props: Parameters<typeof TransparentHeader>[0]) => {
  const { friendBoosts } = useFriendsAndGroupsQuery({});
  return friendBoosts.length === 0 ? <TransparentHeader {...props} /> : null;
};

export const FriendsTab = (Tab: CoreTabNavigator, disabled: boolean) => (
  <Tab.Screen
    name="FRIENDS_TAB"
    component={FriendsScreen}
    listeners={getTabListeners(disabled)}
    options={{
      ...screenCoreTab(staticTr(t("Friends"))),
      header: (props) => <FriendsHeader {...props} />,
      headerLeft: () => <HeaderButtons />,
      headerRight: () => <GemsBalance />,
      tabBarAccessibilityLabel: staticTr(t("Friends")),
      tabBarIcon: ({ focused }) => <FriendsTabIcon focused={focused} />,
    }}
  />
);

const styles = StyleSheet.create({ buttons: { flexDirection: "row", gap: rel(8) } });
