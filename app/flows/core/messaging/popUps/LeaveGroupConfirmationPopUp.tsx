/*
 * Asks for confirmation, then leaves the selected group. The user is taken to the friends tab, the
 * group is removed from the cached list before the server answers, and the list is fetched again
 * whatever the outcome. The set of joined ids is shared with the code for joining, to notice a
 * user who comes back meanwhile.
 */
import { useMutation } from "@apollo/client/react";
import { nativeAssets } from "@/components/images/nativeAssets";
import { CorePopUp } from "@/componentsCore/popUp/CorePopUp";
import { FriendsAndGroupsDocument, LeaveGroupDocument } from "@/graphql/documents.generated";
import { errHandler } from "@/graphql/errHandler";
import { ifLost } from "@/graphql/lostAnswers";
import { useFriendsAndGroupsQuery } from "@/graphql/queries/useFriendsAndGroupsQuery";
import { navigate } from "@/routes/navigationService";
import { useTypedSelector } from "@/store/useTypedSelector";
import { staticTr, t } from "@/translation/tr";
import { joinedGroupIds } from "../joinGroupMutation";
import { updateFriendsAndGroupsQuery } from "../updateFriendsAndGroupsQuery";

const useLeaveGroupMutation = () => {
  const [mutate] = useMutation(LeaveGroupDocument);

  const leaveGroup = async (variables: { groupId: number; leaveReason: "GONE_LEFT" }) => {
    const { groupId } = variables;
    // Must come before the request. An id left from an earlier join would satisfy the check below
    // at once, even with the group still in the list.
    joinedGroupIds.delete(groupId);
    // The check holds if the group is gone from the list, or if it was joined again since, when
    // its presence proves nothing about the leaving. A missing list gives undefined, not true.
    const context = ifLost(
      FriendsAndGroupsDocument,
      {},
      ({ currentUserGroups: groups }) =>
        joinedGroupIds.has(groupId) || groups?.nodes.every(({ id }) => id !== groupId),
    );
    try {
      await mutate({
        variables,
        context,
        // Also hides the group in a list that is fetched before the server has answered.
        optimisticResponse: { currentUserLeaveGroup: null },
        // Apollo calls this for the optimistic answer and again for the real one, so it must
        // tolerate a group that is already removed.
        update: () => updateFriendsAndGroupsQuery({ removeGroup: { id: groupId } }),
      });
    } catch (err) {
      errHandler(err, {
        default: { alert: staticTr(t("Leave group failed.")) },
        // The user was removed before.
        USER_LEAVE_GROUP_NOT_MEMBER: {},
      });
    }
    // Stands after the catch, so it follows success and failure alike.
    useFriendsAndGroupsQuery.refetch({});
  };

  return { leaveGroup };
};

export const LeaveGroupConfirmationPopUp = () => {
  const groupId = useTypedSelector(({ msgs }) => msgs.selectedGroupId);
  const { leaveGroup } = useLeaveGroupMutation();

  const leave = () => {
    // The selection is null while a new chat without a group is open.
    if (!groupId) return;
    // Comes first because the optimistic answer takes the group off the list at once.
    navigate("CORE", { screen: "FRIENDS_TAB" });
    void leaveGroup({ groupId, leaveReason: "GONE_LEFT" });
  };

  return (
    <CorePopUp
      image={nativeAssets.artSadUsers}
      heading={staticTr(t("Are you sure?"))}
      subheading={staticTr(t("If you leave the group, your friends can't add you back! 😞"))}
      buttons={[
        { type: "primary", variant: "danger", label: staticTr(t("Leave")), onPress: leave },
        { type: "helper", variant: "default", label: staticTr(t("Cancel")) },
      ]}
    />
  );
};
