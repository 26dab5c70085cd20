import { call, put, select } from "redux-saga/effects";
import { basicSagaAction } from "@/ducks/basicSagaAction";
import { request } from "@/requests/request";
import type { RoommateState, RoomState } from "@/requests/roomRequests";
import type { CompletedAction, Saga } from "@/store/duck";
import type { State } from "@/store/initialState";
import { followRoommates } from "./followRoommates";

const actionRootName = "room/processRoomStateChanged";

type Completed = CompletedAction & { socketMsg: RoomState };

const readIds = (roommates: Record<string, RoommateState>) => Object.keys(roommates).map(Number);

const isLeft = (roommates: Record<string, RoommateState>) => {
  const others = Object.values(roommates);
  return others.length > 0 && others.every(({ socketStatus }) => socketStatus === "ENDED");
};

/** Handles the room server's news about who is in the room and how to connect to them. */
export const processRoomStateChanged = basicSagaAction({
  actionRootName,
  *sagaFunction({ socketMsg }): Saga<Completed> {
    const { appUser, room }: State = yield select();
    const { sessionEndedMsg } = socketMsg;
    const roommates = socketMsg.roommates ?? {};
    if (room.id && sessionEndedMsg) {
      const source = "PROCESS_ROOM_STATE_CHANGED_SESSION_ENDED_MSG";
      yield put(request("room/endRoom", { sessionEndedMsg, source }));
    } else if (room.id) {
      yield call(followRoommates, room.id, appUser.id!, roommates);
      // The engine does not report that a teammate has left who never connected. By now, the room may be over.
      const { room: current }: State = yield select();
      if (current.id === room.id && current.type === "MATCHING" && isLeft(roommates))
        yield put(request("room/handleAloneInRoom", { hasRoommates: false }));
    }
    return { type: actionRootName, status: "COMPLETED", socketMsg };
  },
  reducer: {
    STARTED: ({ room }, { socketMsg: { roommates } }) => {
      // People who were here before the user are not announced.
      if (roommates)
        room.skipJoinedNotificationRoommateIds ??= readIds(roommates).filter(
          (id) => roommates[id]!.socketStatus !== "ENDED",
        );
    },
    COMPLETED: ({ room }, { socketMsg }) => {
      room.hasNewerGamePersistEntry = socketMsg.hasNewerGamePersistEntry ?? false;
    },
  },
});
