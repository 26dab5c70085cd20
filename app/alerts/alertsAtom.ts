import { atom } from "jotai/vanilla";

export const alertModes = ["DEFAULT", "ERR", "SUCCESS", "REWARD"] as const;
export type AlertMode = (typeof alertModes)[number];

export const isValidAlertMode = (mode: unknown): mode is AlertMode =>
  alertModes.some((known) => known === mode);

export type AlertPayload = {
  /** Translated already: an alert lives for seconds, so it keeps the language it was raised in. */
  body: string;
  mode: AlertMode;
  title?: string;
  /** Ids of avatar items. */
  avatar?: number[] | null;
  avatarUrl?: string | null;
  /** The data of the push behind the alert, for a tap on it. */
  notificationData?: Record<string, unknown>;
  rewardData?: Record<string, unknown> & { questIds?: number[] };
  /** Stays until somebody removes it, and holds those below it. */
  persistent?: boolean;
};

export type AlertRecord = { key: string; payload: AlertPayload };

/** The alerts on screen, the newest last. */
export const alertsAtom = atom<AlertRecord[]>([]);

/** The alert raised last, also after it has left. */
export const latestAlertAtom = atom<AlertRecord | null>(null);
