/** Finds the language for the app's texts, from the user's choices and the phone's settings. */
import dayjs from "dayjs";
import { getPreferredLocales } from "@/platform/deviceFacts";
import { languageData } from "./languages";
import { pickLanguage } from "./pickLanguage";

const languages = Object.entries(languageData);

export const supportedTranslatedLanguages: Readonly<Record<number, string>> = Object.fromEntries(
  languages.filter(([, { active }]) => active).map(([id, { iso6391code }]) => [id, iso6391code]),
);

/**
 * Covers the inactive languages too, unlike the table above.
 */
export const dateLocaleCodes: Readonly<Record<string, string>> = Object.fromEntries(
  languages.map(([, { iso6391code, dateLocaleCode }]) => [iso6391code, dateLocaleCode]),
);

export const getPreferredDeviceLanguage = (): string | null => {
  try {
    // Only the first preference counts: a phone set to French, then Spanish, gets English, because
    // French is inactive.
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

/**
 * The choices and the result of the last call. A change of the phone's language alone does not
 * alter the choices, so it takes effect only after one of them changes or the app restarts.
 */
let last: { primary: number | null; secondary: number | null; code: string } | undefined;

/** Also sets the language of dates. For texts, the router passes the result to `setLanguage`. */
export const translationLanguageSelector = (state: ChosenLanguages): string => {
  const primary = getPrimaryLanguageId(state);
  const secondary = getSecondaryLanguageId(state);
  // On the first call `last` is undefined, which differs from null as well, so the right-hand side
  // runs only when `last` is set.
  if (last?.primary !== primary || last.secondary !== secondary) {
    const { iso6391code } = pickLanguage({ primary, secondary, getDeviceCode: getPreferredDeviceLanguage });
    last = { primary, secondary, code: iso6391code };
    setTimeLocale(last.code);
  }
  return last.code;
};
