/** Ends quests on time. There are none yet. */
export const QuestAutoExpiry = () => null;
