/** For tests: a store with these ducks, and a list of the actions that it gets. */
import { buildStore } from "../buildStore";
import type { State } from "@/store/initialState";
import type { PlainAction } from "@/store/liveStore";
import type { Duck } from "@/store/duck";
import { editState } from "@/store/duckReducer";

export const runDucks = (ducks: Duck[], prepare?: (state: State) => void) => {
  const actions: PlainAction[] = [];
  const { store, startWorkers } = buildStore({
    reducers: [
      (state, action) => {
        if (action.type === "prepare" && prepare) return editState(state, prepare);
        actions.push(action);
        return state;
      },
      ...ducks.map(({ reducer }) => reducer),
    ],
    workers: ducks.flatMap(({ saga }) => saga ?? []),
  });
  store.dispatch({ type: "prepare" });
  startWorkers();
  actions.length = 0;

  return {
    store,
    actions,
    /** "type STATUS" of each action so far. */
    steps: () => actions.map(({ type, status }) => [type, status].filter(Boolean).join(" ")),
    logs: () => actions.flatMap(({ type, logPayload }) => (type === "LOG_ANYTHING" ? [logPayload] : [])),
  };
};
