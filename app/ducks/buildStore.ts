/** Puts a central store together. The app has one, in `store.ts`; a test makes its own from a few ducks. */
import { applyMiddleware, legacy_createStore as createStore } from "redux";
import type { Middleware, Reducer } from "redux";
import createSagaMiddleware from "redux-saga";
import type { Duck } from "@/store/duck";
import { initialState } from "@/store/initialState";
import type { State } from "@/store/initialState";
import { setLiveStore } from "@/store/liveStore";
import type { PlainAction } from "@/store/liveStore";
import { rootReducer } from "./rootReducer";
import { rootSaga } from "./rootSaga";

type StateReducer = Reducer<State, PlainAction>;

type Parts = {
  reducers: Duck["reducer"][];
  workers: (() => Generator)[];
  loggers?: Middleware[];
  persist?: (reducer: StateReducer) => StateReducer;
};

/** A function that is dispatched gets `dispatch` and `getState` and reaches no reducer. */
const callFunctions: Middleware =
  ({ dispatch, getState }) =>
  (next) =>
  (action) =>
    typeof action === "function" ? action(dispatch, getState) : next(action);

export const buildStore = ({ reducers, workers, loggers = [], persist = (reducer) => reducer }: Parts) => {
  const runtime = createSagaMiddleware();
  const inOrder = [...reducers, rootReducer];
  const chain: StateReducer = (state = initialState, action) =>
    inOrder.reduce((tree, reduce) => reduce(tree, action), state);

  const middleware = applyMiddleware(callFunctions, runtime, ...loggers);
  const store = createStore(persist(chain), initialState, middleware);
  setLiveStore(store);
  return { store, startWorkers: () => runtime.run(rootSaga, workers) };
};
