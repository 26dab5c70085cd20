/** The tokens by which push services reach this phone. They are stored here and on the server. */
import { call, delay, put, select } from "redux-saga/effects";
import { basicSagaAction } from "@/ducks/basicSagaAction";
import { takeLatest } from "@/ducks/effects/takeLatest";
import { waitFor } from "@/ducks/effects/waitFor";
import { gqlSagaAction } from "@/ducks/gql/gqlSagaAction";
import { plainDuck } from "@/ducks/plainDuck";
import {
  UpdatePushTokensDocument,
  type UpdatePushTokensMutationVariables,
} from "@/graphql/documents.generated";
import { logAnythingAction, type LogCategory, type LogPayload } from "@/logging/logAnything";
import { platform } from "@/platform/platform";
import { getPushToken } from "@/platform/pushMessaging";
import { change, request, type Fields } from "@/requests/request";
import type { CompletedAction, Saga } from "@/store/duck";
import type { State } from "@/store/initialState";
import { getPause } from "@/utils/getPause";
import { getOwnDevice } from "./ownDevice";
import { repeatUpload } from "./repeatUpload";

const REFRESH = "push/getAndUpdatePushToken";
const SAVE = "push/updatePushTokens";

export const savePushToken = plainDuck({
  actionRootName: "push/savePushToken",
  reducer: ({ persistedAcrossUpdates }, { pushToken }) => {
    persistedAcrossUpdates.pushToken = pushToken;
  },
});

/** iOS has a push service of its own for calls. */
export const savePushVoipToken = plainDuck({
  actionRootName: "push/savePushVoipToken",
  reducer: ({ persistedAcrossUpdates }, { pushVoipToken }) => {
    persistedAcrossUpdates.pushVoipToken = pushVoipToken;
  },
});

/**
 * Only builds the effect. Nothing is logged unless the caller yields it.
 */
const record = (msg: string, details?: Partial<LogPayload>, category: LogCategory = "INFO") =>
  put(logAnythingAction(category, { action: REFRESH, msg, ...details }));

/**
 * Anything can be thrown, even null or undefined. In those cases the text becomes "undefined",
 * which does not match, and the refusal counts as a passing one.
 */
const lacksPlayServices = (err: unknown) =>
  platform.OS === "android" &&
  String((err as { message?: unknown } | null)?.message).includes("MISSING_INSTANCEID_SERVICE");

/**
 * Ends normally in both cases, so a refusal completes the refresh instead of failing it. A missing
 * service ends the attempts, and any other refusal leads to a new request after a pause.
 */
function* dealWithRefusal(err: unknown, { source, depth = 0 }: Fields<typeof REFRESH>): Saga {
  if (lacksPlayServices(err)) {
    yield record("GOOGLE_PLAY_SERVICES_MISSING", { err });
    yield put(change("login/setGooglePlayServicesMissing"));
    return;
  }
  yield record("GET_FCM_TOKEN_ERROR", { info: { source, depth }, err }, "UNEXPECTED_EVENT");
  yield delay(getPause(500, depth));
  // The higher depth makes the next pause longer: 500 ms after depth 0, 1000 ms after depth 1. As
  // the latest request wins, this one replaces the run that sends it and has to be the last step.
  yield put(request(REFRESH, { source: "fcmTokenError", depth: depth + 1 }));
}

/** Reads the push token again and sends it to the server, as soon as a user is signed in. The latest request wins. */
export const getAndUpdatePushToken = basicSagaAction({
  actionRootName: REFRESH,
  *sagaFunction({ source, depth = 0 }): Saga<CompletedAction> {
    const completed: CompletedAction = { type: REFRESH, status: "COMPLETED" };
    yield record("UPDATE_PUSH_TOKEN", { info: { source, depth } });
    let pushToken: string;
    try {
      pushToken = yield call(getPushToken);
    } catch (err) {
      // Runs as part of this refresh, so a newer request also cuts the pause short, and its
      // pending retry is dropped.
      yield* dealWithRefusal(err, { source, depth });
      return completed;
    }
    // Stored before the wait below, so the phone keeps the token even if nobody signs in.
    yield put(change("push/savePushToken", { pushToken }));
    yield record("SUCCESS");

    yield call(waitFor, ({ appUser }: State) => appUser.loginStatus === "LOGGED_IN");
    // Read after the wait, so that a VoIP token saved in the meantime is sent along.
    const { persistedAcrossUpdates }: State = yield select();
    yield put(request(SAVE, { pushToken, pushVoipToken: persistedAcrossUpdates.pushVoipToken }));
    return completed;
  },
  options: { customSagaWatcher: takeLatest() },
});

const saveOnce = gqlSagaAction({
  actionRootName: SAVE,
  gqlQuery: UpdatePushTokensDocument,
  *constructApiPayload({ pushToken, pushVoipToken }): Saga<UpdatePushTokensMutationVariables> {
    const pushProvider = platform.OS === "ios" ? "APNS" : "FCM";
    // `getOwnDevice` needs a signed-in user, which the refresh has waited for before it requests
    // this upload.
    return { ...(yield* getOwnDevice()), pushToken, pushVoipToken, pushProvider };
  },
  normalizeResponse: (): CompletedAction => ({ type: SAVE, status: "COMPLETED" }),
});

/**
 * A failed upload starts a whole refresh instead of sending the same tokens again, so the repeat
 * carries the current ones. It needs no check of the login here, because the refresh itself waits
 * for a sign-in. The request has no depth, so refusals by the push service are counted from 0
 * again.
 */
export const updatePushTokens = repeatUpload(saveOnce, () =>
  request(REFRESH, { source: "updatePushErrorRetry" }),
);
