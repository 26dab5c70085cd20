import { useGroupmatesQuery } from "./useGroupmatesQuery";
import { useOwnMembershipQuery } from "./useOwnMembershipQuery";

/** Who is in the group now, and what the user may do there. */
export const refetchMembership = (groupId: number) => {
  useGroupmatesQuery.refetch({ groupId });
  useOwnMembershipQuery.refetch({ groupId });
};
