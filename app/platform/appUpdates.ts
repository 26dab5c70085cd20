import * as Updates from "expo-updates";
import type { UpdateCheck, UpdateLogEntry } from "./appUpdates.types";

export type { UpdateCheck, UpdateLogEntry };

/** The update that runs now; null if the app runs as it was installed. */
export const runningUpdate: { id: string | null; createdAt: Date | null } = {
  id: Updates.updateId,
  createdAt: Updates.createdAt,
};

/** Sets a parameter that is sent with every request to the update server; null removes it. */
export const setUpdateRequestParameter = async (name: string, value: string | null): Promise<void> => {
  if (Updates.isEnabled) await Updates.setExtraParamAsync(name, value);
};

/** Finds nothing in a build without an update server. */
export const checkForAppUpdate = async (): Promise<UpdateCheck> => {
  if (!Updates.isEnabled) return { isAvailable: false };
  const { isAvailable, manifest } = await Updates.checkForUpdateAsync();
  if (!isAvailable || !manifest) return { isAvailable };
  const {
    id = "",
    createdAt,
    launchAsset,
  } = manifest as {
    id?: string;
    createdAt?: string;
    launchAsset?: { url?: string };
  };
  return { isAvailable, manifest: { id, createdAt, launchAssetUrl: launchAsset?.url } };
};

/** Downloads the newest update. `isNew` tells whether it differs from the running one. */
export const fetchAppUpdate = async (): Promise<{ isNew: boolean }> => ({
  isNew: Updates.isEnabled && (await Updates.fetchUpdateAsync()).isNew,
});

/** Starts the scripts again, on the newest update that was downloaded. */
export const reloadApp = (): Promise<void> => Updates.reloadAsync();

/** The log that the update package itself has written during this time. */
export const readUpdateLog = async (lastMilliseconds: number): Promise<UpdateLogEntry[]> =>
  Updates.isEnabled
    ? (await Updates.readLogEntriesAsync(lastMilliseconds)).map((entry) => ({ ...entry }))
    : [];
