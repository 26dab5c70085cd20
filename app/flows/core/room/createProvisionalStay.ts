import type { RoomHistoryUserConnectionFragment } from "@/graphql/documents.generated";
import { optimisticId } from "@/graphql/optimisticId";

type Stay = Pick<RoomHistoryUserConnectionFragment, "userId" | "status"> & { duration?: number | null };

/** Somebody's place in a cached room, until the server has told of it. */
export const createProvisionalStay = ({
  userId,
  status,
  duration,
}: Stay): RoomHistoryUserConnectionFragment => ({
  __typename: "RoomUserStatus",
  id: optimisticId(),
  userId,
  // The cache finds the profile by itself.
  user: { __typename: "User", id: userId, userProfileEditable: null },
  status,
  duration: duration ?? 0,
});
