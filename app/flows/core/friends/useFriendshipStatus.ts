import { useFriendQuery } from "@/graphql/queries/useFriendQuery";
import { useTypedSelector } from "@/store/useTypedSelector";
import { useFriendStatusByUserIdAndAboutUserIdQuery } from "./useFriendStatusByUserIdAndAboutUserIdQuery";

type Whom = { aboutUserId: number | undefined; fetchPolicy: "cache-first" | "cache-only" };

/** How the user stands to somebody. Friends of today are in the list; whoever was only asked is not. */
export const useFriendshipStatus = ({ aboutUserId, fetchPolicy }: Whom) => {
  const userId = useTypedSelector(({ appUser }) => appUser.id);
  const { friend } = useFriendQuery({ id: aboutUserId, fetchPolicy: "cache-only" });
  const { friendStatus } = useFriendStatusByUserIdAndAboutUserIdQuery({ userId, aboutUserId, fetchPolicy });
  return friend?.friendshipStatus ?? friendStatus?.status ?? null;
};
