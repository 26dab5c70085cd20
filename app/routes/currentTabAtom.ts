import { atom } from "jotai/vanilla";
import { unwrap } from "jotai/vanilla/utils";
import { store } from "@/atoms/atomStore";
import { storedAtom } from "@/atoms/persistedStore";
import type { TabName } from "./routes";

const storedTabAtom = storedAtom<TabName>("currentTab", "GAMES_TAB");
const readTabAtom = unwrap(storedTabAtom);

/** The bottom tab of the last run, then the current one; undefined until it has been read. */
export const currentTabAtom = atom(
  (get) => get(readTabAtom),
  (_get, set, tab: TabName) => set(storedTabAtom, tab),
);

export const currentTabLoadedAtom = atom((get) => get(currentTabAtom) !== undefined);

// Starts the read now, long before the tabs show. The app never opens on a tab that is only a button.
const stop = store.sub(currentTabAtom, () => {
  stop();
  if (store.get(currentTabAtom) === "CREATE_ROOM_TAB") void store.set(currentTabAtom, "GAMES_TAB");
});
