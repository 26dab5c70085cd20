import { formatGemAmount } from "./formatGemAmount";

/** The price list of the gem economy. */
export const gemAmounts = {
  /** What the first steps bring. */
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

type Formatted<Table> = { readonly [Group in keyof Table]: { readonly [Key in keyof Table[Group]]: string } };

/** The same table in words: "500 💎". */
export const gemAmountsFormatted = Object.fromEntries(
  Object.entries(gemAmounts).map(([group, amounts]) => [
    group,
    Object.fromEntries(Object.entries(amounts).map(([key, gems]) => [key, formatGemAmount(gems)])),
  ]),
) as Formatted<typeof gemAmounts>;
