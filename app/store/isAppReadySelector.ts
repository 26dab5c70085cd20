import type { State } from "./initialState";

/** The load at start has ended, well or not: screens may show and pushes may be handled. */
export const isAppReadySelector = ({ appLoading }: State): boolean => appLoading.status === "READY";
