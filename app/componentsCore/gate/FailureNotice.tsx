import { Image, StyleSheet, View } from "react-native";
import { nativeAssets } from "@/components/images/nativeAssets";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { CoreButtonPrimary, type CoreButtonPrimaryProps } from "@/componentsCore/buttons/CoreButtonPrimary";
import { staticTr, t } from "@/translation/tr";

type FailureNoticeProps = {
  /** Leave it out while a retry is not possible yet. */
  onRetry?: () => void;
  wayOut?: Pick<CoreButtonPrimaryProps, "label" | "icon" | "onPress">;
};

/** Replaces a screen, or a large part of one, that has failed to draw. */
export const FailureNotice = ({ onRetry, wayOut }: FailureNoticeProps) => (
  <View style={styles.place}>
    <Image source={nativeAssets.artPopupImagesWarning} resizeMode="contain" style={styles.picture} />
    <PlioText type="subheadingBold" colorType="light" align="center">
      {staticTr(t("Something went wrong"))}
    </PlioText>
    <View style={styles.buttons}>
      <CoreButtonPrimary
        variant="cta"
        icon="restart"
        label={staticTr(t("Try Again"))}
        disabled={!onRetry}
        onPress={onRetry}
      />
      {wayOut && <CoreButtonPrimary variant="default" {...wayOut} />}
    </View>
  </View>
);

const styles = StyleSheet.create({
  place: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    gap: rel(16),
    padding: rel(24),
    backgroundColor: palette.nightfall,
  },
  // Shrinks in landscape, where there is less room.
  picture: { width: rel(144), height: rel(144), flexShrink: 1 },
  buttons: { width: rel(250), gap: rel(12) },
});
