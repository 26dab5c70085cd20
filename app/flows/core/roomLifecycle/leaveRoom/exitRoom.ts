import { put } from "redux-saga/effects";
import { basicSagaAction } from "@/ducks/basicSagaAction";
import { request } from "@/requests/request";
import type { CompletedAction, Saga } from "@/store/duck";
import { initialState } from "@/store/initialState";

const actionRootName = "room/exitRoom";
type Completed = CompletedAction & { roomId: number };

/** The last step out of a room. */
export const exitRoom = basicSagaAction({
  actionRootName,
  *sagaFunction({ roomId, skipDialogAndFeedback }): Saga<Completed> {
    if (!skipDialogAndFeedback) yield put(request("appUser/showDialogAfterRoom", { roomId }));
    return { type: actionRootName, status: "COMPLETED", roomId };
  },
  reducer: {
    COMPLETED: (state, { roomId }) => {
      // Another one may have begun to ring meanwhile.
      const { id, joinRoom } = state.room;
      // The card of the next one to join may be open, too.
      if (id === roomId) state.room = { ...initialState.room, joinRoom };
      // Who declined or left may be rung into the same room again.
      state.alreadyProcessedRooms = state.alreadyProcessedRooms.delete(roomId);
    },
  },
});
