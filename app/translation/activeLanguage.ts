/** The catalogs loaded so far, and the one in use. `setLanguage` loads them, `tr.ts` reads them. */
import { compileMessage, fillMessage } from "./messages";
import type { Messages, Values } from "./messages";
import { oneForOne } from "./pluralRules";
import type { PluralRule } from "./pluralRules";

type LoadedLanguage = { code: string; messages: Messages; plurals: PluralRule };

const loaded = new Map<string, LoadedLanguage>();

/** Needs no catalog, because the message ids are English texts. */
const english: LoadedLanguage = { code: "en", messages: {}, plurals: oneForOne };

let active = english;

export const isLanguageLoaded = (code: string) => loaded.has(code);

export const addLanguage = (language: LoadedLanguage) => {
  loaded.set(language.code, language);
};

export const activateLanguage = (code: string) => {
  active = loaded.get(code) ?? active;
};

export const getActiveLanguageCode = () => active.code;

/** Falls back to English for texts that the catalog lacks. */
export const translate = (id: string, values: Values = {}): string =>
  Object.hasOwn(active.messages, id)
    ? fillMessage(active.messages[id]!, values, active)
    : fillMessage(compileMessage(id), values, english);
