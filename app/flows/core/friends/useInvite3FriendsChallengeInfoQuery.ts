/*
 * Reads the current user's challenge with the same `mapChallenge` that belongs to the friends list
 * query, so both give it the same shape. Without an answer the mapper gets undefined.
 */
import { createQueryHook } from "@/graphql/createQueryHook";
import { Invite3FriendsChallengeInfoDocument } from "@/graphql/documents.generated";
import { mapChallenge } from "@/graphql/queries/useFriendsAndGroupsQuery";

export const useInvite3FriendsChallengeInfoQuery = createQueryHook(Invite3FriendsChallengeInfoDocument, {
  data: (answer) => ({ invite3FriendsChallenge: mapChallenge(answer?.currentUser) }),
});
