import { call, put, select } from "redux-saga/effects";
import { basicSagaAction } from "@/ducks/basicSagaAction";
import { getAppState } from "@/platform/appState";
import { request } from "@/requests/request";
import type { CallKeepInfo } from "@/roomEngine/dependencies/roomTypes";
import { getPeerConnectionManager } from "@/roomEngine/facade/getPeerConnectionManager";
import type { CompletedAction, Saga } from "@/store/duck";
import type { State } from "@/store/initialState";
import { getIsRoomSocketAvailable, getRoomSocket } from "../roomSocket";

const actionRootName = "room/userAnsweredVoiceChat";

const tellServer = () => {
  if (!getIsRoomSocketAvailable()) return;
  try {
    getRoomSocket().sendMsg({ action: "ACCEPT", isForeground: getAppState() === "active" });
  } catch {
    // The engine enters the room anyway, and tells the server when it is connected again.
  }
};

/** Answers the current call, if it is still the one that the user saw. */
export const userAnsweredVoiceChat = basicSagaAction({
  actionRootName,
  *sagaFunction({ uuid, entry }): Saga<CompletedAction> {
    const { appState }: State = yield select();
    const engine = getPeerConnectionManager();
    const fail = function* (msg: string, info: Record<string, unknown>): Saga {
      yield put(
        request("CREATE_ROOM_USER_EVENT", {
          name: "WENDLE_USER_ANSWERED",
          msg,
          info: { appState, uuid, ...info },
        }),
      );
      throw { msg, appState, uuid, entry, ...info };
    };

    let shown: CallKeepInfo | undefined;
    try {
      shown = yield call(engine.waitForCallKeepInfo);
    } catch (err) {
      yield* fail("CALL_KEEP_STATE_EMPTY", { err });
    }
    if (shown?.callKeepUuid !== uuid) yield* fail("CALL_KEEP_UUID_MISMATCH", { entry, ...shown });

    tellServer();
    engine.acceptJoinRoomRequest();
    return { type: actionRootName, status: "COMPLETED" };
  },
  reducer: {
    COMPLETED: ({ friends }) => {
      // The user may have asked for another room before: that must not show "Joining..." above this one.
      friends.startingCall = false;
    },
  },
});
