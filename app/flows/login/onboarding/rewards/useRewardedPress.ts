import { useDynamicFlags } from "@/config/flags/dynamicFlags";
import type { OnboardingRewardType } from "@/referenceData/gemAmounts";
import { useClaimOnboardingRewardMutation } from "./useClaimOnboardingRewardMutation";
import { useRewardsQuery } from "./useRewardsQuery";

/** Adds the claim of a step's gems to a button's press, unless the user has them already. */
export const useRewardedPress = (type: OnboardingRewardType, onPress?: () => void) => {
  const { enableOnboardingRewards } = useDynamicFlags().dynamicFlags;
  const { receivedRewards } = useRewardsQuery({ fetchPolicy: "cache-first" });
  const { claimOnboardingReward } = useClaimOnboardingRewardMutation();
  const isRewarded = enableOnboardingRewards && !receivedRewards[type];

  const press = () => {
    onPress?.();
    if (isRewarded) void claimOnboardingReward(type);
  };
  return { isRewarded, press };
};
