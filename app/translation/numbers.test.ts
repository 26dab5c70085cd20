import { formatNumber } from "./numberFormats";
import { pluralRules } from "./pluralRules";

const codes = Object.keys(pluralRules) as (keyof typeof pluralRules)[];
const numbers = [...Array(230).keys(), 0.4, 0.5, 1.5, 1234.5, 1000, 1e6, 1_000_001, 1_234_567.8915];

// Node carries the full Unicode data; the phones' script engine does not.
test.each(codes)("numbers and plurals in %s are those of the Unicode data", (code) => {
  const plurals = new Intl.PluralRules(code);
  const format = new Intl.NumberFormat(code, { useGrouping: "always" });
  expect(numbers.map(pluralRules[code])).toEqual(numbers.map((n) => plurals.select(n)));
  const shown = [...numbers, NaN];
  expect(shown.map((n) => formatNumber(n, code))).toEqual(shown.map((n) => format.format(n)));
});
