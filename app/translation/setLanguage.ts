import { logAnything } from "@/logging/logAnything";
import { activateLanguage, addLanguage, isLanguageLoaded } from "./activeLanguage";
import { languageData } from "./languages";

const loading = new Map<string, Promise<void>>();
let latestCode = "";

const load = async (code: string) => {
  const language = Object.values(languageData).find(({ iso6391code }) => iso6391code === code);
  if (!language) throw new Error(`There is no catalog for the language "${code}"`);
  addLanguage({ code, messages: await language.catalog(), plurals: language.plurals });
};

const loadOnce = (code: string) => {
  const pending = loading.get(code) ?? load(code).finally(() => loading.delete(code));
  loading.set(code, pending);
  return pending;
};

const change = async (code: string) => {
  if (!isLanguageLoaded(code)) await loadOnce(code);
  // Another language may have been chosen while this one was loading.
  if (latestCode === code) activateLanguage(code);
};

/** Loads a language on first use and makes it the active one. Of several calls the last one counts. */
export const setLanguage = (code: string): Promise<void> => {
  latestCode = code;
  const changed = change(code);
  // Handled here, so that callers may ignore the result.
  changed.catch((err: unknown) =>
    logAnything("UNEXPECTED_EVENT", {
      action: "SET_LANGUAGE",
      msg: `Language "${code}" was not loaded`,
      err,
    }),
  );
  return changed;
};

void setLanguage("en");
