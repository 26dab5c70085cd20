/**
 * Leads the user through the screens of the sign-in, and decides when the signed-in app is shown. The auth machine gets
 * the tokens.
 */
import { assign, not, stateIn } from "xstate";
import type { LoginRouteName } from "../loginRouteNames";
import { readCodeFields } from "../verification/verificationContext";
import { ageGate } from "./ageGate";
import { loginSetup } from "./loginSetup";

/**
 * Builds the `navigate` action with its parameter. `as const` keeps the type as the literal
 * "navigate", which the typed setup needs. For example, `show("NO_WIFI")` ends in
 * `showLoginScreen("NO_WIFI")`.
 */
const show = (routeName: LoginRouteName) => ({ type: "navigate", params: { routeName } }) as const;

/**
 * Giving up a step or closing a screen while something loads also leads here, so the entry actions
 * run again each time. The guard reads the auth machine from the store, but `always` is only
 * checked when this machine enters the state or handles an event. A deactivation that happens
 * later therefore has to arrive as `onDeviceDeactivated`.
 */
const start = loginSetup.createStateConfig({
  entry: ["prepareForAuth", show("LOGIN_V2"), "updatePushToken"],
  always: { guard: "isDeviceDeactivated", target: "DEVICE_DEACTIVATED" },
  // The store may accept its token again, for example when the user answers a call.
  invoke: { src: "waitForSignedIn", input: { isSignedIn: true }, onDone: "INITIAL" },
});

/**
 * The machine never rests here, because the last branch has no guard. With `nextFlow` "newUser" it
 * goes on as a guest; with "enterEmail", or nothing set, it goes on to the e-mail code.
 * Deactivation is tested first and so wins over both.
 */
const startNextFlow = loginSetup.createStateConfig({
  always: [
    { guard: "isDeviceDeactivated", target: "DEVICE_DEACTIVATED" },
    { guard: "isNextFlowNewUser", target: "STARTING_VERIFY_GUEST" },
    { target: "STARTING_VERIFICATION_WITH_CODE" },
  ],
});

/**
 * A state that invokes this also needs the `onScreenClosed` transition from `untilScreenIsClosed`.
 */
const closedScreen = { src: "closedScreenWatcher" } as const;
/**
 * Spread into a state before its own keys. A state that then sets its own `on` or `tags` replaces
 * these whole, and would have to repeat them to keep the way back to START.
 */
const untilScreenIsClosed = { tags: "loading", on: { onScreenClosed: "START" } } as const;

/**
 * With a device token already there, `always` moves on without waiting for `requestAuth`. On
 * failure the order matters: actions of a transition run before the entry of its target, so
 * `navigateBack` takes a screen away before `explainMissingToken` shows its own.
 */
const startingVerifyGuest = loginSetup.createStateConfig({
  ...untilScreenIsClosed,
  always: { guard: "hasDeviceToken", target: "VERIFYING_GUEST" },
  invoke: [
    closedScreen,
    {
      src: "requestAuth",
      onDone: "VERIFYING_GUEST",
      onError: { actions: ["logError", "navigateBack"], target: "REQUESTING_AUTH_FAILED" },
    },
  ],
});

/**
 * Differs from the guest variant in its target and in the failure, where no screen is taken back
 * before the explanation appears.
 */
const startingVerificationWithCode = loginSetup.createStateConfig({
  ...untilScreenIsClosed,
  always: { guard: "hasDeviceToken", target: "VERIFICATION_WITH_CODE" },
  invoke: [
    closedScreen,
    {
      src: "requestAuth",
      onDone: "VERIFICATION_WITH_CODE",
      onError: { actions: "logError", target: "REQUESTING_AUTH_FAILED" },
    },
  ],
});

/**
 * A handler in the active state wins over the root's handler for the same event. While the code
 * step runs, `onStartEnterEmail` and `onStartVerificationWithCode` therefore reach the child
 * instead of starting the step again, and `onNavigationFinished` does not set `routeName` here.
 */
const forwarded = { actions: "forwardToCode" } as const;

/**
 * The child machine does the work, and each of its snapshots is copied into this context. The two
 * errors are copied even when undefined, so an error that the child clears is cleared here too.
 * The exit action runs however the state is left, also through a root transition such as
 * `onGivenUp`.
 */
const verificationWithCode = loginSetup.createStateConfig({
  exit: "settleCodeAlerts",
  invoke: {
    src: "verificationWithCode",
    id: "verificationWithCode",
    // Later keys win, so the two fixed fields must follow the spread. A waiting time for the next
    // code, left in the context by an earlier attempt, is not handed to the new child.
    input: ({ context }) => ({
      ...context,
      verificationType: "login",
      nextCodeAvailableAtTimestamp: undefined,
    }),
    onSnapshot: {
      actions: assign(({ event: { snapshot } }) => ({
        ...readCodeFields(snapshot.context),
        requestCodeError: snapshot.context.requestCodeError,
        submitCodeError: snapshot.context.submitCodeError,
      })),
    },
    onDone: "VERIFIED",
    onError: "INITIAL",
  },
  on: {
    onHelpOpened: forwarded,
    onStartChangeEmail: forwarded,
    onCodeEntered: forwarded,
    onCodeRequested: forwarded,
    onSetCodeNextAvailableAt: forwarded,
    onStartEnterEmail: forwarded,
    onStartVerificationWithCode: forwarded,
    onEnteredEmail: forwarded,
    onResetEmail: forwarded,
    onResetCode: forwarded,
    onNavigationFinished: forwarded,
  },
});

/** `OnboardingOverlay` draws these steps, and reports which one the user is at. */
const onboarding = loginSetup.createStateConfig({
  initial: "CHECKING",
  onDone: "INITIAL",
  invoke: { src: "waitForSignedIn", input: { isSignedIn: false }, onDone: "INITIAL" },
  states: {
    CHECKING: { tags: "loading" },
    NAME: {},
    AVATAR: {},
    NOTIFICATIONS: {},
    COMPLETE: {
      on: {
        onNavigationFinished: {
          guard: { type: "navigatedToCore", params: ({ event }) => event },
          actions: "openGames",
          target: "EXITING",
        },
      },
      after: {
        500: {
          actions: { type: "logMessage", params: { msg: "verifiedTransitionFallback" } },
          target: "EXITING",
        },
      },
    },
    EXITING: { type: "final" },
  },
});

/**
 * These transitions sit on the root, so each one leaves ONBOARDING and enters it again, which also
 * restarts its `waitForSignedIn`. The guard ignores a report of the step the user is already at;
 * without it, a repeated COMPLETE would start the 500 ms wait anew. In NAME, for example,
 * `onOnboardingName` does nothing and `onOnboardingAvatar` moves on to AVATAR.
 */
const onboardingStep = (step: "NAME" | "AVATAR" | "NOTIFICATIONS" | "COMPLETE") => ({
  guard: not(stateIn({ ONBOARDING: step })),
  target: `.ONBOARDING.${step}` as const,
});

/**
 * For the starts that name no address, so that an `enteredEmail` from an earlier attempt does not
 * reach the code step through its input.
 */
const withoutEmail = { type: "setEmail", params: { email: "" } } as const;

/**
 * Root handlers apply in every state that does not take the event itself; CLIENT_NEEDS_UPDATE uses
 * this with an empty `onSignedIn` to stay where it is. In a list of guarded transitions the first
 * match wins. With no age known, `isConfirmedTooYoung` is false and `not("hasConfirmedAge")` is
 * true, so `startNewUser` stores `nextFlow` and goes to the age gate. With a confirmed age below
 * the minimum, the first entry matches and the gate is not reached.
 */
export const loginMachine = loginSetup.createMachine({
  id: "login",
  // The input is taken over as the entire context, so whoever starts the machine must supply all
  // required fields.
  context: ({ input }) => input,
  initial: "INITIAL",
  invoke: {
    src: "navigationSubscriber",
    // Input is worked out once, when the actor is started, and the machine is then still in
    // INITIAL. Passing a function lets the answer follow the machine: false in INITIAL, true in
    // any other state.
    input: ({ self }) => ({ isListening: () => !self.getSnapshot().matches("INITIAL") }),
  },
  on: {
    onClientNeedsUpdate: { guard: not("isInRoom"), target: ".CLIENT_NEEDS_UPDATE" },
    onDeviceDeactivated: ".DEVICE_DEACTIVATED",
    // A signed-in user must see the app, and the room in which others can hear them.
    onSignedIn: ".INITIAL",
    onNavigationFinished: { actions: { type: "setRouteName", params: ({ event }) => event } },
    startNewUser: [
      { guard: "isConfirmedTooYoung", target: ".TOO_YOUNG" },
      {
        guard: not("hasConfirmedAge"),
        actions: [assign({ nextFlow: "newUser" }), withoutEmail],
        target: ".START_FIRST_DEVICE_USER",
      },
      { actions: withoutEmail, target: ".STARTING_VERIFY_GUEST" },
    ],
    onStartEnterEmail: [
      { guard: "isConfirmedTooYoung", target: ".TOO_YOUNG" },
      {
        guard: not("hasConfirmedAge"),
        actions: [assign({ nextFlow: "enterEmail" }), withoutEmail],
        target: ".START_FIRST_DEVICE_USER",
      },
      { actions: withoutEmail, target: ".STARTING_VERIFICATION_WITH_CODE" },
    ],
    onStartVerificationWithCode: [
      { guard: "isConfirmedTooYoung", target: ".TOO_YOUNG" },
      {
        actions: { type: "setEmail", params: ({ event }) => event },
        target: ".STARTING_VERIFICATION_WITH_CODE",
      },
    ],
    onStartVerifyGuest: ".STARTING_VERIFY_GUEST",
    onManageAccounts: ".MANAGE_ACCOUNTS",
    onGivenUp: ".START",
    onOnboardingName: onboardingStep("NAME"),
    onOnboardingAvatar: onboardingStep("AVATAR"),
    onOnboardingNotifications: onboardingStep("NOTIFICATIONS"),
    onOnboardingComplete: onboardingStep("COMPLETE"),
  },
  states: {
    /** No sign-in is under way. */
    INITIAL: { on: { loginFlowStarted: "START" } },
    START: start,
    MANAGE_ACCOUNTS: { entry: show("MANAGE_ACCOUNTS") },
    START_FIRST_DEVICE_USER: ageGate,
    START_NEXT_FLOW: startNextFlow,
    STARTING_VERIFY_GUEST: startingVerifyGuest,
    STARTING_VERIFICATION_WITH_CODE: startingVerificationWithCode,
    REQUESTING_AUTH_FAILED: { entry: "explainMissingToken" },
    VERIFYING_GUEST: {
      ...untilScreenIsClosed,
      invoke: [
        closedScreen,
        {
          src: "verifyGuest",
          id: "verifyGuest",
          onDone: "VERIFIED",
          onError: [
            {
              guard: { type: "isUnanswered", params: ({ event }) => event },
              actions: "logError",
              target: "GUEST_UNANSWERED",
            },
            { actions: "logError", target: "VERIFYING_GUEST_FAILED" },
          ],
        },
      ],
    },
    // The server has not refused the guest, so the user can try again.
    GUEST_UNANSWERED: { entry: show("NO_WIFI") },
    // A user who cannot play as a guest is asked for an e-mail address.
    VERIFYING_GUEST_FAILED: { entry: "navigateBack", always: "VERIFICATION_WITH_CODE" },
    VERIFICATION_WITH_CODE: verificationWithCode,
    VERIFIED: { entry: ["setFirstLoginAt", "saveFirstLoginAt"], always: "ONBOARDING" },
    TOO_YOUNG: { entry: show("TOO_YOUNG") },
    DEVICE_DEACTIVATED: {
      invoke: { src: "routeOpener", input: "SIGNED_IN_ELSEWHERE" },
      on: { onActivateDevice: "ACTIVATING_DEVICE", onSignOut: "SIGNING_OUT" },
    },
    ACTIVATING_DEVICE: {
      tags: "loading",
      invoke: {
        src: "activateDevice",
        id: "activateDevice",
        onDone: { actions: "navigateBack", target: "VERIFIED" },
        onError: { actions: ["logError", "tellConnectionLost"], target: "DEVICE_DEACTIVATED" },
      },
    },
    SIGNING_OUT: {
      tags: "loading",
      exit: "popToTop",
      invoke: {
        src: "signOut",
        onDone: "INITIAL",
        onError: [
          { guard: "isDeviceDeactivated", actions: "logError", target: "DEVICE_DEACTIVATED" },
          { actions: "logError", target: "INITIAL" },
        ],
      },
    },
    CLIENT_NEEDS_UPDATE: {
      invoke: { src: "routeOpener", input: "UPDATE_REQUIRED" },
      on: { onSignedIn: {} },
    },
    ONBOARDING: onboarding,
  },
});
