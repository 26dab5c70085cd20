import { Image, StyleSheet, View } from "react-native";
import { nativeAssets, type NativeAsset } from "@/components/images/nativeAssets";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { TouchableOpacity } from "@/components/touch/touchables";
import { useCanOpenURL } from "@/componentsCore/alerts/useCanOpenURL";
import { buildConfig } from "@/platform/buildConfig";
import { openUrl } from "@/platform/links";
import { platform } from "@/platform/platform";
import { skipTr, staticTr, t } from "@/translation/tr";

const { tikTokProfile = "", tikTokScheme = "", facebookPageId = "" } = buildConfig.maker ?? {};

/** The Facebook app expects another address on each platform. */
const facebookPage =
  platform.OS === "ios" ? `fb://page/?id=${facebookPageId}` : `fb://page/${facebookPageId}/`;

const Link = ({ name, icon, url }: { name: string; icon: NativeAsset; url: string }) => (
  <TouchableOpacity
    accessibilityRole="link"
    accessibilityLabel={skipTr(name)}
    onPress={() => void openUrl(url).catch(() => undefined)}
  >
    <Image source={icon} style={styles.icon} />
  </TouchableOpacity>
);

/** Links to the makers' pages, only for apps that are on the phone. */
export const SocialBar = () => {
  const hasTikTok = useCanOpenURL(tikTokScheme) && tikTokProfile !== "";
  const hasFacebook = useCanOpenURL(facebookPage) && facebookPageId !== "";
  if (!hasTikTok && !hasFacebook) return null;
  return (
    <View style={styles.bar}>
      <PlioText type="body" color="white" customStyle={styles.label}>
        {staticTr(t("Follow us!"))}
      </PlioText>
      {hasTikTok && <Link name="TikTok" icon={nativeAssets.iconTiktok} url={tikTokProfile} />}
      {hasFacebook && <Link name="Facebook" icon={nativeAssets.iconFacebook} url={facebookPage} />}
    </View>
  );
};

const styles = StyleSheet.create({
  bar: {
    flexDirection: "row",
    alignItems: "center",
    gap: rel(16),
    padding: rel(16),
    borderRadius: rel(12),
    borderWidth: 1,
    borderColor: palette.edge,
  },
  label: { flex: 1 },
  icon: { width: rel(32), height: rel(32) },
});
