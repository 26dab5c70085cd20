/*
 * Shows a member of the selected group with the actions that the user may take. The profile comes
 * from the route's parameters, while the selected group, the friendship and the user's own
 * membership decide which buttons appear. Without a selected group the person is still shown, but
 * with no buttons from here.
 */
import { CorePopUp, type PopUpButton } from "@/componentsCore/popUp/CorePopUp";
import { getPlioUserStatusText } from "@/flows/core/friends/getPlioUserStatusText";
import { useCreateFriendRequestMutation } from "@/flows/core/friends/useCreateFriendRequestMutation";
import { useFriendQuery } from "@/graphql/queries/useFriendQuery";
import { dispatch, request } from "@/requests/request";
import { navigate } from "@/routes/navigationService";
import type { PopUpParams } from "@/routes/routes";
import { useParams } from "@/routes/useParams";
import { skipTr, staticTr, t } from "@/translation/tr";
import { useOwnMembershipQuery } from "../useOwnMembershipQuery";
import { useSelectedMsgsGroup } from "../useSelectedMsgsGroup";
import { useKickUserFromGroupMutation } from "./useKickUserFromGroupMutation";

type Groupmate = PopUpParams["GROUPMATE_ACTION_LIST_POP_UP"]["selectedGroupmateProfile"];

const useButtons = ({ userId: aboutUserId, displayName, avatar, onlineStatus }: Groupmate): PopUpButton[] => {
  const groupId = useSelectedMsgsGroup().group?.id;
  // Reads the cache first, so the rights may be out of date. If the server then refuses a removal
  // because the user is no admin, the kick mutation fetches them again.
  const { membership } = useOwnMembershipQuery({ groupId, fetchPolicy: "cache-first" });
  const { friend, isKnown } = useFriendQuery({ id: aboutUserId, fetchPolicy: "cache-first" });
  const { createFriendRequest } = useCreateFriendRequestMutation({ displayActionSheet: true });
  const { kickUserFromGroup } = useKickUserFromGroupMutation();
  // Must stay below the hooks: React needs the same hooks in the same order on each render, and
  // the group may appear or vanish between two renders.
  if (!groupId) return [];

  // Shared by the friend request and the report, with an empty string for a missing name.
  const person = { aboutUserId, displayName: displayName ?? "", avatar };
  const requestSource = "REQUEST_GROUP";
  const ring = () =>
    dispatch(
      request("room/createRoomAndRing", {
        userJourney: [{ view: "GroupmateActionListPopUp", action: { type: "tapRing" } }],
        friendId: aboutUserId,
        groupId,
        source: "FRIENDS_GROUP_DETAILS_SCREEN",
      }),
    );
  const openProfile = () =>
    navigate("PUBLIC_PROFILE", {
      aboutUserId,
      requestSource,
      groupId,
      popToTopAfterReportOrRemove: false,
      allowFriendRequest: true,
    });

  // A condition that fails leaves `false` in its place. Voice chat stays visible but is disabled
  // unless the status is "LOBBY" or "AWAY", so a missing status disables it too. The friend
  // request needs `isKnown` and any status but "FRIEND", and removal stays hidden while the
  // membership is undefined.
  const buttons: (PopUpButton | false)[] = [
    {
      type: "primary",
      variant: "cta",
      icon: "game",
      label: staticTr(t("Start Voice Chat")),
      disabled: onlineStatus !== "LOBBY" && onlineStatus !== "AWAY",
      onPress: ring,
    },
    isKnown &&
      friend?.friendshipStatus !== "FRIEND" && {
        type: "primary",
        variant: "cta",
        icon: "invite",
        label: staticTr(t("Send Friend Request")),
        onPress: () => void createFriendRequest({ ...person, groupId, requestSource }),
      },
    { type: "primary", variant: "default", label: staticTr(t("View Profile")), onPress: openProfile },
    {
      type: "helper",
      variant: "danger",
      label: staticTr(t("Block & Report...")),
      onPress: () => navigate("REPORT_USER_ACTION_SHEET", { feedbackType: "GROUP", ...person, groupId }),
    },
    membership?.status === "ADMIN" && {
      type: "helper",
      variant: "danger",
      label: staticTr(t("Remove From Group")),
      onPress: () => void kickUserFromGroup({ groupId, aboutUserId }),
    },
  ];
  // The explicit comparison lets the compiler see that no `false` remains; filter(Boolean) would
  // not narrow the type.
  return buttons.filter((button) => button !== false);
};

export const GroupmateActionListPopUp = () => {
  const { selectedGroupmateProfile: groupmate } = useParams("GROUPMATE_ACTION_LIST_POP_UP");
  const { displayName, avatar, onlineStatus } = groupmate;
  // useButtons is a hook although it is called among the props, so this return must not become
  // conditional.
  return (
    <CorePopUp
      image={avatar ? { avatar, onlineStatus: onlineStatus ?? "OFFLINE" } : undefined}
      heading={skipTr(displayName ?? "")}
      subheading={getPlioUserStatusText({ status: onlineStatus })}
      buttons={useButtons(groupmate)}
    />
  );
};
