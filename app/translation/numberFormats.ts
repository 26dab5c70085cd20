/**
 * Formats numbers in the same way on every phone. The phones' own formats differ, so this takes the English one and
 * replaces its separators by those of the language.
 */
import { languageData } from "./languages";

const numbersOf = new Map(
  Object.values(languageData).map(({ iso6391code, numbers }) => [iso6391code, numbers]),
);

const formats = new Map<string, Intl.NumberFormat>();

const englishFormat = (locale: string) => {
  const format = formats.get(locale) ?? new Intl.NumberFormat(locale, { maximumFractionDigits: 3 });
  formats.set(locale, format);
  return format;
};

export const formatNumber = (value: number, languageCode: string): string => {
  const {
    grouping = ",",
    decimal = ".",
    notANumber = "NaN",
    isGroupedLikeIndia,
  } = numbersOf.get(languageCode) ?? {};
  if (Number.isNaN(value)) return notANumber;
  const english = englishFormat(isGroupedLikeIndia ? "en-IN" : "en-US").format(value);
  return english.replace(/[,.]/g, (mark) => (mark === "," ? grouping : decimal));
};
