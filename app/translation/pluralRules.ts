/**
 * Which wording goes with a number, by language, after the rules of the Unicode CLDR. They come as code
 * because the phones' script engine has none.
 */
export type PluralRule = (n: number) => string;

const isMillions = (n: number) => n !== 0 && n % 1_000_000 === 0;

const other: PluralRule = () => "other";
const oneForOne: PluralRule = (n) => (n === 1 ? "one" : "other");
const oneUpToOne: PluralRule = (n) => (n >= 0 && n <= 1 ? "one" : "other");
const oneBelowTwo: PluralRule = (n) => (n >= 0 && n < 2 ? "one" : "other");
const withMillions =
  (rule: PluralRule): PluralRule =>
  (n) =>
    isMillions(n) ? "many" : rule(n);

const russian: PluralRule = (n) => {
  if (!Number.isInteger(n)) return "other";
  const [last, lastTwo] = [n % 10, n % 100];
  if (last === 1 && lastTwo !== 11) return "one";
  return last >= 2 && last <= 4 && (lastTwo < 12 || lastTwo > 14) ? "few" : "many";
};

export const pluralRules = {
  hi: oneUpToOne,
  en: oneForOne,
  ta: oneForOne,
  zh: other,
  es: withMillions(oneForOne),
  pt: withMillions(oneBelowTwo),
  ru: russian,
  ja: other,
  da: (n) => (n > 0 && n < 2 ? "one" : "other"),
  de: oneForOne,
  fil: (n) => (/[469]$/.test(String(n)) ? "other" : "one"),
  fr: withMillions(oneBelowTwo),
  it: withMillions(oneForOne),
  kk: oneForOne,
  ko: other,
  no: oneForOne,
  sv: oneForOne,
  tr: oneForOne,
} satisfies Record<string, PluralRule>;
