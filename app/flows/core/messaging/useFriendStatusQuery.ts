/*
 * Looks up one friend's status by id. A missing or zero id gives "SKIP" in place of variables.
 */
import { createQueryHook } from "@/graphql/createQueryHook";
import { FriendStatusDocument } from "@/graphql/documents.generated";

export const useFriendStatusQuery = createQueryHook(FriendStatusDocument, {
  variables: ({ id }: { id?: number | null }) => (id ? { id } : "SKIP"),
  data: (answer) => ({ friend: answer?.userUserFriends?.nodes[0] }),
});
