import { useEffect, useState } from "react";
import { useTypedSelector } from "@/store/useTypedSelector";
import { getActiveLanguageCode } from "@/translation/activeLanguage";
import { translationLanguageSelector } from "@/translation/languageChoice";
import { setLanguage } from "@/translation/setLanguage";

/** The language that texts are drawn in: the chosen one as soon as its catalog is there. Null until the first is. */
export const useShownLanguage = (): string | null => {
  const wanted = useTypedSelector(translationLanguageSelector);
  const [shown, setShown] = useState<string | null>(null);

  useEffect(() => {
    let isOutdated = false;
    const show = () => {
      if (!isOutdated) setShown(getActiveLanguageCode());
    };
    // A language that cannot be loaded leaves the one before.
    setLanguage(wanted).then(show, show);
    return () => {
      isOutdated = true;
    };
  }, [wanted]);

  return shown;
};
