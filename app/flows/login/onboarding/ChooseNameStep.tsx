/*
 * Asks for the first name and saves it through `useChangeDisplayName`, which supplies the props of
 * both the field and the button. The button and the submit key of the keyboard are given the same
 * reward type and the same save. An overlay covers the step while the name is being saved.
 */
import { useEffect, useRef } from "react";
import { StyleSheet, type TextInput } from "react-native";
import { KeyboardPadding } from "@/components/frames/KeyboardPadding";
import { PlioText } from "@/components/PlioText";
import { rel } from "@/components/tokens/sizes";
import { CoreInput } from "@/componentsCore/inputs/CoreInput";
import { useChangeDisplayName } from "@/flows/core/profile/useChangeDisplayName";
import { msg, staticTr, t } from "@/translation/tr";
import { LoadingOverlay } from "./LoadingOverlay";
import { RewardCTAButton } from "./rewards/RewardCTAButton";
import { useRewardedPress } from "./rewards/useRewardedPress";
import { STEP_CHANGE_MS, stepTopPadding } from "./stepLayout";

export const ChooseNameStep = () => {
  const { ctaProps, inputProps, loading } = useChangeDisplayName({});
  // The submit key does not pass through the button, so it needs its own rewarded press. It also
  // has to check `disabled` itself, below.
  const { press } = useRewardedPress("ONBOARDING_SAVED_NAME", ctaProps.onPress);
  const field = useRef<TextInput>(null);
  // Not earlier, because a keyboard that opens during the transition makes it stutter.
  useEffect(() => {
    const timer = setTimeout(() => field.current?.focus(), STEP_CHANGE_MS);
    // If the step closes before the time is up, there is no field left to focus.
    return () => clearTimeout(timer);
  }, []);

  return (
    <>
      <KeyboardPadding style={styles.step}>
        <PlioText type="extraLargeBold" color="white" align="center">
          {staticTr(t("What’s your first name?"))}
        </PlioText>
        <CoreInput
          ref={field}
          textAlign="center"
          placeholder={msg("Enter your first name...")}
          {...inputProps}
          onSubmitEditing={ctaProps.disabled ? undefined : press}
        />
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
    paddingTop: stepTopPadding,
    paddingHorizontal: rel(24),
  },
});
