/** Facts about the user that stay on this device for good. */
import { atom } from "jotai/vanilla";
import { store } from "@/atoms/atomStore";
import { storedAtom, whenRead } from "@/atoms/persistedStore";

const storedFirstLoginAtom = storedAtom<string | null>("firstLoginAt", null);

/** The date of the first sign-in on this device. Undefined before that, and until it has been read from storage. */
export const firstLoginAtAtom = atom(
  (get) => {
    const text = get(storedFirstLoginAtom);
    return text ? new Date(text) : undefined;
  },
  (_get, set, date: Date) => set(storedFirstLoginAtom, date.toISOString()),
);

/** Does nothing if there is a date already. */
export const saveFirstLoginAt = async () => {
  if (!(await whenRead(storedFirstLoginAtom))) await store.set(firstLoginAtAtom, new Date());
};

const storedAgeAtom = storedAtom<number | null>("confirmedAge", null);

/** The age in years that the user has confirmed on this device. */
export const confirmedAgeAtom = atom(
  (get) => get(storedAgeAtom) ?? undefined,
  (_get, set, age: number) => set(storedAgeAtom, age),
);
