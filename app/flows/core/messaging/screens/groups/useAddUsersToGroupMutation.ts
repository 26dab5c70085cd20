/*
 * Adds users to a group and tells the caller by a boolean whether that worked. The new group
 * message goes straight into the cached message list, so no refetch is needed after a success. A
 * failure passes through errHandler, which picks the alert or follow-up by error code.
 */
import { useMutation } from "@apollo/client/react";
import { AddUsersToGroupDocument, GroupmatesDocument } from "@/graphql/documents.generated";
import { errHandler } from "@/graphql/errHandler";
import { ifLost } from "@/graphql/lostAnswers";
import { staticTr, t } from "@/translation/tr";
import { leaveLostGroup } from "../../leaveLostGroup";
import { updateGroupWithPaginatedMsgsQuery } from "../../updateGroupWithPaginatedMsgsQuery";
import { isGroupmateActive, useGroupmatesQuery } from "../../useGroupmatesQuery";

export const useAddUsersToGroupMutation = () => {
  const [mutate] = useMutation(AddUsersToGroupDocument);

  /** Returns whether they are in the group now. */
  const addUsersToGroup = async (variables: {
    aboutUserIds: number[];
    groupId: number;
  }): Promise<boolean> => {
    const { groupId, aboutUserIds } = variables;
    // For a lost answer, the member list decides. One requested user who is an active member is
    // enough, since the check uses some and not every.
    const context = ifLost(GroupmatesDocument, { groupId }, ({ currentUserGroupmatesByGroupId: members }) =>
      members?.nodes.some((member) => aboutUserIds.includes(member.userId) && isGroupmateActive(member)),
    );
    try {
      const { data } = await mutate({ variables, context });
      const groupMsg = data?.currentUserAddUsersToGroup?.groupMsg;
      // An answer without a message leaves the cache as it is and still counts as success.
      if (groupMsg) updateGroupWithPaginatedMsgsQuery({ groupId }, { addMsg: groupMsg });
      return true;
    } catch (err) {
      // Used for the codes that say the group is full or nobody was added, where the member list
      // on screen may be out of date.
      const refetchMembers = () => useGroupmatesQuery.refetch({ groupId });
      errHandler(err, {
        default: { alert: staticTr(t("Unable to add users to group. Please retry!")) },
        USER_ADD_USERS_TO_GROUP_NOT_MEMBER: { handler: leaveLostGroup },
        USER_ADD_USERS_TO_GROUP_HAVE_LEFT: {
          alert: staticTr(t("They left this group and can only come back with its link.")),
        },
        USERS_JOIN_GROUP_TOO_MANY_MEMBERS: {
          alert: staticTr(t("Group is full, unable to add 😐.")),
          handler: refetchMembers,
        },
        USER_ADD_USERS_TO_GROUP_NONE_ADDED: { handler: refetchMembers },
      });
      return false;
    }
  };

  return { addUsersToGroup };
};
