/** The one store of atoms. Screens get the same instance from the app root. */
import { createStore, type Atom } from "jotai/vanilla";
import type { Watched } from "@/utils/waitUntil";

if (typeof navigator === "undefined")
  throw new Error("client store cannot be used in the code that runs on server");

export const store = createStore();

/** For `waitUntil`. */
export const watchAtom = <Value>(atom: Atom<Value>): Watched<Value> => ({
  read: () => store.get(atom),
  subscribe: (listener) => store.sub(atom, listener),
});
