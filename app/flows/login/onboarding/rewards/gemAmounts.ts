/** What the first steps bring. */
export const gemAmounts = {
  onboardingRewards: {
    ONBOARDING_SAVED_NAME: 25,
    ONBOARDING_SAVED_AVATAR: 25,
    ONBOARDING_NOTIFICATION_SETTINGS: 25,
  },
} as const;

/**
 * Follows the keys of the table, so adding a reward there also extends this union.
 */
export type OnboardingRewardType = keyof typeof gemAmounts.onboardingRewards;
