/*
 * Builds the alert for one onboarding reward: the type selects the amount, which goes localized
 * into the title and as a plain number into the alert.
 */
import { localizeNumber } from "@/translation/numbers";
import { staticTr, t } from "@/translation/tr";
import { createRewardAlert } from "@/flows/core/gems/alerts/createRewardAlert";
import { gemAmounts, type OnboardingRewardType } from "@/flows/core/gems/gemAmounts";

export const createOnboardingRewardAlert = (type: OnboardingRewardType, balanceBefore: number) => {
  const gems = gemAmounts.onboardingRewards[type];
  const title = staticTr(t("You earned {0} gems!", { 0: localizeNumber(String(gems)) }));
  createRewardAlert({ title, gems, autoClaim: true, balanceBefore });
};
