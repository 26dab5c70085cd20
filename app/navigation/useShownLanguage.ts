import { useEffect, useState } from "react";
import { useTypedSelector } from "@/store/useTypedSelector";
import { getActiveLanguageCode } from "@/translation/activeLanguage";
import { translationLanguageSelector } from "@/translation/languageChoice";
import { setLanguage } from "@/translation/setLanguage";

/** The language of the texts on the screen: the chosen one once its catalog has loaded. Null until the first has. */
export const useShownLanguage = (): string | null => {
  const wanted = useTypedSelector(translationLanguageSelector);
  const [shown, setShown] = useState<string | null>(null);

  useEffect(() => {
    let isOutdated = false;
    const show = () => {
      if (!isOutdated) setShown(getActiveLanguageCode());
    };
    // If the language cannot be loaded, the previous one stays.
    setLanguage(wanted).then(show, show);
    return () => {
      isOutdated = true;
    };
  }, [wanted]);

  return shown;
};
