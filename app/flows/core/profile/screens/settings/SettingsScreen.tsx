import { ScrollView, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { PlioAvatar } from "@/components/avatar/PlioAvatar";
import { PlioText } from "@/components/PlioText";
import { headerHeight } from "@/components/tokens/headerSizes";
import { rel } from "@/components/tokens/sizes";
import { TouchableOpacity } from "@/components/touch/touchables";
import { CoreAlert } from "@/componentsCore/alerts/CoreAlert";
import { CoreScreensPersistentBanner } from "@/componentsCore/alerts/CoreScreensPersistentBanner";
import { PlioLoadingView } from "@/componentsCore/gate/PlioLoadingView";
import { WENDLE_CONFIG, wendleVersion } from "@/config/stage";
import { navigate } from "@/routes/navigationService";
import { useTypedSelector } from "@/store/useTypedSelector";
import { skipTr, staticTr, t } from "@/translation/tr";
import { getVersionNameFromManifest } from "@/updates/versionName";
import { usePrivateProfileQuery } from "../../usePrivateProfileQuery";
import { useIsLoggingOut } from "../useIsLoggingOut";
import { SettingsList } from "./SettingsList";
import { SocialBar } from "./SocialBar";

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

/** Without an email address, the account is lost with the phone. */
const VerifyAccountBanner = () => (
  <CoreAlert
    mode="ERR"
    icon="emailAlert"
    body={staticTr(t("Add an email to save your progress!"))}
    ctaLabel={staticTr(t("Add Email"))}
    onPress={() => navigate("ENTER_EMAIL")}
  />
);

const isBeta = WENDLE_CONFIG.APP_STAGE === "BETA";

/** The app's version. Testers can press it to choose another one. */
const SettingsFooter = () => {
  const userId = useTypedSelector(({ appUser }) => appUser.id);
  const update = isBeta ? `(${getVersionNameFromManifest()})` : "";
  const account = WENDLE_CONFIG.API_STAGE === "launchpad" ? ` (lp ${userId ?? ""})` : "";
  return (
    <View style={styles.footer}>
      <TouchableOpacity disabled={!isBeta} onPress={() => navigate("UPDATES_GROUP_SELECT", {})}>
        <PlioText type="small" color="nobel">
          {skipTr(`v${wendleVersion} ${update}${account}`)}
        </PlioText>
      </TouchableOpacity>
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
  footer: { flexGrow: 1, alignItems: "center", justifyContent: "flex-end" },
});
