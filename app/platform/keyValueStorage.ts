import { makeMemoryStorage } from "./memoryStorage";
import type { PhoneStorage } from "./storage.types";

const load = (): PhoneStorage => {
  try {
    return require("@react-native-async-storage/async-storage").default;
  } catch {
    // The package throws while it loads when its native half is missing, as in a test.
    return makeMemoryStorage();
  }
};

let loaded: PhoneStorage | undefined;
const storage = () => (loaded ??= load());

/** Values that may lie open on the device. */
export const keyValueStorage: PhoneStorage = {
  getItem: (key) => storage().getItem(key),
  setItem: (key, value) => storage().setItem(key, value),
  removeItem: (key) => storage().removeItem(key),
};
