/** Texts that come from data, not from the code of screens. */
import { interestShelves } from "@/flows/core/profile/interests/interestLists";
import { countryData } from "@/referenceData/countries/countryData";
import { reportReasons } from "@/referenceData/reportReasons";
import { languageData } from "@/referenceData/spokenLanguages";
import { cannedMsgs } from "../../backend/messages/cannedMsgs";

/**
 * May hold duplicates, since countries share regions; `collectTexts` removes them and sorts. The
 * names of languages, countries and regions are also keys in `getCldrNames`, so translators are
 * not asked for those that it can supply.
 */
export const referenceTexts: readonly string[] = [
  ...Object.values(languageData).map(({ englishName }) => englishName),
  ...Object.values(countryData).flatMap(({ commonName, region, subregion }) => [
    commonName,
    region,
    subregion,
  ]),
  ...reportReasons.map(({ title }) => title),
  ...interestShelves.flatMap(({ texts, isTranslated }) => (isTranslated ? texts : [])),
  ...cannedMsgs.flatMap(({ type, text }) => (type === "TEXT" ? text : [])),
];
