/** Requests an e-mailed code and checks what the user types. The parent machine forwards the events of the screens. */
import { assign, fromPromise, not, setup } from "xstate";
import { store } from "@/atoms/atomStore";
import { reasonOf } from "@/utils/Failure";
import {
  requestCodePromise,
  requestLinkEmailCodePromise,
  submitCodePromise,
  submitLinkEmailCodePromise,
} from "../auth/authPromises";
import { authServiceMachineAtom } from "../auth/authService";
import { isUnanswered, type FailureReason } from "../auth/failureReason";
import type { LoginRouteName } from "../loginRouteNames";
import { logMachineError } from "../machineLogs";
import { closedScreenWatcher, navigateBack, showLoginScreen } from "../machineNavigation";
import * as alerts from "./codeAlerts";
import type { VerificationContext, VerificationEvent, VerificationInput } from "./verificationContext";

const isEmail = (text: string) =>
  /^[^\s@"(),:;<>[\]\\]+@[^\s@"(),:;<>[\]\\]+\.[^\s@"(),:;<>[\]\\.]+$/.test(text);

/**
 * Expects a reason already read by `reasonOf`. Only UNKNOWN_ERR leaves the user on the current
 * screen, with an alert. A reason that is not listed, or null, ends on NO_WIFI, so a new server
 * code still gets some explanation.
 */
const explainRefusal = (reason: unknown) => {
  switch (reason as FailureReason) {
    case "VERIFY_ATTEMPTED_TOO_MANY_TIMES":
    case "NO_DEVICE_TOKEN":
      return showLoginScreen("TOO_MANY_ATTEMPTS");
    case "VERIFY_BANNED_DEVICE":
    case "VERIFY_BANNED":
    case "VERIFY_BLOCKED_EMAIL":
      return showLoginScreen("BANNED_USER");
    case "UNKNOWN_ERR":
      return alerts.showUnknownError();
    default:
      return showLoginScreen("NO_WIFI");
  }
};

/**
 * Both reasons about the address itself become alerts, which leave the user on the current screen.
 * Anything else is treated like a missing connection.
 */
const explainLinkRefusal = (reason: unknown) => {
  if (reason === "LINKING_EMAIL_EMAIL_ALREADY_LINKED") alerts.showEmailAlreadyLinked();
  else if (reason === "LINKING_EMAIL_EMAIL_ALREADY_USED") alerts.showEmailInUse();
  else showLoginScreen("NO_WIFI");
};

type Email = { email: string };
type Code = { code: string };
type Failure = { err: unknown };

/**
 * For `onError` transitions only, since it needs an event with an `error`. It turns that into the
 * `err` parameter that the guards and actions below share.
 */
const readFailure = ({ event }: { event: { error: unknown } }): Failure => ({ err: event.error });

/**
 * The `signal` of each promise actor is aborted when the state that invoked it is left. Handing it
 * on tells the request that nobody waits for it any longer.
 */
const verificationSetup = setup({
  types: {} as {
    context: VerificationContext;
    events: VerificationEvent;
    input: VerificationInput;
    tags: "loading" | "failed";
  },
  actors: {
    closedScreenWatcher,
    requestCode: fromPromise<void, Email>(({ input, signal }) => requestCodePromise({ ...input, signal })),
    submitEnteredCode: fromPromise<void, Code>(({ input, signal }) =>
      submitCodePromise({ ...input, signal }),
    ),
    requestLinkEmailCode: fromPromise<void, Email>(({ input, signal }) =>
      requestLinkEmailCodePromise({ ...input, signal }),
    ),
    submitLinkEmailCode: fromPromise<void, Code>(({ input, signal }) =>
      submitLinkEmailCodePromise({ ...input, signal }),
    ),
  },
  guards: {
    isLinkingEmail: ({ context }) => context.verificationType === "linkEmail",
    // Read from the authentication machine at the moment of the check, because this machine's own
    // context holds only the address that was typed, not the one that the account has.
    isEmailLinked: () => store.get(authServiceMachineAtom).context.email !== "",
    // Checks only that there is some text. Its form is checked by `isInvalidEmail`, and only for
    // `onEnteredEmail`: the other events that bring an address go straight to the request.
    hasEmail: ({ context }) => context.enteredEmail !== "",
    isInvalidEmail: (_, { email }: Email) => !isEmail(email),
    // The inner `isUnanswered` is the imported function, not this guard.
    isUnanswered: (_, { err }: Failure) => isUnanswered(reasonOf(err)),
  },
  actions: {
    navigate: (_, { routeName }: { routeName: LoginRouteName }) => showLoginScreen(routeName),
    navigateBack: () => navigateBack(),
    // `invalidEmail` was about the previous address.
    setEmail: assign((_, { email }: Email) => ({ enteredEmail: email, invalidEmail: false })),
    setRequestCodeError: assign((_, { err }: Failure) => ({ requestCodeError: String(err) })),
    setRequestLinkEmailCodeError: assign((_, { err }: Failure) => ({
      requestLinkEmailCodeError: String(err),
      linkRefusal: reasonOf(err) as FailureReason,
    })),
    setSubmitCodeError: assign((_, { err }: Failure) => ({ submitCodeError: String(err) })),
    resetSubmitCodeError: assign({ submitCodeError: "" }),
    showRequestCodeSucceeded: alerts.showRequestCodeSucceeded,
    // Runs only after the `isUnanswered` guard has said no. Any reason other than too many
    // attempts therefore counts as a wrong code.
    explainWrongCode: (_, { err }: Failure) => {
      if (reasonOf(err) === "VERIFY_ATTEMPTED_TOO_MANY_TIMES") alerts.showCodeVoided();
      else alerts.showSubmitCodeFailed();
    },
    settleCodeAlerts: alerts.settleCodeAlerts,
    explainRefusal: (_, { err }: Failure) => explainRefusal(reasonOf(err)),
    explainLinkRefusal: (_, { err }: Failure) => explainLinkRefusal(reasonOf(err)),
    logError: (failed) => logMachineError("verificationWithCode", failed),
  },
});

/**
 * Passes the whole event as the parameters, which works for any event that carries an `email`.
 */
const setEmail = { type: "setEmail", params: ({ event }: { event: Email }) => event } as const;

const explainWrongCode = { type: "explainWrongCode", params: readFailure } as const;
const unanswered = { type: "isUnanswered", params: readFailure } as const;

/**
 * The first transition whose guard passes is taken, so the second is the one for a login. Because
 * the targets start with a dot, the root stays active while its current child state is left.
 * Asking again during a request thus stops that request and starts a new one.
 */
const requestCode = [
  { guard: "isLinkingEmail", actions: setEmail, target: ".REQUESTING_LINK_EMAIL_CODE" },
  { actions: setEmail, target: ".REQUESTING_CODE" },
] as const;

/**
 * Invoked beside each request, so that the user can leave while the answer is still on its way.
 */
const closedScreen = { src: "closedScreenWatcher" } as const;
/**
 * Moving to GIVEN_UP stops the request's actor, so an answer that comes later triggers neither
 * `onDone` nor `onError`. Without this, it could open a screen for a user who has gone back.
 */
const untilScreenIsClosed = { tags: "loading", on: { onScreenClosed: "GIVEN_UP" } } as const;

/**
 * The events under the root `on` are accepted in every state but VERIFIED, which ends the machine.
 * That is why GIVEN_UP and the failed states need no transitions of their own: a new address or
 * code leads out of them. For an invalid address, `setEmail` must run before `invalidEmail` is
 * set, as it resets that flag; there is no target, so the state stays and nothing is requested.
 */
export const verificationWithCodeMachine = verificationSetup.createMachine({
  id: "verificationWithCode",
  // The order matters: the fields after the spread win, so a mark for an invalid address is
  // dropped at the start, while the address, the code and the time for the next code are taken
  // over. INITIAL then decides by the address: without one the user is asked for it, with one a
  // code is requested right away.
  context: ({ input }) => ({
    ...input,
    invalidEmail: false,
    requestCodeError: "",
    submitCodeError: "",
    requestLinkEmailCodeError: "",
    linkRefusal: null,
    submitLinkEmailCodeError: "",
  }),
  initial: "INITIAL",
  on: {
    onNavigationFinished: { actions: assign({ routeName: ({ event }) => event.routeName }) },
    onStartEnterEmail: {
      actions: { type: "setEmail", params: { email: "" } },
      target: ".ENTERING_EMAIL",
    },
    onStartVerificationWithCode: requestCode,
    onCodeRequested: requestCode,
    onEnteredEmail: [
      {
        guard: { type: "isInvalidEmail", params: ({ event }) => event },
        actions: [setEmail, assign({ invalidEmail: true })],
      },
      ...requestCode,
    ],
    onCodeEntered: [
      {
        guard: "isLinkingEmail",
        actions: assign({ enteredCode: ({ event }) => event.code }),
        target: ".VERIFYING_LINK_EMAIL_CODE",
      },
      { actions: assign({ enteredCode: ({ event }) => event.code }), target: ".VERIFYING_CODE" },
    ],
    onHelpOpened: { actions: { type: "navigate", params: { routeName: "ENTER_CODE_HELP" } } },
    // Twice, to close the help screen and the code screen below it.
    onStartChangeEmail: { actions: ["navigateBack", "navigateBack"], target: ".ENTERING_EMAIL" },
    onResetEmail: {
      actions: assign({
        enteredEmail: "",
        invalidEmail: false,
        requestCodeError: "",
        requestLinkEmailCodeError: "",
        linkRefusal: null,
      }),
      target: ".ENTERING_EMAIL",
    },
    onResetCode: { actions: assign({ enteredCode: "", requestCodeError: "", submitCodeError: "" }) },
    onSetCodeNextAvailableAt: {
      actions: assign({ nextCodeAvailableAtTimestamp: ({ event }) => event.timestamp }),
    },
  },
  states: {
    INITIAL: {
      always: [
        { guard: not("hasEmail"), target: "ENTERING_EMAIL" },
        { guard: "isLinkingEmail", target: "REQUESTING_LINK_EMAIL_CODE" },
        { target: "REQUESTING_CODE" },
      ],
    },
    ENTERING_EMAIL: { entry: { type: "navigate", params: { routeName: "ENTER_EMAIL" } } },
    REQUESTING_CODE: {
      ...untilScreenIsClosed,
      invoke: [
        closedScreen,
        {
          src: "requestCode",
          // Worked out when the state is entered, after the actions of the transition. `setEmail`
          // has therefore already stored the new address.
          input: ({ context }) => ({ email: context.enteredEmail }),
          onDone: "REQUESTING_CODE_SUCCEEDED",
          onError: {
            actions: [
              "logError",
              { type: "setRequestCodeError", params: readFailure },
              { type: "explainRefusal", params: readFailure },
            ],
            target: "REQUESTING_CODE_FAILED",
          },
        },
      ],
    },
    REQUESTING_LINK_EMAIL_CODE: {
      ...untilScreenIsClosed,
      invoke: [
        closedScreen,
        {
          src: "requestLinkEmailCode",
          // A failure here also stores `linkRefusal`, so the reason stays readable in the context
          // after the alert or the screen change.
          input: ({ context }) => ({ email: context.enteredEmail }),
          onDone: "REQUESTING_CODE_SUCCEEDED",
          onError: {
            actions: [
              "logError",
              { type: "setRequestLinkEmailCodeError", params: readFailure },
              { type: "explainLinkRefusal", params: readFailure },
            ],
            target: "REQUESTING_CODE_FAILED",
          },
        },
      ],
    },
    REQUESTING_CODE_SUCCEEDED: {
      entry: ["showRequestCodeSucceeded", { type: "navigate", params: { routeName: "ENTER_CODE" } }],
    },
    REQUESTING_CODE_FAILED: { tags: "failed" },
    VERIFYING_CODE: {
      ...untilScreenIsClosed,
      invoke: [
        closedScreen,
        {
          src: "submitEnteredCode",
          // In `onError` below, the unanswered case must come first. Otherwise a lost connection
          // would fall through to the second entry and be reported as a wrong code.
          input: ({ context }) => ({ code: context.enteredCode }),
          onDone: "VERIFIED",
          onError: [
            { guard: unanswered, target: "CODE_UNANSWERED" },
            {
              actions: [{ type: "setSubmitCodeError", params: readFailure }, explainWrongCode],
              target: "VERIFYING_CODE_FAILED",
            },
          ],
        },
      ],
    },
    VERIFYING_CODE_FAILED: { tags: "failed", exit: "resetSubmitCodeError" },
    VERIFYING_LINK_EMAIL_CODE: {
      tags: "loading",
      // The screen also closes once the account has its address, which can be before the answer arrives here.
      on: { onScreenClosed: [{ guard: "isEmailLinked", target: "VERIFIED" }, { target: "GIVEN_UP" }] },
      invoke: [
        closedScreen,
        {
          src: "submitLinkEmailCode",
          // VERIFIED can be reached in two ways, by this answer or by the closed screen once the
          // account has an address. Whichever comes first ends the machine, and the other has no
          // effect.
          input: ({ context }) => ({ code: context.enteredCode }),
          onDone: "VERIFIED",
          onError: [
            { guard: unanswered, actions: "logError", target: "CODE_UNANSWERED" },
            { actions: ["logError", explainWrongCode], target: "VERIFYING_LINK_EMAIL_CODE_FAILED" },
          ],
        },
      ],
    },
    VERIFYING_LINK_EMAIL_CODE_FAILED: { tags: "failed" },
    // The server has not checked the code, so it is not marked as wrong.
    CODE_UNANSWERED: { entry: { type: "navigate", params: { routeName: "NO_WIFI" } } },
    GIVEN_UP: { entry: "settleCodeAlerts" },
    VERIFIED: { type: "final" },
  },
});
