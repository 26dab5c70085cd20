/**
 * Every text that a person sees passes one of these markers:
 *
 *   staticTr(t("Join me on {0}!", { 0: noTr.PLIO }))   written here, translated
 *   dynamicTr(country.commonName)                       comes with data, translated
 *   skipTr(friend.displayName)                          shown as it is
 *
 * A text that waits in a table until it is shown is marked there: `title: msg("Too loud")`, and translated by
 * `t(title)`. `npm run catalog` collects all texts given to `t` and `msg`.
 */
import { translate } from "./activeLanguage";
import type { Values } from "./messages";

export const msg = <Id extends string>(id: Id): Id => id;

/** The text of a message id in the interface language. */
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

/** Names that are the same in every language; texts take them as values. */
export const noTr = { PLIO: "Plio", ZINT: "Plio" } as const;
