/** What the phone's settings say about its user: country and language. */
import { countryData } from "../../app/referenceData/countries/countryData";
import { languageData } from "../../app/referenceData/spokenLanguages";
import type { Device, User } from "../state/model";

/** Offered languages, the most spoken ones first. */
export const languages = Object.values(languageData)
  .filter(({ active }) => active)
  .toSorted(
    (a, b) => (a.alwaysShownPriority ?? Infinity) - (b.alwaysShownPriority ?? Infinity) || a.id - b.id,
  );

/** Fills in country and language from the phone, unless the user already has them. */
export const guessFromPhone = (
  user: Pick<User, "countryId" | "primaryLanguageId">,
  { country, languageCode }: Pick<Device, "country" | "languageCode">,
) => {
  if (country) user.countryId ??= Object.values(countryData).find(({ cca2 }) => cca2 === country)?.id ?? null;
  // Some languages in the list have no code, and must not match a phone without one.
  if (languageCode)
    user.primaryLanguageId ??= languages.find(({ iso6391Code }) => iso6391Code === languageCode)?.id ?? null;
};
