import { updateQuestsQuery } from "@/flows/core/gems/quests/updateQuestsQuery";
import type { QuestFragment } from "@/graphql/documents.generated";

const withTypes = (update: QuestFragment): QuestFragment => {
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

export const pushQuestStatusUpdate = ({ updatedQuests }: { updatedQuests: QuestFragment[] }) =>
  updateQuestsQuery({ upsertQuests: updatedQuests.map(withTypes) });
