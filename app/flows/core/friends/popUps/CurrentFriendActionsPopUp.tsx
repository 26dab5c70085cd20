/*
 * Shows one of two sets of buttons about a friend, picked by actionSet: one ends the friendship,
 * the other leads to the report sheet. A removal goes to the server first, then the friend leaves
 * the cached lists, and after that the friend and profile queries are refetched. If the removal
 * fails, an alert appears and none of these later steps run.
 */
import { useMutation } from "@apollo/client/react";
import { CorePopUp, type PopUpButton } from "@/componentsCore/popUp/CorePopUp";
import { updateFriendsAndGroupsQuery } from "@/flows/core/messaging/updateFriendsAndGroupsQuery";
import { FriendDocument, RemoveFriendDocument } from "@/graphql/documents.generated";
import { errHandler } from "@/graphql/errHandler";
import { ifLost } from "@/graphql/lostAnswers";
import { usePublicProfileQuery } from "../usePublicProfileQuery";
import { useFriendQuery } from "@/graphql/queries/useFriendQuery";
import { ifStillHere, navigate } from "@/routes/navigationService";
import { useParams } from "@/routes/useParams";
import { useTypedSelector } from "@/store/useTypedSelector";
import { skipTr, staticTr, t } from "@/translation/tr";

const useRemoveFriendMutation = () => {
  const [mutate] = useMutation(RemoveFriendDocument);

  const removeFriend = async (friendId: number, onRemoved?: () => void) => {
    // For an answer that got lost, the friend is looked up again: the removal counts as done when
    // no record found has the status FRIEND, so an empty list counts too.
    const context = ifLost(FriendDocument, { id: friendId }, ({ userUserFriends: found }) =>
      found?.nodes.every(({ status }) => status !== "FRIEND"),
    );
    try {
      await mutate({ variables: { friendId }, context });
    } catch (err) {
      const alert = staticTr(t("Remove friend failed! Please try again."));
      // Returning here keeps the friend in the lists and skips onRemoved.
      return errHandler(err, { default: { alert } });
    }
    updateFriendsAndGroupsQuery({ removeFriend: { id: friendId } });
    onRemoved?.();
  };

  return { removeFriend };
};

export const CurrentFriendActionsPopUp = () => {
  const { friendId, popToTopAfterRemove, actionSet, feedbackType } = useParams(
    "CURRENT_FRIEND_ACTIONS_POP_UP",
  );
  const userId = useTypedSelector(({ appUser }) => appUser.id);
  // Used by the profile query and by its refetch after a removal, which must name the same two
  // users.
  const pair = { userId, aboutUserId: friendId };
  const { publicProfile } = usePublicProfileQuery({ ...pair, fetchPolicy: "cache-and-network" });
  const { friend } = useFriendQuery({ id: friendId, fetchPolicy: "cache-and-network" });
  const { removeFriend } = useRemoveFriendMutation();
  const { displayName = "", avatar } = publicProfile ?? {};

  const remove = () => {
    // Prepared before the request starts, so that a late answer does not pull the user away from a
    // screen opened meanwhile.
    const leave = ifStillHere(() => navigate("CORE", { screen: "FRIENDS_TAB" }));
    return removeFriend(friendId, () => {
      useFriendQuery.refetch({ id: friendId });
      usePublicProfileQuery.refetch(pair);
      if (popToTopAfterRemove) leave();
    });
  };

  // Without a feedbackType in the params the report is filed as FRIEND; the name is empty as long
  // as the profile is not loaded.
  const report = () =>
    navigate("REPORT_USER_ACTION_SHEET", {
      feedbackType: feedbackType ?? "FRIEND",
      aboutUserId: friendId,
      displayName,
      avatar,
    });

  const buttons: Record<string, PopUpButton[] | undefined> = {
    friendship: [
      { type: "primary", variant: "danger", label: staticTr(t("Remove Friend")), onPress: remove },
    ],
    more: [{ type: "helper", variant: "danger", label: staticTr(t("Block and Report")), onPress: report }],
  };

  return (
    <CorePopUp
      image={avatar ? { avatar, onlineStatus: friend?.status } : undefined}
      heading={skipTr(displayName)}
      buttons={buttons[actionSet]}
    />
  );
};
