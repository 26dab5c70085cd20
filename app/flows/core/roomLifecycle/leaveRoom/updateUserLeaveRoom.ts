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

/** The room that the user has left without an answer so far: the server may still count them in. */
export const getUnheardRoomId = () => unheardRoomId;

/** For a user who is back in the room: a goodbye that reaches the server late would throw them out. */
export const takeGoodbyeBack = () => {
  takeBack(latestGoodbye);
  latestGoodbye = {};
  unheardRoomId = null;
};

const AGAIN_AFTER = 3000;
/** By then the server has noticed by itself. */
const GIVEN_UP_AFTER = 60_000;

/** Until the server has heard it, friends see the user in the room, and cannot ring. */
function* sayAgain(roomId: number): Saga {
  yield delay(AGAIN_AFTER);
  const { appUser }: State = yield select();
  // On the way into the next room it is said before anything else.
  const isOutside = getPeerConnectionManager().getUserRoomState() === "LOBBY";
  const isWaiting = unheardRoomId === roomId && Date.now() - leftAt < GIVEN_UP_AFTER;
  if (isOutside && isWaiting && appUser.loginStatus === "LOGGED_IN")
    yield put(request("UPDATE_USER_LEAVE_ROOM", { roomId }));
}

/** Gives the user's place in the room back, also where the room's own line never opened. */
export const updateUserLeaveRoom = gqlSagaAction({
  actionRootName,
  gqlQuery: CurrentUserUpdateUserLeaveRoomDocument,
  constructApiPayload: (goodbye) => {
    const { roomId } = goodbye;
    // The one for another room is still on its way.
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
      // One that was taken back has another in its place, or is not meant any more.
      if (goodbye === latestGoodbye) yield spawn(sayAgain, goodbye.roomId);
    },
  },
});
