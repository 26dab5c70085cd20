import { useTypedSelector } from "@/store/useTypedSelector";
import { usePrivateProfileQuery } from "../usePrivateProfileQuery";

/** After a sign-in, the profile may be loaded before the store has the user's languages. */
export const useChosenLanguages = () => {
  const userId = useTypedSelector(({ appUser }) => appUser.id);
  const { chosenPrimaryLanguage: primary, chosenSecondaryLanguage: secondary } = useTypedSelector(
    ({ persistedAcrossUpdates }) => persistedAcrossUpdates,
  );
  const { privateProfile } = usePrivateProfileQuery({ userId, fetchPolicy: "cache-first" });
  if (primary) return { primary, secondary };
  return {
    primary: privateProfile?.primaryLanguageId ?? null,
    secondary: privateProfile?.secondaryLanguageId ?? null,
  };
};
