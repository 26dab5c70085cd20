/*
 * Joins the user record and the editable profile into one flat object, and drops nulls from the
 * lists.
 */
import { mapGame } from "@/flows/core/games/gameRecord";
import type { PublicProfileQuery } from "@/graphql/documents.generated";
import { isNotNull } from "@/utils/isNotNull";

type User = PublicProfileQuery["userById"];
type Profile = PublicProfileQuery["userProfileEditableByUserId"];

/** The part that the user's own profile and those of others share. Undefined until the user has a name. */
export const mapProfile = (user: User | undefined, profile: Profile | undefined) => {
  // Both parts must have arrived, and an empty name counts as none.
  if (!user || !profile?.displayName) return undefined;
  // Missing interests stay null, which keeps them apart from an empty list, while a missing avatar
  // becomes an empty list.
  return {
    displayName: profile.displayName,
    aboutMe: profile.aboutMe,
    interestIds: profile.interestIds?.filter(isNotNull) ?? null,
    countryId: profile.countryId,
    primaryLanguageId: profile.primaryLanguageId,
    secondaryLanguageId: profile.secondaryLanguageId,
    userDevBadge: user.userDev?.badge ?? null,
    avatar: profile.avatar?.filter(isNotNull) ?? [],
    gamesMostPlayed: user.gamesMostPlayed.nodes.map(mapGame),
    gamesRecent: user.gamesRecent.nodes.map(mapGame),
    gamesDeveloped: user.gamesDeveloped.nodes.map(mapGame),
  };
};
