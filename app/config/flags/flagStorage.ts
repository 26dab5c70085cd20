import { persistedStore } from "@/atoms/persistedStore";

export type StorageKey = "flags.remoteFlags" | "flags.overrideFlags";

/** Null if the value is missing or cannot be read. */
export const loadFromStorage = (key: StorageKey): Promise<unknown> => persistedStore.getItem(key, null);

export const saveToStorage = (key: StorageKey, value: unknown) => {
  void persistedStore.setItem(key, value);
};
