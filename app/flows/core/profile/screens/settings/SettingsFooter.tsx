import { StyleSheet, View } from "react-native";
import { PlioText } from "@/components/PlioText";
import { TouchableOpacity } from "@/components/touch/touchables";
import { wendleVersion, WENDLE_CONFIG } from "@/config/stage";
import { navigate } from "@/routes/navigationService";
import { useTypedSelector } from "@/store/useTypedSelector";
import { skipTr } from "@/translation/tr";
import { getVersionNameFromManifest } from "@/updates/versionName";

const isBeta = WENDLE_CONFIG.APP_STAGE === "BETA";

/** Which version runs. Testers change it here. */
export const SettingsFooter = () => {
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

const styles = StyleSheet.create({
  footer: { flexGrow: 1, alignItems: "center", justifyContent: "flex-end" },
});
