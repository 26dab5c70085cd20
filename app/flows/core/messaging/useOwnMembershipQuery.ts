import { createQueryHook } from "@/graphql/createQueryHook";
import { GroupAppUserStatusDocument } from "@/graphql/documents.generated";
import { getState } from "@/store/liveStore";

/** The user's own record in a group, which says whether they are an admin. */
export const useOwnMembershipQuery = createQueryHook(GroupAppUserStatusDocument, {
  variables: ({ groupId }: { groupId?: number | null }) => {
    const appUserId = getState().appUser.id;
    return groupId && appUserId ? { groupId, appUserId } : "SKIP";
  },
  data: (answer) => ({ membership: answer?.groupUserByGroupIdAndUserId ?? undefined }),
});
