/**
 * Shared by the ducks that ask the server for a room. Before the answer comes, the user may leave again, ask for
 * another room, or get a call.
 */
import { call, delay, fork, join, put, race, take } from "redux-saga/effects";
import { putAwait } from "@/ducks/effects/putAwait";
import { takeBack } from "@/ducks/gql/gqlSagaAction";
import { isRequestOf } from "@/ducks/runRequest";
import { micPermissionInterrupt } from "@/push/device/micPermissionInterrupt";
import { request } from "@/requests/request";
import { getPeerConnectionManager } from "@/roomEngine/facade/getPeerConnectionManager";
import { silentFailure, type Saga, type SagaWatcher } from "@/store/duck";
import type { State } from "@/store/initialState";
import { getUnheardRoomId } from "../leaveRoom/updateUserLeaveRoom";
import { refuseWhileInRoom } from "./refuseWhileInRoom";
import { readRoomAnswer, type RoomAnswer } from "./readRoomAnswer";

/** The requests without an answer so far, oldest first. Only the last one may still open a room. */
let entries: object[] = [];

const isEntering = (entry: object) =>
  entry === entries.at(-1) && getPeerConnectionManager().getUserRoomState() === "ENTERING_ROOM";

const refuseUnlessEntering = (entry: object) => {
  if (!isEntering(entry)) throw silentFailure("The user has turned round");
};

/** Shows an empty room at once, then asks for the microphone. */
export function* startEntering(entry: object, context: string): Saga {
  refuseWhileInRoom();
  addEntry(entry);
  yield call(getPeerConnectionManager().startEnteringRoom);
  yield call(micPermissionInterrupt, { context });
  yield* takeBackLateEntries(entry);
  yield* finishEarlierEntries(entry);
  refuseUnlessEntering(entry);
}

function* waitForEarlierEntries(entry: object): Saga {
  while (entries[0] !== entry) yield take("*");
}

const PATIENCE_MS = 2000;

/**
 * Cancels earlier requests that get no answer, because they would delay this one for half a minute. It does not matter
 * whether the server has received them: a user who asks for a room is taken out of any other.
 */
function* takeBackLateEntries(entry: object): Saga {
  const { isLate } = yield race({
    isAnswered: call(waitForEarlierEntries, entry),
    isLate: delay(PATIENCE_MS),
  });
  if (isLate) entries.slice(0, entries.indexOf(entry)).forEach(takeBack);
}

/** To be called before the server is asked for a room or a teammate. */
export function* finishEarlierEntries(entry: object): Saga {
  // The server puts users into the room that they asked for last, so an earlier request must not arrive after this one.
  yield* waitForEarlierEntries(entry);
  // A request to leave that is lost or late could keep the user in the old room, or take them out of the new one.
  const roomId = getUnheardRoomId();
  if (roomId) yield call(giveBackPlace, roomId);
}

export const addEntry = (entry: object) => void entries.push(entry);

export const forgetEntry = (entry: object) => {
  entries = entries.filter((other) => other !== entry);
};

/** Finishes before the next request is sent, which may be for the same room. */
export function* giveBackPlace(roomId: number): Saga {
  try {
    yield putAwait(request("UPDATE_USER_LEAVE_ROOM", { roomId }));
  } catch {
    // The user may enter the next room anyway.
  }
}

/** Enters the room that the server has opened. If that fails, gives up the user's place there. */
export function* handleCreateRoomResult({
  query,
  entry,
  isOutgoingCall,
  startMuted,
}: {
  query: RoomAnswer;
  entry: object;
  isOutgoingCall: boolean;
  startMuted?: boolean;
}): Saga {
  const engine = getPeerConnectionManager();
  const roomId = query.currentUserRoom?.id;
  try {
    const details = readRoomAnswer(query, { isOutgoingCall, startMuted });
    if (engine.getRoomInfo().roomId === roomId) {
      // Somebody in this room has called the user meanwhile, and the call rings or has been answered.
      const { callKeepUuid: uuid } = details.room;
      if (engine.isIncomingCall())
        yield put(request("room/userAnsweredVoiceChat", { uuid, entry: "VOICE_CHAT" }));
    } else {
      refuseUnlessEntering(entry);
      yield putAwait(request("room/receiveActiveRoomDetails", { ...details, isAccepted: true }));
    }
    forgetEntry(entry);
  } catch (err) {
    if (roomId && engine.getRoomInfo().roomId === roomId) engine.endRoomFromError(roomId, err);
    if (roomId) yield call(giveBackPlace, roomId);
    throw err;
  }
}

/** Whether the user still waits for the room, and has not left or asked for another one. */
const isAwaited = (entry: object) =>
  !entries.includes(entry) ||
  (entry === entries.at(-1) && getPeerConnectionManager().getUserRoomState() !== "LOBBY");

/** Does nothing to a room that another request has opened meanwhile. */
export const stopEntering = (entry: object, err: unknown = entry) => {
  if (isEntering(entry)) getPeerConnectionManager().endRoomFromError(null, err);
  forgetEntry(entry);
};

const isEndOfRoom = ({ type, status }: { type: string; status?: unknown }) =>
  type === "room/endRoom" && status === "COMPLETED";

/** Ignores a second tap, but lets a user who has left before the answer ask again at once. */
const takeLeadingUntilLeft: SagaWatcher = function* (actionType, run) {
  while (true) {
    const task: object = yield fork(run, yield take(isRequestOf(actionType)));
    yield race([join(task as never), take(isEndOfRoom)]);
  }
};

const setStartingCall =
  (startingCall: boolean) =>
  ({ friends }: State) => {
    friends.startingCall = startingCall;
  };

export const createRoomReducer = {
  STARTED: setStartingCall(true),
  COMPLETED: setStartingCall(false),
  ERROR: setStartingCall(false),
};

export const wayInOptions = {
  updateGqlCache: true,
  customSagaWatcher: takeLeadingUntilLeft,
  isAwaited,
  // No alert: the user has answered a friend's call meanwhile, and no longer waits for this room.
  customErrorCallback: { USER_ENTER_ROOM_CALL_ANSWERED: () => {} },
  onErr: (entry: object) => stopEntering(entry),
  onUnauthorizedErr: (entry: object) => stopEntering(entry),
};
