import { useTypedSelector } from "@/store/useTypedSelector";
import { usePrivateProfileQuery } from "../usePrivateProfileQuery";

/** A new account's first language comes from its phone: the server knows it before the store does. */
export const useChosenLanguages = () => {
  const userId = useTypedSelector(({ appUser }) => appUser.id);
  const { chosenPrimaryLanguage, chosenSecondaryLanguage } = useTypedSelector(
    ({ persistedAcrossUpdates }) => persistedAcrossUpdates,
  );
  const { privateProfile } = usePrivateProfileQuery({ userId, fetchPolicy: "cache-first" });
  return {
    primary: chosenPrimaryLanguage ?? privateProfile?.primaryLanguageId ?? null,
    secondary: chosenSecondaryLanguage,
  };
};
