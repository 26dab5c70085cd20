import { useAtomValue } from "jotai";
import { useEffect } from "react";
import { useDynamicFlags } from "@/config/flags/dynamicFlags";
import { serverTimeOffsetAtom } from "@/graphql/queries/serverTimeOffset";
import { appStateAtom } from "@/atoms/appStateAtom";
import { getServerTime } from "./serverTime";
import { updateQuestsQuery } from "./updateQuestsQuery";
import { useQuestsQuery, type QuestRecord } from "./useQuestsQuery";

/** In milliseconds. Long timers are inexact, and one of more than 24 days would fire at once. */
const LONGEST_WAIT = 60_000;

/** Removes expired quests, and returns after how many milliseconds to check again. */
const expireQuests = (quests: QuestRecord[]): number => {
  const now = getServerTime();
  const timeLeft = ({ status, expiresAt }: QuestRecord) =>
    status === "ACTIVE" && expiresAt ? expiresAt.getTime() - now : Infinity;
  const isOver = (quest: QuestRecord) => timeLeft(quest) <= 0;
  if (quests.some(isOver)) updateQuestsQuery({ expireQuestIds: quests.filter(isOver).map(({ id }) => id) });
  return Math.min(LONGEST_WAIT, ...quests.filter((quest) => !isOver(quest)).map(timeLeft));
};

/** Removes quests when they expire, while the app is in the foreground. */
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
