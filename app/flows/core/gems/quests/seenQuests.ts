/** Remembers which quests the user has seen on this phone. A quest counts as new again when it is completed. */
import { useAtomValue } from "jotai";
import { editStored, storedAtom, whenRead } from "@/atoms/persistedStore";
import { useQuestsQuery, type QuestRecord } from "./useQuestsQuery";

type Seen = { seenActiveIds: number[]; seenCompletedIds: number[] };

const seenAtom = storedAtom<Seen>("questsSeenState", { seenActiveIds: [], seenCompletedIds: [] });

type Quest = Pick<QuestRecord, "id" | "status">;

/** Until the stored ids are read, every quest counts as seen, so that no dot shows up only to vanish. */
const isSeen = (seen: Seen | undefined, { id, status }: Quest) => {
  if (!seen) return true;
  if (status === "ACTIVE") return seen.seenActiveIds.includes(id);
  return status !== "READY_TO_CLAIM" || seen.seenCompletedIds.includes(id);
};

export const useQuestSeen = (id: number, status: QuestRecord["status"]) => ({
  seen: isSeen(useAtomValue(seenAtom), { id, status }),
});

export const useUnseenQuestsCount = () => {
  const seen = useAtomValue(seenAtom);
  const { quests } = useQuestsQuery({ fetchPolicy: "cache-first" });
  return { unseenQuestsCount: quests.filter((quest) => !isSeen(seen, quest)).length };
};

const idsOf = (quests: Quest[], wanted: QuestRecord["status"]) =>
  quests.filter(({ status }) => status === wanted).map(({ id }) => id);

export const markQuestAsSeen = async (quests: Quest[]) => {
  const known = await whenRead(seenAtom);
  if (quests.every((quest) => isSeen(known, quest))) return;
  await editStored(seenAtom, ({ seenActiveIds, seenCompletedIds }) => ({
    seenActiveIds: [...new Set([...seenActiveIds, ...idsOf(quests, "ACTIVE")])],
    seenCompletedIds: [...new Set([...seenCompletedIds, ...idsOf(quests, "READY_TO_CLAIM")])],
  }));
};
