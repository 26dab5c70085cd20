/** Typed texts that could not be sent, until the composer of their conversation has taken them back. */
import { useAtomValue } from "jotai";
import { atom } from "jotai/vanilla";
import { store } from "@/atoms/atomStore";

const unsentTextsAtom = atom<Readonly<Record<string, string>>>({});

export const keepUnsentText = (conversation: string, text: string) =>
  store.set(unsentTextsAtom, (texts) => ({ ...texts, [conversation]: text }));

export const useUnsentText = (conversation: string) => ({
  unsentText: useAtomValue(unsentTextsAtom, { store })[conversation],
  takeUnsentText: () => store.set(unsentTextsAtom, ({ [conversation]: _, ...others }) => others),
});
