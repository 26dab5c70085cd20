/*
 * Loads several profiles with one query and joins their display names into one string. Null ids
 * are dropped first, and if no id is left, "SKIP" takes the place of the variables.
 */
import { useMemo } from "react";
import { createQueryHook } from "@/graphql/createQueryHook";
import { ProfilesDocument } from "@/graphql/documents.generated";

export const useProfilesQuery = createQueryHook(ProfilesDocument, {
  variables: ({ ids }: { ids: number[] }) => (ids.length > 0 ? { ids } : "SKIP"),
  data: (answer) => ({ profiles: answer?.userProfileEditables?.nodes ?? [] }),
});

/** "Ann, Bob & Cy". */
export const joinNames = (names: string[]): string =>
  [names.slice(0, -1).join(", "), names.at(-1)].filter(Boolean).join(" & ");

/** Empty until the profiles are loaded. */
export const useProfileDisplayNames = (ids: readonly (number | null)[] | null): string => {
  const { profiles } = useProfilesQuery({
    ids: (ids ?? []).filter((id) => id !== null),
    fetchPolicy: "cache-first",
  });
  // A profile without a name adds nothing, as flatMap flattens the [] away, so no gap appears
  // between the commas.
  return useMemo(() => joinNames(profiles.flatMap(({ displayName }) => displayName ?? [])), [profiles]);
};
