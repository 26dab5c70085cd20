/*
 * Lists the languages to pick from, with the top ones of the store in a section above all the
 * others. The route's `type` says whether the pick is for the primary or the secondary language. A
 * pick is combined with the current pair by `getLanguagesAfterPick`, dispatched as an update, and
 * the screen closes.
 */
import { useRoute, type RouteProp } from "@react-navigation/native";
import { useCallback, useMemo } from "react";
import type { OptionItem } from "@/components/lists/optionSections";
import { CoreSearchableOptionListScreen } from "@/componentsCore/header/CoreSearchableOptionListScreen";
import { languageData } from "@/referenceData/spokenLanguages";
import { dispatch, request } from "@/requests/request";
import { closeRoute } from "@/routes/navigationService";
import type { RootStackParams } from "@/routes/routes";
import { useTypedSelector } from "@/store/useTypedSelector";
import { dynamicTr, staticTr, t } from "@/translation/tr";
import { useChosenLanguages } from "../../languages/useChosenLanguages";
import { sortByTranslation } from "../sortByTranslation";
import { getLanguagesAfterPick } from "./getLanguagesAfterPick";

/**
 * Sorts by the translated names and not by the English ones, so the order fits what the user
 * reads.
 */
export const getSortedLanguages = () =>
  sortByTranslation(Object.values(languageData), ({ englishName }) => englishName);

export const ChooseLanguageScreen = () => {
  const { key: routeKey, params } = useRoute<RouteProp<RootStackParams, "CHOOSE_LANGUAGE">>();
  const { type } = params;
  const { primary, secondary } = useChosenLanguages();
  const topLanguages = useTypedSelector(({ entities }) => entities.languages);

  const sections = useMemo(() => {
    // The primary language is not offered as the second one. With primary 1 and type "secondary",
    // id 1 is missing from both sections. For a primary pick this is null, which equals no id, so
    // the second language stays on offer.
    const taken = type === "secondary" ? primary : null;
    // A top language is left out of the second section, so that it is not listed twice under the
    // same key.
    return [
      {
        key: "topLanguages",
        label: staticTr(t("Top Languages")),
        data: topLanguages
          .values()
          .filter(({ id }) => id !== taken)
          .map(({ id, englishName }) => ({ key: String(id), label: dynamicTr(englishName) })),
      },
      {
        key: "allLanguages",
        label: staticTr(t("All Languages")),
        data: getSortedLanguages()
          .filter(({ id }) => id !== taken && !topLanguages.has(id))
          .map(({ id, translatedName }) => ({ key: String(id), label: translatedName })),
      },
    ];
  }, [type, primary, topLanguages]);

  // The option's key is the id as a string, so it is turned back into a number. The screen closes
  // right after the dispatch and does not wait for the server.
  const choose = useCallback(
    ({ key }: OptionItem) => {
      dispatch(
        request(
          "UPDATE_LANGUAGE_PREFERENCES",
          getLanguagesAfterPick(Number(key), { type, primary, secondary }),
        ),
      );
      closeRoute(routeKey);
    },
    [type, primary, secondary, routeKey],
  );

  // Only the language of the slot being changed is marked. An empty slot gives null, so no option
  // is marked.
  const selected = type === "primary" ? primary : secondary;
  return (
    <CoreSearchableOptionListScreen
      sections={sections}
      selectedItemKey={selected ? String(selected) : null}
      onSelectItem={choose}
    />
  );
};
