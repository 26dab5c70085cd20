/** The permission to use the microphone: reads it from the phone, asks the user, and tells the server. */
import { call, put, select } from "redux-saga/effects";
import { basicSagaAction } from "@/ducks/basicSagaAction";
import { putAwait } from "@/ducks/effects/putAwait";
import { gqlSagaAction } from "@/ducks/gql/gqlSagaAction";
import {
  UpdateMicPermissionDocument,
  type UpdateMicPermissionMutationVariables,
} from "@/graphql/documents.generated";
import { checkPermission, requestPermission, type PermissionAnswer } from "@/platform/permissions";
import type { DeviceUserInfoMicPermission } from "@/referenceData/enums.generated";
import { request } from "@/requests/request";
import type { CompletedAction, Saga } from "@/store/duck";
import type { State } from "@/store/initialState";
import { getOwnDevice } from "./ownDevice";
import { readPermissionStatus } from "./permissionStatus";
import { repeatUpload } from "./repeatUpload";

const CHECK = "device/checkMicPermission";
const REQUEST = "device/requestMicPermission";
const SAVE = "device/updateMicPermission";

export const checkMicPermission = basicSagaAction({
  actionRootName: CHECK,
  *sagaFunction(): Saga<CompletedAction & { micPermissionStatus: DeviceUserInfoMicPermission }> {
    const answer: PermissionAnswer = yield call(checkPermission, "microphone");
    // While the phone can still ask, the status stays "UNDETERMINED", and the next way into a room asks again.
    const micPermissionStatus = readPermissionStatus(answer, { wasAsked: false });
    const { appUser }: State = yield select();
    if (micPermissionStatus !== appUser.micPermissionStatus)
      yield put(request(SAVE, { micPermission: micPermissionStatus }));
    return { type: CHECK, status: "COMPLETED", micPermissionStatus };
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
});

const setIsRequesting =
  (isRequesting: boolean) =>
  ({ appUser }: State) => {
    appUser.isRequestingMicPermission = isRequesting;
  };

/** Asks the user if the phone still allows it. The answer is in `micPermissionStatus`. */
export const requestMicPermission = basicSagaAction({
  actionRootName: REQUEST,
  *sagaFunction(): Saga<CompletedAction> {
    yield call(requestPermission, "microphone");
    yield putAwait(request(CHECK));
    return { type: REQUEST, status: "COMPLETED" };
  },
  reducer: {
    STARTED: setIsRequesting(true),
    COMPLETED: setIsRequesting(false),
    ERROR: setIsRequesting(false),
  },
});

const saveOnce = gqlSagaAction({
  actionRootName: SAVE,
  gqlQuery: UpdateMicPermissionDocument,
  *constructApiPayload({ micPermission }): Saga<UpdateMicPermissionMutationVariables> {
    return { ...(yield* getOwnDevice()), micPermission };
  },
  normalizeResponse: (): CompletedAction => ({ type: SAVE, status: "COMPLETED" }),
});

/** Stores the status on the server, which tells friends whether the user can talk. */
export const updateMicPermission = repeatUpload(saveOnce, ({ appUser }, { micPermission }) =>
  appUser.loginStatus === "LOGGED_IN" && appUser.micPermissionStatus === micPermission
    ? request(SAVE, { micPermission })
    : null,
);
