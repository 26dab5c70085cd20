/** The guest account of the device, and the captcha that is shown if no device token arrives. */
import { call, delay, put, race, select } from "redux-saga/effects";
import { change, request } from "@/requests/request";
import { createAlert } from "@/alerts/createAlert";
import { basicSagaAction } from "@/ducks/basicSagaAction";
import type { CompletedAction, Saga } from "@/store/duck";
import { takeLeading } from "@/ducks/effects/takeLeading";
import { waitFor } from "@/ducks/effects/waitFor";
import { plainDuck } from "@/ducks/plainDuck";
import { restSagaAction } from "@/ducks/rest/restSagaAction";
import { logAnything } from "@/logging/logAnything";
import { getState } from "@/store/liveStore";
import type { State } from "@/store/initialState";
import { msg, staticTr, t } from "@/translation/tr";
import { getConservativeBirthDate } from "@/flows/login/conservativeAge";
import {
  completeSignIn,
  connectionAlert,
  getDeviceFields,
  getInitialLinkFields,
  logLoginFlow,
} from "./olderRequests";

const completed = (type: string): CompletedAction => ({ type, status: "COMPLETED" });

/**
 * Used when either guest action starts, so the method is already known if a captcha or an age
 * question interrupts the flow.
 */
const startAsGuest = ({ login }: State) => {
  login.chosenLoginMethod = "GUEST";
  login.guestStatus = "REQUESTING_GUEST_LOGIN";
};
const stopGuest = ({ login }: State) => {
  login.guestStatus = "NONE";
};

/**
 * Gets a user token for this device and hands it to `guestVerificationSuccess`, which does the
 * actual sign-in. The payload waits for the push token first.
 */
export const verifyGuest = restSagaAction({
  actionRootName: "login/verifyGuest",
  urlSlug: "/public-client/verify-guest",
  constructApiPayload: getDeviceFields,
  *normalizeResponse({ token }: { token: string }): Saga<CompletedAction> {
    yield put(request("login/guestVerificationSuccess", { token }));
    return completed("login/verifyGuest");
  },
  reducer: {
    STARTED: startAsGuest,
    // Other errors end the guest attempt, but the not-eligible status set by the callback below
    // must remain. It survives in either order, since the callback would also overwrite NONE.
    ERROR: (state) => {
      if (state.login.guestStatus !== "VERIFY_GUEST_DEVICE_NOT_ELIGIBLE") stopGuest(state);
    },
  },
  options: {
    errorAlert: connectionAlert,
    customErrorCallback: {
      // Records the reason and reopens the choice of methods, so the user can go on with another
      // one.
      *VERIFY_GUEST_DEVICE_NOT_ELIGIBLE() {
        yield put(change("login/verifyGuestDeviceNotEligible"));
        yield put(change("login/toggleChooseLoginMethod", { visible: true }));
      },
    },
    onErr: () => logLoginFlow("GUEST_LOGIN_FAILURE"),
  },
});

export const verifyGuestDeviceNotEligible = plainDuck({
  actionRootName: "login/verifyGuestDeviceNotEligible",
  reducer: ({ login }) => {
    login.guestStatus = "VERIFY_GUEST_DEVICE_NOT_ELIGIBLE";
  },
});

/**
 * The common end of both guest paths: a new token from `verifyGuest` and a stored user token from
 * `continueAsGuest`.
 */
export const guestVerificationSuccess = basicSagaAction({
  actionRootName: "login/guestVerificationSuccess",
  *sagaFunction({ type, token }): Saga<CompletedAction> {
    // The true argument passes `delayDeprecationPopup` on to the app's initialization.
    yield* completeSignIn(token, true);
    return completed(type);
  },
  reducer: {
    COMPLETED: (state) => {
      state.appUser.loginStatus = "LOGGED_IN";
      stopGuest(state);
    },
  },
  options: { onSuccess: () => logLoginFlow("GUEST_LOGIN_SUCCESS") },
});

const LONGEST_WAIT_MS = 3000;

/**
 * Picks the next step of a guest sign-in from what is already known. The checks are ordered:
 * device token, then age, then user token. For example, with a device token and an age but no user
 * token, it requests `verifyGuest`.
 */
export const continueAsGuest = basicSagaAction({
  actionRootName: "login/continueAsGuest",
  *sagaFunction({ type }): Saga<CompletedAction> {
    // The result of the race is ignored. Whether the token came or 3000 ms passed, the state
    // selected afterwards decides.
    yield race([
      call(waitFor, ({ persistedAcrossUpdates }: State) => persistedAcrossUpdates.deviceToken),
      delay(LONGEST_WAIT_MS),
    ]);
    const { persistedAcrossUpdates, webTransitionSuccess }: State = yield select();
    const { deviceToken, userToken } = persistedAcrossUpdates;

    if (!deviceToken) {
      // Solving the captcha yields a device token, and `resumeAuth` then starts this action again.
      yield put(request("login/toggleCaptcha", { visible: true }));
    } else if (!getConservativeBirthDate()) {
      yield put(
        change("login/setConfirmAgeFlowStatus", {
          confirmAgeFlowStatus: "YEAR_SELECT",
          chosenLoginMethod: "GUEST",
        }),
      );
    } else if (userToken) {
      if (webTransitionSuccess)
        createAlert({
          mode: "SUCCESS",
          body: staticTr(
            t("Welcome 😎 We saw you've played in a browser before, so we linked your room history!"),
          ),
        });
      // A stored user token makes `verify-guest` unnecessary, so no new guest is requested.
      yield put(request("login/guestVerificationSuccess", { token: userToken }));
    } else {
      yield put(request("login/verifyGuest"));
    }
    return completed(type);
  },
  reducer: {
    STARTED: (state) => {
      const { persistedAcrossUpdates } = state;
      // `userTokenFromPush` takes the place of the stored user token and is then cleared, so a
      // later start does not apply it a second time.
      if (persistedAcrossUpdates.userTokenFromPush) {
        persistedAcrossUpdates.userToken = persistedAcrossUpdates.userTokenFromPush;
        persistedAcrossUpdates.userTokenFromPush = null;
      }
      startAsGuest(state);
    },
    ERROR: stopGuest,
  },
  options: { errorAlert: connectionAlert, customSagaWatcher: takeLeading() },
});

/**
 * Reads the live store instead of using a select effect, so it also works in plain callbacks such
 * as `onErr`.
 */
const getMethod = () => ({ chosenLoginMethod: getState().login.chosenLoginMethod });

export const toggleCaptcha = basicSagaAction({
  actionRootName: "login/toggleCaptcha",
  sagaFunction({ type, visible }) {
    logAnything("INFO", { action: type, msg: visible ? "OPEN" : "CLOSE", info: getMethod() });
    return { ...completed(type), visible };
  },
  reducer: {
    COMPLETED: (state, { visible }) => {
      state.login.isCaptchaVisible = visible;
      // Closing the captcha this way gives up the guest attempt. A solved captcha is hidden by
      // `verifyCaptcha` itself, which leaves the guest status alone while the sign-in goes on.
      if (!visible) stopGuest(state);
    },
  },
});

const VERIFY_CAPTCHA = "login/verifyCaptcha";

type Tokens = { deviceToken: string; userToken?: string | null; webTransitionSuccess?: boolean };

export const verifyCaptcha = restSagaAction({
  actionRootName: VERIFY_CAPTCHA,
  urlSlug: "/public/request-auth-token-with-captcha",
  // Both helpers can wait: first for the push token, then for the initial link parameters. The
  // request is not sent until both are known.
  *constructApiPayload({ captchaToken }): Saga<object> {
    const device: object = yield* getDeviceFields();
    return { ...device, captchaToken, ...(yield* getInitialLinkFields()) };
  },
  *normalizeResponse({ deviceToken, userToken, webTransitionSuccess }: Tokens): Saga<CompletedAction> {
    // The tokens must be stored before `resumeAuth`, because the resumed guest flow looks for the
    // device token and would otherwise wait for it and show the captcha again.
    yield put(change("login/setAuthTokens", { deviceToken, userToken, webTransitionSuccess }));
    logAnything("INFO", { action: VERIFY_CAPTCHA, msg: "SUCCESS", info: getMethod() });
    yield put(request("login/resumeAuth"));
    return completed(VERIFY_CAPTCHA);
  },
  reducer: {
    COMPLETED: ({ login }) => {
      login.isCaptchaVisible = false;
    },
    // Hides the captcha and ends the guest attempt, so the status does not stay at
    // REQUESTING_GUEST_LOGIN after a failure.
    ERROR: (state) => {
      state.login.isCaptchaVisible = false;
      stopGuest(state);
    },
  },
  options: {
    errorAlert: msg("Security verification has encountered an issue. Please try again! 😇"),
    onSuccess: () => logLoginFlow("CAPTCHA_VALIDATED"),
    onErr: (err) => {
      logLoginFlow("CAPTCHA_INVALID");
      logAnything("UNEXPECTED_EVENT", { action: VERIFY_CAPTCHA, msg: "ERROR", info: getMethod(), err });
    },
  },
});

/**
 * Has one action for each method that can be chosen. `as const` keeps the action names as literal
 * types for `request`.
 */
const resumedBy = {
  GUEST: "login/continueAsGuest",
  EMAIL: "login/requestEmail",
  PHONE: "login/requestPhoneCode",
  LINK_EMAIL: "login/linkRequestEmail",
} as const;

/** Continues the sign-in with the method that the user had chosen before the captcha. */
export const resumeAuth = basicSagaAction({
  actionRootName: "login/resumeAuth",
  *sagaFunction({ type }): Saga<CompletedAction> {
    const { chosenLoginMethod } = getMethod();
    // Throwing ends in the ERROR reducer, which stops the guest attempt; this `msg` is what
    // appears in the log.
    if (!chosenLoginMethod) throw { msg: "CAPTCHA_COMPLETED_BUT_NO_LOGIN_METHOD_SELECTED" };
    yield put(request(resumedBy[chosenLoginMethod]));
    return completed(type);
  },
  reducer: { ERROR: stopGuest },
});
