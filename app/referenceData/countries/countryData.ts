import { countryFacts } from "./countryFacts";
import { countryRows, infobipCountries, marketTiers } from "./countryRows";

export type Country = {
  id: number;
  cca2: string;
  /** In English. Also the message id of the translated name. */
  commonName: string;
  officialName: string;
  flag: string;
  callCodes: readonly number[];
  region: string;
  subregion: string;
  population: number | null;
  approximateLat: number;
  approximateLong: number;
  /** How likely two inhabitants have different mother tongues, from 0 to 1. No public figures are at hand. */
  languageDiversity: number | null;
  /** From 0 to 1. */
  literacyRate: number | null;
  monetizationSegment: "T1" | "T2" | "T3" | "T4";
  phoneVerificationProvider: "AUTHY" | "INFOBIP";
  createdAt: string;
  updatedAt: string;
};

const FIRST_ID = 570;

/** A flag emoji is the country's two letters, written as regional indicator symbols. */
const getFlag = (cca2: string) =>
  Array.from(cca2, (letter) => String.fromCodePoint(0x1f1e6 + letter.charCodeAt(0) - 65)).join("");

const getMarketTier = (cca2: string) =>
  (["T1", "T2", "T3"] as const).find((tier) => marketTiers[tier].includes(cca2)) ?? "T4";

const countries = countryRows.map(([cca2, commonName, callCodes], index): Country => {
  const [officialName, region, subregion, approximateLat, approximateLong, population, literacyRate] =
    countryFacts[cca2]!;
  return {
    id: FIRST_ID + index,
    cca2,
    commonName,
    officialName,
    flag: getFlag(cca2),
    callCodes,
    region,
    subregion,
    population,
    approximateLat,
    approximateLong,
    languageDiversity: null,
    literacyRate,
    monetizationSegment: getMarketTier(cca2),
    phoneVerificationProvider: infobipCountries.includes(cca2) ? "INFOBIP" : "AUTHY",
    createdAt: "2019-09-23T23:32:02.135Z",
    updatedAt: cca2 === "BQ" ? "2024-07-29T09:50:18.755Z" : "2024-07-25T12:43:50.809Z",
  };
});

/** By the server's country id, in ascending order. */
export const countryData: Readonly<Record<number, Country>> = Object.fromEntries(
  countries.map((country) => [country.id, country]),
);
