import { StyleSheet, View } from "react-native";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { staticTr, t } from "@/translation/tr";
import { FadingEdge } from "./FadingEdge";
import { openLegalPage } from "./openLegalPage";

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
      <Link label={staticTr(t("Terms"))} onPress={() => openLegalPage("/terms", "OPEN_TERMS_OF_SERVICE")} />
      {` ${staticTr(t("&"))} `}
      <Link
        label={staticTr(t("Privacy Policy"))}
        onPress={() => openLegalPage("/privacy-policy", "OPEN_PRIVACY_POLICY")}
      />
    </PlioText>
  </View>
);

const styles = StyleSheet.create({
  bar: { paddingVertical: rel(8), paddingHorizontal: rel(12), backgroundColor: palette.black },
  link: { textDecorationLine: "underline" },
});
