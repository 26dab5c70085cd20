import { atom } from "jotai/vanilla";

export const isSplashShownAtom = atom(false);
