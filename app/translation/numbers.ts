import { getActiveLanguageCode } from "./activeLanguage";
import { formatNumber } from "./numberFormats";

/** The number at the start of a text, in the format of the interface language. */
export const localizeNumber = (text: string): string =>
  formatNumber(Number.parseFloat(text), getActiveLanguageCode());
