/** Atoms that stay on the device, each as JSON text under a key of its own. Never for tokens or codes. */
import { atom } from "jotai/vanilla";
import { keyValueStorage } from "@/platform/keyValueStorage";

export const persistedStore = {
  /** The default serves for a missing value and for one that cannot be read. */
  getItem: async <Value>(key: string, defaultValue: Value): Promise<Value> => {
    try {
      const text = await keyValueStorage.getItem(key);
      return text === null ? defaultValue : (JSON.parse(text) as Value);
    } catch {
      return defaultValue;
    }
  },
  setItem: (key: string, value: unknown): Promise<void> =>
    value === undefined
      ? keyValueStorage.removeItem(key)
      : keyValueStorage.setItem(key, JSON.stringify(value)),
  removeItem: (key: string): Promise<void> => keyValueStorage.removeItem(key),
};

/** Read once, when it is first used; its value is a promise until then. */
export const storedAtom = <Value>(key: string, defaultValue: Value) => {
  const readAtom = atom(() => persistedStore.getItem(key, defaultValue));
  const writtenAtom = atom<{ value: Value } | null>(null);
  return atom(
    (get): Value | Promise<Value> => {
      const written = get(writtenAtom);
      return written ? written.value : get(readAtom);
    },
    (_get, set, value: Value) => {
      set(writtenAtom, { value });
      return persistedStore.setItem(key, value);
    },
  );
};
