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
  /** Local time of day with its offset from UTC. */
  promoteAt: string;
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
  const shownIndex = alwaysShownLanguages.indexOf(id);
  return {
    id,
    englishName,
    nativeName: id < FIRST_WITHOUT_NATIVE_NAME ? englishName : null,
    iso6391Code: iso6391Code ?? null,
    active: true,
    isTranslated: id in promotedAt,
    alwaysShownPriority: shownIndex < 0 ? null : shownIndex + 1,
    promoteAt: promotedAt[id] ?? "00:00:00+00",
  };
};

/**
 * The languages that people speak, by the server's id. The languages of the app's own texts are in another table, with
 * the same ids: `translation/languages`.
 */
export const languageData: Readonly<Record<number, LanguageEntry>> = Object.fromEntries(
  spokenLanguageRows.map((row) => [row[0], makeEntry(row)]),
);
