import { ScrollView, StyleSheet } from "react-native";
import { openLegalPage } from "@/components/frames/openLegalPage";
import { headerHeight } from "@/components/tokens/headerSizes";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { logAnything } from "@/logging/logAnything";
import { navigate } from "@/routes/navigationService";
import { getState } from "@/store/liveStore";
import { staticTr, t } from "@/translation/tr";
import { SettingsButtonList } from "../../SettingsButtonList";

const openDeleteAccount = () => {
  logAnything("INFO", {
    action: "DELETE_ACCOUNT",
    msg: "OPEN_DELETE_ACCOUNT",
    info: { userId: getState().appUser.id },
  });
  navigate("DELETE_ACCOUNT", {});
};

export const AccountAndPrivacyScreen = () => (
  <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
    <SettingsButtonList
      buttons={[
        {
          icon: "lock",
          label: staticTr(t("Privacy Policy")),
          onPress: () => openLegalPage("/privacy-policy", "OPEN_PRIVACY_POLICY"),
        },
        {
          icon: "key",
          label: staticTr(t("Privacy ID")),
          onPress: () => navigate("PRIVACY_ID_POP_UP", {}),
        },
        {
          icon: "book",
          label: staticTr(t("California Privacy Notice")),
          onPress: () => openLegalPage("/privacy-policy#california-privacy-notice", "OPEN_CA_PRIVACY_NOTICE"),
        },
        { icon: "alert", label: staticTr(t("Delete My Account")), onPress: openDeleteAccount },
      ]}
    />
  </ScrollView>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: palette.nightfall },
  content: { paddingTop: headerHeight + rel(24), paddingHorizontal: rel(16), paddingBottom: rel(24) },
});
