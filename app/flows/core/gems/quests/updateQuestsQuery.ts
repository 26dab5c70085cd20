import { updateQuery } from "@/graphql/cacheEdits";
import { QuestsDocument, type QuestFragment } from "@/graphql/documents.generated";
import { getServerTime } from "./serverTime";

type Changes = {
  upsertQuests?: QuestFragment[];
  expireQuestIds?: number[];
  claimQuestIds?: number[];
  /** Their claim has failed. */
  unclaimQuestIds?: number[];
};

/** Quests change by push and by the user's own doing, in any order: the later state holds. */
export const updateQuestsQuery = ({
  upsertQuests = [],
  expireQuestIds = [],
  claimQuestIds = [],
  unclaimQuestIds = [],
}: Changes) =>
  updateQuery({
    query: QuestsDocument,
    produceNewData: ({ currentUserQuests: quests }) => {
      if (!quests) return;
      for (const quest of upsertQuests) {
        const known = quests.nodes.find(({ id }) => id === quest.id);
        if (!known) quests.nodes.push(quest);
        else if (Date.parse(quest.updatedAt) > Date.parse(known.updatedAt)) Object.assign(known, quest);
      }
      const updatedAt = new Date(getServerTime()).toISOString();
      const mark = (ids: number[], status: QuestFragment["status"]) =>
        quests.nodes
          .filter(({ id }) => ids.includes(id))
          .forEach((quest) => Object.assign(quest, { status, updatedAt }));
      mark(expireQuestIds, "EXPIRED");
      mark(claimQuestIds, "CLAIMED");
      mark(unclaimQuestIds, "READY_TO_CLAIM");
    },
  });
