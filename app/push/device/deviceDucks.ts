/** What the phone lets the app do. */
import { call, put, select } from "redux-saga/effects";
import { request } from "@/requests/request";
import { basicSagaAction } from "@/ducks/basicSagaAction";
import type { CompletedAction, Duck, Saga } from "@/store/duck";
import { waitFor } from "@/ducks/effects/waitFor";
import { plainDuck } from "@/ducks/plainDuck";
import { requestNotificationPermission } from "./notificationPermissionDucks";
import { checkPermission } from "@/platform/permissions";
import type { PermissionAnswer } from "@/platform/permissions";
import type { State } from "@/store/initialState";
import type { PermissionStatus } from "@/store/slices";

const CHECK_NOTIFICATIONS = "device/checkNotificationPermission";
const CHECK_MIC = "device/checkMicPermission";

const getStatus = (answer: PermissionAnswer, wasAsked: boolean): PermissionStatus => {
  if (answer === "granted") return "AUTHORIZED";
  if (answer === "blocked" || (answer === "denied" && wasAsked)) return "DENIED";
  return answer === "denied" ? "UNDETERMINED" : "RESTRICTED";
};

export const checkNotificationPermission = basicSagaAction({
  actionRootName: CHECK_NOTIFICATIONS,
  *sagaFunction(): Saga<CompletedAction & { permissionStatus: PermissionStatus }> {
    const { persistedAcrossUpdates }: State = yield select();
    const answer: PermissionAnswer = yield call(checkPermission, "notifications");
    const status = getStatus(answer, persistedAcrossUpdates.notificationPermissionAsked);

    // The bootstrap fetch brings what the server knows.
    yield call(waitFor, ({ entityCache }: State) => !entityCache.apps.isFetching);
    const { appUser }: State = yield select();
    const known = appUser.serverNotificationPermissionStatus;
    const permissionStatus = status === "UNDETERMINED" && known === "LATER" ? "LATER" : status;
    if (permissionStatus !== known)
      yield put(request("UPDATE_PUSH_NOTIFICATION_DEVICE_PERMISSION", { permissionStatus }));
    return { type: CHECK_NOTIFICATIONS, status: "COMPLETED", permissionStatus };
  },
  reducer: {
    STARTED: ({ appUser }) => {
      appUser.isCheckingNotificationPermission = true;
    },
    COMPLETED: ({ appUser }, { permissionStatus }) => {
      appUser.isCheckingNotificationPermission = false;
      appUser.notificationPermissionStatus = permissionStatus;
    },
    ERROR: ({ appUser }) => {
      appUser.isCheckingNotificationPermission = false;
      appUser.notificationPermissionStatus = "UNKNOWN_ERROR";
    },
  },
  options: {},
});

export const checkMicPermission = basicSagaAction({
  actionRootName: CHECK_MIC,
  *sagaFunction(): Saga<CompletedAction & { micPermissionStatus: PermissionStatus }> {
    const answer: PermissionAnswer = yield call(checkPermission, "microphone");
    const micPermissionStatus = getStatus(answer, false);
    const { appUser }: State = yield select();
    if (micPermissionStatus !== appUser.micPermissionStatus)
      yield put(request("device/updateMicPermission", { micPermission: micPermissionStatus }));
    return { type: CHECK_MIC, status: "COMPLETED", micPermissionStatus };
  },
  reducer: {
    STARTED: ({ appUser }) => {
      appUser.isCheckingMicPermission = true;
    },
    COMPLETED: ({ appUser }, { micPermissionStatus }) => {
      appUser.isCheckingMicPermission = false;
      appUser.micPermissionStatus = micPermissionStatus;
    },
    ERROR: ({ appUser }) => {
      appUser.isCheckingMicPermission = false;
      appUser.micPermissionStatus = "UNKNOWN_ERROR";
    },
  },
  options: {},
});

/** Screens may be drawn: the app is not merely awake for a push. */
export const setIsUIRendered = plainDuck({
  actionRootName: "device/setIsUIRendered",
  reducer: ({ device }) => {
    device.isUIRendered = true;
  },
});

export const deviceDucks: Duck[] = [
  checkNotificationPermission,
  requestNotificationPermission,
  checkMicPermission,
  setIsUIRendered,
];
