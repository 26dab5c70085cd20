import { createQueryHook } from "@/graphql/createQueryHook";
import { FriendStatusByUserIdAndAboutUserIdDocument } from "@/graphql/documents.generated";
import { useFriendQuery } from "@/graphql/queries/useFriendQuery";
import { useTypedSelector } from "@/store/useTypedSelector";

type Pair = { userId?: number | null; aboutUserId?: number | null };

/** How two people stand to each other, seen from the first. */
const useFriendStatusByUserIdAndAboutUserIdQuery = createQueryHook(
  FriendStatusByUserIdAndAboutUserIdDocument,
  {
    variables: ({ userId, aboutUserId }: Pair) => (userId && aboutUserId ? { userId, aboutUserId } : "SKIP"),
    data: (answer) => ({ friendStatus: answer?.userUserFriendByUserIdAndAboutUserId ?? undefined }),
  },
);

type Whom = { aboutUserId: number | undefined; fetchPolicy: "cache-first" | "cache-only" };

/** How the user stands to somebody. Friends of today are in the list; whoever was only asked is not. */
export const useFriendshipStatus = ({ aboutUserId, fetchPolicy }: Whom) => {
  const userId = useTypedSelector(({ appUser }) => appUser.id);
  const { friend } = useFriendQuery({ id: aboutUserId, fetchPolicy: "cache-only" });
  const { friendStatus } = useFriendStatusByUserIdAndAboutUserIdQuery({ userId, aboutUserId, fetchPolicy });
  return friend?.friendshipStatus ?? friendStatus?.status ?? null;
};
