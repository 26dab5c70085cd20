import { Image, StyleSheet, View } from "react-native";
import { nativeAssets } from "@/components/images/nativeAssets";
import { PlioText } from "@/components/PlioText";
import { rel } from "@/components/tokens/sizes";
import { useCanOpenURL } from "@/componentsCore/alerts/useCanOpenURL";
import { CoreButtonPrimary } from "@/componentsCore/buttons/CoreButtonPrimary";
import { openUrl } from "@/platform/links";
import {
  ANDROID_SYSTEM_WEB_VIEW_PACKAGE_NAME,
  ANDROID_SYSTEM_WEB_VIEW_PLAY_STORE_URL,
} from "@/platform/webViewVersion";
import { staticTr, t } from "@/translation/tr";
import { wp } from "@/utils/screenPercentages";

const name = { ANDROID_SYSTEM_WEB_VIEW_PACKAGE_NAME };

const openStorePage = () => void openUrl(ANDROID_SYSTEM_WEB_VIEW_PLAY_STORE_URL).catch(() => undefined);

/** Tells the user that the phone's web view is too old for games. */
export const OutdatedWebView = () => {
  const canOpenStorePage = useCanOpenURL(ANDROID_SYSTEM_WEB_VIEW_PLAY_STORE_URL);
  return (
    <View style={styles.content}>
      <Image source={nativeAssets.artUpdateSettingsCog} resizeMode="contain" style={styles.picture} />
      <PlioText type="subheadingBold" colorType="light" align="center">
        {staticTr(t("Outdated {ANDROID_SYSTEM_WEB_VIEW_PACKAGE_NAME}", name))}
      </PlioText>
      <PlioText type="body" colorType="light" align="center">
        {staticTr(t("Update {ANDROID_SYSTEM_WEB_VIEW_PACKAGE_NAME} to be able to play games 😄", name))}
      </PlioText>
      <PlioText type="helper" colorType="lightGrey" align="center">
        {staticTr(
          t(
            "Don't see an install button next to {ANDROID_SYSTEM_WEB_VIEW_PACKAGE_NAME} in the Play Store? Force stop Google Chrome and open the Play Store again.",
            name,
          ),
        )}
      </PlioText>
      {canOpenStorePage && (
        <View style={styles.button}>
          <CoreButtonPrimary
            variant="danger"
            icon="restart"
            label={staticTr(t("Update"))}
            onPress={openStorePage}
          />
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  content: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    gap: rel(12),
    paddingHorizontal: wp(10),
  },
  picture: { width: wp(25), height: wp(25) },
  button: { alignSelf: "stretch", marginTop: rel(12) },
});
