/*
 * Supplies the actors, guards and actions that the auth machine refers to by name. Requests get
 * the context as their input and rename its fields for the client; guards judge the context, the
 * store or a passed token or error; actions change the context or tell other parts of the app. An
 * actor sees the context as it was when its state was entered, while an action sees what the
 * assigns before it in the list have changed. The order of actions in the machine therefore
 * matters.
 */
import { assign, fromPromise, setup } from "xstate";
import { getUserIdOfToken, isValidToken } from "@/api/userToken";
import { change, dispatch } from "@/requests/request";
import { getState } from "@/store/liveStore";
import { getDeviceId } from "@/platform/getDeviceId";
import {
  sendOnDeleteLocalUser,
  sendOnSetCurrentUser,
  sendOnUpdateLocalUser,
} from "../localUsers/localUserService";
import { logMachineError } from "../machineLogs";
import { saveFirstLoginAt } from "../rememberedOnDevice";
import * as client from "./authClient";
import type { AuthContext, AuthEvent, AuthTokens } from "./authContext";
import * as steps from "./authSteps";

type WithContext = { input: AuthContext };

/**
 * Spread after the context, it replaces a null or empty language with undefined.
 */
const optionalLanguage = ({ deviceLanguageCode }: AuthContext) => ({
  deviceLanguageCode: deviceLanguageCode || undefined,
});

/** The server's error text, or that of the exception if the server was not reached. */
const textOf = (failure: unknown) =>
  client.getRefusalText(failure) || (failure instanceof Error ? String(failure) : JSON.stringify(failure));

/**
 * The params that readFailure makes from an error event.
 */
type Failure = { err: unknown };
type Token = { token?: string | null };

/**
 * The empty types object only carries types and has no effect at run time. Params reach guards and
 * actions as their second argument. In setPushTokens the two tokens are judged apart: with userId
 * 7, a push for user 9 leaves the user token alone, but its device token is still stored.
 */
export const authSetup = setup({
  types: {} as { context: AuthContext; events: AuthEvent; input: AuthContext; tags: "failed" | "loading" },

  actors: {
    getFirebaseMessagingToken: fromPromise(steps.getFirebaseMessagingToken),
    getAppCheckToken: fromPromise(steps.getAppCheckToken),
    requestAuthTokenWithAppCheck: fromPromise(({ input }: WithContext) =>
      client.requestAuthTokenWithAppCheck({ ...input, pushToken: input.firebaseMessagingToken }),
    ),
    requestVerificationEmail: fromPromise(({ input }: WithContext) => client.requestVerificationEmail(input)),
    submitVerificationCode: fromPromise(({ input }: WithContext) =>
      client.submitVerificationCode({ ...input, code: input.verificationCode }),
    ),
    requestVerificationGuest: fromPromise(({ input }: WithContext) =>
      client.requestVerificationGuest({
        ...input,
        pushToken: input.firebaseMessagingToken,
        authInitialLinkParams: steps.readInitialLink(),
      }),
    ),
    updateActiveDevice: fromPromise(({ input }: WithContext) =>
      client.updateActiveDevice({ userToken: input.userToken, newDeviceId: input.deviceId }),
    ),
    requestLinkEmailCode: fromPromise(({ input }: WithContext) =>
      client.requestLinkingCode({ ...input, ...optionalLanguage(input), email: input.emailToLink }),
    ),
    submitLinkEmailCode: fromPromise(({ input }: WithContext) =>
      client.submitLinkEmailCode({
        ...input,
        ...optionalLanguage(input),
        email: input.emailToLink,
        code: input.verificationCode,
      }),
    ),
    legacySigningIn: fromPromise(({ input }: WithContext) => steps.legacySigningIn(input)),
    legacySigningOut: fromPromise(steps.legacySigningOut),
  },

  guards: {
    // The machine waits in INITIALIZING until this holds.
    isInitialized: ({ context }) => context._loadingState === "initial",
    hasValidUserToken: ({ context }) => isValidToken(context.userToken),
    hasValidStoreUserToken: () => isValidToken(getState().persistedAcrossUpdates.userToken),
    // All three are needed. An empty device token or a null language sends the machine through the
    // preparation instead.
    isReadyForVerify: ({ context: { deviceLanguageCode, deviceId, deviceToken } }) =>
      Boolean(deviceLanguageCode && deviceId && deviceToken),
    // Looks at the context, so a token from an earlier request counts.
    hasDeviceToken: ({ context }) => context.deviceToken !== "",
    // Looks only at the server's answer. An old token in the context must not pass for a new one,
    // or the machine would not wait for the push.
    isDeviceToken: (_, { deviceToken }: AuthTokens) => Boolean(deviceToken),
    isDeviceTokenRefused: (_, { err }: Failure) => client.getReason(err) === "DEVICE_TOKEN_INVALID",
    // Counts as success when a linking code is submitted, because the link then exists.
    isAlreadyLinked: (_, { err }: Failure) => client.getReason(err) === "LINKING_EMAIL_EMAIL_ALREADY_LINKED",
    isValidToken: (_, { token }: Token) => isValidToken(token),
    // Read after a failed sign-out, to return to the state that fits the store: DEVICE_DEACTIVATED
    // if it holds, otherwise SIGNED_IN.
    isStoreInactive: () => getState().appUser.loginStatus === "INACTIVE_DEVICE",
  },

  actions: {
    setPushTokens: assign(({ context: { userId } }, { userToken, deviceToken }: AuthTokens) => ({
      // A push may be late and bring the token of an earlier user.
      ...(userToken && (!userId || getUserIdOfToken(userToken) === userId) && { userToken }),
      ...(deviceToken && { deviceToken }),
    })),
    setUserToken: assign((_, { token }: Token) => ({ userToken: token ?? "" })),
    setSignInData: assign(({ context }) => ({ userId: getUserIdOfToken(context.userToken) ?? undefined })),
    setTokensFromStore: assign(({ context }) => {
      // The device and push tokens keep their context value if the store has none: "" in the store
      // and "d1" in the context give "d1". The user token and the userId both come from the store,
      // so they belong to the same user, and setPushTokens can already turn away the token of
      // another one during SIGNING_IN.
      const { deviceToken, pushToken, userToken } = getState().persistedAcrossUpdates;
      return {
        deviceToken: deviceToken || context.deviceToken,
        firebaseMessagingToken: pushToken || context.firebaseMessagingToken,
        userToken: userToken ?? "",
        userId: getUserIdOfToken(userToken) ?? undefined,
      };
    }),
    clearUserData: assign({ userToken: "", email: "", userId: undefined }),
    setEmail: assign((_, { email }: { email: string }) => ({ email })),
    setEmailToLink: assign((_, { email }: { email: string }) => ({ emailToLink: email })),
    setEmailLinked: assign(({ context }) => ({ email: context.emailToLink, emailToLink: "" })),
    setVerificationCode: assign((_, { code }: { code: string }) => ({
      verificationCode: code,
      failureReason: null,
    })),
    resetVerificationCode: assign({ verificationCode: "" }),
    setFirebaseToken: assign((_, { firebaseToken }: { firebaseToken: string }) => ({
      firebaseMessagingToken: firebaseToken,
    })),
    setDeviceInfo: assign(steps.getDeviceInfo),
    setAppCheckToken: assign((_, { token }: { token: string }) => ({ appCheckToken: token })),
    setRequestAuthError: assign((_, { err }: Failure) => ({
      requestAuthError: textOf(err),
      failureReason: client.getReason(err),
    })),
    resetRequestAuthError: assign({ requestAuthError: "", failureReason: null }),
    setRequestVerificationError: assign((_, { err }: Failure) => ({
      verificationError: client.getRefusalText(err),
      failureReason: client.getReason(err),
    })),
    resetRequestVerificationError: assign({ verificationError: "", failureReason: null }),
    setCodeFailure: assign((_, { err }: Failure) => ({ failureReason: client.getReason(err) })),
    setRequestLinkEmailCodeError: assign((_, { err }: Failure) => ({
      requestLinkEmailCodeError: client.getRefusalText(err),
      failureReason: client.getReason(err),
    })),
    resetRequestLinkEmailCodeError: assign({ requestLinkEmailCodeError: "", failureReason: null }),

    /** Removes everything from the phone that names a deleted account. */
    forgetAccount: ({ context: { userId } }) => {
      // The userId must still be in the context, so this has to run before clearUserData.
      if (userId) sendOnDeleteLocalUser(userId);
      sendOnSetCurrentUser();
      dispatch(change("appUser/forgetGuestDisplayName"));
    },
    /** Among the accounts on this phone, one without an address counts as a guest. */
    rememberEmail: ({ context: { userId, email } }) => {
      // Reads the address from the context, so setEmailLinked must have moved it there first.
      // Without a userId there is no local account to update.
      if (userId) sendOnUpdateLocalUser({ userId, email });
    },
    // Inside the arrow the name means the imported function. The machine does not wait for its
    // promise.
    saveFirstLoginAt: () => void saveFirstLoginAt(),
    // Runs after setEmailLinked, so the context it passes on has the linked address.
    setLegacyLoggedIn: ({ context }) => steps.setLegacyLoggedIn(context),
    logError: (failed) => logMachineError("auth", failed),
    // Reached by a successful answer whose token is not valid, so there is no error to log and the
    // message says what was wrong.
    logInvalidToken: (failed) => logMachineError("auth", failed, { msg: "Invalid token" }),
  },
});

/**
 * The input is the stored context. The device id comes last, so that the present one replaces the
 * stored one.
 */
export const startContext = ({ input }: WithContext): AuthContext => ({ ...input, deviceId: getDeviceId() });
