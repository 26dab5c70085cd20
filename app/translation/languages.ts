/**
 * The interface languages that a catalog exists for, by the server's language id. People can choose the
 * active ones. Spoken languages are another table: `referenceData/spokenLanguages`.
 */
import type { Messages } from "./messages";
import { pluralRules } from "./pluralRules";
import type { PluralRule } from "./pluralRules";

export type LanguageEntry = {
  iso6391code: string;
  active: boolean;
  /** The language's code on the translation platform. */
  crowdinLocaleCode: string;
  dateLocaleCode: string;
  /** Each catalog is a module of its own, taken up when it is first needed. */
  catalog: () => Promise<Messages>;
  plurals: PluralRule;
};

const read = (file: { messages: Messages }) => file.messages;

export const languageData: Readonly<Record<number, LanguageEntry>> = {
  2: {
    iso6391code: "hi",
    active: false,
    crowdinLocaleCode: "hi",
    dateLocaleCode: "hi",
    catalog: async () => read(require("@/locale/hi/messages.json")),
    plurals: pluralRules.hi,
  },
  3: {
    iso6391code: "en",
    active: true,
    crowdinLocaleCode: "en",
    dateLocaleCode: "en",
    catalog: async () => read(require("@/locale/en/messages.json")),
    plurals: pluralRules.en,
  },
  7: {
    iso6391code: "ta",
    active: false,
    crowdinLocaleCode: "ta",
    dateLocaleCode: "ta",
    catalog: async () => read(require("@/locale/ta/messages.json")),
    plurals: pluralRules.ta,
  },
  15: {
    iso6391code: "zh",
    active: false,
    crowdinLocaleCode: "zh-CN",
    dateLocaleCode: "zh-cn",
    catalog: async () => read(require("@/locale/zh/messages.json")),
    plurals: pluralRules.zh,
  },
  17: {
    iso6391code: "es",
    active: true,
    crowdinLocaleCode: "es-ES",
    dateLocaleCode: "es",
    catalog: async () => read(require("@/locale/es/messages.json")),
    plurals: pluralRules.es,
  },
  19: {
    iso6391code: "pt",
    active: true,
    crowdinLocaleCode: "pt-BR",
    dateLocaleCode: "pt",
    catalog: async () => read(require("@/locale/pt/messages.json")),
    plurals: pluralRules.pt,
  },
  22: {
    iso6391code: "ru",
    active: true,
    crowdinLocaleCode: "ru",
    dateLocaleCode: "ru",
    catalog: async () => read(require("@/locale/ru/messages.json")),
    plurals: pluralRules.ru,
  },
  23: {
    iso6391code: "ja",
    active: false,
    crowdinLocaleCode: "ja",
    dateLocaleCode: "ja",
    catalog: async () => read(require("@/locale/ja/messages.json")),
    plurals: pluralRules.ja,
  },
  828: {
    iso6391code: "da",
    active: false,
    crowdinLocaleCode: "da",
    dateLocaleCode: "da",
    catalog: async () => read(require("@/locale/da/messages.json")),
    plurals: pluralRules.da,
  },
  830: {
    iso6391code: "de",
    active: false,
    crowdinLocaleCode: "de",
    dateLocaleCode: "de",
    catalog: async () => read(require("@/locale/de/messages.json")),
    plurals: pluralRules.de,
  },
  846: {
    iso6391code: "fil",
    active: false,
    crowdinLocaleCode: "fil",
    dateLocaleCode: "tl-ph",
    catalog: async () => read(require("@/locale/fil/messages.json")),
    plurals: pluralRules.fil,
  },
  848: {
    iso6391code: "fr",
    active: false,
    crowdinLocaleCode: "fr",
    dateLocaleCode: "fr",
    catalog: async () => read(require("@/locale/fr/messages.json")),
    plurals: pluralRules.fr,
  },
  899: {
    iso6391code: "it",
    active: false,
    crowdinLocaleCode: "it",
    dateLocaleCode: "it",
    catalog: async () => read(require("@/locale/it/messages.json")),
    plurals: pluralRules.it,
  },
  908: {
    iso6391code: "kk",
    active: false,
    crowdinLocaleCode: "kk",
    dateLocaleCode: "kk",
    catalog: async () => read(require("@/locale/kk/messages.json")),
    plurals: pluralRules.kk,
  },
  919: {
    iso6391code: "ko",
    active: false,
    crowdinLocaleCode: "ko",
    dateLocaleCode: "ko",
    catalog: async () => read(require("@/locale/ko/messages.json")),
    plurals: pluralRules.ko,
  },
  975: {
    iso6391code: "no",
    active: false,
    crowdinLocaleCode: "no",
    dateLocaleCode: "nb",
    catalog: async () => read(require("@/locale/no/messages.json")),
    plurals: pluralRules.no,
  },
  1037: {
    iso6391code: "sv",
    active: false,
    crowdinLocaleCode: "sv-SE",
    dateLocaleCode: "sv",
    catalog: async () => read(require("@/locale/sv/messages.json")),
    plurals: pluralRules.sv,
  },
  1059: {
    iso6391code: "tr",
    active: false,
    crowdinLocaleCode: "tr",
    dateLocaleCode: "tr",
    catalog: async () => read(require("@/locale/tr/messages.json")),
    plurals: pluralRules.tr,
  },
};
