import * as SecureStore from "expo-secure-store";
import type { PhoneStorage } from "./storage.types";
import { whenUnlocked } from "./whenUnlocked";

// A push may start the app while the phone is locked.
const options = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };

/** The phone's store takes letters, digits, ".", "-" and "_" only. */
const safeKey = (key: string) =>
  key.replace(/[^\w.-]/g, (character) => `_x${character.codePointAt(0)?.toString(16)}_`);

/** For tokens, codes and other secrets. */
export const secureStorage: PhoneStorage = {
  getItem: async (key) => {
    await whenUnlocked();
    return (await SecureStore.getItemAsync(safeKey(key), options)) ?? null;
  },
  setItem: async (key, value) => {
    await whenUnlocked();
    await SecureStore.setItemAsync(safeKey(key), value, options);
  },
  removeItem: async (key) => {
    await whenUnlocked();
    await SecureStore.deleteItemAsync(safeKey(key), options);
  },
};
