/*
 * Reads the user's rewards and adds a lookup by type. Without an answer both are empty, so no type
 * counts as received; duplicates collapse into one key.
 */
import { createQueryHook } from "@/graphql/createQueryHook";
import { RewardsDocument } from "@/graphql/documents.generated";
import type { UserRewardType } from "@/referenceData/enums.generated";

export const useRewardsQuery = createQueryHook(RewardsDocument, {
  data: (answer) => {
    const rewards = answer?.userRewards?.nodes ?? [];
    const receivedRewards: Partial<Record<UserRewardType, true>> = Object.fromEntries(
      rewards.map(({ type }) => [type, true]),
    );
    return { rewards, receivedRewards };
  },
});
