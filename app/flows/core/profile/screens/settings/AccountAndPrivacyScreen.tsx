import { ScrollView, StyleSheet } from "react-native";
import { headerHeight } from "@/components/tokens/headerSizes";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { getHost, httpAddress } from "@/config/stage";
import { logAnything } from "@/logging/logAnything";
import { openUrl } from "@/platform/links";
import { navigate } from "@/routes/navigationService";
import { getState } from "@/store/liveStore";
import { staticTr, t } from "@/translation/tr";
import { SettingsButtonList } from "../../SettingsButtonList";

const openPolicy = (action: string, fragment = "") => {
  openUrl(httpAddress(getHost("app"), `/privacy${fragment}`)).then(
    () => logAnything("INFO", { action, msg: "SUCCESS", info: {} }),
    (err: unknown) => logAnything("UNKNOWN_EVENT", { action, msg: "ERR", err, info: {} }),
  );
};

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
          onPress: () => openPolicy("OPEN_PRIVACY_POLICY"),
        },
        {
          icon: "key",
          label: staticTr(t("Privacy ID")),
          onPress: () => navigate("PRIVACY_ID_POP_UP", {}),
        },
        {
          icon: "book",
          label: staticTr(t("California Privacy Notice")),
          onPress: () => openPolicy("OPEN_CA_PRIVACY_NOTICE", "#california-privacy-notice"),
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
