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
    // The engine joins all the same, and the server hears of it when the line is back.
  }
};

/** Answers the call that rings, if it is the one that the user saw. */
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
      // A room that the user had asked for before must not cover this one with "Joining...".
      friends.startingCall = false;
    },
  },
});
