import { useGroupmatesQuery } from "./useGroupmatesQuery";
import { useOwnMembershipQuery } from "./useOwnMembershipQuery";

/** Fetches the group's members again, and the user's own rights there. */
export const refetchMembership = (groupId: number) => {
  useGroupmatesQuery.refetch({ groupId });
  useOwnMembershipQuery.refetch({ groupId });
};
