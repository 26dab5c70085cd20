/*
 * Shows a black bar with a sentence whose last part links to the terms and the privacy policy. The
 * bar's upper edge fades out above its own box, over the content there. The sentence is a wrapping
 * row of separate views, in which the two links and the "&" form an inner row, so they move to the
 * next line as a group.
 */
import { StyleSheet, View } from "react-native";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { TouchableOpacity } from "@/components/touch/touchables";
import { staticTr, t } from "@/translation/tr";
import { FadingEdge } from "./FadingEdge";
import { openLegalPage } from "./openLegalPage";

/** Non-breaking, because an ordinary space at the end of a text has no width. */
const SPACE = "\u00A0";

/**
 * The touch area grows only up and down. The two links are just a "&" apart, so wider sides could
 * make them overlap.
 */
const Link = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <TouchableOpacity accessibilityRole="link" hitSlop={{ top: rel(28), bottom: rel(18) }} onPress={onPress}>
    <PlioText type="micro" color="white" customStyle={styles.link}>
      {label}
    </PlioText>
  </TouchableOpacity>
);

/** The links are views of their own, because a link inside a text cannot have a larger touch area. */
export const FooterWithLinks = () => (
  <View style={styles.bar}>
    <FadingEdge edge="top" color={palette.black} />
    <View style={styles.line}>
      <PlioText type="micro" color="white" align="center">
        {`${staticTr(t("By continuing, you agree to our"))}${SPACE}`}
      </PlioText>
      <View style={styles.line}>
        <Link label={staticTr(t("Terms"))} onPress={() => openLegalPage("/terms", "OPEN_TERMS_OF_SERVICE")} />
        <PlioText type="micro" color="white">
          {`${SPACE}${staticTr(t("&"))}${SPACE}`}
        </PlioText>
        <Link
          label={staticTr(t("Privacy Policy"))}
          onPress={() => openLegalPage("/privacy-policy", "OPEN_PRIVACY_POLICY")}
        />
      </View>
    </View>
  </View>
);

/**
 * `line` styles both rows, so the inner one can wrap as well if it is too wide by itself.
 */
const styles = StyleSheet.create({
  bar: { paddingVertical: rel(8), paddingHorizontal: rel(12), backgroundColor: palette.black },
  line: { flexDirection: "row", flexWrap: "wrap", justifyContent: "center" },
  link: { textDecorationLine: "underline" },
});
