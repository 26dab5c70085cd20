import { atom } from "jotai/vanilla";
import { store } from "@/atoms/atomStore";
import { alertsAtom, alertsInTurnAtom, latestAlertAtom } from "./alertsAtom";
import type { AlertPayload, AlertRecord } from "./alertsAtom";

const SHOWN_FOR_MS = 3000;
/** A game or a roommate can cause any number of alerts. If there are more passing ones, the oldest are removed. */
const MOST_PASSING = 5;

const makeKey = () => String(Math.round(Math.random() * 1_000_000_000)).padStart(9, "0");

const isPassing = ({ payload }: AlertRecord) => !payload.persistent && !payload.rewardData;

/** Shows a short message at the top of the screen, from anywhere in the app. Returns the key for `dismissAlert`. */
export const createAlert = (payload: AlertPayload): string => {
  const alert: AlertRecord = { key: makeKey(), payload };
  if (payload.matter) settleAlerts(payload.matter);
  store.set(alertsAtom, (alerts) => {
    const all = [...alerts, alert];
    const outdated = all.filter(isPassing).slice(0, -MOST_PASSING);
    return all.filter((older) => !outdated.includes(older));
  });
  store.set(latestAlertAtom, alert);
  return alert.key;
};

export const alertErr = (body: string) => createAlert({ mode: "ERR", body });

const removeAlerts = (isOver: (alert: AlertRecord) => boolean) =>
  store.set(alertsAtom, (alerts) =>
    alerts.some(isOver) ? alerts.filter((alert) => !isOver(alert)) : alerts,
  );

export const dismissAlert = (key: string) => removeAlerts((alert) => alert.key === key);

/** Removes the alerts about this matter, for instance because the user has opened the chat that they tell of. */
export const settleAlerts = (matter: string) => removeAlerts(({ payload }) => payload.matter === matter);

/** For a sign-out: the alerts were meant for that user. */
export const dismissAllAlerts = () => {
  removeAlerts(() => true);
  store.set(latestAlertAtom, null);
};

const newestKeyAtom = atom((get) => get(alertsInTurnAtom).at(-1)?.key);
let timer: ReturnType<typeof setTimeout> | undefined;

/** Only the newest alert counts down; the one below it gets its full time once it is the newest again. */
store.sub(newestKeyAtom, () => {
  clearTimeout(timer);
  const newest = store.get(alertsInTurnAtom).at(-1);
  if (newest && newest.payload.persistent !== true)
    timer = setTimeout(() => dismissAlert(newest.key), SHOWN_FOR_MS);
});
