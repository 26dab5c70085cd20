/*
 * Tells redux-persist which slices to store, how to write them and how to bring them back at the
 * start.
 */
import type { PersistConfig } from "redux-persist";
import { keyValueStorage } from "@/platform/keyValueStorage";
import { initialState } from "@/store/initialState";
import type { State } from "@/store/initialState";
import { persistedKeys, persistedVersion } from "./persistedKeys";
import { mergeRestored, restoreState } from "./restoreState";
import type { RestoredState } from "./restoreState";
import { withoutSecrets } from "./secretFields";
import { validateInitialState, validateState } from "./validateState";

if (__DEV__) validateInitialState(initialState);

export const persistConfig: PersistConfig<State> = {
  key: "root",
  keyPrefix: "",
  version: persistedVersion,
  storage: keyValueStorage,
  whitelist: [...persistedKeys],
  throttle: 10,
  // No time limit: after giving up on slow storage, the defaults would overwrite the user's data.
  timeout: 0,
  transforms: [
    {
      // Tokens are taken out before the slice is written, and the check in development sees what
      // is really stored.
      in: (slice, key) => {
        const written = key === "persistedAcrossUpdates" ? withoutSecrets(slice) : slice;
        if (__DEV__) validateState(written, [key as string]);
        return written;
      },
      // Nothing to undo: `restoreState` replaces the library's own reading and revives the
      // collections itself.
      out: (slice) => slice,
    },
  ],
  getStoredState: restoreState as unknown as PersistConfig<State>["getStoredState"],
  // `current` already includes changes made by actions since the start, which the merge has to
  // respect.
  stateReconciler: (restored: RestoredState, _before, current) => mergeRestored(restored, current),
};
