/**
 * Gives all code access to the central store without an import of `store.ts`, which imports most of the app itself.
 * It hands the store in when it has built it. Nothing may dispatch before that.
 */
import type { Watched } from "@/utils/waitUntil";
import type { State } from "./initialState";

export type PlainAction = { type: string; [field: string]: unknown };

type LiveStore = {
  dispatch: (action: PlainAction) => unknown;
  getState: () => State;
  subscribe: (listener: () => void) => () => void;
};

let live: LiveStore | null = null;

export const setLiveStore = (store: LiveStore | null) => {
  live = store;
};

const getLiveStore = (): LiveStore => {
  if (!live) throw new Error("The central store is used before it was built");
  return live;
};

/** For log records and state dumps. Other code uses `dispatch` of `requests/request.ts`, which checks the fields. */
export const dispatchPlain = (action: PlainAction) => getLiveStore().dispatch(action);
export const getState = (): State => getLiveStore().getState();

/** For `waitUntil`. */
export const watchedState: Watched<State> = {
  read: getState,
  subscribe: (listener) => getLiveStore().subscribe(listener),
};
