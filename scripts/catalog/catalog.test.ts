/*
 * Compares the texts that `collectTexts` finds in the project with the shipped English catalog,
 * and tries `findMarkedTexts` on a small source that has both good and faulty calls.
 */
import { messages } from "@/locale/en/messages.json";
import { collectTexts } from "./collectTexts";
import { findMarkedTexts } from "./markedTexts";

test("every text of the app is in the English catalog; if not, run `npm run catalog`", () => {
  const { ids, faults } = collectTexts();
  expect(faults).toEqual([]);
  expect(ids.filter((id) => !Object.hasOwn(messages, id))).toEqual([]);
  expect(ids.filter((id) => /\s{2}|\n/.test(id))).toEqual([]);
});

test("finds the marked texts, and reports those that cannot be translated", () => {
  const source = `
    import { msg, t as translate } from "@/translation/tr";
    translate("Hello {0}", { 0: name });
    translate(isNew ? "New" : \`Old\`);
    const title = msg("Too loud");
    translate(title);
    other.t("No text of ours"); t("Neither");
    translate("Bye {name}", { other });
    translate(\`Hi \${name}\`);
  `;
  expect(findMarkedTexts(source, "a.ts")).toEqual({
    ids: ["Hello {0}", "New", "Old", "Too loud"],
    faults: [expect.stringMatching(/^a\.ts:8: .*name/), expect.stringMatching(/^a\.ts:9: /)],
  });
});
