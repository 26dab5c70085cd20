import { atom } from "jotai/vanilla";

/** Whether the splash covers the app. */
export const isSplashShownAtom = atom(false);
