import { createQueryHook } from "@/graphql/createQueryHook";
import { PublicProfileDocument } from "@/graphql/documents.generated";

type Whose = {
  /** Who looks. */
  userId?: number | null;
  aboutUserId?: number | null;
};

/** Who somebody is, for others. Their games and interests come with the screen that shows them. */
export const usePublicProfileQuery = createQueryHook(PublicProfileDocument, {
  variables: ({ userId, aboutUserId }: Whose) => (userId && aboutUserId ? { userId, aboutUserId } : "SKIP"),
  data: (answer) => {
    const { displayName, avatar } = answer?.userProfileEditableByUserId ?? {};
    return { publicProfile: answer?.userById && displayName ? { displayName, avatar } : undefined };
  },
});
