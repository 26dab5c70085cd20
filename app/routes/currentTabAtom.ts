import { atom } from "jotai/vanilla";
import { store } from "@/atoms/atomStore";
import { storedAtom } from "@/atoms/persistedStore";
import type { TabName } from "./routes";

/** The bottom tab of the last run, then the current one; undefined until it has been read. */
export const currentTabAtom = storedAtom<TabName>("currentTab", "GAMES_TAB");

export const currentTabLoadedAtom = atom((get) => get(currentTabAtom) !== undefined);

/** The stored tab may be one of an older version, or "CREATE_ROOM_TAB", which is only a button. */
const tabsToOpenOn: (TabName | undefined)[] = ["GAMES_TAB", "ROOMS_TAB", "FRIENDS_TAB", "SETTINGS_TAB"];

// Starts the read now, long before the tabs show.
const stop = store.sub(currentTabAtom, () => {
  stop();
  if (!tabsToOpenOn.includes(store.get(currentTabAtom))) void store.set(currentTabAtom, "GAMES_TAB");
});
