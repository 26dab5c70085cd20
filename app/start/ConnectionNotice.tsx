import { useEffect } from "react";
import { alertsAtom } from "@/alerts/alertsAtom";
import { createAlert, dismissAlert } from "@/alerts/createAlert";
import { store } from "@/atoms/atomStore";
import type { State } from "@/store/initialState";
import { useTypedSelector } from "@/store/useTypedSelector";
import { noTr, staticTr, t } from "@/translation/tr";

/** A short wait needs no word. */
const patience = 5000;

/** Maintenance has a screen of its own. */
const isWaitingForServer = ({ appUser, entityCache, locks }: State) =>
  appUser.loginStatus === "LOGGED_IN" &&
  entityCache.apps.cacheTimestamp === null &&
  !locks.isGlobalMaintenance;

/** Tells a signed-in user why the app is not up to date, until the server has answered for the first time. */
export const ConnectionNotice = () => {
  const isWaiting = useTypedSelector(isWaitingForServer);

  useEffect(() => {
    if (!isWaiting) return;
    let noticeKey = "";
    const timer = setTimeout(() => {
      const body = staticTr(t("{0} is hard to reach right now. We keep trying.", { 0: noTr.PLIO }));
      createAlert({ mode: "DEFAULT", body, persistent: true });
      noticeKey = store.get(alertsAtom).at(-1)!.key;
    }, patience);
    return () => {
      clearTimeout(timer);
      dismissAlert(noticeKey);
    };
  }, [isWaiting]);

  return null;
};
