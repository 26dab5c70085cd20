/*
 * Edits the cached list of quests: full quests are merged in first, then the lists of ids set new
 * statuses. Marked quests get the server's present time as `updatedAt`, so that later upserts are
 * compared with them on the same clock.
 */
import { updateQuery } from "@/graphql/cacheEdits";
import { QuestsDocument, type QuestFragment } from "@/graphql/documents.generated";
import { getServerTime } from "./serverTime";

type Changes = {
  upsertQuests?: QuestFragment[];
  expireQuestIds?: number[];
  claimQuestIds?: number[];
  /** Quests whose reward could not be collected. */
  unclaimQuestIds?: number[];
};

/** Pushes and the user's own actions change quests in any order. An older state never replaces a newer one. */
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
        // An unknown quest is added. For a known one an equal `updatedAt` changes nothing, and
        // neither does one that cannot be parsed.
        if (!known) quests.nodes.push(quest);
        else if (Date.parse(quest.updatedAt) > Date.parse(known.updatedAt)) Object.assign(known, quest);
      }
      const updatedAt = new Date(getServerTime()).toISOString();
      const mark = (ids: number[], status: QuestFragment["status"]) =>
        quests.nodes
          .filter(({ id }) => ids.includes(id))
          .forEach((quest) => Object.assign(quest, { status, updatedAt }));
      // Ids that are not in the list are ignored. An id that is both claimed and unclaimed ends as
      // READY_TO_CLAIM.
      mark(expireQuestIds, "EXPIRED");
      mark(claimQuestIds, "CLAIMED");
      mark(unclaimQuestIds, "READY_TO_CLAIM");
    },
  });
