/** Items for avatars, which cost gems, and the first gems of new users. */
import { gemAmounts } from "../../app/referenceData/gemAmounts";
import { earn, pay } from "../people/purse";
import { Refusal } from "../server/refusal";
import type * as Api from "../schema/types.generated";
import { query, mutation, type Context, type Resolvers } from "./context";
import { connect, type Page } from "./connections";

const onboardingRewards = new Map<string, number>(Object.entries(gemAmounts.onboardingRewards));

const getRewards = ({ parts, me }: Context) =>
  parts.store.state.userRewards.filter(({ userId }) => userId === me.id);

export const rewardResolvers: Resolvers = {
  Query: {
    userRewards: query((page: Page, context) => connect(getRewards(context), page)),
    avatarItems: query((page: Page, { parts }) => connect(parts.avatars.items, page)),
    // The list begins with another avatar for each newcomer, so that friends who join together do not look alike.
    currentUserOnboardingAvatars: query((page: Page, { parts, me }) => {
      const avatars = parts.avatars.onboardingAvatars.map((avatar, index) => ({ id: index + 1, avatar }));
      const first = parts.store.state.users.indexOf(me) % avatars.length;
      return connect([...avatars.slice(first), ...avatars.slice(0, first)], page);
    }),
  },

  Mutation: {
    /** Each reward is given once; asking again changes nothing. */
    currentUserClaimOnboardingReward: mutation(
      ({ pRewardType }: Api.CurrentUserClaimOnboardingRewardInput, context) => {
        const { parts, me } = context;
        const gems = onboardingRewards.get(pRewardType);
        if (gems === undefined) throw new Refusal("USER_CLAIM_REWARD_UNKNOWN");
        if (getRewards(context).some(({ type }) => type === pRewardType)) return;
        parts.store.state.userRewards.push({
          id: parts.store.newId(),
          userId: me.id,
          type: pRewardType,
          associatedUserId: null,
          createdAt: new Date().toISOString(),
        });
        earn(me, gems);
      },
    ),
    currentUserPurchaseItem: mutation(
      ({ pAvatarItemId }: Api.CurrentUserPurchaseItemInput, { parts, me }) => {
        const item = parts.avatars.items.find(({ id }) => id === pAvatarItemId);
        if (!item) throw new Refusal("USER_PURCHASE_ITEM_NOT_FOUND");
        const { userPurchases } = parts.store.state;
        if (userPurchases.some((row) => row.userId === me.id && row.avatarItemId === item.id))
          throw new Refusal("USER_PURCHASE_ITEM_USER_ALREADY_PURCHASED_ITEM");
        pay(me, item.gemCost, "USER_PURCHASE_ITEM_INSUFFICIENT_GEMS");
        userPurchases.push({ id: parts.store.newId(), userId: me.id, avatarItemId: item.id });
      },
    ),
  },
};
