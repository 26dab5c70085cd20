/**
 * The central store. Importing this module builds it, starts the workers and restores the stored state. A worker that
 * needs restored values has to wait for `isStateRehydrated`.
 */
import { persistReducer, persistStore } from "redux-persist";
// Imported here because the workers need the GraphQL clients, also when the app starts without a screen.
import "@/graphql/client";
import { change } from "@/requests/request";
import { createActionTextLoggerMiddleware } from "@/logging/dev/actionLog";
import { watchLogAnything } from "./watchLogAnything";
import { buildConfig } from "@/platform/buildConfig";
import { buildStore } from "@/ducks/buildStore";
import { developmentLogger } from "./developmentLogger";
import { allReducers, allWorkers } from "./duckLists";
import { persistConfig } from "./persistConfig";
import { keepSecrets } from "./secretFields";
import { connectStateInspector } from "./stateInspector";

const getDevelopmentLoggers = () => {
  const { BUNDLER_IP_ADDRESS } = buildConfig;
  return [developmentLogger, ...(BUNDLER_IP_ADDRESS ? [connectStateInspector(BUNDLER_IP_ADDRESS)] : [])];
};

const { store, startWorkers } = buildStore({
  reducers: allReducers,
  workers: [watchLogAnything, ...allWorkers],
  loggers: __DEV__ ? getDevelopmentLoggers() : [createActionTextLoggerMiddleware()],
  persist: (reducer) => persistReducer(persistConfig, reducer) as typeof reducer,
});

store.subscribe(() => {
  const { isStateRehydrated, persistedAcrossUpdates } = store.getState();
  // Not before the state is restored: until then it has no secrets, and the stored ones would be deleted.
  if (isStateRehydrated) keepSecrets(persistedAcrossUpdates);
});

const persistor = persistStore(store, null, () => store.dispatch(change("appLoading/setIsStateRehydrated")));
startWorkers();

export { persistor, store };
