import type { RoomHistoryUserConnectionFragment } from "@/graphql/documents.generated";
import { optimisticId } from "@/graphql/optimisticId";

type Stay = Pick<RoomHistoryUserConnectionFragment, "userId" | "status"> & { duration?: number | null };

/** A user's record in a cached room, until the server has sent the real one. */
export const createProvisionalStay = ({
  userId,
  status,
  duration,
}: Stay): RoomHistoryUserConnectionFragment => ({
  __typename: "RoomUserStatus",
  id: optimisticId(),
  userId,
  // Only the id: the cache already holds the profile.
  user: { __typename: "User", id: userId, userProfileEditable: null },
  status,
  duration: duration ?? 0,
});
