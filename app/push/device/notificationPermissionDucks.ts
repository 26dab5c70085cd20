/** The permission to show notifications: reads it from the phone, asks the user, and tells the server. */
import { call, put, select } from "redux-saga/effects";
import { gqlSagaAction } from "@/ducks/gql/gqlSagaAction";
import { basicSagaAction } from "@/ducks/basicSagaAction";
import { waitFor } from "@/ducks/effects/waitFor";
import {
  UpdateNotificationDevicePermissionDocument,
  type UpdateNotificationDevicePermissionMutationVariables,
} from "@/graphql/documents.generated";
import { checkPermission, requestPermission, type PermissionAnswer } from "@/platform/permissions";
import type { DeviceUserInfoPushDevicePermission } from "@/referenceData/enums.generated";
import { request } from "@/requests/request";
import type { CompletedAction, Saga } from "@/store/duck";
import type { State } from "@/store/initialState";
import { getOwnDevice } from "./ownDevice";
import { readPermissionStatus } from "./permissionStatus";
import { repeatUpload } from "./repeatUpload";

const CHECK = "device/checkNotificationPermission";
const REQUEST = "device/requestNotificationPermission";
const SAVE = "UPDATE_PUSH_NOTIFICATION_DEVICE_PERMISSION";

/**
 * "LATER" is one of these statuses, though `readPermissionStatus` never returns it. It comes in by
 * an upload request or from the server.
 */
type Permission = { permissionStatus: DeviceUserInfoPushDevicePermission };

/**
 * Reads the phone's answer without a prompt and compares it with the status that the server knows.
 * An upload is requested only when the two differ.
 */
export const checkNotificationPermission = basicSagaAction({
  actionRootName: CHECK,
  *sagaFunction(): Saga<CompletedAction & Permission> {
    const { persistedAcrossUpdates }: State = yield select();
    const answer: PermissionAnswer = yield call(checkPermission, "notifications");
    // Decides how "denied" is read: UNDETERMINED if the app has not asked yet, DENIED if it has.
    const wasAsked = persistedAcrossUpdates.notificationPermissionAsked;
    const status = readPermissionStatus(answer, { wasAsked });

    // The first fetch after the start brings the status that the server knows.
    yield call(waitFor, ({ entityCache }: State) => !entityCache.apps.isFetching);
    // Selected afresh, because the fetch that was waited for may have brought another server
    // status than the first snapshot holds.
    const { appUser }: State = yield select();
    const known = appUser.serverNotificationPermissionStatus;
    // A postponed question stays postponed while the phone has nothing firmer to say. With
    // "denied", never asked and a known "LATER", the result is "LATER" and nothing is sent. With
    // "granted" and a known "LATER", it is "AUTHORIZED", which differs and is sent.
    const permissionStatus = status === "UNDETERMINED" && known === "LATER" ? "LATER" : status;
    // The check does not wait for the upload, so a failed upload does not turn the phone's answer
    // into an error.
    if (permissionStatus !== known) yield put(request(SAVE, { permissionStatus }));
    return { type: CHECK, status: "COMPLETED", permissionStatus };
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
});

/** Asks the user if the phone still allows it. */
export const requestNotificationPermission = basicSagaAction({
  actionRootName: REQUEST,
  *sagaFunction(): Saga<CompletedAction & Permission> {
    // Unlike the microphone's request, this one uses the prompt's answer directly and runs no
    // check afterwards.
    const answer: PermissionAnswer = yield call(requestPermission, "notifications");
    const permissionStatus = readPermissionStatus(answer, { wasAsked: true });
    // Sent without a comparison with the status that the server knows.
    yield put(request(SAVE, { permissionStatus }));
    return { type: REQUEST, status: "COMPLETED", permissionStatus };
  },
  reducer: {
    STARTED: ({ appUser, persistedAcrossUpdates }) => {
      // Set at the start, so it holds even if the request fails. From then on, a check reads
      // "denied" as DENIED.
      persistedAcrossUpdates.notificationPermissionAsked = true;
      appUser.isRequestingNotificationPermission = true;
    },
    COMPLETED: ({ appUser }, { permissionStatus }) => {
      appUser.isRequestingNotificationPermission = false;
      appUser.notificationPermissionStatus = permissionStatus;
    },
    ERROR: ({ appUser }) => {
      appUser.isRequestingNotificationPermission = false;
      appUser.notificationPermissionStatus = "UNKNOWN_ERROR";
    },
  },
});

const saveOnce = gqlSagaAction({
  actionRootName: SAVE,
  gqlQuery: UpdateNotificationDevicePermissionDocument,
  *constructApiPayload({ permissionStatus }): Saga<UpdateNotificationDevicePermissionMutationVariables> {
    // Throws if nobody is signed in, and the upload then fails.
    return { ...(yield* getOwnDevice()), permissionStatus };
  },
  // The status is taken from the request, not from the response, so that the reducer stores what
  // was sent.
  normalizeResponse: (_, { permissionStatus }): CompletedAction & Permission => ({
    type: SAVE,
    status: "COMPLETED",
    permissionStatus,
  }),
  reducer: {
    // The same flag is raised while the notification preferences are being saved.
    STARTED: ({ appUser }) => {
      appUser.isUpdatingNotificationPreferences = true;
    },
    COMPLETED: ({ appUser }, { permissionStatus }) => {
      appUser.isUpdatingNotificationPreferences = false;
      appUser.notificationPermissionStatus = permissionStatus;
      // Later checks compare with this value. It changes here only after a successful upload, so
      // after a failure the next check still sees a difference and uploads again.
      appUser.serverNotificationPermissionStatus = permissionStatus;
    },
    ERROR: ({ appUser }, { permissionStatus }) => {
      appUser.isUpdatingNotificationPreferences = false;
      // "LATER" is stored on the server only. Any other status came from the phone, and stays.
      if (permissionStatus === "LATER") appUser.notificationPermissionStatus = "UNKNOWN_ERROR";
    },
  },
});

/** Stores the status on the server, which needs it to know whether pushes reach the user. */
export const updatePushNotificationDevicePermission = repeatUpload(
  saveOnce,
  ({ appUser }, { permissionStatus }) => {
    // A failed "LATER" has left "UNKNOWN_ERROR" in the state, so that value shows that nothing
    // newer has come since. If the user has allowed notifications meanwhile, the state holds
    // "AUTHORIZED", and the old "LATER" is dropped.
    const expected = permissionStatus === "LATER" ? "UNKNOWN_ERROR" : permissionStatus;
    const isStillSo = appUser.notificationPermissionStatus === expected;
    return appUser.loginStatus === "LOGGED_IN" && isStillSo ? request(SAVE, { permissionStatus }) : null;
  },
);
