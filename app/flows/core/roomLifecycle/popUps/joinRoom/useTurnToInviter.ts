/*
 * Builds the one button that is still useful when a room cannot be joined. The friendship decides
 * between opening a chat and opening the inviter's profile, where a friend request may be sent
 * along.
 */
import { dispatch, request } from "@/requests/request";
import type { PopUpButton } from "@/componentsCore/popUp/CorePopUp";
import { useCreateFriendRequestMutation } from "@/flows/core/friends/useCreateFriendRequestMutation";
import type { RoomHistoryUserFragment } from "@/graphql/documents.generated";
import type { FriendRecord } from "@/graphql/queries/mapFriend";
import { navigate } from "@/routes/navigationService";
import { staticTr, t } from "@/translation/tr";

const requestSource = "REQUEST_ROOM_LINK";

type Inviter = RoomHistoryUserFragment | null | undefined;

/** A button for a room that cannot be joined: it leads to a chat with the inviter, or to a friend request. */
export const useTurnToInviter = (inviter: Inviter, friend: FriendRecord | undefined): PopUpButton | null => {
  // Must stay above the early return, because React needs the same hooks in each render.
  const { createFriendRequest } = useCreateFriendRequestMutation({ displayActionSheet: true });
  const inviterName = inviter?.userProfileEditable?.displayName;
  // The label needs a name, so callers must be ready for null.
  if (!inviter || !inviterName) return null;
  const aboutUserId = inviter.id;

  if (friend?.friendshipStatus === "FRIEND")
    return {
      type: "primary",
      variant: "default",
      icon: "message",
      label: staticTr(t("Message {inviterName}", { inviterName })),
      onPress: () =>
        dispatch(request("msgs/openMessaging", { selectedGroupId: friend.groupId, friendId: aboutUserId })),
    };

  // The profile opens in either case, so the user sees whom the request concerns.
  const addFriend = () => {
    navigate("PUBLIC_PROFILE", {
      aboutUserId,
      requestSource,
      groupId: null,
      popToTopAfterReportOrRemove: false,
      allowFriendRequest: true,
    });
    // Any existing status, such as a request already under way, means that no further request is
    // sent. Only an inviter without a friendship status gets one.
    if (friend?.friendshipStatus) return;
    const avatar = inviter.userProfileEditable?.avatar;
    void createFriendRequest({
      groupId: null,
      requestSource,
      aboutUserId,
      displayName: inviterName,
      avatar,
    });
  };
  return {
    type: "primary",
    variant: "default",
    icon: "invite",
    label: staticTr(t("Add {inviterName}", { inviterName })),
    onPress: addFriend,
  };
};
