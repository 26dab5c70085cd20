import { useAtomValue } from "jotai";
import { useEffect } from "react";
import { useDynamicFlags } from "@/config/flags/dynamicFlags";
import { serverTimeOffsetAtom } from "@/graphql/queries/serverTimeOffset";
import { appStateAtom } from "@/atoms/appStateAtom";
import { getServerTime } from "./serverTime";
import { updateQuestsQuery } from "./updateQuestsQuery";
import { useQuestsQuery, type QuestRecord } from "./useQuestsQuery";

/** A longer timer would drift, and one of weeks would fire at once. */
const LONGEST_WAIT = 60_000;

/** Ends what has run out, and tells in how many milliseconds to look again. */
const expireQuests = (quests: QuestRecord[]): number => {
  const now = getServerTime();
  const timeLeft = ({ status, expiresAt }: QuestRecord) =>
    status === "ACTIVE" && expiresAt ? expiresAt.getTime() - now : Infinity;
  const isOver = (quest: QuestRecord) => timeLeft(quest) <= 0;
  if (quests.some(isOver)) updateQuestsQuery({ expireQuestIds: quests.filter(isOver).map(({ id }) => id) });
  return Math.min(LONGEST_WAIT, ...quests.filter((quest) => !isOver(quest)).map(timeLeft));
};

/** Takes quests away when their time is up, while the app is in front. */
export const QuestAutoExpiry = () => {
  const isOn = Boolean(useDynamicFlags().dynamicFlags.questsBackend);
  const isActive = useAtomValue(appStateAtom) === "active";
  const serverTimeOffset = useAtomValue(serverTimeOffsetAtom);
  const { quests } = useQuestsQuery({ fetchPolicy: "cache-first", skip: !isOn });

  useEffect(() => {
    if (!isOn || !isActive) return;
    let timer: ReturnType<typeof setTimeout>;
    const look = () => {
      timer = setTimeout(look, expireQuests(quests));
    };
    look();
    return () => clearTimeout(timer);
  }, [isOn, isActive, quests, serverTimeOffset]);

  return null;
};
