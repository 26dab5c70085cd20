/** What this device has learned of its user once and never forgets. */
import { atom } from "jotai/vanilla";
import { unwrap } from "jotai/vanilla/utils";
import { store } from "@/atoms/atomStore";
import { storedAtom } from "@/atoms/persistedStore";

const storedFirstLoginAtom = storedAtom<string | null>("firstLoginAt", null);
const readFirstLoginAtom = unwrap(storedFirstLoginAtom);

/** When somebody first signed in on this device; undefined until it has been read, and before that sign-in. */
export const firstLoginAtAtom = atom(
  (get) => {
    const text = get(readFirstLoginAtom);
    return text ? new Date(text) : undefined;
  },
  (_get, set, date: Date) => set(storedFirstLoginAtom, date.toISOString()),
);

/** Keeps the first date for good. */
export const saveFirstLoginAt = async () => {
  if (!(await store.get(storedFirstLoginAtom))) await store.set(firstLoginAtAtom, new Date());
};

const storedAgeAtom = storedAtom<number | null>("confirmedAge", null);
const readAgeAtom = unwrap(storedAgeAtom);

/** The age in years that the user has confirmed on this device. */
export const confirmedAgeAtom = atom(
  (get) => get(readAgeAtom) ?? undefined,
  (_get, set, age: number) => set(storedAgeAtom, age),
);
