/**
 * The languages of the app's texts, by the server's language id. Users can choose the active ones. An active language
 * also needs words for dates: import the date library's locale, and add the `seconds` that it lacks. The languages that
 * people speak are in another table: `referenceData/spokenLanguages`.
 */
import "dayjs/locale/es";
import "dayjs/locale/pt";
import "dayjs/locale/ru";
import type { Messages } from "./messages";
import * as plurals from "./pluralRules";

/**
 * The number formats and the date locales are both mapped by `iso6391code`, so of two entries with
 * the same code the later would replace the earlier there.
 */
export type InterfaceLanguage = {
  iso6391code: string;
  active: boolean;
  /** The language's code on the translation platform. */
  crowdinLocaleCode: string;
  /**
   * The date library's own name, which can differ from the code above: `nb` for `no`. The library
   * keeps its current locale when it is given a name that it has not loaded.
   */
  dateLocaleCode: string;
  /** Each catalog is a module of its own, loaded when it is first needed. */
  catalog: () => Promise<Messages>;
  /**
   * Gives the category whose case a plural message shows. `fillMessage` takes the case `other`
   * when a message lacks that category.
   */
  plurals: plurals.PluralRule;
  /** Only what differs from English. */
  numbers?: {
    /**
     * `formatNumber` replaces both English marks in a single pass, so swapped marks do not
     * collide: 1,234.5 becomes 1.234,5 in Spanish.
     */
    grouping?: string;
    decimal?: string;
    notANumber?: string;
    /** Groups of two digits above the thousands, as in 12,34,567. */
    isGroupedLikeIndia?: boolean;
  };
  /** The words for a number of seconds, as in "4 seconds ago". */
  seconds?: string | ((count: number, withoutSuffix: boolean) => string);
};

/**
 * The cast is unchecked, so a catalog file must keep its texts under `messages`. Each entry spells
 * out its import path because bundlers resolve such paths at build time.
 */
const read = async (file: Promise<object>) => ((await file) as { messages: Messages }).messages;

/**
 * The date library passes the count and whether "ago" or "in" is left out. 22 is `few` and gives
 * "22 секунды"; 5 is `many`, which the table lacks, and so gives "5 секунд".
 */
const russianSeconds = (count: number, withoutSuffix: boolean) => {
  // With "ago" or "in" the accusative is needed: "1 секунду назад", but "1 секунда" alone. The
  // other two forms serve both uses.
  const one = withoutSuffix ? "секунда" : "секунду";
  const words: Partial<Record<string, string>> = { one, few: "секунды" };
  return `${count} ${words[plurals.russian(count)] ?? "секунд"}`;
};

/**
 * The keys are the ids that the user's stored choices hold. `pickLanguage` needs key 3 as its last
 * resort, and key 0 must stay free, since a missing choice is looked up as 0.
 */
export const languageData: Readonly<Record<number, InterfaceLanguage>> = {
  2: {
    iso6391code: "hi",
    active: false,
    crowdinLocaleCode: "hi",
    dateLocaleCode: "hi",
    catalog: () => read(import("@/locale/hi/messages.json")),
    plurals: plurals.oneUpToOne,
    numbers: { isGroupedLikeIndia: true },
  },
  3: {
    iso6391code: "en",
    active: true,
    crowdinLocaleCode: "en",
    dateLocaleCode: "en",
    catalog: () => read(import("@/locale/en/messages.json")),
    plurals: plurals.oneForOne,
    seconds: "%d seconds",
  },
  7: {
    iso6391code: "ta",
    active: false,
    crowdinLocaleCode: "ta",
    dateLocaleCode: "ta",
    catalog: () => read(import("@/locale/ta/messages.json")),
    plurals: plurals.oneForOne,
    numbers: { isGroupedLikeIndia: true },
  },
  15: {
    iso6391code: "zh",
    active: false,
    crowdinLocaleCode: "zh-CN",
    dateLocaleCode: "zh-cn",
    // Without `numbers`, the English separators apply. The plural rule makes no distinctions, so a
    // count of 1 also takes the case `other`.
    catalog: () => read(import("@/locale/zh/messages.json")),
    plurals: plurals.other,
  },
  17: {
    iso6391code: "es",
    active: true,
    crowdinLocaleCode: "es-ES",
    dateLocaleCode: "es",
    // 1,000,000 is `many` here, while 1,000,001 is `other`.
    catalog: () => read(import("@/locale/es/messages.json")),
    plurals: plurals.withMillions(plurals.oneForOne),
    numbers: { grouping: ".", decimal: "," },
    seconds: "%d segundos",
  },
  19: {
    iso6391code: "pt",
    active: true,
    crowdinLocaleCode: "pt-BR",
    dateLocaleCode: "pt",
    // Unlike in Spanish, 0 and 1.5 count as `one`.
    catalog: () => read(import("@/locale/pt/messages.json")),
    plurals: plurals.withMillions(plurals.oneBelowTwo),
    numbers: { grouping: ".", decimal: "," },
    seconds: "%d segundos",
  },
  22: {
    iso6391code: "ru",
    active: true,
    crowdinLocaleCode: "ru",
    dateLocaleCode: "ru",
    // 21 is `one` like 1, 22 is `few` and 11 is `many`. The no-break space keeps a long number on
    // one line.
    catalog: () => read(import("@/locale/ru/messages.json")),
    plurals: plurals.russian,
    numbers: { grouping: "\u00a0", decimal: ",", notANumber: "не\u00a0число" },
    seconds: russianSeconds,
  },
  23: {
    iso6391code: "ja",
    active: false,
    crowdinLocaleCode: "ja",
    dateLocaleCode: "ja",
    catalog: () => read(import("@/locale/ja/messages.json")),
    plurals: plurals.other,
  },
  828: {
    iso6391code: "da",
    active: false,
    crowdinLocaleCode: "da",
    dateLocaleCode: "da",
    // A fraction such as 0.5 or 1.5 is `one`, but 0 is `other`.
    catalog: () => read(import("@/locale/da/messages.json")),
    plurals: plurals.danish,
    numbers: { grouping: ".", decimal: "," },
  },
  830: {
    iso6391code: "de",
    active: false,
    crowdinLocaleCode: "de",
    dateLocaleCode: "de",
    catalog: () => read(import("@/locale/de/messages.json")),
    plurals: plurals.oneForOne,
    numbers: { grouping: ".", decimal: "," },
  },
  846: {
    iso6391code: "fil",
    active: false,
    crowdinLocaleCode: "fil",
    dateLocaleCode: "tl-ph",
    // Whole numbers are `one` unless they end in 4, 6 or 9: 5 is `one`, 14 is `other`.
    catalog: () => read(import("@/locale/fil/messages.json")),
    plurals: plurals.filipino,
  },
  848: {
    iso6391code: "fr",
    active: false,
    crowdinLocaleCode: "fr",
    dateLocaleCode: "fr",
    catalog: () => read(import("@/locale/fr/messages.json")),
    plurals: plurals.withMillions(plurals.oneBelowTwo),
    numbers: { grouping: "\u202f", decimal: "," },
  },
  899: {
    iso6391code: "it",
    active: false,
    crowdinLocaleCode: "it",
    dateLocaleCode: "it",
    catalog: () => read(import("@/locale/it/messages.json")),
    plurals: plurals.withMillions(plurals.oneForOne),
    numbers: { grouping: ".", decimal: "," },
  },
  908: {
    iso6391code: "kk",
    active: false,
    crowdinLocaleCode: "kk",
    dateLocaleCode: "kk",
    catalog: () => read(import("@/locale/kk/messages.json")),
    plurals: plurals.oneForOne,
    numbers: { grouping: "\u00a0", decimal: ",", notANumber: "сан\u00a0емес" },
  },
  919: {
    iso6391code: "ko",
    active: false,
    crowdinLocaleCode: "ko",
    dateLocaleCode: "ko",
    catalog: () => read(import("@/locale/ko/messages.json")),
    plurals: plurals.other,
  },
  975: {
    iso6391code: "no",
    active: false,
    crowdinLocaleCode: "no",
    dateLocaleCode: "nb",
    catalog: () => read(import("@/locale/no/messages.json")),
    plurals: plurals.oneForOne,
    numbers: { grouping: "\u00a0", decimal: "," },
  },
  1037: {
    iso6391code: "sv",
    active: false,
    crowdinLocaleCode: "sv-SE",
    dateLocaleCode: "sv",
    catalog: () => read(import("@/locale/sv/messages.json")),
    plurals: plurals.oneForOne,
    numbers: { grouping: "\u00a0", decimal: "," },
  },
  1059: {
    iso6391code: "tr",
    active: false,
    crowdinLocaleCode: "tr",
    dateLocaleCode: "tr",
    catalog: () => read(import("@/locale/tr/messages.json")),
    plurals: plurals.oneForOne,
    numbers: { grouping: ".", decimal: "," },
  },
};
