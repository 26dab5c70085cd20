/** Returns the plural category of a number, by the rules of the Unicode CLDR. The phones' script engine has none. */
export type PluralRule = (n: number) => string;

const isMillions = (n: number) => n !== 0 && n % 1_000_000 === 0;

export const other: PluralRule = () => "other";
export const oneForOne: PluralRule = (n) => (n === 1 ? "one" : "other");
export const oneUpToOne: PluralRule = (n) => (n >= 0 && n <= 1 ? "one" : "other");
export const oneBelowTwo: PluralRule = (n) => (n >= 0 && n < 2 ? "one" : "other");
export const withMillions =
  (rule: PluralRule): PluralRule =>
  (n) =>
    isMillions(n) ? "many" : rule(n);

export const russian: PluralRule = (n) => {
  if (!Number.isInteger(n)) return "other";
  const [last, lastTwo] = [n % 10, n % 100];
  if (last === 1 && lastTwo !== 11) return "one";
  return last >= 2 && last <= 4 && (lastTwo < 12 || lastTwo > 14) ? "few" : "many";
};

export const danish: PluralRule = (n) => (n > 0 && n < 2 ? "one" : "other");
export const filipino: PluralRule = (n) => (/[469]$/.test(String(n)) ? "other" : "one");
