import { StyleSheet, View } from "react-native";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { getHost, httpAddress } from "@/config/stage";
import { logAnything } from "@/logging/logAnything";
import { openUrl } from "@/platform/links";
import { staticTr, t } from "@/translation/tr";
import { FadingEdge } from "./FadingEdge";

const openLegalPage = (path: string, action: string) => () => {
  openUrl(httpAddress(getHost("app"), path)).then(
    () => logAnything("INFO", { action, msg: "SUCCESS", info: {} }),
    (err: unknown) => logAnything("UNKNOWN_EVENT", { action, msg: "ERR", err, info: {} }),
  );
};

const openTerms = openLegalPage("/terms", "OPEN_TERMS_OF_SERVICE");
const openPrivacyPolicy = openLegalPage("/privacy", "OPEN_PRIVACY_POLICY");

const Link = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <PlioText type="micro" color="white" onPress={onPress} customStyle={styles.link}>
    {label}
  </PlioText>
);

export const FooterWithLinks = () => (
  <View style={styles.bar}>
    <FadingEdge edge="top" color={[0, 0, 0]} />
    <PlioText type="micro" color="white" align="center">
      {staticTr(t("By continuing, you agree to our"))}{" "}
      <Link label={staticTr(t("Terms"))} onPress={openTerms} />
      {" & "}
      <Link label={staticTr(t("Privacy Policy"))} onPress={openPrivacyPolicy} />
    </PlioText>
  </View>
);

const styles = StyleSheet.create({
  bar: { paddingVertical: rel(8), paddingHorizontal: rel(12), backgroundColor: palette.black },
  link: { textDecorationLine: "underline" },
});
