/**
 * Grouping and decimal marks by language. The phones' own formats differ from each other and leave out the
 * grouping of short numbers in some languages; digits, rounding and groups come from the English format.
 */
const marks: Record<string, [grouping: string, decimal: string]> = {
  da: [".", ","],
  de: [".", ","],
  es: [".", ","],
  fr: ["\u202f", ","],
  it: [".", ","],
  kk: ["\u00a0", ","],
  no: ["\u00a0", ","],
  pt: [".", ","],
  ru: ["\u00a0", ","],
  sv: ["\u00a0", ","],
  tr: [".", ","],
};

const notANumber: Record<string, string> = { kk: "сан\u00a0емес", ru: "не\u00a0число" };

/** Languages of India group by hundreds after the first thousand. */
const groupsLikeIndia = new Set(["hi", "ta"]);

const formats = new Map<string, Intl.NumberFormat>();

const englishFormat = (locale: string) => {
  const format = formats.get(locale) ?? new Intl.NumberFormat(locale, { maximumFractionDigits: 3 });
  formats.set(locale, format);
  return format;
};

export const formatNumber = (value: number, languageCode: string): string => {
  if (Number.isNaN(value)) return notANumber[languageCode] ?? "NaN";
  const english = englishFormat(groupsLikeIndia.has(languageCode) ? "en-IN" : "en-US").format(value);
  const [grouping, decimal] = marks[languageCode] ?? [",", "."];
  return english.replace(/[,.]/g, (mark) => (mark === "," ? grouping : decimal));
};
