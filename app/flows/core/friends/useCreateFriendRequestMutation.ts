/*
 * Sends a friend request and shows the user how it went. `send` answers whether the two are
 * friends now. Depending on that and on `displayActionSheet`, the friendship is celebrated, the
 * screen for a first message opens or an alert confirms the request. Errors go to `explain`, which
 * chooses the reaction by error code.
 */
import { useMutation } from "@apollo/client/react";
import { createAlert } from "@/alerts/createAlert";
import { CreateFriendRequestDocument } from "@/graphql/documents.generated";
import { errHandler } from "@/graphql/errHandler";
import { useFriendsAndGroupsQuery } from "@/graphql/queries/useFriendsAndGroupsQuery";
import { navigate } from "@/routes/navigationService";
import type { FriendRequestSource } from "@/routes/routes";
import { useTypedSelector } from "@/store/useTypedSelector";
import { skipTr, staticTr, t } from "@/translation/tr";
import { celebrateFriendship, type OtherUser } from "./celebrateFriendship";

type FriendRequest = OtherUser & {
  /** Where the two met. */
  requestSource: FriendRequestSource;
  groupId: number | null;
};

type Options = {
  /** Offers to write a first message once the request is sent. */
  displayActionSheet: boolean;
};

/**
 * Start of the server's error codes. With "_ALREADY_EXISTS" it gives
 * "USER_CREATE_FRIEND_REQUEST_ALREADY_EXISTS".
 */
const PREFIX = "USER_CREATE_FRIEND_REQUEST";

export const useCreateFriendRequestMutation = ({ displayActionSheet }: Options) => {
  const userId = useTypedSelector(({ appUser }) => appUser.id);
  const [mutate, { loading }] = useMutation(CreateFriendRequestDocument);

  // Takes `userId` as a parameter, since the one of the hook may be null and the caller has ruled
  // that out.
  const send = async ({ aboutUserId, requestSource, groupId }: FriendRequest, userId: number) => {
    const variables = { userId, aboutUserId, requestSource, groupId };
    const { data } = await mutate({ variables });
    // A missing answer gives false, and so counts as a request that was sent, not as a friendship.
    return data?.currentUserCreateFriendRequest?.query?.currentUserIsUserFriend === true;
  };

  // `default` is for errors without an entry of their own. Entries can show an alert, run a
  // handler or do both.
  const explain = (err: unknown, { displayName }: FriendRequest) =>
    errHandler(err, {
      default: { alert: staticTr(t("Adding friend failed. Please try again!")) },
      [`${PREFIX}_USERS_ALREADY_FRIENDS`]: {
        alert: staticTr(t("You are already friends with {displayName}!", { displayName })),
        // The user tried to add somebody who is a friend already, so the list on the phone may be
        // out of date.
        handler: () => useFriendsAndGroupsQuery.refetch({}),
      },
      [`${PREFIX}_ALREADY_EXISTS`]: {
        alert: staticTr(
          t("{0} You’ve already sent friend request to {displayName}.", { 0: skipTr("⚠️"), displayName }),
        ),
      },
      [`${PREFIX}_TOO_MANY_FRIENDS`]: { alert: staticTr(t("User has too many friends 😅.")) },
      [`${PREFIX}_TOO_MANY_REQUESTS_TODAY`]: { handler: () => navigate("TOO_MANY_FRIEND_REQUESTS_POP_UP") },
    });

  const createFriendRequest = async (request: FriendRequest) => {
    if (userId === null) return;
    // Declared outside so that the `try` covers the sending alone. An error in the steps after it
    // is not reported as a failed request.
    let areFriends: boolean;
    try {
      areFriends = await send(request, userId);
    } catch (err) {
      return explain(err, request);
    }
    // Comes before the check of `displayActionSheet`, which has no effect once the two are
    // friends.
    if (areFriends) celebrateFriendship(request);
    else if (displayActionSheet) navigate("FRIEND_REQUEST", { userId: request.aboutUserId });
    else createAlert({ body: staticTr(t("Friend request sent!")), mode: "SUCCESS" });
  };

  return { createFriendRequest, loading };
};
