import { atom } from "jotai/vanilla";
import { store } from "@/atoms/atomStore";
import { storedAtom } from "@/atoms/persistedStore";
import type { TabName } from "./routes";

/** The current tab; at the start, that of the last run. Undefined until it has been read from the device. */
export const currentTabAtom = storedAtom<TabName>("currentTab", "GAMES_TAB");

export const currentTabLoadedAtom = atom((get) => get(currentTabAtom) !== undefined);

/** The stored tab may be one of an older version, or "CREATE_ROOM_TAB", which is only a button. */
const tabsToOpenOn: (TabName | undefined)[] = ["GAMES_TAB", "ROOMS_TAB", "FRIENDS_TAB", "SETTINGS_TAB"];

// Subscribing starts the read now, long before the tabs are shown.
const stop = store.sub(currentTabAtom, () => {
  stop();
  if (!tabsToOpenOn.includes(store.get(currentTabAtom))) void store.set(currentTabAtom, "GAMES_TAB");
});
