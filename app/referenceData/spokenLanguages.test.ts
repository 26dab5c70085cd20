/*
 * Checks the entries that are built from the rows, and that both language tables agree on ids and
 * codes.
 */
import { languageData as interfaceLanguages } from "@/translation/languages";
import { languageData } from "./spokenLanguages";

test("spoken languages are found by the server's ids", () => {
  expect(languageData[846]).toMatchObject({
    englishName: "Filipino",
    iso6391Code: "fil",
    isTranslated: false,
  });
  // The priority is the index among the always shown languages plus one, so 9 means index 8.
  expect(languageData[16]).toMatchObject({
    englishName: "Cantonese",
    iso6391Code: null,
    alwaysShownPriority: 9,
    globalSpeakers: 62967910,
    iso6393Codes: ["yue"],
  });
  // 1441 is the first id whose native name is null.
  expect(languageData[1441]).toMatchObject({ englishName: "Chin", nativeName: null });
  expect(languageData[13]).toBeUndefined();
});

test("an interface language has the same id and code in both tables", () => {
  for (const [id, { iso6391code, active }] of Object.entries(interfaceLanguages))
    expect(languageData[Number(id)]).toMatchObject({ iso6391Code: iso6391code, isTranslated: active });
});
