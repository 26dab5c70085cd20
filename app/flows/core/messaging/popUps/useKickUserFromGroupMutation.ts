/*
 * Removes a member from a group. On success the message that the server returns is added to the
 * loaded conversation, so it appears without another fetch; refusals become alerts, and some also
 * refresh the members and the user's rights.
 */
import { useMutation } from "@apollo/client/react";
import { GroupmatesDocument, KickUserFromGroupDocument } from "@/graphql/documents.generated";
import { errHandler } from "@/graphql/errHandler";
import { ifLost } from "@/graphql/lostAnswers";
import { staticTr, t } from "@/translation/tr";
import { refetchMembership } from "../refetchMembership";
import { updateGroupWithPaginatedMsgsQuery } from "../updateGroupWithPaginatedMsgsQuery";
import { isGroupmateActive } from "../useGroupmatesQuery";

/**
 * Common start of the error codes, which are put together as computed keys below.
 */
const PREFIX = "USER_KICK_USER_FROM_GROUP";

export const useKickUserFromGroupMutation = () => {
  const [mutate] = useMutation(KickUserFromGroupDocument);

  const kickUserFromGroup = async (variables: { groupId: number; aboutUserId: number }) => {
    const { groupId, aboutUserId } = variables;
    // A member who is still listed but no longer active counts as removed. For user 5, a list with
    // an inactive 5 passes, an active 5 fails, and a missing list gives undefined.
    const context = ifLost(GroupmatesDocument, { groupId }, ({ currentUserGroupmatesByGroupId: members }) =>
      members?.nodes.every((member) => member.userId !== aboutUserId || !isGroupmateActive(member)),
    );
    try {
      const { data } = await mutate({ variables, context });
      const groupMsg = data?.currentUserKickUserFromGroup?.groupMsg;
      if (groupMsg) updateGroupWithPaginatedMsgsQuery({ groupId }, { addMsg: groupMsg });
    } catch (err) {
      // For refusals which show that the cached members or rights are outdated.
      const handler = () => refetchMembership(groupId);
      errHandler(err, {
        default: { alert: staticTr(t("Error kicking user from group.")) },
        [`${PREFIX}_CANNOT_SELF_KICK`]: { alert: staticTr(t("You cannot kick yourself from the group.")) },
        [`${PREFIX}_NOT_ADMIN`]: {
          alert: staticTr(t("You need to be an admin of the group to kick.")),
          handler,
        },
        [`${PREFIX}_ALREADY_GONE`]: {
          alert: staticTr(t("User is already no longer a member of the group.")),
          handler,
        },
      });
    }
  };

  return { kickUserFromGroup };
};
