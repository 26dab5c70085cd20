import { useMutation } from "@apollo/client/react";
import { ClaimOnboardingRewardDocument } from "@/graphql/documents.generated";
import { createOnboardingRewardAlert } from "./createOnboardingRewardAlert";
import { readServersPart } from "@/flows/core/gems/claim/shownBalance";
import type { OnboardingRewardType } from "@/flows/core/gems/gemAmounts";

/** Speaks of gems once the server has given them. */
export const useClaimOnboardingRewardMutation = () => {
  const [mutate, { loading }] = useMutation(ClaimOnboardingRewardDocument);

  const claimOnboardingReward = async (type: OnboardingRewardType) => {
    if (loading) return;
    const balanceBefore = readServersPart();
    // A failure is the client's to log; the button offers the reward again.
    const { data } = await mutate({ variables: { type } }).catch(() => ({ data: undefined }));
    const rewards = data?.currentUserClaimOnboardingReward?.query?.userRewards?.nodes ?? [];
    if (rewards.some((reward) => reward.type === type)) createOnboardingRewardAlert(type, balanceBefore);
  };

  return { claimOnboardingReward };
};
