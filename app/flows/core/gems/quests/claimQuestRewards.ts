/*
 * Claims the rewards of quests and updates the quests query before the server has answered, so the
 * cards react at once. A failure takes that update back, and a refetch then brings the server's
 * own state in either case.
 */
import { ClaimQuestRewardsDocument, QuestsDocument } from "@/graphql/documents.generated";
import { errHandler } from "@/graphql/errHandler";
import { getClient } from "@/graphql/liveClient";
import { ifLost } from "@/graphql/lostAnswers";
import { staticTr, t } from "@/translation/tr";
import { updateQuestsQuery } from "./updateQuestsQuery";
import { useQuestsQuery } from "./useQuestsQuery";

/** Returns whether the server has given the gems, now or by an earlier call whose answer was lost. */
export const claimQuestRewards = async (questIds: number[]): Promise<boolean> => {
  updateQuestsQuery({ claimQuestIds: questIds });
  // Tells from a fresh list of quests whether a claim without an answer went through: none of the
  // given quests may still be ready to claim. One that is no longer listed counts as claimed.
  const context = ifLost(QuestsDocument, {}, ({ currentUserQuests: quests }) =>
    quests?.nodes.every(({ id, status }) => status !== "READY_TO_CLAIM" || !questIds.includes(id)),
  );
  let isGiven = true;
  try {
    await getClient().mutate({ mutation: ClaimQuestRewardsDocument, variables: { questIds }, context });
  } catch (err) {
    const giveBack = () => {
      isGiven = false;
      updateQuestsQuery({ unclaimQuestIds: questIds });
    };
    // A quest that was already claimed needs no alert and no rollback, so isGiven stays true.
    errHandler(err, {
      USER_CLAIM_REWARD_QUEST_ALREADY_CLAIMED: {},
      default: {
        alert: staticTr(t("An error occurred while claiming the reward")),
        handler: giveBack,
      },
    });
  }
  // Not awaited, so the caller gets the result without waiting for the new list.
  useQuestsQuery.refetch({});
  return isGiven;
};
