/*
 * Shows what a friend is doing, with one main button that fits it and a second one that opens the
 * conversation. The friend comes from the cache if possible, and the main button is chosen anew on
 * each render from the friendship status, the joinable room and the online status. Joining,
 * ringing and opening a conversation are dispatched as requests, while accepting and asking to
 * join go through mutations.
 */
import { useEffect } from "react";
import { dispatch, request } from "@/requests/request";
import { CorePopUp, type PopUpButton } from "@/componentsCore/popUp/CorePopUp";
import { useAcceptFriendRequestMutation } from "../useAcceptFriendRequestMutation";
import { useSendFriendMsgMutation } from "@/flows/core/messaging/useSendFriendMsgMutation";
import type { FriendRecord } from "@/graphql/queries/mapFriend";
import { useFriendQuery } from "@/graphql/queries/useFriendQuery";
import { goBack } from "@/routes/navigationService";
import { useParams } from "@/routes/useParams";
import { skipTr, staticTr, t } from "@/translation/tr";
import { canCallFriend } from "@/utils/onlineStatus";
import { getPlioUserStatusText } from "../getPlioUserStatusText";

/** The ready-made message that asks whether there is room for one more. */
const ASK_TO_JOIN_MSG_ID = 115;

const openConversation = ({ id, groupId }: FriendRecord) =>
  dispatch(request("msgs/openMessaging", { selectedGroupId: groupId, friendId: id }));

const joinRoom = ({ id }: FriendRecord) =>
  dispatch(request("room/handleJoinRoom", { friendId: id, source: "FRIENDS_STORY_ACTIONS" }));

const ring = ({ id }: FriendRecord) =>
  dispatch(
    request("room/createRoomAndRing", {
      userJourney: [{ view: "StoriesPopUp", action: { type: "tapRing" } }],
      friendId: id,
      groupId: null,
      source: "FRIEND_ROOM_STORIES_FRIEND",
    }),
  );

/** The button depends on what the friend is doing. */
const useMainButton = () => {
  // The hooks run here on each render, and the plain function returned can then be called after
  // the early return for a missing friend.
  const { acceptFriendRequest } = useAcceptFriendRequestMutation();
  const { sendFriendMsg } = useSendFriendMsgMutation();

  // The order of the checks is the order of precedence: a received request wins even if the friend
  // has a joinable room, and a joinable room wins over the status ROOM.
  return (friend: FriendRecord): PopUpButton => {
    const { id: aboutUserId, avatar, groupId } = friend;
    const displayName = friend.displayName ?? "";
    const look = { type: "primary", variant: "cta" } as const;

    if (friend.friendshipStatus === "REQUEST_RECEIVER") {
      const accept = () => {
        // Not awaited: the conversation opens at once, while the acceptance is still on its way.
        void acceptFriendRequest({ aboutUserId, displayName, avatar });
        openConversation(friend);
      };
      return { ...look, icon: "invite", label: staticTr(t("Accept Friend Request")), onPress: accept };
    }
    if (friend.joinableRoom) {
      const label = staticTr(t("Join Voice Chat"));
      return { ...look, icon: "game", label, onPress: () => joinRoom(friend) };
    }
    // Only rooms that cannot be joined directly get here, so the friend is asked by a message
    // instead.
    if (friend.status === "ROOM") {
      const showAlertOnSuccess = staticTr(t("Sent {displayName} a message!", { displayName }));
      const ask = () =>
        sendFriendMsg({ aboutUserId, groupId, cannedMsgId: ASK_TO_JOIN_MSG_ID, showAlertOnSuccess });
      return { ...look, icon: "game", label: staticTr(t("Ask to Join Voice Chat")), onPress: ask };
    }
    // Everybody else can be rung if canCallFriend allows it: the button stays visible for a friend
    // who is matching, but is disabled.
    return {
      ...look,
      icon: "game",
      label: staticTr(t("Start Voice Chat")),
      disabled: !canCallFriend(friend.status),
      onPress: () => ring(friend),
    };
  };
};

/** Opens when a friend's picture in the stories row is tapped. */
export const StoriesPopUp = () => {
  const { friendId } = useParams("STORIES_POP_UP");
  // With cache-first a friend who is already cached is shown without asking the server again.
  const { friend, loading } = useFriendQuery({ id: friendId, fetchPolicy: "cache-first" });
  const getMainButton = useMainButton();

  // Without a friend the pop-up is invisible, but would still block all touches on the screen below.
  const isNobody = !friend && !loading;
  // Navigation is a side effect, so it has to wait until rendering is over; it runs when isNobody
  // turns true, not on each render.
  useEffect(() => {
    if (isNobody) goBack();
  }, [isNobody]);

  // Must stay below the hooks, which have to run in the same order on each render. It also covers
  // the time of loading.
  if (!friend) return null;
  const { avatar, status, joinableRoom, displayName } = friend;
  const isAsking = friend.friendshipStatus === "REQUEST_RECEIVER";
  return (
    <CorePopUp
      image={{ avatar, onlineStatus: status, joinable: Boolean(joinableRoom) }}
      heading={skipTr(displayName ?? "")}
      subheading={
        isAsking ? staticTr(t("You have received a friend request.")) : getPlioUserStatusText({ status })
      }
      buttons={[
        getMainButton(friend),
        {
          type: "helper",
          variant: "default",
          label: staticTr(t("Go to Messages")),
          onPress: () => openConversation(friend),
        },
      ]}
    />
  );
};
