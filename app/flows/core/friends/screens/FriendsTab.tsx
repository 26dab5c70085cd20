import { memo } from "react";
import { View } from "react-native";
import { rel } from "@/components/tokens/sizes";
import { CoreNotificationDot } from "@/componentsCore/badges/CoreNotificationDot";
import { CoreTabBarBadge } from "@/componentsCore/badges/CoreTabBarBadge";
import { CoreButtonIcon } from "@/componentsCore/buttons/CoreButtonIcon";
import { getTabListeners } from "@/componentsCore/header/getTabListeners";
import { TransparentHeader } from "@/componentsCore/header/NavigationHeader";
import { screenCoreTab } from "@/componentsCore/header/screenOptions";
import { TabIcon } from "@/componentsCore/header/TabIcon";
import { useTabNews } from "@/componentsCore/header/useTabNews";
import { AcrossFromGems, headerButtonGap } from "@/flows/core/gems/AcrossFromGems";
import { GemsBalance } from "@/flows/core/gems/GemsBalance";
import { usePrivateProfileQuery } from "@/flows/core/profile/usePrivateProfileQuery";
import { useFriendsAndGroupsQuery } from "@/graphql/queries/useFriendsAndGroupsQuery";
import type { CoreTabNavigator } from "@/routes/coreTab";
import { navigate } from "@/routes/navigationService";
import { useTypedSelector } from "@/store/useTypedSelector";
import { staticTr, t } from "@/translation/tr";
import { countFriendsNews } from "../countFriendsNews";
import { useActiveFriendsAndGroups } from "../useActiveFriendsAndGroups";
import { FriendsScreen } from "./FriendsScreen";

const FriendsTabIcon = memo(function FriendsTabIcon({ focused }: { focused: boolean }) {
  const isSignedIn = useTypedSelector(({ appUser }) => appUser.loginStatus === "LOGGED_IN");
  const friendsAndGroups = useFriendsAndGroupsQuery({ fetchPolicy: "cache-first", skip: !isSignedIn });
  const count = countFriendsNews(useActiveFriendsAndGroups(friendsAndGroups));
  useTabNews(staticTr(t("Friends")), staticTr(t("New")), count);
  return (
    <TabIcon icon="friends" focused={focused} badge={count > 0 && <CoreTabBarBadge content={count} />} />
  );
});

/** Half the gap on each side, so that the touch areas of the two buttons do not overlap. */
const hitSlop = { top: rel(16), bottom: rel(16), left: headerButtonGap / 2, right: headerButtonGap / 2 };

const HeaderButtons = () => {
  const userId = useTypedSelector(({ appUser }) => appUser.id);
  const { privateProfile } = usePrivateProfileQuery({ userId, fetchPolicy: "cache-first" });
  const hasNeverInvited = privateProfile && !privateProfile.attemptedSendFriendLink;
  return (
    <AcrossFromGems>
      <View>
        <CoreButtonIcon
          variant="cta"
          icon="invite"
          accessibilityLabel={staticTr(t("Add Friend"))}
          hitSlop={hitSlop}
          onPress={() => navigate("ADD_FRIEND", { source: "FRIENDS_ADD_FRIEND" })}
        />
        {hasNeverInvited && <CoreNotificationDot />}
      </View>
      <CoreButtonIcon
        variant="cta"
        icon="message"
        accessibilityLabel={staticTr(t("New Chat"))}
        hitSlop={hitSlop}
        onPress={() => navigate("NEW_CHAT", {})}
      />
    </AcrossFromGems>
  );
};

export const FriendsTab = (Tab: CoreTabNavigator, disabled: boolean) => (
  <Tab.Screen
    name="FRIENDS_TAB"
    component={FriendsScreen}
    listeners={getTabListeners(disabled)}
    options={{
      ...screenCoreTab(staticTr(t("Friends"))),
      header: (props) => <TransparentHeader {...props} />,
      headerLeft: () => <HeaderButtons />,
      headerRight: () => <GemsBalance />,
      tabBarAccessibilityLabel: staticTr(t("Friends")),
      tabBarIcon: ({ focused }) => <FriendsTabIcon focused={focused} />,
    }}
  />
);
