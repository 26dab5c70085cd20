/*
 * Accepts a friend request in the name of the current user. The celebration follows only when the
 * mutation has succeeded; on failure an alert asks to try again.
 */
import { useMutation } from "@apollo/client/react";
import { AcceptFriendRequestDocument } from "@/graphql/documents.generated";
import { errHandler } from "@/graphql/errHandler";
import { useTypedSelector } from "@/store/useTypedSelector";
import { staticTr, t } from "@/translation/tr";
import { celebrateFriendship, type OtherUser } from "./celebrateFriendship";

export const useAcceptFriendRequestMutation = () => {
  const userId = useTypedSelector(({ appUser }) => appUser.id);
  const [mutate, { loading }] = useMutation(AcceptFriendRequestDocument);

  const acceptFriendRequest = async (other: OtherUser) => {
    // Without a user nothing is sent and nothing is shown.
    if (userId === null) return;
    try {
      await mutate({ variables: { userId, aboutUserId: other.aboutUserId } });
    } catch (err) {
      const alert = staticTr(t("Unable to accept friend request! Try again."));
      // The `return` skips the celebration. The mutation's error is dealt with here and not thrown
      // on, so callers cannot tell success from failure by the promise.
      return errHandler(err, { default: { alert } });
    }
    celebrateFriendship(other);
  };

  return { acceptFriendRequest, loading };
};
