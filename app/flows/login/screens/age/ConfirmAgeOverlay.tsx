import { ImageBackground, StyleSheet, View } from "react-native";
import { GradientView } from "@/components/GradientView";
import { nativeAssets } from "@/components/images/nativeAssets";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { CoreButtonPrimary } from "@/componentsCore/buttons/CoreButtonPrimary";
import { CorePopUp } from "@/componentsCore/popUp/CorePopUp";
import { skipTr, staticTr, t } from "@/translation/tr";

type ConfirmAgeOverlayProps = { age: number; onConfirm: () => void; onBack: () => void };

/** Asks for a confirmation, because an age below the minimum locks the app on this phone for good. */
export const ConfirmAgeOverlay = ({ age, onConfirm, onBack }: ConfirmAgeOverlayProps) => (
  <View style={styles.layer}>
    <CorePopUp noDismiss heading={staticTr(t("Is this right?"))}>
      <View style={styles.body}>
        <PlioText type="helper" color="turquoise" align="center">
          {staticTr(t("You can't change this later!"))}
        </PlioText>
        <GradientView gradient={palette.gradientCyanPurpleStraight} style={styles.panel}>
          <ImageBackground
            source={nativeAssets.artGameEndedStars}
            resizeMode="repeat"
            style={[StyleSheet.absoluteFill, styles.stars]}
          />
          <PlioText type="extraLargeBold" color="white" align="center" customStyle={styles.age}>
            {skipTr(String(age))}
          </PlioText>
          <PlioText type="subheadingBold" color="white" align="center">
            {staticTr(t("years old"))}
          </PlioText>
        </GradientView>
        <View style={styles.buttons}>
          <View style={styles.button}>
            <CoreButtonPrimary variant="default" label={staticTr(t("Edit"))} onPress={onBack} />
          </View>
          <View style={styles.button}>
            <CoreButtonPrimary variant="cta" label={staticTr(t("Confirm"))} onPress={onConfirm} />
          </View>
        </View>
      </View>
    </CorePopUp>
  </View>
);

const AGE_SIZE = rel(80);

const styles = StyleSheet.create({
  layer: StyleSheet.absoluteFill,
  body: { gap: rel(16) },
  panel: { paddingVertical: rel(16), borderRadius: rel(16), overflow: "hidden" },
  stars: { opacity: 0.6 },
  age: { fontSize: AGE_SIZE, lineHeight: 1.1 * AGE_SIZE },
  buttons: { flexDirection: "row", gap: rel(12), marginTop: rel(8) },
  button: { flex: 1 },
});
