/** Codes sent by SMS or e-mail, to sign in or to add an address to an account. */
import { select } from "redux-saga/effects";
import { createAlert } from "@/alerts/createAlert";
import type { CompletedAction, Saga } from "@/store/duck";
import { restSagaAction } from "@/ducks/rest/restSagaAction";
import type { Requests } from "@/requests/request";
import { navigate } from "@/routes/navigationService";
import type { State } from "@/store/initialState";
import { msg, staticTr, t } from "@/translation/tr";
import { completeSignIn, languageFields, loadAndCelebrate, logLoginFlow, stageFields } from "./olderRequests";

/**
 * Picks from the login state the fields that go into a request.
 */
type GetFields = (login: State["login"]) => object;

const phoneFields: GetFields = ({ phoneNumber, extension }) => ({ phone: phoneNumber, extension });
const emailFields: GetFields = ({ email }) => ({ email });

/**
 * The state is read when the payload is built, not when the action is defined, so the request
 * carries what the user has entered by then.
 */
const readLogin = (getFields: GetFields) =>
  function* (): Saga<object> {
    const { login }: State = yield select();
    return getFields(login);
  };

const tellEmailSent = () => createAlert({ mode: "SUCCESS", body: staticTr(t("Email with the code sent!")) });

type CodeRequest<Name> = {
  actionRootName: Name;
  urlSlug: string;
  getFields: GetFields;
  tellSent: () => void;
  /** Whether the request starts the waiting time before the next one. Those to link an address do not. */
  isTimed?: boolean;
  onRefused: () => void;
};

/**
 * Builds the action that asks for a code. The callers differ in address, fields and messages,
 * while the reducers here keep the shared `login` state in step. What is left in `request`, the
 * name and the address, goes on unchanged.
 */
const requestCode = <Name extends keyof Requests>({
  getFields,
  tellSent,
  isTimed = true,
  onRefused,
  ...request
}: CodeRequest<Name>) =>
  restSagaAction({
    ...request,
    constructApiPayload: readLogin(getFields),
    // Nothing from the answer is kept; that the request succeeded is enough.
    normalizeResponse: (): CompletedAction => ({ type: request.actionRootName, status: "COMPLETED" }),
    reducer: {
      STARTED: ({ login }) => {
        login.isRequestingCode = true;
      },
      COMPLETED: ({ login }) => {
        login.isRequestingCode = false;
        // Set on success only. An error does not reset it, so a code asked for earlier can still
        // be pending after a refused second request.
        login.verifyCodePending = true;
        if (isTimed) login.verificationLastAttemptAt = new Date();
      },
      ERROR: ({ login }) => {
        login.isRequestingCode = false;
      },
    },
    options: { onSuccess: tellSent, onErr: onRefused },
  });

export const requestPhoneCode = requestCode({
  actionRootName: "login/requestPhoneCode",
  urlSlug: "/public-client/verify-phone",
  // Takes only the device id from `languageFields`, whereas the e-mail requests send all of its
  // fields.
  getFields: (login) => ({ ...phoneFields(login), deviceId: languageFields().deviceId }),
  tellSent: () => createAlert({ mode: "SUCCESS", body: staticTr(t("SMS code sent!")) }),
  onRefused: () => {
    logLoginFlow("PHONE_NUMBER_PROVIDE_ERROR");
    navigate("LOGIN_INCORRECT_PHONE_NUMBER_POP_UP");
  },
});

export const requestEmail = requestCode({
  actionRootName: "login/requestEmail",
  urlSlug: "/public-client/verify-email",
  getFields: (login) => ({ ...emailFields(login), ...languageFields() }),
  tellSent: tellEmailSent,
  onRefused: () => {
    logLoginFlow("EMAIL_PROVIDE_ERROR");
    navigate("LOGIN_INCORRECT_EMAIL_POP_UP");
  },
});

export const linkRequestEmail = requestCode({
  actionRootName: "login/linkRequestEmail",
  urlSlug: "/client/link-email",
  getFields: (login) => ({ ...emailFields(login), ...languageFields() }),
  tellSent: tellEmailSent,
  isTimed: false,
  // Unlike the two sign-in requests, this one writes nothing to the login flow log.
  onRefused: () => navigate("LOGIN_INCORRECT_EMAIL_POP_UP"),
});

type Verification<Name> = {
  actionRootName: Name;
  urlSlug: string;
  getFields: GetFields;
  /**
   * Runs after the server has accepted the code and before the action completes.
   */
  welcome: (token: string) => Saga;
  onSuccess: () => void;
  onErr?: () => void;
};

/**
 * Builds the action that sends the code back. A good answer passes through `welcome` first, and
 * only then does COMPLETED change the login state. Each verification uses the same address as its
 * code request, but with PUT.
 */
const verifyCode = <Name extends keyof Requests>({
  getFields,
  welcome,
  onSuccess,
  onErr,
  ...request
}: Verification<Name>) =>
  restSagaAction({
    ...request,
    method: "PUT",
    constructApiPayload: readLogin((login) => {
      // Stops a missing or empty code before it is sent.
      if (!login.verificationCode) throw { msg: "verificationCode should be defined" };
      // Spread in this order, a field of `stageFields` would replace one of the same name before
      // it.
      return { ...getFields(login), code: login.verificationCode, ...stageFields() };
    }),
    *normalizeResponse({ token }: { token: string }): Saga<CompletedAction> {
      // `yield*` runs `welcome` to its end inside this saga. If it throws, COMPLETED is not
      // returned and the user does not become "LOGGED_IN" here.
      yield* welcome(token);
      return { type: request.actionRootName, status: "COMPLETED" };
    },
    reducer: {
      STARTED: ({ login }) => {
        login.isVerifyingCode = true;
      },
      COMPLETED: ({ appUser, login, persistedAcrossUpdates }) => {
        login.isVerifyingCode = false;
        // The code is cleared on success only; after an error it stays in the state.
        login.verificationCode = null;
        // This also ends "VERIFYING_ACCOUNT_WHILE_LOGGED_IN" when an address has been linked.
        appUser.loginStatus = "LOGGED_IN";
        // The stored guest name has no further use once the user has signed in to an account.
        persistedAcrossUpdates.appUserGuestDisplayName = null;
      },
      ERROR: ({ login }) => {
        login.isVerifyingCode = false;
      },
    },
    options: { errorAlert: msg("Wrong verification code! Please try again?"), onSuccess, onErr },
  });

export const verifyPhone = verifyCode({
  actionRootName: "login/verifyPhone",
  urlSlug: "/public-client/verify-phone",
  getFields: phoneFields,
  welcome: (token) => completeSignIn(token, true),
  onSuccess: () => logLoginFlow("PHONE_LOGIN_SUCCESS"),
  onErr: () => logLoginFlow("PHONE_LOGIN_FAILURE"),
});

export const verifyEmail = verifyCode({
  actionRootName: "login/verifyEmail",
  urlSlug: "/public-client/verify-email",
  getFields: emailFields,
  welcome: (token) => completeSignIn(token),
  onSuccess: () => logLoginFlow("EMAIL_LOGIN_SUCCESS"),
  onErr: () => logLoginFlow("EMAIL_LOGIN_FAILURE"),
});

export const linkVerifyEmail = verifyCode({
  actionRootName: "login/linkVerifyEmail",
  urlSlug: "/client/link-email",
  getFields: emailFields,
  // Linking does not pass the token on, in contrast to the two sign-ins, which hand it to
  // `completeSignIn`.
  welcome: () => loadAndCelebrate(),
  onSuccess: () => createAlert({ mode: "SUCCESS", body: staticTr(t("🎉 Email linked successfully!")) }),
});
