import * as SecureStore from "expo-secure-store";
import type { PhoneStorage } from "./storage.types";

// A push may start the app before the phone was unlocked for this use, but never before its first unlock.
const options = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };

/** The phone's store takes letters, digits, ".", "-" and "_" only. */
const safeKey = (key: string) =>
  key.replace(/[^\w.-]/g, (character) => `_x${character.codePointAt(0)?.toString(16)}_`);

/** Tokens, codes and whatever else must never lie open on the device. */
export const secureStorage: PhoneStorage = {
  getItem: async (key) => (await SecureStore.getItemAsync(safeKey(key), options)) ?? null,
  setItem: (key, value) => SecureStore.setItemAsync(safeKey(key), value, options),
  removeItem: (key) => SecureStore.deleteItemAsync(safeKey(key), options),
};
