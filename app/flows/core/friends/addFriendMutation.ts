import { createAlert } from "@/alerts/createAlert";
import { AddFriendDocument, type AddFriendMutationVariables } from "@/graphql/documents.generated";
import { errHandler } from "@/graphql/errHandler";
import { getClient } from "@/graphql/liveClient";
import { useFriendsAndGroupsQuery } from "@/graphql/queries/useFriendsAndGroupsQuery";
import { dispatch, request } from "@/requests/request";
import { navigate } from "@/routes/navigationService";
import { staticTr, t } from "@/translation/tr";
import { isNotNull } from "@/utils/isNotNull";
import { getFriendshipMatter } from "./celebrateFriendship";

type Callbacks = {
  /** Gets the text about a mistake that the user can correct, such as a wrong tag. */
  onErrMsg?: (text: string) => void;
  onPendingAddFriendChanged?: (isPending: boolean) => void;
  onSuccess?: () => void;
  /** False when the user has left the screen meanwhile: then the conversation is not opened. */
  isAwaited?: () => boolean;
};

/** Makes friends with the owner of a tag or a link, and opens the conversation. */
export const addFriendMutation = async ({
  onErrMsg,
  onPendingAddFriendChanged,
  onSuccess,
  isAwaited = () => true,
  ...variables
}: AddFriendMutationVariables & Callbacks): Promise<void> => {
  const refusal = (text: string) => ({ alert: text, handler: () => onErrMsg?.(text) });
  onPendingAddFriendChanged?.(true);
  try {
    const { data } = await getClient().mutate({ mutation: AddFriendDocument, variables });
    const friendship = data?.currentUserAddFriend?.userUserFriend;
    const { displayName: newFriendDisplayName, avatar } = friendship?.userProfileEditable ?? {};
    // Somebody who ended the friendship earlier only gets a request.
    const isOnlyAsked = friendship?.status === "REQUEST_INITIATOR";
    if (friendship && newFriendDisplayName)
      createAlert({
        body: isOnlyAsked
          ? staticTr(t("Friend request sent!"))
          : staticTr(t("Added {newFriendDisplayName}! Play together 🎮", { newFriendDisplayName })),
        avatar: avatar?.filter(isNotNull),
        mode: "SUCCESS",
        matter: getFriendshipMatter(friendship.aboutUserId),
      });
    const opensConversation = friendship && !isOnlyAsked && isAwaited();
    onSuccess?.();
    useFriendsAndGroupsQuery.refetch({});
    if (opensConversation)
      dispatch(
        request("msgs/openMessaging", {
          selectedGroupId: friendship.groupId,
          friendId: friendship.aboutUserId,
        }),
      );
  } catch (err) {
    errHandler(err, {
      default: { alert: staticTr(t("Adding friend failed. Please try again!")) },
      USER_ADD_FRIEND_NOT_FOUND: refusal(staticTr(t("Can't find friend with that ID. Please try again"))),
      USER_ADD_FRIEND_CANNOT_ADD_SELF: refusal(staticTr(t("Unable to add yourself as a friend."))),
      USER_ADD_FRIEND_TOO_MANY_FRIENDS: refusal(staticTr(t("User has too many friends 😅"))),
      USER_CREATE_FRIEND_REQUEST_TOO_MANY_REQUESTS_TODAY: {
        handler: () => navigate("TOO_MANY_FRIEND_REQUESTS_POP_UP"),
      },
    });
  } finally {
    onPendingAddFriendChanged?.(false);
  }
};
