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
  /** The balance that the server reported before it gave the gems; absent while they wait to be claimed. */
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
  /** What the alert is about. A newer alert with the same matter replaces it, and `settleAlerts` removes it. */
  matter?: string;
  /** Stays until it is dismissed, and so do the alerts below it. */
  persistent?: boolean;
};

export type AlertRecord = { key: string; payload: AlertPayload };

/** All alerts, the newest last. */
export const alertsAtom = atom<AlertRecord[]>([]);

/** Whether rewards that the user can collect are hidden for now. */
export const doRewardsWaitAtom = atom(false);

/** The alerts on the screen. Rewards are shown one at a time. */
export const alertsInTurnAtom = atom((get) => {
  const isWaiting = ({ payload: { rewardData } }: AlertRecord) =>
    get(doRewardsWaitAtom) && rewardData?.autoClaim === false;
  const alerts = get(alertsAtom).filter((alert) => !isWaiting(alert));
  const firstReward = alerts.find(({ payload }) => payload.rewardData);
  return alerts.filter((alert) => !alert.payload.rewardData || alert === firstReward);
});

/** The newest alert, even after it has disappeared. */
export const latestAlertAtom = atom<AlertRecord | null>(null);
