/*
 * Claims an onboarding reward from the server and turns the answer into an alert. The hook's
 * function reads the balance, awaits the mutation, then looks for the claimed type among the
 * returned rewards. An error and an answer without that type both end without an alert.
 */
import { useMutation } from "@apollo/client/react";
import { createRewardAlert } from "@/flows/core/gems/alerts/createRewardAlert";
import { readServersPart } from "@/flows/core/gems/claim/shownBalance";
import { ClaimOnboardingRewardDocument } from "@/graphql/documents.generated";
import { gemAmounts, type OnboardingRewardType } from "@/referenceData/gemAmounts";
import { localizeNumber } from "@/translation/numbers";
import { staticTr, t } from "@/translation/tr";

const createOnboardingRewardAlert = (type: OnboardingRewardType, balanceBefore: number) => {
  const gems = gemAmounts.onboardingRewards[type];
  const title = staticTr(t("You earned {0} gems!", { 0: localizeNumber(String(gems)) }));
  createRewardAlert({ title, gems, autoClaim: true, balanceBefore });
};

/** Shows an alert about the gems, but only after the server has given them. */
export const useClaimOnboardingRewardMutation = () => {
  const [mutate, { loading }] = useMutation(ClaimOnboardingRewardDocument);

  const claimOnboardingReward = async (type: OnboardingRewardType) => {
    if (loading) return;
    // Read before the await, so that it is the balance from before the claim.
    const balanceBefore = readServersPart();
    // The GraphQL client logs a failure, and the button offers the reward again.
    const { data } = await mutate({ variables: { type } }).catch(() => ({ data: undefined }));
    // A failed call gives undefined data, hence an empty list and no match below.
    const rewards = data?.currentUserClaimOnboardingReward?.query?.userRewards?.nodes ?? [];
    if (rewards.some((reward) => reward.type === type)) createOnboardingRewardAlert(type, balanceBefore);
  };

  return { claimOnboardingReward };
};
