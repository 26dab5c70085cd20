/*
 * Fetches the friendship between two people once both ids are known. Until there is an answer, and
 * also when the answer has no such friendship, `friendStatus` is undefined.
 */
import { createQueryHook } from "@/graphql/createQueryHook";
import { FriendStatusByUserIdAndAboutUserIdDocument } from "@/graphql/documents.generated";

type Pair = { userId?: number | null; aboutUserId?: number | null };

/** How two people stand to each other, seen from the first. */
export const useFriendStatusByUserIdAndAboutUserIdQuery = createQueryHook(
  FriendStatusByUserIdAndAboutUserIdDocument,
  {
    // Tests for truth, so an id of 0 skips the query just as null does.
    variables: ({ userId, aboutUserId }: Pair) => (userId && aboutUserId ? { userId, aboutUserId } : "SKIP"),
    data: (answer) => ({ friendStatus: answer?.userUserFriendByUserIdAndAboutUserId ?? undefined }),
  },
);
