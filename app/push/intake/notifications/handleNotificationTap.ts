/*
 * Turns a tap on a push into navigation. The saga waits until the app is ready, checks that the
 * user may be taken elsewhere, reads the actions from the push and follows them one by one.
 * Conversations and rooms are opened by requests to other ducks, the other screens by navigating
 * directly. A tap that may not be followed is dropped, not kept for later, and the saga still
 * completes.
 */
import { call, delay, put, select } from "redux-saga/effects";
import { store } from "@/atoms/atomStore";
import { basicSagaAction } from "@/ducks/basicSagaAction";
import { waitFor } from "@/ducks/effects/waitFor";
import { loggedInAndOnboardedAtom } from "@/flows/login/signedInAtoms";
import { logAnythingAction } from "@/logging/logAnything";
import type { PushData } from "@/requests/pushRequests";
import { request } from "@/requests/request";
import { isInRoomAtom } from "@/roomEngine/isInRoomAtom";
import { navigate } from "@/routes/navigationService";
import { appRouteSelector } from "@/routes/routeSelectors";
import type { CompletedAction, Saga } from "@/store/duck";
import { isAppReadySelector } from "@/store/isAppReadySelector";
import type { State } from "@/store/initialState";
import { describePushActions, getPushActions } from "../pushActions";
import type { PushAction } from "../pushPayloads";

const TAP = "notification/handleNotificationTap";

/**
 * The journey starts at the tap, with no view before it, and names the push action that led here.
 */
const openGame = (gameId: number, action: string) =>
  navigate("GAME_DETAILS", {
    userJourney: [{ view: null, action: { type: "tapPushNotification", action } }],
    gameId,
  });

/** Opens the screen that the push is about. */
function* follow({ pushActionName: name, payload }: PushAction): Saga {
  // A name without a case here opens nothing.
  switch (name) {
    case "PUSH_NEW_GROUP_MSG": {
      const { group, groupMsgOrder: selectedGroupMsgOrder, sender } = payload;
      const selectedGroupId = group.id;
      // A message can come without a sender; the conversation is then requested without a
      // `friendId`.
      const friendId = sender?.userId;
      yield put(request("msgs/openMessaging", { selectedGroupId, selectedGroupMsgOrder, friendId }));
      break;
    }
    case "PUSH_FRIEND_UPDATED": {
      const { groupId: selectedGroupId, userId: friendId } = payload;
      yield put(request("msgs/openMessaging", { selectedGroupId, friendId }));
      break;
    }
    case "PUSH_GAME_COMMENT_LIKE":
      openGame(payload.gameId, name);
      // In the next turn. Otherwise the page of the game would open on top of its comments.
      yield delay(0);
      navigate("COMMENTS", { gameId: payload.gameId });
      break;
    case "PUSH_JOIN_ROOM":
      yield put(
        request("room/handleJoinRoom", { friendId: payload.friendId, source: "PUSH_UNLOCKED_FRIENDS" }),
      );
      break;
    case "PUSH_ROOM_GROUPMATE_INVITE":
    case "PUSH_ROOM_POKE":
      // Invites and pokes share this path. The `source` keeps them apart, because it is the name
      // of the action itself.
      navigate("CORE", { screen: "ROOMS_TAB", params: {} });
      yield put(request("room/handleJoinRoom", { roomId: payload.roomId, source: name }));
      break;
    case "PUSH_PROMOTE_GAME":
      // A promotion without a game leads to the games tab instead.
      if (payload.gameId) openGame(payload.gameId, name);
      else navigate("CORE", { screen: "GAMES_TAB", params: {} });
      break;
    case "PROMOTE_INVITE_3_FRIENDS_CHALLENGE":
      navigate("CORE", { screen: "FRIENDS_TAB" });
      break;
    case "PUSH_QUEST_STATUS_UPDATE":
      navigate("GEM_CENTER", {});
      break;
  }
}

/** Not while the user is in a room, signs in or gets to know the app. */
const canFollow = (state: State) =>
  appRouteSelector(state) === "CORE" && !store.get(isInRoomAtom) && store.get(loggedInAndOnboardedAtom);

const logTap = (notification: PushData, actions: PushAction[]) =>
  logAnythingAction("INFO", {
    action: TAP,
    msg: "Notification Tap",
    info: { ...notification, actions: describePushActions(actions) },
  });

/** Handles a tap on a notification or an alert that came with a push. */
export const handleNotificationTap = basicSagaAction({
  actionRootName: TAP,
  *sagaFunction({ notificationData: push }): Saga<CompletedAction> {
    // If the tap started the app, `canFollow` would otherwise judge a state that is not ready yet.
    yield call(waitFor, isAppReadySelector);
    // Either field can carry the actions. The state is selected only now, because one read before
    // the wait could be out of date.
    if ((push?.plio || push?.plioCompressed) && canFollow(yield select())) {
      const actions = getPushActions(push);
      yield put(logTap(push, actions));
      // With `yield*` an action runs to its end before the next one starts, including the delay of
      // the comment case.
      for (const action of actions) yield* follow(action);
    }
    return { type: TAP, status: "COMPLETED" };
  },
});
