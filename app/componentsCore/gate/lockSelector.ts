/*
 * Works out which lock, if any, covers a tab. `lockSelector` gathers the inputs that matter,
 * returns the stored answer if none has changed, and otherwise lets `chooseLock` decide and stores
 * the result for that tab.
 */
import type { State } from "@/store/initialState";
import { getActiveLanguageCode } from "@/translation/activeLanguage";
import { staticTr, t } from "@/translation/tr";
import type { TabName } from "@/routes/routes";
import { appRouteSelector } from "@/routes/routeSelectors";

/** Why the user cannot open a screen, and for how long. All null if they can. */
export type Lock = {
  lockType: string | null;
  hours: number | null;
  minutes: number | null;
  screenName: string | null;
};

type Inputs = {
  locks: State["locks"];
  appRoute: ReturnType<typeof appRouteSelector>;
  tab: TabName | null;
  /**
   * `screenName` is stored as translated text, so a change of language must lead to a new answer.
   */
  language: string;
};

const noLock: Lock = { lockType: null, hours: null, minutes: null, screenName: null };

const chooseLock = ({ locks, appRoute, tab }: Inputs): Lock => {
  // One unlock time is shared by all locks, whichever is chosen.
  const lock = (lockType: string, screenName: string | null): Lock => ({
    lockType,
    screenName,
    ...locks.nonMatchingUnlock,
  });
  // The order matters: maintenance overrides all else, and on the login route the tab is ignored,
  // even when the login itself has no lock.
  if (locks.isGlobalMaintenance) return lock("MAINTENANCE", null);
  if (appRoute === "LOGIN") return locks.login ? lock(locks.login, staticTr(t("Login"))) : noLock;
  if (tab === "FRIENDS_TAB" && locks.friends) return lock(locks.friends, staticTr(t("Friends")));
  if (tab === "GAMES_TAB" && locks.games) return lock(locks.games, staticTr(t("Games")));
  if (tab === "SETTINGS_TAB" && locks.settings) return lock(locks.settings, staticTr(t("Settings")));
  return noLock;
};

/** The last answer for each tab. Every `PlioLoadingView` asks again after each change of the store. */
const latest = new Map<TabName | null, { inputs: Inputs; lock: Lock }>();

export const lockSelector = (state: State, tab: TabName | null): Lock => {
  const inputs: Inputs = {
    locks: state.locks,
    appRoute: appRouteSelector(state),
    tab,
    language: getActiveLanguageCode(),
  };
  const known = latest.get(tab);
  // The tab is the map's key and needs no comparison. `locks` is compared by identity, so the
  // store must replace that object, not modify it, when a lock changes.
  const isSame =
    known?.inputs.locks === inputs.locks &&
    known.inputs.appRoute === inputs.appRoute &&
    known.inputs.language === inputs.language;
  // Returning the same object lets react-redux see that nothing has changed and skip a render.
  if (isSame) return known.lock;
  const lock = chooseLock(inputs);
  latest.set(tab, { inputs, lock });
  return lock;
};
