/*
 * Lets the user pick a country from a searchable list and saves the choice. Countries become
 * options whose key is the id as text; the same form marks the current country and is turned back
 * into a number for the mutation. A tap starts the mutation and closes the screen without waiting
 * for the result.
 */
import { useRoute } from "@react-navigation/native";
import { useCallback, useState } from "react";
import { CoreGroupAvatar } from "@/components/avatar/CoreGroupAvatar";
import type { OptionItem } from "@/components/lists/optionSections";
import { rel } from "@/components/tokens/sizes";
import { CoreSearchableOptionListScreen } from "@/componentsCore/header/CoreSearchableOptionListScreen";
import { countryData } from "@/referenceData/countries/countryData";
import { closeRoute } from "@/routes/navigationService";
import { useTypedSelector } from "@/store/useTypedSelector";
import { useValueRef } from "@/utils/useValueRef";
import { usePrivateProfileQuery } from "../../usePrivateProfileQuery";
import { sortByTranslation } from "../sortByTranslation";
import { useChangeCountryMutation } from "./useChangeCountryMutation";

export const getSortedCountries = () =>
  sortByTranslation(Object.values(countryData), ({ commonName }) => commonName);

const createSections = () => [
  {
    key: "countries",
    data: getSortedCountries().map(({ id, translatedName, flag }) => ({
      key: String(id),
      label: translatedName,
      art: <CoreGroupAvatar emoji={flag} size={rel(40)} noBackground useLocalEmojiAssets />,
    })),
  },
];

export const ChangeCountryScreen = () => {
  const { key: routeKey } = useRoute();
  const userId = useTypedSelector(({ appUser }) => appUser.id);
  const { privateProfile } = usePrivateProfileQuery({ userId, fetchPolicy: "cache-first" });
  // Passing the function itself makes React build and sort the list once per mount, and not on
  // each render.
  const [sections] = useState(createSections);
  // The ref gives choose the current mutation without listing it as a dependency, so a new
  // mutation object does not change the callback handed to the list.
  const latest = useValueRef(useChangeCountryMutation());
  const choose = useCallback(
    ({ key }: OptionItem) => {
      void latest.current.changeCountry(Number(key));
      // Closes by this screen's own key, so the call names this route and not simply the topmost
      // one.
      closeRoute(routeKey);
    },
    [latest, routeKey],
  );
  // Stays undefined until the profile is there; the list then gets null and marks nothing.
  const countryId = privateProfile?.countryId;
  return (
    <CoreSearchableOptionListScreen
      sections={sections}
      selectedItemKey={countryId ? String(countryId) : null}
      onSelectItem={choose}
    />
  );
};
