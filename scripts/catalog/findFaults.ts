/** Checks that a translation has the same placeholders as its English text, and all plural forms. */
import { compileMessage } from "@/translation/messages";
import type { Message } from "@/translation/messages";
import type { PluralRule } from "@/translation/pluralRules";
import type { PoEntry } from "./po";

/** The placeholders of a text, sorted. A plural counts with the placeholders of all its cases. */
const listPlaces = (message: Message): string[] =>
  typeof message === "string"
    ? []
    : message
        .flatMap((piece) => {
          if (typeof piece === "string") return [];
          const [name, , cases] = piece;
          if (!cases) return [name];
          // The suffix makes `{amount}` differ from a plural over `amount`, so a translation
          // cannot swap one for the other. The set counts a place once however many cases repeat
          // it, because languages differ in their number of cases.
          return [`${name}, plural`, ...new Set(Object.values(cases).flatMap(listPlaces))];
        })
        .sort();

const listChoices = (message: Message): Record<string, Message>[] =>
  typeof message === "string"
    ? []
    : message.flatMap((piece) => (typeof piece === "string" || !piece[2] ? [] : [piece[2]]));

/**
 * Sample numbers to ask a plural rule about. The words it returns for them are the cases that a
 * translation must have, so a form that none of these numbers brings up is not demanded.
 */
const counts = [0, 1, 1.5, 2, 3, 5, 11, 12, 21, 22, 25, 100, 1_000_000];

/** Each plural case needs the placeholders of an English one, and the number if it is used for several numbers. */
const findFaultOfCase = (wanted: Message, given: Message, plurals: PluralRule): string | null => {
  const wantedCases = listChoices(wanted).flatMap((cases) => Object.values(cases));
  const saysNumber = wantedCases.some((text) => text.includes("#"));
  for (const [word, text] of listChoices(given).flatMap((cases) => Object.entries(cases))) {
    const places = listPlaces(text).join();
    // Any English case will do as the model, since the cases of two languages do not pair up one
    // to one.
    if (!wantedCases.some((wantedCase) => listPlaces(wantedCase).join() === places))
      return `has other places in the case "${word}"`;
    // In Russian, 1 and 21 both give "one", so that case must show the number. A case that fits a
    // single sample may put it in words.
    const isForMany = counts.filter((count) => plurals(count) === word).length > 1;
    if (saysNumber && isForMany && !text.includes("#")) return `lacks the number in the case "${word}"`;
  }
  return null;
};

/**
 * Placeholders are taken out first, so "{0} 💎" has no words and may stay the same in a
 * translation.
 */
const hasWords = (id: string) => /\p{L}{2}/u.test(id.replace(/\{\w+\}/g, ""));

/**
 * Returns the first fault found, or null. The order matters: the places are compared first, so the
 * later check of single cases can count on plurals being over the same values in both texts.
 */
export const findFault = (
  id: string,
  { text, isAsInEnglish }: PoEntry,
  plurals: PluralRule,
): string | null => {
  const message = compileMessage(text);
  const [wanted, given] = [listPlaces(compileMessage(id)), listPlaces(message)];
  // Both lists are sorted, so a translation may reorder its places: "{1}: juega a {0}" passes for
  // "Play {0} on {1}".
  if (wanted.join() !== given.join()) return `has the places ${given.join()} in place of ${wanted.join()}`;
  if (typeof message === "string" && /[{}]/.test(text)) return "has a brace that belongs to no place";
  // Every plural in the text must have each word that the rule returns. A text without plurals
  // passes, as there is nothing to search.
  const missing = counts.map(plurals).find((word) => listChoices(message).some((cases) => !(word in cases)));
  if (missing) return `lacks the case "${missing}"`;
  const faultOfCase = findFaultOfCase(compileMessage(id), message, plurals);
  if (faultOfCase) return faultOfCase;
  if (/[\n\r]/.test(text)) return "breaks the line";
  // Compares whether there is a blank at each end, not which one or how many.
  if (/^\s/.test(text) !== /^\s/.test(id) || /\s$/.test(text) !== /\s$/.test(id))
    return "begins or ends with other blanks";
  if (text === id && hasWords(id) && !isAsInEnglish)
    return 'is still English; if it is meant, say "# as in English"';
  return null;
};
