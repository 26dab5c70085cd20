/*
 * Checks the translated catalogs on disk, then the rules behind them with fixed examples. For each
 * language, the entries of `messages.po` go through `findFault` and are compiled again to be
 * compared with the shipped `messages.json`. The remaining tests pin down the wording of faults,
 * the plural forms and the round trip through the PO format.
 */
import type { Messages } from "@/translation/messages";
import { oneForOne, russian } from "@/translation/pluralRules";
import { collectTexts } from "./collectTexts";
import { findFault } from "./findFaults";
import { readPo, writePo } from "./po";
import { compileTranslations, getIdsToWrite, readTranslations, translatedLanguages } from "./translations";

/**
 * Scans the sources once, while the tests are being set up, and every language shares the result.
 */
const { ids, marked } = collectTexts();

describe.each(translatedLanguages)("$iso6391code", (language) => {
  const { iso6391code: code, plurals } = language;
  const entries = readTranslations(code);

  // A language that the app does not offer yet may lack texts, which are then shown in English.
  const untranslated = language.active ? "is not translated: run `npm run catalog`, then write it" : null;

  test("has no faulty translations, and is complete if users can choose the language", () => {
    // Goes by the wanted ids and not by the entries, so a text without an entry is noticed as
    // well. A missing entry and an empty text are treated alike.
    const faults = getIdsToWrite(language, { marked, all: ids }).flatMap((id) => {
      const entry = entries.get(id);
      const fault = entry?.text ? findFault(id, entry, plurals) : untranslated;
      return fault ? [`"${id}" ${fault}`] : [];
    });
    expect(faults).toEqual([]);
  });

  test("has an up-to-date `messages.json`; if not, run `npm run catalog`", async () => {
    const shipped: Messages = await language.catalog();
    // Fails when `messages.po` was edited without compiling it again, or when the names from the
    // CLDR have changed since.
    expect(shipped).toEqual(compileTranslations(code, entries));
  });
});

const gems = "{amount, plural, one {# gem} other {# gems}}";

// Null in the last column means that the translation is accepted.
test.each([
  ["Play {0} on {1}", "{1}: juega a {0}", null],
  ["Play {0} on {1}", "Juega a {0}", "has the places 0 in place of 0,1"],
  ["Hi {name}", "Hola {nombre}", "has the places nombre in place of name"],
  ["Games", "Juegos}", "has a brace that belongs to no place"],
  [gems, "{amount, plural, one {# gema} other {# gemas}}", null],
  [gems, "{amount} gemas", "has the places amount in place of amount, plural"],
  ["Games", "Games", 'is still English; if it is meant, say "# as in English"'],
  ["{0} 💎", "{0} 💎", null],
  ["Games", "Juegos\n", "breaks the line"],
  ["Games", "Juegos ", "begins or ends with other blanks"],
])("%j as %j: %s", (id, text, fault) => expect(findFault(id, { text }, oneForOne)).toBe(fault));

// In Russian, 21 has the same plural form as 1.
test.each([
  [gems, "one {# гем} many {# гемов} other {# гема}", 'lacks the case "few"'],
  [gems, "one {Гем} few {# гема} many {# гемов} other {# гема}", 'lacks the number in the case "one"'],
  [
    "{amount, plural, one {{name} joined} other {{name} and # more joined}}",
    "one {{name} и ещё #} few {Ещё #} many {{name} и ещё #} other {{name} и ещё #}",
    'has other places in the case "few"',
  ],
])("plural forms must be complete, with all placeholders: %#", (id, cases, fault) =>
  expect(findFault(id, { text: `{amount, plural, ${cases}}` }, russian)).toBe(fault),
);

// Quotes and backslashes must survive the escaping. `isAsInEnglish: false` is spelled out because
// `readPo` sets it on each entry, and `toEqual` tells false from undefined. The heading has an
// empty id, so it does not come back as an entry.
test("a catalog can be written and read again, and texts may have several lines in it", () => {
  const entries = new Map([
    ['Say "hi" \\o/', { text: "Di «hola»", isAsInEnglish: false }],
    ["SMS", { text: "SMS", isAsInEnglish: true }],
  ]);
  expect(readPo(writePo("es", entries))).toEqual(entries);
  // The quoted pieces are joined as they are, so the space in "Good game" has to come from the
  // first piece.
  expect(readPo('msgid ""\n"Good "\n"game"\nmsgstr "Buena "\n"partida"').get("Good game")?.text).toBe(
    "Buena partida",
  );
});
