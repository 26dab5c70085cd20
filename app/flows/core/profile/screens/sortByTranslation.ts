import { dynamicTr } from "@/translation/tr";

/** Sorts alphabetically by the names in the language of the interface. */
export const sortByTranslation = <Entry>(entries: readonly Entry[], getName: (entry: Entry) => string) => {
  const { compare } = new Intl.Collator();
  return entries
    .map((entry) => ({ ...entry, translatedName: dynamicTr(getName(entry)) }))
    .sort((a, b) => compare(a.translatedName, b.translatedName));
};
