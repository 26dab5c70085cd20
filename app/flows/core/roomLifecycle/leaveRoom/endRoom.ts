/*
 * Takes the user out of a room in a fixed order: the pop-up and notifications go first, then the
 * server is told, the engine ends the room, `room/exitRoom` runs and the outcome is recorded.
 * `sessionEndedMsg` steers all of this. Only `USER_ENDED` brings the goodbye, the `isSelfEnding`
 * flag and an exit that does not skip dialog and feedback.
 */
import { call, delay, put, select } from "redux-saga/effects";
import { basicSagaAction } from "@/ducks/basicSagaAction";
import { putAwait } from "@/ducks/effects/putAwait";
import { takeLeading } from "@/ducks/effects/takeLeading";
import { request } from "@/requests/request";
import type { RoomRequests } from "@/requests/roomRequests";
import { getPeerConnectionManager } from "@/roomEngine/facade/getPeerConnectionManager";
import type { CompletedAction, Saga } from "@/store/duck";
import type { State } from "@/store/initialState";
import { OrderedMap } from "@/utils/OrderedMap";
import { closeEndRoomPopUp } from "../endRoomPopUp";
import { getIsRoomSocketAvailable, getRoomSocket } from "../roomSocket";

const actionRootName = "room/endRoom";
type Request = RoomRequests[typeof actionRootName];
type Completed = CompletedAction & Pick<Request, "sessionEndedMsg">;

const RETRIES = 5;

/** Tells the room server before the connection is closed. */
function* sayGoodbye(): Saga<{ socketMsgSuccess: boolean; retryCount: number }> {
  let retryCount = 0;
  // Checked before each try, so the loop also ends when the socket goes away during a wait.
  while (getIsRoomSocketAvailable()) {
    try {
      getRoomSocket().sendMsg({ action: "END", endedMsg: "USER_ENDED" });
      return { socketMsgSuccess: true, retryCount };
    } catch {
      // Failures 1 to 5 are each followed by a second's wait and another try. The sixth makes 6 >
      // 5 and gives up.
      if (++retryCount > RETRIES) break;
      yield delay(1000);
    }
  }
  return { socketMsgSuccess: false, retryCount };
}

function* leave(roomId: number, { sessionEndedMsg, source }: Request): Saga {
  const engine = getPeerConnectionManager();
  yield put(request("UPDATE_USER_LEAVE_ROOM", { roomId }));
  // Collected before the engine ends the room, because `room/exitRoom` needs the roommates
  // afterwards.
  const roommates = OrderedMap(
    engine.getAllRoommateInfoSortedByUserAdded().map((info) => [info.roommateId, info]),
  );
  yield call(engine.endRoom, roomId, sessionEndedMsg, source);
  const skipDialogAndFeedback = sessionEndedMsg !== "USER_ENDED";
  yield putAwait(request("room/exitRoom", { roomId, skipDialogAndFeedback, roommates }));
}

/**
 * Makes the reducers that raise the flag at the start and lower it on success or failure. While it
 * is up, `peerConnectionDisconnected` does not repair links that break.
 */
const setIsSelfEnding =
  (isSelfEnding: boolean) =>
  ({ room }: State, { sessionEndedMsg }: Pick<Request, "sessionEndedMsg">) => {
    if (sessionEndedMsg === "USER_ENDED") room.isSelfEnding = isSelfEnding;
  };

/** The only way to end a room, for the user, the server and the app. */
export const endRoom = basicSagaAction({
  actionRootName,
  *sagaFunction(ending): Saga<Completed> {
    const { sessionEndedMsg, source } = ending;
    // Taken at once, since the goodbye can last several seconds.
    const clientOccurredAt = new Date();
    const completed: Completed = { type: actionRootName, status: "COMPLETED", sessionEndedMsg };
    closeEndRoomPopUp();
    for (const id of ["PUSH_VOICE_ROOM_UPDATES", "TEAMMATE_FOUND"])
      yield put(request("notification/cancelLocalNotifications", { id }));

    const engine = getPeerConnectionManager();
    const { appState, room }: State = yield select();
    if (!room.id) {
      // A user who leaves before the server has answered must not be put into the room a moment later.
      if (sessionEndedMsg === "USER_ENDED" && engine.getUserRoomState() === "ENTERING_ROOM")
        yield call(engine.endRoom, null, sessionEndedMsg, source);
      return completed;
    }

    // For other endings this is empty, so the record below keeps its defaults of false and 0.
    const goodbye = sessionEndedMsg === "USER_ENDED" ? yield* sayGoodbye() : {};
    let err: unknown;
    let msg = "USER_ENDED_SUCCESS";
    try {
      yield* leave(room.id, ending);
    } catch (failure) {
      // Kept and not thrown on, so that the failure is recorded and the request still completes.
      err = failure;
      msg = "USER_ENDED_ERROR";
    }
    yield put(
      request("CREATE_ROOM_USER_EVENT", {
        name: "WENDLE_END_VOICE_CHAT",
        msg,
        roomId: room.id,
        info: { err, appState, socketMsgSuccess: false, retryCount: 0, ...goodbye, clientOccurredAt },
      }),
    );
    return completed;
  },
  reducer: {
    STARTED: setIsSelfEnding(true),
    COMPLETED: setIsSelfEnding(false),
    ERROR: setIsSelfEnding(false),
  },
  options: { customSagaWatcher: takeLeading() },
});
