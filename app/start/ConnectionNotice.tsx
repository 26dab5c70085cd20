import { useEffect } from "react";
import { createAlert, dismissAlert } from "@/alerts/createAlert";
import type { State } from "@/store/initialState";
import { useTypedSelector } from "@/store/useTypedSelector";
import { noTr, staticTr, t } from "@/translation/tr";

/** In milliseconds. Shorter waits need no explanation. */
const PATIENCE = 5000;

/** Not during maintenance, which has a screen of its own. */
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
      const body = staticTr(t("{0} is hard to reach right now. We’ll keep trying.", { 0: noTr.PLIO }));
      noticeKey = createAlert({ mode: "DEFAULT", body, persistent: true });
    }, PATIENCE);
    return () => {
      clearTimeout(timer);
      dismissAlert(noticeKey);
    };
  }, [isWaiting]);

  return null;
};
