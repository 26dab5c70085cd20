/** Which language the interface speaks: a chosen one that the app has, else the device's, else English. */
import dayjs from "dayjs";
import { getPreferredLocales } from "@/platform/deviceFacts";
import { languageData } from "./languages";

const languages = Object.entries(languageData);

/** The languages that people can choose for the interface. */
export const supportedTranslatedLanguages: Readonly<Record<number, string>> = Object.fromEntries(
  languages.filter(([, { active }]) => active).map(([id, { iso6391code }]) => [id, iso6391code]),
);

export const dateLocaleCodes: Readonly<Record<string, string>> = Object.fromEntries(
  languages.map(([, { iso6391code, dateLocaleCode }]) => [iso6391code, dateLocaleCode]),
);

export const getPreferredDeviceLanguage = (): string | null => {
  try {
    return getPreferredLocales()[0]?.languageCode ?? null;
  } catch {
    return null;
  }
};

type ChosenLanguages = {
  persistedAcrossUpdates: { chosenPrimaryLanguage: number | null; chosenSecondaryLanguage: number | null };
};

export const getPrimaryLanguageId = (state: ChosenLanguages) =>
  state.persistedAcrossUpdates.chosenPrimaryLanguage;

export const getSecondaryLanguageId = (state: ChosenLanguages) =>
  state.persistedAcrossUpdates.chosenSecondaryLanguage;

const getDeviceCode = () => {
  const deviceLanguage = getPreferredDeviceLanguage();
  return Object.values(supportedTranslatedLanguages).find((code) => code === deviceLanguage);
};

const chooseLanguage = (primary: number | null, secondary: number | null): string =>
  supportedTranslatedLanguages[primary ?? 0] ??
  supportedTranslatedLanguages[secondary ?? 0] ??
  getDeviceCode() ??
  "en";

const setTimeLocale = (code: string) => dayjs.locale(dateLocaleCodes[code]);

let last: { primary: number | null; secondary: number | null; code: string } | undefined;

/** Dates follow at once; the router hands the language itself to `setLanguage`. */
export const translationLanguageSelector = (state: ChosenLanguages): string => {
  const primary = getPrimaryLanguageId(state);
  const secondary = getSecondaryLanguageId(state);
  if (last?.primary !== primary || last.secondary !== secondary) {
    last = { primary, secondary, code: chooseLanguage(primary, secondary) };
    setTimeLocale(last.code);
  }
  return last.code;
};
