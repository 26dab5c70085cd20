/**
 * Every text that users see must go through one of these functions:
 *
 *   staticTr(t("Join me on {0}!", { 0: noTr.PLIO }))   a text in the code, translated
 *   dynamicTr(country.commonName)                       a text from data, translated
 *   skipTr(friend.displayName)                          not translated
 *
 * A text in a table is marked by `msg`, as in `title: msg("Too loud")`, and translated by `t(title)` when it is shown.
 * `npm run catalog` collects all texts given to `t` and `msg`.
 */
import { translate } from "./activeLanguage";
import type { Values } from "./messages";

export const msg = <Id extends string>(id: Id): Id => id;

export const t = (id: string, values?: Values): string => translate(id, values);

export const dynamicTr = (id: string): string => translate(id);

export const staticTr = (text: string): string => {
  if (__DEV__ && text.includes("\n"))
    throw new Error(
      `staticTr() cannot handle multi-line strings. String that causes this error printed below:\n\n${text}\n`,
    );
  return text;
};

export const skipTr = (text: string): string => text;

/** Names that are the same in every language. Pass them to texts as values. */
export const noTr = { PLIO: "Plio", ZINT: "Plio" } as const;
