import { ScrollView, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { PlioAvatar } from "@/components/avatar/PlioAvatar";
import { PlioText } from "@/components/PlioText";
import { headerHeight } from "@/components/tokens/headerSizes";
import { rel } from "@/components/tokens/sizes";
import { CoreScreensPersistentBanner } from "@/componentsCore/alerts/CoreScreensPersistentBanner";
import { PlioLoadingView } from "@/componentsCore/gate/PlioLoadingView";
import { useTypedSelector } from "@/store/useTypedSelector";
import { skipTr, staticTr, t } from "@/translation/tr";
import { usePrivateProfileQuery } from "../../usePrivateProfileQuery";
import { useIsLoggingOut } from "../useIsLoggingOut";
import { SettingsFooter } from "./SettingsFooter";
import { SettingsList } from "./SettingsList";
import { SocialBar } from "./SocialBar";
import { VerifyAccountBanner } from "./VerifyAccountBanner";

const ProfileCard = () => {
  const { id: userId, email } = useTypedSelector(({ appUser }) => appUser);
  const { privateProfile } = usePrivateProfileQuery({ userId, fetchPolicy: "cache-first" });
  return (
    <View style={styles.card}>
      <PlioAvatar avatar={privateProfile?.avatar} size={rel(108)} />
      <View>
        <PlioText type="bodyBold" color="white" align="center">
          {privateProfile && skipTr(privateProfile.displayName)}
        </PlioText>
        <PlioText type="helper" color="white50" align="center">
          {email ? skipTr(email) : staticTr(t("Guest Account"))}
        </PlioText>
      </View>
    </View>
  );
};

export const SettingsScreen = () => {
  const isGuest = useTypedSelector(({ appUser }) => appUser.id !== null && !appUser.email);
  const { bottom } = useSafeAreaInsets();
  return (
    <PlioLoadingView dark isTransparent currentTab="SETTINGS_TAB" loading={useIsLoggingOut()}>
      <ScrollView
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.page, { paddingBottom: Math.max(bottom, rel(16)) }]}
      >
        {isGuest && <VerifyAccountBanner />}
        <CoreScreensPersistentBanner checkMicPermission />
        <ProfileCard />
        <SocialBar />
        <SettingsList />
        <SettingsFooter />
      </ScrollView>
    </PlioLoadingView>
  );
};

const styles = StyleSheet.create({
  page: {
    flexGrow: 1,
    gap: rel(24),
    paddingTop: headerHeight + rel(24),
    paddingHorizontal: rel(16),
  },
  card: { alignItems: "center", gap: rel(8) },
});
