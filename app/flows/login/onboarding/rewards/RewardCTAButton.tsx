/*
 * Draws a step's main button in one of two forms, chosen by useRewardedPress. With no reward to
 * claim it is a plain cta button with the caller's own handler. Otherwise it takes the reward
 * variant, a press also starts the claim, and a badge with the gem count lies over its right end.
 */
import { StyleSheet, View } from "react-native";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { CoreButtonPrimary, type CoreButtonPrimaryProps } from "@/componentsCore/buttons/CoreButtonPrimary";
import { CoreIcon } from "@/components/icons/CoreIcon";
import { gemAmounts, type OnboardingRewardType } from "@/referenceData/gemAmounts";
import { localizeNumber } from "@/translation/numbers";
import { skipTr } from "@/translation/tr";
import { useRewardedPress } from "./useRewardedPress";

/**
 * The variant is left out because the component picks it, and a spread that follows could
 * overwrite it.
 */
type RewardCTAButtonProps = Omit<CoreButtonPrimaryProps, "variant"> & { type: OnboardingRewardType };

/** The main button of a step. If the step brings gems, the button shows how many. */
export const RewardCTAButton = ({ type, ...buttonProps }: RewardCTAButtonProps) => {
  const { isRewarded, press } = useRewardedPress(type, buttonProps.onPress);
  if (!isRewarded) return <CoreButtonPrimary variant="cta" {...buttonProps} />;

  // ONBOARDING_SAVED_NAME, for example, looks up 25; the plus sign is added after localizing.
  const gems = localizeNumber(String(gemAmounts.onboardingRewards[type]));
  // onPress must follow the spread, or the caller's handler would replace press and nothing would
  // be claimed. The badge is a sibling of the button, so it is dimmed separately.
  return (
    <View>
      <CoreButtonPrimary variant="reward" {...buttonProps} onPress={press} />
      <View style={[styles.gems, buttonProps.disabled && styles.disabled]}>
        <CoreIcon icon="gem" size={rel(20)} />
        <PlioText type="helperBold" color="white">
          {skipTr(`+${gems}`)}
        </PlioText>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  gems: {
    position: "absolute",
    top: rel(8),
    bottom: rel(8),
    right: rel(8),
    flexDirection: "row",
    alignItems: "center",
    gap: rel(4),
    paddingHorizontal: rel(8),
    borderRadius: rel(8),
    backgroundColor: palette.black50,
    // Taps must reach the button below.
    pointerEvents: "none",
  },
  disabled: { opacity: 0.4 },
});
