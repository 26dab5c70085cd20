import { atom } from "jotai/vanilla";
import { getAppState, onAppStateChange } from "@/platform/appState";
import { store } from "./atomStore";

/** Whether the app is in front of the user. */
export const appStateAtom = atom(getAppState());

onAppStateChange((state) => store.set(appStateAtom, state));
