/*
 * Writes the quests of a push into the cached list, after adding the `__typename` fields by which
 * Apollo tells records apart.
 */
import { updateQuestsQuery } from "@/flows/core/gems/quests/updateQuestsQuery";
import type { QuestFragment } from "@/graphql/documents.generated";
import type { PushPayloads } from "../pushPayloads";

type QuestUpdate = PushPayloads["PUSH_QUEST_STATUS_UPDATE"];

/**
 * A null `quest` or `cta` stays null instead of becoming a record with nothing but a type.
 */
const withTypes = (update: QuestUpdate["updatedQuests"][number]): QuestFragment => {
  const { quest } = update;
  return {
    ...update,
    __typename: "QuestUser",
    quest: quest && {
      ...quest,
      __typename: "Quest",
      cta: quest.cta && { ...quest.cta, __typename: "QuestCta" },
    },
  };
};

export const pushQuestStatusUpdate = ({ updatedQuests }: QuestUpdate) =>
  updateQuestsQuery({ upsertQuests: updatedQuests.map(withTypes) });
