import { put } from "redux-saga/effects";
import { basicSagaAction } from "@/ducks/basicSagaAction";
import { request } from "@/requests/request";
import type { CompletedAction, Saga } from "@/store/duck";
import { initialState } from "@/store/initialState";

const actionRootName = "room/exitRoom";
type Completed = CompletedAction & { roomId: number };

/** The last step of leaving a room. */
export const exitRoom = basicSagaAction({
  actionRootName,
  *sagaFunction({ roomId, skipDialogAndFeedback }): Saga<Completed> {
    if (!skipDialogAndFeedback) yield put(request("appUser/showDialogAfterRoom", { roomId }));
    return { type: actionRootName, status: "COMPLETED", roomId };
  },
  reducer: {
    COMPLETED: (state, { roomId }) => {
      // Another room may already be ringing.
      const { id, joinRoom } = state.room;
      // Keeps `joinRoom`: the card for joining the next room may already be open.
      if (id === roomId) state.room = { ...initialState.room, joinRoom };
      // So that the user can be called into the same room again.
      state.alreadyProcessedRooms = state.alreadyProcessedRooms.delete(roomId);
    },
  },
});
