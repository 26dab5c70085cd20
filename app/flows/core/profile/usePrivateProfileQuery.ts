import { mapProfile } from "@/flows/core/friends/mapProfile";
import { createQueryHook } from "@/graphql/createQueryHook";
import { PrivateProfileDocument, type PrivateProfileQuery } from "@/graphql/documents.generated";

const toDate = (text: string | null) => (text ? new Date(text) : null);

const mapPrivateProfile = (answer: PrivateProfileQuery | undefined) => {
  const {
    userById: user,
    userPrivateReadonlyByUserId: own,
    userPrivateEditableByUserId: flags,
  } = answer ?? {};
  const profile = mapProfile(user, answer?.userProfileEditableByUserId);
  if (!profile || !user || !own || !flags) return undefined;
  return {
    ...profile,
    createdAt: new Date(user.createdAt),
    userTag: own.userTag,
    displayNameUpdatedAt: toDate(own.displayNameUpdatedAt),
    avatarUpdatedAt: toDate(own.avatarUpdatedAt),
    onboardingAvatarSet: own.onboardingAvatarSet,
    attemptedSendFriendLink: flags.attemptedSendFriendLink,
  };
};

/** The signed-in user's own profile. */
export const usePrivateProfileQuery = createQueryHook(PrivateProfileDocument, {
  variables: ({ userId }: { userId?: number | null }) => (userId ? { userId } : "SKIP"),
  data: (answer) => ({ privateProfile: mapPrivateProfile(answer) }),
});

export type PrivateProfile = NonNullable<ReturnType<typeof mapPrivateProfile>>;
