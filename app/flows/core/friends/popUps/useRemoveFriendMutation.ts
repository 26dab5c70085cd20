/*
 * Ends a friendship on the server and then takes the friend out of the cached friends and groups.
 */
import { useMutation } from "@apollo/client/react";
import { updateFriendsAndGroupsQuery } from "@/flows/core/messaging/updateFriendsAndGroupsQuery";
import { RemoveFriendDocument } from "@/graphql/documents.generated";
import { errHandler } from "@/graphql/errHandler";
import { staticTr, t } from "@/translation/tr";

export const useRemoveFriendMutation = () => {
  const [mutate] = useMutation(RemoveFriendDocument);

  const removeFriend = async (friendId: number, onRemoved?: () => void) => {
    try {
      await mutate({ variables: { friendId } });
    } catch (err) {
      const alert = staticTr(t("Remove friend failed! Please try again."));
      // Leaves before the cache update and onRemoved, so the friend stays listed after a failure.
      return errHandler(err, { default: { alert: [alert, "ERR"] } });
    }
    updateFriendsAndGroupsQuery({ removeFriend: { id: friendId } });
    // Called last, so the caller already finds the lists without the friend.
    onRemoved?.();
  };

  return { removeFriend };
};
