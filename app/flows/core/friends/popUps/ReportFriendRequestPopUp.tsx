/*
 * Asks whether to report the sender, and takes the sender out of the cached lists whichever button
 * is pressed. A report goes on to the report sheet.
 */
import { CorePopUp } from "@/componentsCore/popUp/CorePopUp";
import { updateFriendsAndGroupsQuery } from "@/flows/core/messaging/updateFriendsAndGroupsQuery";
import { useFriendBySelectedGroupOrId } from "@/flows/core/messaging/useFriendBySelectedGroupOrId";
import { navigate } from "@/routes/navigationService";
import { useTypedSelector } from "@/store/useTypedSelector";
import { staticTr, t } from "@/translation/tr";

/** Opens after a friend request was rejected, above the conversation with its sender. */
export const ReportFriendRequestPopUp = () => {
  const { friend } = useFriendBySelectedGroupOrId();
  const isInGroup = useTypedSelector(({ msgs }) => msgs.selectedGroupId !== null);

  const leaveConversation = () => {
    // Without a loaded friend there is nothing to take out, but the user still gets back to CORE.
    if (friend) updateFriendsAndGroupsQuery({ removeFriend: { id: friend.id } });
    navigate("CORE");
  };

  const report = () => {
    if (!friend) return;
    const { id: aboutUserId, displayName, avatar, friendshipStatus } = friend;
    // Leaving comes first, so that the report sheet lies above CORE and not above the
    // conversation.
    leaveConversation();
    // GROUP needs both a selected group and a person without any friendship status; a status such
    // as REQUEST_REJECTED gives FRIEND.
    navigate("REPORT_USER_ACTION_SHEET", {
      feedbackType: !friendshipStatus && isInGroup ? "GROUP" : "FRIEND",
      aboutUserId,
      displayName: displayName ?? "",
      avatar,
    });
  };

  return (
    <CorePopUp
      heading={staticTr(t("Do you want to report this user?"))}
      buttons={[
        { type: "primary", variant: "danger", label: staticTr(t("Report User")), onPress: report },
        { type: "primary", variant: "default", label: staticTr(t("No")), onPress: leaveConversation },
      ]}
    />
  );
};
