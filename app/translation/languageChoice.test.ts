/*
 * Checks the order in which a language is picked: first choice, second choice, device, English.
 * The selector's memory of its last call outlives each test, so consecutive calls need different
 * choices to reach the device's language again.
 */
import dayjs from "dayjs";
import { getPreferredLocales } from "@/platform/deviceFacts";
import { dateLocaleCodes, translationLanguageSelector } from "./languageChoice";

jest.mock("@/platform/deviceFacts", () => ({ getPreferredLocales: jest.fn() }));

const locales = jest.mocked(getPreferredLocales);

const choose = (chosenPrimaryLanguage: number | null, chosenSecondaryLanguage: number | null) =>
  translationLanguageSelector({ persistedAcrossUpdates: { chosenPrimaryLanguage, chosenSecondaryLanguage } });

const setDeviceLanguage = (languageCode: string | null) =>
  locales.mockReturnValue(
    languageCode ? [{ languageTag: languageCode, languageCode, regionCode: null }] : [],
  );

// 23 is in the table but inactive and 4 is absent, so both are passed over.
test.each([
  [17, 19, "ru", "es"],
  [23, 19, "en", "pt"],
  [null, null, "pt", "pt"],
  [23, null, "fr", "en"],
  [null, null, null, "en"],
  [4, null, "ru", "ru"],
])("chosen %p and %p on a device in %p: the interface speaks %s", (primary, secondary, device, code) => {
  setDeviceLanguage(device);
  expect(choose(primary, secondary)).toBe(code);
  expect(dayjs.locale()).toBe(code);
});

test("reads the device's language only when a choice changes, and copes with a failure", () => {
  setDeviceLanguage("es");
  expect(choose(null, 5)).toBe("es");
  setDeviceLanguage("ru");
  // Still Spanish: the choices are the same, so the device is not asked.
  expect(choose(null, 5)).toBe("es");
  locales.mockImplementation(() => {
    throw new Error("no locales");
  });
  // The new first choice forces a fresh lookup, whose error counts as no device language.
  expect(choose(5, 5)).toBe("en");
});

test("dates have a locale for every catalog", () =>
  expect(dateLocaleCodes).toMatchObject({ zh: "zh-cn", fil: "tl-ph", no: "nb", es: "es" }));
