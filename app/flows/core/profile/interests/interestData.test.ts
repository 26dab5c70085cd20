/*
 * Tests the catalogue of interests, its search, its two sort orders and the random number
 * generator. A fixed device id and two small languages take the place of the real ones, so the
 * results do not depend on the machine. The catalogue is tied to the active language, which is why
 * the tests switch languages and return to English after each one.
 */
import { getDeviceId } from "@/platform/getDeviceId";
import { activateLanguage, addLanguage } from "@/translation/activeLanguage";
import { interestShelves } from "./interestLists";
import { getInterestData, sortInterests } from "./interestData";
import { randomNumberGenerator } from "./randomNumberGenerator";

// A mock function and not a plain one, so that a test can later pretend to run on another phone.
jest.mock("@/platform/getDeviceId", () => ({ getDeviceId: jest.fn(() => "a phone") }));

addLanguage({ code: "en", messages: {}, plurals: () => "other" });
// One translated text is enough to show whether the texts and the search follow the language.
addLanguage({ code: "es", messages: { "Apple Pie": "Pastel de manzana" }, plurals: () => "other" });
afterEach(() => activateLanguage("en"));

/** Switches to another language first, because the catalogue is built again only when the language changes. */
const rebuild = (language: "en" | "es") => {
  // For "en" this goes to Spanish, builds, returns to English and builds again. The call in
  // between matters, because the catalogue is only built when asked for.
  activateLanguage(language === "en" ? "es" : "en");
  getInterestData();
  activateLanguage(language);
  return getInterestData();
};

it("keeps the ids of interests, which profiles store, and texts that end in a blank", () => {
  const { byId } = getInterestData();
  const ids = [1, 16, 58, 149, 240, 276, 280];
  expect(ids.map((id) => [byId[id]?.finalText, byId[id]?.popularity])).toEqual([
    ["3D Modeling", 2053],
    ["Board Games", 2757],
    ["Gaming", 8314],
    ["Apple Pie", 310],
    ["Asian Noodles ", 0],
    ["Tuna ", 0],
    ["Acarajé", 31],
  ]);
  // byId can hold an id only once, so two texts that shared an id would make the count of keys
  // smaller than the sum.
  expect(interestShelves.reduce((sum, { texts }) => sum + texts.length, 0)).toBe(Object.keys(byId).length);
});

it("lists popular interests first, and the others in an order that differs between phones", () => {
  const first = rebuild("en").orderedIds;
  // On the same phone the order stays the same in another language, so it must not depend on the
  // translated texts.
  expect(rebuild("es").orderedIds).toEqual(first);
  jest.mocked(getDeviceId).mockReturnValue("another phone");
  const { orderedIds, byId } = rebuild("en");
  const isPopular = (id: number) => byId[id]!.popularity > 0;
  // The index of the first interest without popularity. What stands before it must be equal on
  // both phones, and only the rest may differ.
  const split = orderedIds.findIndex((id) => !isPopular(id));
  expect(orderedIds.slice(split).some(isPopular)).toBe(false);
  expect(orderedIds.slice(0, split)).toEqual(first.slice(0, split));
  expect(orderedIds).not.toEqual(first);
  // Sorting without a comparator compares the ids as strings. That is enough here, as both sides
  // are sorted alike and only need to hold the same ids.
  expect(orderedIds.toSorted()).toEqual(first.toSorted());
});

it("translates all interests but names, and finds words by their beginnings", () => {
  const find = (query: string) => {
    const { byId, searchIndex } = getInterestData();
    return searchIndex.search(query).map((id) => byId[id]!.finalText);
  };
  expect(find("board")).toContain("Board Games");
  // "oard" is inside "Board" but does not begin a word, so it must not match.
  expect(find("oard")).not.toContain("Board Games");
  activateLanguage("es");
  expect(find("manzana")).toEqual(["Pastel de manzana"]);
  expect(find("minecraft")).toEqual(["Minecraft"]);
});

it("sorts a profile's interests by category, then by text", () => {
  const chips = [
    { category: "FOOD", finalText: "Arepas" },
    { category: "CELEBRITIES", finalText: "Zendaya" },
    { category: "ACTIVITIES", finalText: "Éclair" },
    { category: "ACTIVITIES", finalText: "Zoo" },
  ] as const;
  // The category counts before the text, so "Arepas" comes last although it is first by alphabet.
  // "Zoo" precedes "Éclair" because É has a higher character code than Z, which a sort by the
  // rules of a language would not give.
  expect(chips.toSorted(sortInterests).map(({ finalText }) => finalText)).toEqual([
    "Zoo",
    "Éclair",
    "Zendaya",
    "Arepas",
  ]);
});

it("draws the same numbers from the same seed on every platform", () => {
  const next = randomNumberGenerator("abc");
  // The numbers are compared exactly, so even a small change in the arithmetic of the generator
  // fails here.
  expect([next(), next(), next()]).toEqual([0.8865935776848346, 0.5006652397569269, 0.13492729025892913]);
});
