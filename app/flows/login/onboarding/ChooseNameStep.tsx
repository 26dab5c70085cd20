import { StyleSheet } from "react-native";
import { KeyboardPadding } from "@/components/frames/KeyboardPadding";
import { PlioText } from "@/components/PlioText";
import { rel } from "@/components/tokens/sizes";
import { fullScreenTopPadding } from "@/components/tokens/theme";
import { CoreInput } from "@/componentsCore/inputs/CoreInput";
import { msg, staticTr, t } from "@/translation/tr";
import { LoadingOverlay } from "./LoadingOverlay";
import { useChangeDisplayName } from "./profile/useChangeDisplayName";
import { RewardCTAButton } from "./rewards/RewardCTAButton";

export const ChooseNameStep = () => {
  const { ctaProps, inputProps, loading } = useChangeDisplayName({});
  return (
    <>
      <KeyboardPadding style={styles.step}>
        <PlioText type="extraLargeBold" color="white" align="center">
          {staticTr(t("What’s your first name?"))}
        </PlioText>
        <CoreInput autoFocus textAlign="center" placeholder={msg("Enter your first name...")} {...inputProps} />
        <RewardCTAButton type="ONBOARDING_SAVED_NAME" label={staticTr(t("Next"))} {...ctaProps} />
      </KeyboardPadding>
      {loading && <LoadingOverlay />}
    </>
  );
};

const styles = StyleSheet.create({
  step: {
    flex: 1,
    justifyContent: "center",
    gap: rel(24),
    paddingTop: fullScreenTopPadding,
    paddingHorizontal: rel(24),
  },
});
