import { alwaysShownLanguages, spokenLanguageRows } from "./spokenLanguageRows";

export type LanguageEntry = {
  id: number;
  /** Also the message id of the translated name. */
  englishName: string;
  nativeName: string | null;
  iso6391Code: string | null;
  active: boolean;
  /** Whether users can choose it for the app's own texts. */
  isTranslated: boolean;
  alwaysShownPriority: number | null;
  /** Like the codes, only known for the languages that are always shown. */
  globalSpeakers: number | null;
  iso6393Codes: readonly string[] | null;
  iso639Codes: readonly string[] | null;
  /** Local time of day with its offset from UTC. */
  promoteAt: string;
  createdAt: string;
  updatedAt: string;
};

const promotedAt: Readonly<Record<number, string>> = {
  3: "17:00:00-05",
  17: "17:00:00-06",
  19: "17:00:00-03",
  22: "17:00:00+03",
};

/** The server has no native names for languages from this id on. */
const FIRST_WITHOUT_NATIVE_NAME = 1441;

const makeEntry = ([id, englishName, iso6391Code]: (typeof spokenLanguageRows)[number]): LanguageEntry => {
  const shownIndex = alwaysShownLanguages.findIndex(([shownId]) => shownId === id);
  const [, globalSpeakers = null, codes] = alwaysShownLanguages[shownIndex] ?? [];
  const iso6393Codes = codes?.split(" ") ?? null;
  return {
    id,
    englishName,
    nativeName: id < FIRST_WITHOUT_NATIVE_NAME ? englishName : null,
    iso6391Code: iso6391Code ?? null,
    active: true,
    isTranslated: id in promotedAt,
    alwaysShownPriority: shownIndex < 0 ? null : shownIndex + 1,
    globalSpeakers,
    iso6393Codes,
    iso639Codes: iso6393Codes,
    promoteAt: promotedAt[id] ?? "00:00:00+00",
    createdAt: "2019-02-10T00:55:06.589Z",
    updatedAt: "2019-02-10T00:55:06.589Z",
  };
};

/**
 * The languages that people speak, by the server's id. The languages of the app's own texts are in another table, with
 * the same ids: `translation/languages`.
 */
export const languageData: Readonly<Record<number, LanguageEntry>> = Object.fromEntries(
  spokenLanguageRows.map((row) => [row[0], makeEntry(row)]),
);
