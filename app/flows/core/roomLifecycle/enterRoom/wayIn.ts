/**
 * The ways into a room that begin with a question to the server have the middle in common. Much can happen before
 * the answer: the user leaves again, enters another room, or gets a call.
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

/** The requests that are on their way, oldest first. Only the last one may still lead into a room. */
let entries: object[] = [];

const isEntering = (entry: object) =>
  entry === entries.at(-1) && getPeerConnectionManager().getUserRoomState() === "ENTERING_ROOM";

const refuseUnlessEntering = (entry: object) => {
  if (!isEntering(entry)) throw silentFailure("The user has turned round");
};

/** Shows the room at once, empty; then looks whether the microphone may be used. */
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
 * An abandoned question on a line that hangs would hold up the next one for half a minute. Whatever became of it, the
 * server takes whoever asks for a room out of any other.
 */
function* takeBackLateEntries(entry: object): Saga {
  const { isLate } = yield race({
    isAnswered: call(waitForEarlierEntries, entry),
    isLate: delay(PATIENCE_MS),
  });
  if (isLate) entries.slice(0, entries.indexOf(entry)).forEach(takeBack);
}

/** Before the server is asked for a room, or for somebody to play with. */
export function* finishEarlierEntries(entry: object): Saga {
  // The server puts people where they last asked to go, so an abandoned question must not overtake this one.
  yield* waitForEarlierEntries(entry);
  // A goodbye that is lost or late leaves people in the call before, or takes them out of where they return.
  const roomId = getUnheardRoomId();
  if (roomId) yield call(giveBackPlace, roomId);
}

export const addEntry = (entry: object) => void entries.push(entry);

export const forgetEntry = (entry: object) => {
  entries = entries.filter((other) => other !== entry);
};

/** Done before the next question goes out, which may be for the same room. */
export function* giveBackPlace(roomId: number): Saga {
  try {
    yield putAwait(request("UPDATE_USER_LEAVE_ROOM", { roomId }));
  } catch {
    // A lost goodbye keeps nobody from the next room.
  }
}

/** Enters the room that the server has opened. Where that fails, the user's place there is given back. */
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
      // Somebody there has rung meanwhile, and the user is on the way already, or has answered.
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

/** Not when the user has left again, or has asked for another room since. */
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

/** A second tap is dropped; but who leaves before the answer has come may ask again at once. */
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
  // The question was still on its way when the user answered a friend's call, and nobody waits for it any more.
  customErrorCallback: { USER_ENTER_ROOM_CALL_ANSWERED: () => {} },
  onErr: (entry: object) => stopEntering(entry),
  onUnauthorizedErr: (entry: object) => stopEntering(entry),
};
