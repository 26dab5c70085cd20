/**
 * The contents of the translated catalogs. Translators write the texts (`messages.po`), and the names of languages,
 * countries and regions come from data. `npm run catalog` writes both into `messages.json`, which the app reads.
 */
import { existsSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { languageData } from "@/translation/languages";
import type { InterfaceLanguage } from "@/translation/languages";
import { compileMessage } from "@/translation/messages";
import type { Messages } from "@/translation/messages";
import { getCldrNames } from "./cldrNames";
import { readPo } from "./po";
import type { PoEntries } from "./po";

export const localeFolder = join(__dirname, "../../app/locale");

export const translatedLanguages: readonly InterfaceLanguage[] = Object.values(languageData).filter(
  ({ iso6391code }) => iso6391code !== "en",
);

/** These catalogs have only the texts of screens. The names stay in English. */
const withoutNames = ["hi", "ta", "zh"];

const getNames = (code: string) => (withoutNames.includes(code) ? {} : getCldrNames(code));

type TextIds = {
  /** Texts of the screens, for every language. */
  marked: readonly string[];
  /** Also the texts from data, for the languages that users can choose. */
  all: readonly string[];
};

export const getIdsToWrite = ({ iso6391code, active }: InterfaceLanguage, { marked, all }: TextIds) => {
  const names = getNames(iso6391code);
  return (active ? all : marked).filter((id) => !Object.hasOwn(names, id));
};

export const readTranslations = (code: string): PoEntries => {
  const file = join(localeFolder, code, "messages.po");
  return existsSync(file) ? readPo(readFileSync(file, "utf8")) : new Map();
};

export const compileTranslations = (code: string, entries: PoEntries): Messages => {
  const written = [...entries].flatMap(([id, { text }]) =>
    text ? [[id, compileMessage(text)] as const] : [],
  );
  return { ...getNames(code), ...Object.fromEntries(written) };
};
