import { put, select } from "redux-saga/effects";
import { request } from "@/requests/request";
import { basicSagaAction } from "@/ducks/basicSagaAction";
import type { CompletedAction, Saga } from "@/store/duck";
import { getPeerConnectionManager } from "@/roomEngine/facade/getPeerConnectionManager";
import { checkPlioAffiliation } from "@/devTools/menu/checkPlioAffiliation";
import type { State } from "@/store/initialState";

const actionRootName = "appState/handleAppStateChange";

export const handleAppStateChange = basicSagaAction({
  actionRootName,
  *sagaFunction({ newAppState }): Saga<CompletedAction> {
    const { appUser }: State = yield select();
    if (appUser.loginStatus === "LOGGED_IN") {
      if (newAppState === "active") yield put(request("device/checkMicPermission"));
      yield put(request("locks/pollServer"));
    }
    if (newAppState === "active") {
      yield put(request("notification/cancelLocalNotifications", { group: "FRIEND_CAME_ONLINE" }));
      // This notification stays behind if the app was closed during a room.
      yield put(request("notification/cancelLocalNotifications", { id: "TEAMMATE_FOUND" }));
    }
    try {
      getPeerConnectionManager().sendToRoom({ action: "APP_STATE_CHANGE", appState: newAppState });
    } catch {
      // The room server learns the state when the room socket connects again.
    }
    return { type: actionRootName, status: "COMPLETED" };
  },
  reducer: {
    STARTED: (state, { newAppState }) => {
      state.appState = newAppState;
    },
  },
});

export const appStateDucks = [handleAppStateChange, checkPlioAffiliation];
