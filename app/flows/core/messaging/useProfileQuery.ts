/*
 * Fetches one user's profile by id. A missing or zero id gives "SKIP", a missing profile becomes
 * null.
 */
import { createQueryHook } from "@/graphql/createQueryHook";
import { ProfileDocument } from "@/graphql/documents.generated";

export const useProfileQuery = createQueryHook(ProfileDocument, {
  variables: ({ id }: { id?: number | null }) => (id ? { id } : "SKIP"),
  data: (answer) => ({ profile: answer?.userProfileEditableByUserId ?? null }),
});
