import type { PhoneStorage } from "./storage.types";

/** A storage that lives as long as the process: for tests, and where the phone's own is not there. */
export const makeMemoryStorage = (stored: Record<string, string> = {}): PhoneStorage => {
  const values = new Map(Object.entries(stored));
  return {
    getItem: async (key) => values.get(key) ?? null,
    setItem: async (key, value) => void values.set(key, value),
    removeItem: async (key) => void values.delete(key),
  };
};
