import { delay, put, select, spawn } from "redux-saga/effects";
import { gqlSagaAction, takeBack } from "@/ducks/gql/gqlSagaAction";
import { CurrentUserUpdateUserLeaveRoomDocument } from "@/graphql/documents.generated";
import { request } from "@/requests/request";
import { getPeerConnectionManager } from "@/roomEngine/facade/getPeerConnectionManager";
import type { CompletedAction, Saga } from "@/store/duck";
import type { State } from "@/store/initialState";

const actionRootName = "UPDATE_USER_LEAVE_ROOM";

let unheardRoomId: number | null = null;
let leftAt = 0;
let latestGoodbye: object = {};

/** A room that the user has left, but the server has not confirmed it: it may still count them as inside. */
export const getUnheardRoomId = () => unheardRoomId;

/** For a user who is back in the room: a request to leave that arrives late would throw them out. */
export const takeGoodbyeBack = () => {
  takeBack(latestGoodbye);
  latestGoodbye = {};
  unheardRoomId = null;
};

const AGAIN_AFTER = 3000;
/** After this time, the server has noticed by itself that the user is gone. */
const GIVEN_UP_AFTER = 60_000;

/** Until the server knows that the user has left, friends see them in the room and cannot call them. */
function* sayAgain(roomId: number): Saga {
  yield delay(AGAIN_AFTER);
  const { appUser }: State = yield select();
  // While the user enters another room, `finishEarlierEntries` does this.
  const isOutside = getPeerConnectionManager().getUserRoomState() === "LOBBY";
  const isWaiting = unheardRoomId === roomId && Date.now() - leftAt < GIVEN_UP_AFTER;
  if (isOutside && isWaiting && appUser.loginStatus === "LOGGED_IN")
    yield put(request("UPDATE_USER_LEAVE_ROOM", { roomId }));
}

/** Gives up the user's place in the room, even if the room's own connection never opened. */
export const updateUserLeaveRoom = gqlSagaAction({
  actionRootName,
  gqlQuery: CurrentUserUpdateUserLeaveRoomDocument,
  constructApiPayload: (goodbye) => {
    const { roomId } = goodbye;
    // A request to leave another room is not cancelled.
    if (unheardRoomId === roomId) takeGoodbyeBack();
    else leftAt = Date.now();
    latestGoodbye = goodbye;
    unheardRoomId = roomId;
    return { roomId };
  },
  normalizeResponse: (_, { roomId }): CompletedAction => {
    if (unheardRoomId === roomId) unheardRoomId = null;
    return { type: actionRootName, status: "COMPLETED" };
  },
  options: {
    *onErr(goodbye) {
      // A request that was cancelled has been replaced, or is no longer wanted.
      if (goodbye === latestGoodbye) yield spawn(sayAgain, goodbye.roomId);
    },
  },
});
