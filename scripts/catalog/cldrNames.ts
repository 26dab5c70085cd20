/** Names of languages, countries and regions in every language, from the Unicode CLDR. */
import { countryData } from "@/referenceData/countries/countryData";
import { languageData as spokenLanguages } from "@/referenceData/spokenLanguages";

type Names = Record<string, string>;

const readNames = (code: string, kind: "languages" | "territories"): Names => {
  const { main } = require(`cldr-localenames-full/main/${code}/${kind}.json`);
  return main[code].localeDisplayNames[kind];
};

const regionCodes: Readonly<Names> = {
  Africa: "002",
  Americas: "019",
  Antarctic: "AQ",
  Asia: "142",
  Europe: "150",
  Oceania: "009",
  "Australia and New Zealand": "053",
  Caribbean: "029",
  "Central America": "013",
  "Central Asia": "143",
  "Eastern Africa": "014",
  "Eastern Asia": "030",
  "Eastern Europe": "151",
  Melanesia: "054",
  "Middle Africa": "017",
  "North America": "003",
  "Northern Africa": "015",
  "Northern Europe": "154",
  Polynesia: "061",
  "South America": "005",
  "South-Eastern Asia": "035",
  "Southern Africa": "018",
  "Southern Asia": "034",
  "Southern Europe": "039",
  "Western Africa": "011",
  "Western Asia": "145",
  "Western Europe": "155",
};

/** Languages that have another English name in the CLDR. */
const languageCodes: Readonly<Names> = {
  Aceh: "ace",
  Acholi: "ach",
  Dangme: "ada",
  Bali: "ban",
  Balochi: "bal",
  "Batak Toba": "bbc",
  Bedawiyet: "bej",
  Bugis: "bug",
  "Chinese (Hakka)": "hak",
  "Chinese (Xiang)": "hsn",
  Crioulo: "kea",
  Ekegusii: "guz",
  Guaraní: "gn",
  Hakka: "hak",
  "Hmong Daw": "hmn",
  Ilocano: "ilo",
  Jula: "dyu",
  Kimîîru: "mer",
  Koongo: "kg",
  Kurux: "kru",
  "Luba-Kasai": "lua",
  Maasai: "mas",
  Madura: "mad",
  Mandinka: "man",
  Meitei: "mni",
  "Min Nan": "nan",
  Mòoré: "mos",
  Nyankore: "nyn",
  Pampangan: "pam",
  "K’iche’": "quc",
  Romani: "rom",
  Santhali: "sat",
  "Serer-Sine": "srr",
  Tamazight: "tzm",
  Tarifit: "rif",
  Themne: "tem",
  Tigré: "tig",
  "Waray-Waray": "war",
  Zazaki: "zza",
};

const english = new Map(
  Object.entries(readNames("en", "languages"))
    .filter(([code]) => !code.includes("-alt-"))
    .map(([code, name]) => [name, code]),
);

/** Some languages write these names in lower case, but the app shows them alone or at the start of a line. */
const capitalize = (name: string, code: string) => name.charAt(0).toLocaleUpperCase(code) + name.slice(1);

/** The keys are the English names, which are the message ids. A country wins over a language with the same name. */
export const getCldrNames = (code: string): Names => {
  const languages = readNames(code, "languages");
  const territories = readNames(code, "territories");
  const named = [
    ...Object.values(spokenLanguages).map(({ englishName, iso6391Code }) => [
      englishName,
      languages[languageCodes[englishName] ?? iso6391Code ?? english.get(englishName) ?? ""],
    ]),
    ...Object.entries(regionCodes).map(([name, region]) => [name, territories[region]]),
    ...Object.values(countryData).map(({ commonName, cca2 }) => [commonName, territories[cca2]]),
  ] as [string, string | undefined][];
  return Object.fromEntries(named.flatMap(([id, name]) => (name ? [[id, capitalize(name, code)]] : [])));
};
