/*
 * Maps a friendship status to the label, icon and action of one button, and renders it. The hook
 * sets up both mutations and reads the route on each render, then picks the props for the status.
 * The component only adds a spoken name and the size, so other layouts can use the hook alone.
 */
import { useRoute } from "@react-navigation/native";
import type { ComponentProps } from "react";
import { CoreButtonBadge } from "@/componentsCore/buttons/CoreButtonBadge";
import type { UserUserFriendStatus } from "@/referenceData/enums.generated";
import { navigate } from "@/routes/navigationService";
import type { FriendRequestSource } from "@/routes/routes";
import { staticTr, t } from "@/translation/tr";
import type { OtherUser } from "./celebrateFriendship";
import { useAcceptFriendRequestMutation } from "./useAcceptFriendRequestMutation";
import { useCreateFriendRequestMutation } from "./useCreateFriendRequestMutation";

type FriendActionButtonProps = OtherUser & {
  friendshipStatus: UserUserFriendStatus | null;
  requestSource: FriendRequestSource;
  /** The group in which the two met. */
  groupId: number | null;
  /** For places where no pop-up may open. */
  avoidActionSheets?: boolean;
  /** Is called at once, without waiting for the answer. */
  onAfterRequestSent?: () => void;
};

/**
 * The parameters of the surrounding screen that matter here. A route without parameters gives
 * undefined.
 */
type RouteAround = { groupId?: number | null; popToTopAfterReportOrRemove?: boolean } | undefined;

/** The button depends on the friendship: it adds, accepts, or opens what can be done with a friend. */
export const useFriendActionButtonProps = ({
  friendshipStatus,
  requestSource,
  groupId,
  avoidActionSheets = false,
  onAfterRequestSent,
  ...other
}: FriendActionButtonProps): ComponentProps<typeof CoreButtonBadge> | undefined => {
  const { createFriendRequest, loading: isAsking } = useCreateFriendRequestMutation({
    displayActionSheet: !avoidActionSheets,
  });
  const { acceptFriendRequest, loading: isAccepting } = useAcceptFriendRequestMutation();
  // The `groupId` from here goes to the friend pop-up, while the `groupId` prop goes only into a
  // new friend request.
  const around = useRoute().params as RouteAround;

  switch (friendshipStatus) {
    // With no friendship, or one that was removed, rejected or left unacknowledged, the user can
    // send a request.
    case null:
    case "REMOVED":
    case "REQUEST_REJECTED":
    case "UNACKNOWLEDGED": {
      const ask = () => {
        // Not awaited, so the callback below runs even if the request fails later.
        void createFriendRequest({ ...other, requestSource, groupId });
        onAfterRequestSent?.();
      };
      const label = staticTr(t("Add Friend"));
      // Disabled while the request is under way, so that a second tap does not send another.
      return { variant: "cta", icon: "invite", label, onPress: ask, disabled: isAsking };
    }
    case "REQUEST_INITIATOR":
      // The user's own request is pending: there is nothing to press, hence no `onPress`.
      return { variant: "cta", icon: "invited", label: staticTr(t("Requested")), disabled: true };
    case "REQUEST_RECEIVER":
      return {
        variant: "cta",
        icon: "friended",
        label: staticTr(t("Accept Request")),
        onPress: () => acceptFriendRequest(other),
        disabled: isAccepting,
      };
    case "FRIEND":
    // Shares the branch of "FRIEND", so the button looks and acts the same for both.
    case "REMOVED_INCOMING": {
      const openActions = () =>
        navigate("CURRENT_FRIEND_ACTIONS_POP_UP", {
          friendId: other.aboutUserId,
          groupId: around?.groupId,
          popToTopAfterRemove: around?.popToTopAfterReportOrRemove,
          actionSet: "friendship",
        });
      const label = staticTr(t("Friends"));
      // A press does nothing but open a pop-up, so where none may open the button stays visible
      // but disabled.
      return { variant: "cta", icon: "friends", label, onPress: openActions, disabled: avoidActionSheets };
    }
    // Any other status gives no props, and `FriendActionButton` then renders nothing.
    default:
      return undefined;
  }
};

export const FriendActionButton = (props: FriendActionButtonProps) => {
  const button = useFriendActionButtonProps(props);
  if (!button) return null;
  // In a list many buttons share a label, so a screen reader needs the name too, as in "Add
  // Friend, Ada".
  const name = `${button.label}, ${props.displayName}`;
  return <CoreButtonBadge {...button} accessibilityLabel={name} size="medium" />;
};
