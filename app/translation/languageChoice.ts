/** The language that the user of this phone reads the interface in. */
import dayjs from "dayjs";
import { getPreferredLocales } from "@/platform/deviceFacts";
import { languageData } from "./languages";
import { pickLanguage } from "./pickLanguage";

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

const setTimeLocale = (code: string) => dayjs.locale(dateLocaleCodes[code]);

let last: { primary: number | null; secondary: number | null; code: string } | undefined;

/** Also sets the language of dates. The texts follow when the router passes the result to `setLanguage`. */
export const translationLanguageSelector = (state: ChosenLanguages): string => {
  const primary = getPrimaryLanguageId(state);
  const secondary = getSecondaryLanguageId(state);
  if (last?.primary !== primary || last.secondary !== secondary) {
    const { iso6391code } = pickLanguage({ primary, secondary, getDeviceCode: getPreferredDeviceLanguage });
    last = { primary, secondary, code: iso6391code };
    setTimeLocale(last.code);
  }
  return last.code;
};
