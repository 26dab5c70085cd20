/** Rewards and prices in gems, shared by app and server. What quests bring stands in `backend/graphql/questList.ts`. */
export const gemAmounts = {
  onboardingRewards: {
    ONBOARDING_SAVED_NAME: 25,
    ONBOARDING_SAVED_AVATAR: 25,
    ONBOARDING_NOTIFICATION_SETTINGS: 25,
  },
  otherRewards: { friendInvited: 500 },
  /** The first change of name is free. */
  costs: { displayNameChange: 200 },
  matchingCosts: { ALL_GAMES: 1, SPECIFIC_GAMES: 5 },
} as const;

export type OnboardingRewardType = keyof typeof gemAmounts.onboardingRewards;
export type MatchingPurchase = keyof typeof gemAmounts.matchingCosts;
