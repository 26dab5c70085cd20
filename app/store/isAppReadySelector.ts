import type { State } from "./initialState";

/** Whether the loading at the start has ended, even if it failed: the screens may show, and pushes be handled. */
export const isAppReadySelector = ({ appLoading }: State): boolean => appLoading.status === "READY";
