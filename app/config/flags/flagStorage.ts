import { keyValueStorage } from "@/platform/keyValueStorage";

export type StorageKey = "flags.remoteFlags" | "flags.overrideFlags";

/** Null for whatever is missing or cannot be read. */
export const loadFromStorage = async (key: StorageKey): Promise<unknown> => {
  try {
    const text = await keyValueStorage.getItem(key);
    return text ? JSON.parse(text) : null;
  } catch {
    return null;
  }
};

export const saveToStorage = (key: StorageKey, value: unknown) => {
  // Kept for the next start only; this run has the value in memory.
  keyValueStorage.setItem(key, JSON.stringify(value)).catch(() => undefined);
};
