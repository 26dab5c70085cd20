import { makeMemoryStorage } from "./memoryStorage";
import type { PhoneStorage } from "./storage.types";
import { whenUnlocked } from "./whenUnlocked";

const load = (): PhoneStorage => {
  try {
    return require("@react-native-async-storage/async-storage").default;
  } catch {
    // The package throws while it loads when its native half is missing, as in a test.
    return makeMemoryStorage();
  }
};

let loaded: PhoneStorage | undefined;
const storage = async () => {
  await whenUnlocked();
  return (loaded ??= load());
};

/** For values that are no secrets; those belong in `secureStorage`. */
export const keyValueStorage: PhoneStorage = {
  getItem: async (key) => (await storage()).getItem(key),
  setItem: async (key, value) => (await storage()).setItem(key, value),
  removeItem: async (key) => (await storage()).removeItem(key),
};
