/** What this device has learned of its user once and never forgets. */
import { atom } from "jotai/vanilla";
import { store } from "@/atoms/atomStore";
import { storedAtom, whenRead } from "@/atoms/persistedStore";

const storedFirstLoginAtom = storedAtom<string | null>("firstLoginAt", null);

/** When somebody first signed in on this device; undefined until it has been read, and before that sign-in. */
export const firstLoginAtAtom = atom(
  (get) => {
    const text = get(storedFirstLoginAtom);
    return text ? new Date(text) : undefined;
  },
  (_get, set, date: Date) => set(storedFirstLoginAtom, date.toISOString()),
);

/** Keeps the first date for good. */
export const saveFirstLoginAt = async () => {
  if (!(await whenRead(storedFirstLoginAtom))) await store.set(firstLoginAtAtom, new Date());
};

const storedAgeAtom = storedAtom<number | null>("confirmedAge", null);

/** The age in years that the user has confirmed on this device. */
export const confirmedAgeAtom = atom(
  (get) => get(storedAgeAtom) ?? undefined,
  (_get, set, age: number) => set(storedAgeAtom, age),
);
