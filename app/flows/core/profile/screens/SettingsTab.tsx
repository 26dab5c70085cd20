/*
 * Defines the tab that opens the user's own profile, with the user's avatar as its icon. The icon
 * reads the avatar and the flag overrides itself, so a change to either redraws the icon without
 * the navigator passing anything but its focus.
 */
import { useAtomValue } from "jotai";
import { memo } from "react";
import { View } from "react-native";
import { PlioAvatar } from "@/components/avatar/PlioAvatar";
import { rel } from "@/components/tokens/sizes";
import { theme } from "@/components/tokens/theme";
import { CoreTabBarBadge } from "@/componentsCore/badges/CoreTabBarBadge";
import { overrideFlagsAtom } from "@/config/flags/dynamicFlags";
import { useCurrentUserQuery } from "@/graphql/queries/useCurrentUserQuery";
import type { CoreTabNavigator } from "@/routes/coreTab";
import { getTabListeners } from "@/componentsCore/header/getTabListeners";
import { staticTr, t } from "@/translation/tr";
import { PrivateProfileScreen } from "./PrivateProfileScreen";

const SettingsTabIcon = memo(function SettingsTabIcon({ focused }: { focused: boolean }) {
  const avatar = useCurrentUserQuery({}).currentUser?.userProfileEditable?.avatar;
  // Counts the overrides by key, so a flag overridden to false brings up the badge as well.
  const hasOverrides = Object.keys(useAtomValue(overrideFlagsAtom)).length > 0;
  return (
    <View>
      <PlioAvatar
        // New users have an empty avatar.
        avatar={avatar?.length ? avatar : null}
        size={rel(26)}
        customStyle={focused && { borderWidth: 2, borderColor: theme.colors.whiteBorder }}
      />
      {hasOverrides && <CoreTabBarBadge variant="flag-override" />}
    </View>
  );
});

/**
 * Called as a function and not rendered as a component, because a React Navigation navigator
 * accepts just screens, groups and fragments as its direct children.
 */
export const SettingsTab = (Tab: CoreTabNavigator, disabled: boolean) => (
  <Tab.Screen
    name="SETTINGS_TAB"
    component={PrivateProfileScreen}
    listeners={getTabListeners(disabled)}
    options={{
      headerShown: false,
      tabBarAccessibilityLabel: staticTr(t("Profile")),
      tabBarIcon: ({ focused }) => <SettingsTabIcon focused={focused} />,
    }}
  />
);
