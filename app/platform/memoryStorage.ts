import type { PhoneStorage } from "./storage.types";

/** Keeps values only until the app ends. For tests, and where the phone's own storage is missing. */
export const makeMemoryStorage = (stored: Record<string, string> = {}): PhoneStorage => {
  const values = new Map(Object.entries(stored));
  return {
    getItem: async (key) => values.get(key) ?? null,
    setItem: async (key, value) => void values.set(key, value),
    removeItem: async (key) => void values.delete(key),
  };
};
