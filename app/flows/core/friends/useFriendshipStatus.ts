import { createQueryHook } from "@/graphql/createQueryHook";
import { FriendStatusByUserIdAndAboutUserIdDocument } from "@/graphql/documents.generated";
import { useFriendQuery } from "@/graphql/queries/useFriendQuery";
import { useTypedSelector } from "@/store/useTypedSelector";

type Pair = { userId?: number | null; aboutUserId?: number | null };

/** The friendship between two users, as the first one sees it. */
const useFriendStatusByUserIdAndAboutUserIdQuery = createQueryHook(
  FriendStatusByUserIdAndAboutUserIdDocument,
  {
    variables: ({ userId, aboutUserId }: Pair) => (userId && aboutUserId ? { userId, aboutUserId } : "SKIP"),
    data: (answer) => ({ friendStatus: answer?.userUserFriendByUserIdAndAboutUserId ?? undefined }),
  },
);

type Whom = { aboutUserId: number | undefined; fetchPolicy: "cache-first" | "cache-only" };

/** The user's friendship with somebody. The cached friends list has no people who were only sent a request. */
export const useFriendshipStatus = ({ aboutUserId, fetchPolicy }: Whom) => {
  const userId = useTypedSelector(({ appUser }) => appUser.id);
  const { friend } = useFriendQuery({ id: aboutUserId, fetchPolicy: "cache-only" });
  const { friendStatus } = useFriendStatusByUserIdAndAboutUserIdQuery({ userId, aboutUserId, fetchPolicy });
  return friend?.friendshipStatus ?? friendStatus?.status ?? null;
};
