import { languageData } from "./languages";
import { formatNumber } from "./numberFormats";

const languages = Object.values(languageData).map(
  ({ iso6391code, plurals }) => [iso6391code, plurals] as const,
);
const numbers = [...Array(230).keys(), 0.4, 0.5, 1.5, 1234.5, 1000, 1e6, 1_000_001, 1_234_567.8915];

// Node.js has the full Unicode data to compare with. The phones' script engine lacks it.
test.each(languages)("numbers and plurals in %s are those of the Unicode data", (code, rule) => {
  const plurals = new Intl.PluralRules(code);
  const format = new Intl.NumberFormat(code, { useGrouping: "always" });
  expect(numbers.map(rule)).toEqual(numbers.map((n) => plurals.select(n)));
  const shown = [...numbers, NaN];
  expect(shown.map((n) => formatNumber(n, code))).toEqual(shown.map((n) => format.format(n)));
});
