import { useMutation } from "@apollo/client/react";
import { createAlert } from "@/alerts/createAlert";
import { AddUsersToGroupDocument } from "@/graphql/documents.generated";
import { errHandler } from "@/graphql/errHandler";
import { navigate } from "@/routes/navigationService";
import { staticTr, t } from "@/translation/tr";
import { updateGroupWithPaginatedMsgsQuery } from "../../updateGroupWithPaginatedMsgsQuery";
import { useGroupmatesQuery } from "../../useGroupmatesQuery";

export const useAddUsersToGroupMutation = () => {
  const [mutate] = useMutation(AddUsersToGroupDocument);

  /** Gives whether they are in the group now. */
  const addUsersToGroup = async (variables: {
    aboutUserIds: number[];
    groupId: number;
  }): Promise<boolean> => {
    const { groupId } = variables;
    try {
      const { data } = await mutate({ variables });
      const groupMsg = data?.currentUserAddUsersToGroup?.groupMsg;
      if (groupMsg) updateGroupWithPaginatedMsgsQuery({ groupId }, { addMsg: groupMsg });
      return true;
    } catch (err) {
      const refetchMembers = () => useGroupmatesQuery.refetch({ groupId });
      errHandler(err, {
        default: { alert: [staticTr(t("Unable to add users to group. Please retry!")), "ERR"] },
        USER_ADD_USERS_TO_GROUP_NOT_MEMBER: {
          handler: () => {
            navigate("CORE", { screen: "FRIENDS_TAB" });
            createAlert({ body: staticTr(t("You are no longer a part of this group")), mode: "ERR" });
          },
        },
        USERS_JOIN_GROUP_TOO_MANY_MEMBERS: {
          alert: [staticTr(t("Group is full, unable to add 😐.")), "ERR"],
          handler: refetchMembers,
        },
        USER_ADD_USERS_TO_GROUP_NONE_ADDED: { handler: refetchMembers },
      });
      return false;
    }
  };

  return { addUsersToGroup };
};
