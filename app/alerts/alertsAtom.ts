import { atom } from "jotai/vanilla";
import type { Avatar } from "@/referenceData/avatar";
import type { PushData } from "@/requests/pushRequests";

const alertModes = ["DEFAULT", "ERR", "SUCCESS", "REWARD"] as const;
export type AlertMode = (typeof alertModes)[number];

export const isValidAlertMode = (mode: unknown): mode is AlertMode =>
  alertModes.some((known) => known === mode);

/** What the user collects with the alert. */
export type RewardData = {
  gems: number;
  /** Collected without a tap. */
  autoClaim: boolean;
  /** The quests that it comes from, if any. */
  questIds?: number[];
  /** What the server had told of the balance before it gave the gems; absent while they wait to be claimed. */
  balanceBefore?: number;
};

export type AlertPayload = {
  /** Translated already: an alert lives for seconds, so it keeps the language it was raised in. */
  body: string;
  mode: AlertMode;
  title?: string;
  /** Ids of avatar items. */
  avatar?: Avatar | null;
  avatarUrl?: string | null;
  /** The data of the push behind the alert, for a tap on it. */
  notificationData?: PushData;
  rewardData?: RewardData;
  /** What it is about: a later alert about the same takes its place, and it goes when the matter is settled. */
  matter?: string;
  /** Stays until somebody removes it, and holds those below it. */
  persistent?: boolean;
};

export type AlertRecord = { key: string; payload: AlertPayload };

/** All alerts, the newest last. */
export const alertsAtom = atom<AlertRecord[]>([]);

/** Rewards that wait until the user comes back from a room. */
export const rewardsForLaterAtom = atom<AlertRecord[]>([]);

/** What can be seen now. Of the rewards that is only the first: the others wait for their turn. */
export const alertsInTurnAtom = atom((get) => {
  const rewardsForLater = get(rewardsForLaterAtom);
  const alerts = get(alertsAtom).filter((alert) => !rewardsForLater.includes(alert));
  const firstReward = alerts.find(({ payload }) => payload.rewardData);
  return alerts.filter((alert) => !alert.payload.rewardData || alert === firstReward);
});

/** The alert raised last, also after it has left. */
export const latestAlertAtom = atom<AlertRecord | null>(null);
