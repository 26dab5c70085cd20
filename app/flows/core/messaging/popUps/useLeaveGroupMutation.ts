/*
 * Leaves a group and removes it from the cached list at once. The list is fetched again just when
 * the request fails.
 */
import { useMutation } from "@apollo/client/react";
import { LeaveGroupDocument } from "@/graphql/documents.generated";
import { errHandler } from "@/graphql/errHandler";
import { useFriendsAndGroupsQuery } from "@/graphql/queries/useFriendsAndGroupsQuery";
import { staticTr, t } from "@/translation/tr";
import { updateFriendsAndGroupsQuery } from "../updateFriendsAndGroupsQuery";

export const useLeaveGroupMutation = () => {
  const [mutate] = useMutation(LeaveGroupDocument);

  const leaveGroup = async (variables: { groupId: number; leaveReason: "GONE_LEFT" }) => {
    try {
      await mutate({
        variables,
        // Also holds for a list that is fetched meanwhile, with the group still in it.
        optimisticResponse: { currentUserLeaveGroup: null },
        // Runs for the optimistic answer and again for the real one.
        update: () => updateFriendsAndGroupsQuery({ removeGroup: { id: variables.groupId } }),
      });
    } catch (err) {
      // Brings back the server's list, in which the group may still stand. The error ends here, so
      // callers cannot tell failure from success.
      useFriendsAndGroupsQuery.refetch({});
      errHandler(err, { default: { alert: [staticTr(t("Leave group failed.")), "ERR"] } });
    }
  };

  return { leaveGroup };
};
