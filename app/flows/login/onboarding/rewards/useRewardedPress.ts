import { useDynamicFlags } from "@/config/flags/dynamicFlags";
import type { OnboardingRewardType } from "@/referenceData/gemAmounts";
import { useClaimOnboardingRewardMutation } from "./useClaimOnboardingRewardMutation";
import { useRewardsQuery } from "./useRewardsQuery";

/** What ends a step, and brings gems the first time. */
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
