import { createQueryHook } from "@/graphql/createQueryHook";
import { GroupAppUserStatusDocument } from "@/graphql/documents.generated";
import { getState } from "@/store/liveStore";

/** What the user may do in a group. */
export const useOwnMembershipQuery = createQueryHook(GroupAppUserStatusDocument, {
  variables: ({ groupId }: { groupId?: number | null }) => {
    const appUserId = getState().appUser.id;
    return groupId && appUserId ? { groupId, appUserId } : "SKIP";
  },
  data: (answer) => ({ membership: answer?.groupUserByGroupIdAndUserId ?? undefined }),
});
