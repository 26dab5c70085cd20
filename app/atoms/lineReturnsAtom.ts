import { atom } from "jotai/vanilla";

/** How often the line on which the server tells its news has come back after a break. What was told meanwhile is lost. */
export const lineReturnsAtom = atom(0);
