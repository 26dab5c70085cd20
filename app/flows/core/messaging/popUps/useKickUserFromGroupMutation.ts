import { useMutation } from "@apollo/client/react";
import { KickUserFromGroupDocument } from "@/graphql/documents.generated";
import { errHandler } from "@/graphql/errHandler";
import { staticTr, t } from "@/translation/tr";
import { refetchMembership } from "../refetchMembership";
import { updateGroupWithPaginatedMsgsQuery } from "../updateGroupWithPaginatedMsgsQuery";

const PREFIX = "USER_KICK_USER_FROM_GROUP";

export const useKickUserFromGroupMutation = () => {
  const [mutate] = useMutation(KickUserFromGroupDocument);

  const kickUserFromGroup = async (variables: { groupId: number; aboutUserId: number }) => {
    const { groupId } = variables;
    try {
      const { data } = await mutate({ variables });
      const groupMsg = data?.currentUserKickUserFromGroup?.groupMsg;
      if (groupMsg) updateGroupWithPaginatedMsgsQuery({ groupId }, { addMsg: groupMsg });
    } catch (err) {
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
