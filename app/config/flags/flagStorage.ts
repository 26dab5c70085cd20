import { persistedStore } from "@/atoms/persistedStore";

export type StorageKey = "flags.remoteFlags" | "flags.overrideFlags";

/** Null for whatever is missing or cannot be read. */
export const loadFromStorage = (key: StorageKey): Promise<unknown> => persistedStore.getItem(key, null);

export const saveToStorage = (key: StorageKey, value: unknown) => {
  // Kept for the next start only; this run has the value in memory.
  persistedStore.setItem(key, value).catch(() => undefined);
};
