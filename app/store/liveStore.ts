/**
 * The one place through which code below the store reaches it at run time.
 * `store.ts` hands the live store in when it is built; until then nothing may dispatch.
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

/** Everybody but the log worker sends what `requests/request.ts` makes. */
export const dispatchPlain = (action: PlainAction) => getLiveStore().dispatch(action);
export const getState = (): State => getLiveStore().getState();

/** For `waitUntil`. */
export const watchedState: Watched<State> = {
  read: getState,
  subscribe: (listener) => getLiveStore().subscribe(listener),
};
