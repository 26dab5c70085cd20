/** Gives crash reports their context: the user, the device and the screens before the crash. */
import { select } from "redux-saga/effects";
import { wendleVersion } from "@/config/stage";
import { basicSagaAction } from "@/ducks/basicSagaAction";
import { listenToStateChange } from "@/ducks/effects/listenToStateChange";
import { logToCrashReport, setCrashReportAttributes, setCrashReportUser } from "@/platform/crashReporting";
import { getDeviceId } from "@/platform/getDeviceId";
import { appRouteSelector, getCurrentRoute, getCurrentTab } from "@/routes/routeSelectors";
import type { CompletedAction, Saga } from "@/store/duck";
import type { State } from "@/store/initialState";

const SET_PARAMETERS = "device/setCrashlyticsParameters";
const LOG_ROUTE = "device/logCrashlyticsCurrentRoute";

export const setCrashlyticsParameters = basicSagaAction({
  actionRootName: SET_PARAMETERS,
  *sagaFunction(): Saga<CompletedAction> {
    const state: State = yield select();
    setCrashReportUser(String(state.appUser.id));
    setCrashReportAttributes({
      username: state.appUser.displayName,
      appRoute: appRouteSelector(state),
      deviceId: getDeviceId(),
      clientVersion: wendleVersion,
    });
    return { type: SET_PARAMETERS, status: "COMPLETED" };
  },
});

const getRouteOrTab = (state: State) => {
  const route = getCurrentRoute(state);
  return route === "ROOM" ? route : (getCurrentTab(state) ?? route);
};

/** Runs by itself each time the user comes to another screen or tab. */
export const logCrashlyticsCurrentRoute = basicSagaAction({
  actionRootName: LOG_ROUTE,
  *sagaFunction(): Saga<CompletedAction> {
    const name: string | null = yield select(getRouteOrTab);
    if (name) logToCrashReport(`Navigation: ${name}`);
    return { type: LOG_ROUTE, status: "COMPLETED" };
  },
  options: { customSagaWatcher: listenToStateChange(getRouteOrTab) },
});
