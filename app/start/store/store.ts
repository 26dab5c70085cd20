/**
 * The one central store of the app: built, restored from the device and set running when this module loads.
 * Its workers run from the start; one that needs restored values waits for `isStateRehydrated`.
 */
import { persistReducer, persistStore } from "redux-persist";
// The workers need the clients also when the phone wakes the app without a screen.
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
  // Until the state has been restored it holds no secrets, and the stored ones would be deleted.
  if (isStateRehydrated) keepSecrets(persistedAcrossUpdates);
});

const persistor = persistStore(store, null, () => store.dispatch(change("appLoading/setIsStateRehydrated")));
startWorkers();

export { persistor, store };
