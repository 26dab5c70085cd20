/*
 * Checks that the country data, the list with call codes and the emoji pictures fit together. Ids,
 * names and flags are checked for all countries, other facts by samples.
 */
import { localEmojiAssets } from "../emoji/localEmojiAssets";
import { emojiToUnifiedMap } from "../emoji/emojiCodes";
import { countryData } from "./countryData";
import { countryList } from "./countryList";

const countries = Object.values(countryData);

test("the server's ids find their countries", () => {
  // The 250 ids run from 570 to 570 + 249 = 819. Object.keys returns such keys in ascending order,
  // however the object was built.
  expect(Object.keys(countryData)).toEqual(Array.from({ length: 250 }, (_, i) => String(570 + i)));
  expect([569, 570, 819, 820].map((id) => countryData[id]?.commonName)).toEqual([
    undefined,
    "Iceland",
    "Netherlands",
    undefined,
  ]);
  expect(new Set(countries.map(({ commonName }) => commonName)).size).toBe(250);
});

test("a country has its own facts, although its lists are in different orders", () =>
  expect(countryData[572]).toMatchObject({
    cca2: "NA",
    officialName: "Republic of Namibia",
    region: "Africa",
    subregion: "Southern Africa",
    approximateLat: -22,
    approximateLong: 17,
    monetizationSegment: "T4",
  }));

test("every country's flag has a picture", () =>
  expect(countries.filter(({ flag }) => !localEmojiAssets.has(emojiToUnifiedMap.get(flag) ?? ""))).toEqual(
    [],
  ));

test("the first entry of a call code or a country is the expected one", () => {
  // Countries can share a call code, and find returns the first match, so the order of countryList
  // decides that "1" gives US.
  const byCode = (code: string) => countryList.find(({ extension }) => extension === code)?.cca2;
  expect(["1", "7", "44", "61", "590"].map(byCode)).toEqual(["US", "RU", "GB", "CX", "MF"]);
  expect(countryList.find(({ cca2 }) => cca2 === "DO")).toMatchObject({
    id: 37,
    extension: "1809",
    flag: "🇩🇴",
  });
  expect(countryList.find(({ cca2 }) => cca2 === "AQ")).toBeUndefined();
  // The numbering differs from countryData, where the Netherlands has the id 819.
  expect(countryList.get(250)).toMatchObject({ name: "Netherlands", extension: "31" });
  expect(countryList.count()).toBe(250);
});
