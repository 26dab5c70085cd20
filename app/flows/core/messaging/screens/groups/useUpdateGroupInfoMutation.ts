/*
 * Changes a group's name or emoji and adds the message that reports the change to the cached
 * conversation. Errors end in one alert text, whatever their code, and the caller gets false.
 */
import { useMutation } from "@apollo/client/react";
import { UpdateGroupInfoDocument } from "@/graphql/documents.generated";
import { errHandler } from "@/graphql/errHandler";
import { staticTr, t } from "@/translation/tr";
import { updateGroupWithPaginatedMsgsQuery } from "../../updateGroupWithPaginatedMsgsQuery";
import { refetchMembership } from "../../refetchMembership";

/**
 * The union makes the compiler demand a name or an emoji next to the id.
 */
type GroupInfoChange = { groupId: number } & ({ name: string } | { emoji: string });

export const useUpdateGroupInfoMutation = () => {
  const [mutate, { loading: updateGroupInfoLoading }] = useMutation(UpdateGroupInfoDocument);

  /** Returns whether the group was changed. A failure shows an alert. */
  const updateGroupInfo = async (variables: GroupInfoChange): Promise<boolean> => {
    const { groupId } = variables;
    try {
      const { data } = await mutate({ variables });
      const groupMsg = data?.currentUserUpdateGroupInfo?.groupMsg;
      // A missing message only skips the cache update; the change still counts as done.
      if (groupMsg) updateGroupWithPaginatedMsgsQuery({ groupId }, { addMsg: groupMsg });
      return true;
    } catch (err) {
      const alert = staticTr(t("Error updating group info. Please try again!"));
      // When the server says the user is no admin, the membership is also refetched, because the
      // cached role may be outdated.
      errHandler(err, {
        default: { alert },
        USER_UPDATE_GROUP_INFO_NOT_ADMIN: { alert, handler: () => refetchMembership(groupId) },
      });
      return false;
    }
  };

  return { updateGroupInfo, updateGroupInfoLoading };
};
