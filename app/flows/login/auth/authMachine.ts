/**
 * Gets and holds the tokens of the device and of its user: first a device token, then a user token, by an e-mailed code
 * or as a guest.
 */
import { authSetup, startContext } from "./authSetup";

/**
 * Turns the error event of an invoked request into the params that the failure guards and actions
 * take, so that they need not know the event's shape.
 */
const readFailure = ({ event }: { event: { error: unknown } }) => ({ err: event.error });

/**
 * Stores only the reason of a refused code, not its text. The promises therefore reject with their
 * own fallback text for it.
 */
const keepCodeFailure = ["logError", { type: "setCodeFailure", params: readFailure }] as const;

/**
 * A state that is left in the same step. To target READY_FOR_AUTH thus means to request a device
 * token, and watchers see REQUESTING_AUTH_TOKEN next.
 */
const readyForAuth = authSetup.createStateConfig({ always: "REQUESTING_AUTH_TOKEN" });

/**
 * The first guard that holds wins, so the order is the priority: the user token of the stored
 * context, then that of the store, then a known device. For example, without a user token but with
 * a language, a device id and a device token the machine goes to READY_FOR_VERIFY; if the language
 * is null it goes to READY, where the preparation can start.
 */
const checkingStorage = authSetup.createStateConfig({
  always: [
    { guard: "hasValidUserToken", target: "SIGNING_IN" },
    { guard: "hasValidStoreUserToken", actions: "setTokensFromStore", target: "SIGNING_IN" },
    { guard: "isReadyForVerify", target: "READY_FOR_VERIFY" },
    { target: "READY" },
  ],
});

/**
 * The state is done when both regions are final. The device info is final at once, so the Firebase
 * region decides how long it takes. FAILED is final too: without a messaging token the sign-in
 * goes on, with the earlier value left in the context.
 */
const prepareForAuth = authSetup.createStateConfig({
  type: "parallel",
  onDone: "READY_FOR_AUTH",
  states: {
    GETTING_DEVICE_INFO: { type: "final", entry: "setDeviceInfo" },
    GETTING_FIREBASE_TOKEN: {
      initial: "GETTING",
      states: {
        GETTING: {
          invoke: {
            src: "getFirebaseMessagingToken",
            onDone: {
              actions: { type: "setFirebaseToken", params: ({ event }) => event.output },
              target: "DONE",
            },
            onError: { actions: "logError", target: "FAILED" },
          },
        },
        DONE: { type: "final" },
        FAILED: { type: "final" },
      },
    },
  },
});

/**
 * Asks for an app check token, then for the device token. If the answer has none, it waits 5000 ms
 * for a push to bring it. The push handler here replaces the one of the root, which would store
 * the tokens but stay in the state. DONE, FAILED and TIMEDOUT all end in the same onDone, where
 * only the context counts: after a timeout, an earlier token leads to READY_FOR_VERIFY and an
 * empty one to REQUESTING_AUTH_TOKEN_FAILED.
 */
const requestingAuthToken = authSetup.createStateConfig({
  entry: "resetRequestAuthError",
  initial: "REQUESTING_APP_CHECK",
  // If the request has failed, an earlier device token is good enough.
  onDone: [
    { guard: "hasDeviceToken", target: "READY_FOR_VERIFY" },
    { target: "REQUESTING_AUTH_TOKEN_FAILED" },
  ],
  on: {
    onPushTokenReceived: {
      actions: { type: "setPushTokens", params: ({ event }) => event },
      target: "READY_FOR_VERIFY",
    },
  },
  states: {
    REQUESTING_APP_CHECK: {
      invoke: {
        src: "getAppCheckToken",
        onDone: {
          actions: { type: "setAppCheckToken", params: ({ event }) => event.output },
          target: "REQUEST_AUTH_WITH_APP_CHECK",
        },
        onError: { actions: "logError", target: "REQUEST_AUTH_WITH_APP_CHECK" },
      },
    },
    REQUEST_AUTH_WITH_APP_CHECK: {
      invoke: {
        src: "requestAuthTokenWithAppCheck",
        // The context is taken when the state is entered, after setAppCheckToken has run. If the
        // app check has failed, the request goes out with the earlier app check token.
        input: ({ context }) => context,
        onDone: [
          {
            guard: { type: "isDeviceToken", params: ({ event }) => event.output },
            actions: { type: "setPushTokens", params: ({ event }) => event.output },
            target: "DONE",
          },
          { target: "WAITING_FOR_PUSH" },
        ],
        onError: {
          actions: ["logError", { type: "setRequestAuthError", params: readFailure }],
          target: "FAILED",
        },
      },
    },
    WAITING_FOR_PUSH: { after: { 5000: "TIMEDOUT" } },
    DONE: { type: "final" },
    FAILED: { type: "final" },
    TIMEDOUT: { type: "final" },
  },
});

const isAlreadyLinked = { type: "isAlreadyLinked", params: readFailure } as const;
/**
 * In an onError list this must stand before the entry without a guard, which would otherwise take
 * the refusal as an ordinary failure and no new device token would be requested.
 */
const isDeviceTokenRefused = { type: "isDeviceTokenRefused", params: readFailure } as const;

/**
 * Giving up leaves the state, which stops the request, so a late answer has no effect. A refused
 * device token leads to its renewal, and runWithGoodToken then repeats the request. The error text
 * outlives the renewal, but the reason does not: REQUESTING_AUTH_TOKEN resets it on entry.
 */
const requestingVerification = authSetup.createStateConfig({
  entry: "resetRequestVerificationError",
  on: { onGivenUp: "READY_FOR_VERIFY" },
  invoke: {
    src: "requestVerificationEmail",
    input: ({ context }) => context,
    onDone: "AWAITING_CODE",
    onError: [
      {
        guard: isDeviceTokenRefused,
        actions: ["logError", { type: "setRequestVerificationError", params: readFailure }],
        target: "READY_FOR_AUTH",
      },
      {
        actions: ["logError", { type: "setRequestVerificationError", params: readFailure }],
        target: "ERROR_REQUESTING_CODE",
      },
    ],
  },
});

const readOutput = ({ event }: { event: { output: { token?: string } } }) => event.output;

/**
 * An answer signs the user in only if its token is valid. Guard and action read the same output,
 * so the token that is stored is the one that was checked. SIGNING_IN comes before SIGNED_IN, as
 * the older sign-in code has to run first. An invalid token is logged and leads to a new device
 * token.
 */
const takeToken = [
  {
    guard: { type: "isValidToken", params: readOutput },
    actions: { type: "setUserToken", params: readOutput },
    target: "SIGNING_IN",
  },
  { target: "TOKEN_INVALID" },
] as const;

/**
 * Giving up returns to AWAITING_CODE, whose entry empties the code. A refused device token is only
 * logged here, because the renewal would reset a stored reason at once. After other failures
 * SUBMITTING_CODE_FAILED accepts another code.
 */
const submittingVerificationCode = authSetup.createStateConfig({
  on: { onGivenUp: "AWAITING_CODE" },
  invoke: {
    src: "submitVerificationCode",
    input: ({ context }) => context,
    onDone: takeToken,
    onError: [
      {
        guard: isDeviceTokenRefused,
        actions: "logError",
        target: "READY_FOR_AUTH",
      },
      { actions: keepCodeFailure, target: "SUBMITTING_CODE_FAILED" },
    ],
  },
});

/**
 * A refused device token passes through VERIFYING_GUEST_FAILED and READY_FOR_AUTH to its renewal
 * in one step. Other failures keep their reason and return to READY_FOR_VERIFY, from which the
 * user can try again.
 */
const verifyingGuest = authSetup.createStateConfig({
  on: { onGivenUp: "READY_FOR_VERIFY" },
  invoke: {
    src: "requestVerificationGuest",
    input: ({ context }) => context,
    onDone: takeToken,
    onError: [
      { guard: isDeviceTokenRefused, actions: "logError", target: "VERIFYING_GUEST_FAILED" },
      { actions: keepCodeFailure, target: "READY_FOR_VERIFY" },
    ],
  },
});

/**
 * Shared by the states that accept a code; elsewhere the event is dropped. The action stores the
 * code before the target is entered, so the request finds it in its input.
 */
const submitCode = {
  actions: { type: "setVerificationCode", params: ({ event }: { event: { code: string } }) => event },
  target: "SUBMITTING_VERIFICATION_CODE",
} as const;

/**
 * Used for both kinds of refusal, so that requestLinkEmailCodePromise finds the server's text also
 * while the device token is being renewed.
 */
const keepLinkRefusal = ["logError", { type: "setRequestLinkEmailCodeError", params: readFailure }] as const;

/**
 * The entry actions run whenever the state is entered from outside, also after a failed sign-out
 * or another onSignedIn, and the child state is then WAITING again. Targets that begin with a dot
 * stay inside and do not repeat them. When an account is deleted, forgetAccount needs the userId,
 * so it must run before SIGNED_OUT clears it; emailToLink is emptied here because clearUserData
 * leaves it alone.
 */
const signedIn = authSetup.createStateConfig({
  entry: ["setSignInData", "saveFirstLoginAt"],
  initial: "WAITING",
  on: {
    onRequestLinkEmailCode: {
      actions: { type: "setEmailToLink", params: ({ event }) => event },
      target: ".REQUESTING_LINK_EMAIL_CODE",
    },
    onSubmitLinkEmailCode: {
      actions: { type: "setVerificationCode", params: ({ event }) => event },
      target: ".SUBMITTING_LINK_EMAIL_CODE",
    },
    onAccountDeleted: {
      actions: ["forgetAccount", { type: "setEmailToLink", params: { email: "" } }],
      target: "SIGNING_OUT",
    },
  },
  states: {
    WAITING: {},
    REQUESTING_LINK_EMAIL_CODE: {
      tags: "loading",
      entry: "resetRequestLinkEmailCodeError",
      invoke: {
        src: "requestLinkEmailCode",
        input: ({ context }) => context,
        onDone: "AWAITING_LINK_EMAIL_CODE",
        onError: [
          { guard: isDeviceTokenRefused, actions: keepLinkRefusal, target: "RENEWING_DEVICE_TOKEN" },
          { actions: keepLinkRefusal, target: "REQUESTING_LINK_EMAIL_CODE_FAILED" },
        ],
      },
    },
    REQUESTING_LINK_EMAIL_CODE_FAILED: { tags: "failed" },
    // Gets a new device token, so that the user's next try can succeed.
    RENEWING_DEVICE_TOKEN: {
      tags: "failed",
      invoke: {
        src: "requestAuthTokenWithAppCheck",
        // Uses the app check token that the context already has. Neither outcome has a target, so
        // the state stays tagged as failed until the user tries again.
        input: ({ context }) => context,
        onDone: {
          actions: {
            type: "setPushTokens",
            // Passes on the device token alone, so that a user token in the answer cannot replace
            // that of the signed-in user.
            params: ({ event: { output } }) => ({ deviceToken: output.deviceToken }),
          },
        },
        onError: { actions: "logError" },
      },
    },
    AWAITING_LINK_EMAIL_CODE: { entry: "resetVerificationCode" },
    SUBMITTING_LINK_EMAIL_CODE: {
      tags: "loading",
      invoke: {
        src: "submitLinkEmailCode",
        input: ({ context }) => context,
        onDone: "SUBMITTING_LINK_EMAIL_CODE_DONE",
        onError: [
          // An earlier try has linked it, and its answer was lost: when the code was sent, the account had no address.
          { guard: isAlreadyLinked, actions: "logError", target: "SUBMITTING_LINK_EMAIL_CODE_DONE" },
          { actions: keepCodeFailure, target: "SUBMITTING_LINK_EMAIL_CODE_FAILED" },
        ],
      },
    },
    SUBMITTING_LINK_EMAIL_CODE_FAILED: { tags: "failed" },
    SUBMITTING_LINK_EMAIL_CODE_DONE: { entry: ["setEmailLinked", "rememberEmail", "setLegacyLoggedIn"] },
  },
});

/**
 * The root's events work in every state that does not handle them itself, and leaving a state
 * stops its request. The machine does not check whether a code may be requested now; the from
 * lists of the promises do that.
 */
export const authMachine = authSetup.createMachine({
  id: "auth",
  context: startContext,
  initial: "INITIALIZING",
  on: {
    onSignedIn: {
      guard: {
        type: "isValidToken",
        // An empty token in the event falls back to the one in the context: with "" and "u1", "u1"
        // is checked. If the guard fails, the event changes nothing. The action below must choose
        // the token in the same way, or it would store one that was not checked.
        params: ({ context, event }) => ({ token: event.userToken || context.userToken }),
      },
      actions: {
        type: "setUserToken",
        params: ({ context, event }) => ({ token: event.userToken || context.userToken }),
      },
      target: ".SIGNED_IN",
    },
    onSignedOut: ".SIGNED_OUT",
    onDeviceDeactivated: ".DEVICE_DEACTIVATED",
    onRequestEmailVerificationCode: {
      actions: { type: "setEmail", params: ({ event }) => event },
      target: ".REQUESTING_VERIFICATION",
    },
    // The user may have entered an address before choosing to play as a guest.
    onVerifyGuest: { actions: { type: "setEmail", params: { email: "" } }, target: ".VERIFYING_GUEST" },
    onPushTokenReceived: { actions: { type: "setPushTokens", params: ({ event }) => event } },
  },
  states: {
    INITIALIZING: {
      always: { guard: "isInitialized", target: "CHECKING_STORAGE" },
      // Ignored: the store's token is checked after the stored context has been read.
      on: { onSignedIn: {} },
    },
    CHECKING_STORAGE: checkingStorage,
    READY: { on: { onPrepareForAuth: "PREPARE_FOR_AUTH" } },
    PREPARE_FOR_AUTH: prepareForAuth,
    READY_FOR_AUTH: readyForAuth,
    REQUESTING_AUTH_TOKEN: requestingAuthToken,
    REQUESTING_AUTH_TOKEN_FAILED: { tags: "failed", on: { onRequestAuth: "REQUESTING_AUTH_TOKEN" } },
    // A code that was sent before the device token was renewed is still valid.
    READY_FOR_VERIFY: { on: { submitCode } },
    REQUESTING_VERIFICATION: requestingVerification,
    ERROR_REQUESTING_CODE: { always: "READY_FOR_VERIFY" },
    AWAITING_CODE: { entry: "resetVerificationCode", on: { submitCode } },
    SUBMITTING_VERIFICATION_CODE: submittingVerificationCode,
    SUBMITTING_CODE_FAILED: { on: { submitCode } },
    VERIFYING_GUEST: verifyingGuest,
    VERIFYING_GUEST_FAILED: { always: "READY_FOR_AUTH" },
    TOKEN_INVALID: { entry: "logInvalidToken", always: "READY_FOR_AUTH" },
    SIGNING_IN: {
      invoke: {
        src: "legacySigningIn",
        input: ({ context }) => context,
        onDone: "SIGNED_IN",
        // The previous user could not be signed out, so the new one must not be signed in.
        onError: { actions: "logError", target: "READY_FOR_AUTH" },
      },
    },
    SIGNED_IN: signedIn,
    SIGNING_OUT: {
      invoke: {
        src: "legacySigningOut",
        onDone: "SIGNED_OUT",
        // The user stays signed in, here or on another device, and can try again.
        onError: [
          { guard: "isStoreInactive", actions: "logError", target: "DEVICE_DEACTIVATED" },
          { actions: "logError", target: "SIGNED_IN" },
        ],
      },
    },
    SIGNED_OUT: { entry: "clearUserData", always: "READY" },
    DEVICE_DEACTIVATED: { on: { onActivateDevice: "ACTIVATING_DEVICE", onSignOut: "SIGNING_OUT" } },
    ACTIVATING_DEVICE: {
      invoke: {
        src: "updateActiveDevice",
        // Needs the user token, which the context keeps while the device is deactivated.
        input: ({ context }) => context,
        onDone: "SIGNING_IN",
        onError: "DEVICE_DEACTIVATED",
      },
    },
  },
});
