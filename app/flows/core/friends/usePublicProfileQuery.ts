/*
 * Makes one profile out of three parts of the answer: the user, the editable profile and the
 * friendship with the one who looks. The query waits until both ids are known.
 */
import { createQueryHook } from "@/graphql/createQueryHook";
import { PublicProfileDocument } from "@/graphql/documents.generated";
import { mapProfile } from "./mapProfile";

type Whose = {
  /** The user who looks at the profile. */
  userId?: number | null;
  aboutUserId?: number | null;
};

export const usePublicProfileQuery = createQueryHook(PublicProfileDocument, {
  variables: ({ userId, aboutUserId }: Whose) => (userId && aboutUserId ? { userId, aboutUserId } : "SKIP"),
  data: (answer) => {
    const profile = mapProfile(answer?.userById, answer?.userProfileEditableByUserId);
    const friendshipStatus = answer?.userUserFriendByUserIdAndAboutUserId?.status ?? null;
    // `profile &&` keeps a missing profile missing, instead of giving an object with nothing but a
    // friendship status.
    return { publicProfile: profile && { ...profile, friendshipStatus } };
  },
});
