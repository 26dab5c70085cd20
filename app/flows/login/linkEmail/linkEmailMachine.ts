/** Adds an e-mail address to a guest's account. Starts when the user opens the screen for it. */
import { assign, fromPromise, raise, setup } from "xstate";
import { dispatch, request } from "@/requests/request";
import { waitForSignedIn } from "../auth/authPromises";
import type { FailureReason } from "../auth/failureReason";
import { isLoginRoute } from "../loginRouteNames";
import { getRouteName, navigationSubscriber, type NavigationFinished } from "../machineNavigation";
import { settleCodeAlerts } from "../verification/codeAlerts";
import { readCodeFields, type CodeEvent, type CodeFields } from "../verification/verificationContext";
import { verificationWithCodeMachine } from "../verification/verificationWithCodeMachine";

/**
 * The three fields beside routeName are copies of what the verification child holds, replaced at
 * each of its snapshots. A value set here while the child runs would be overwritten by the next
 * one.
 */
type LinkEmailContext = CodeFields & {
  routeName: string;
  requestLinkEmailCodeError: string;
  linkRefusal: FailureReason;
  submitLinkEmailCodeError: string;
};

export type LinkEmailEvent = CodeEvent | NavigationFinished | { type: "onLinkFlowStarted" };

/**
 * Used both as the machine's first context and by resetContext. It names all fields, so that a
 * reset leaves nothing of the previous user behind; a new field has to be added here too.
 */
export const getInitialState = (): LinkEmailContext => ({
  routeName: "ENTER_CODE",
  enteredEmail: "",
  enteredCode: "",
  invalidEmail: false,
  nextCodeAvailableAtTimestamp: undefined,
  requestLinkEmailCodeError: "",
  linkRefusal: null,
  submitLinkEmailCodeError: "",
});

const { createMachine } = setup({
  types: {} as {
    context: LinkEmailContext;
    events: LinkEmailEvent;
    tags: "done";
    /**
     * Ties the child's id to its actor type. The id must stay equal to the one in the invoke
     * below, because forwardToCode finds the child by it.
     */
    children: { verificationWithCode: "verificationWithCode" };
  },
  actors: {
    navigationSubscriber,
    verificationWithCode: verificationWithCodeMachine,
    waitForSignOut: fromPromise(({ signal }) => waitForSignedIn({ isSignedIn: false, signal })),
  },
  guards: {
    isStartingRoute: (_, { routeName }: { routeName: string }) => routeName === "ENTER_EMAIL",
    // A missing route name does not count as having left the login screens, so VERIFIED then waits
    // for the next navigation.
    navigatedToCore: (_, { routeName }: { routeName?: string }) => !!routeName && !isLoginRoute(routeName),
  },
  actions: {
    // The next user must start with an empty form.
    resetContext: assign(getInitialState),
    // Runs as the exit action of VERIFICATION_WITH_CODE, so after an accepted code as well as
    // after a sign-out.
    settleCodeAlerts: () => settleCodeAlerts(),
    // The event is dropped if the child is not running.
    forwardToCode: ({ self, event }) => self.getSnapshot().children.verificationWithCode?.send(event),
    celebrate: () =>
      void dispatch(request("transition/createTransition", { duration: 2500, transition: "LOGIN_SUCCESS" })),
  },
});

/**
 * Opening ENTER_EMAIL raises onLinkFlowStarted, which only INITIAL handles. In
 * VERIFICATION_WITH_CODE the wildcard is deeper than the root's handlers and takes their events
 * first, so a second visit to ENTER_EMAIL goes to the child and does not restart it. VERIFIED
 * lasts until the user is outside the login screens: it looks at the current route on entry and at
 * later navigations after that.
 */
export const linkEmailMachine = createMachine({
  id: "login",
  context: getInitialState,
  initial: "INITIAL",
  invoke: { src: "navigationSubscriber", input: { isListening: () => true } },
  on: {
    onNavigationFinished: {
      guard: { type: "isStartingRoute", params: ({ event }) => event },
      actions: raise({ type: "onLinkFlowStarted" }),
    },
    onStartEnterEmail: ".VERIFICATION_WITH_CODE",
  },
  states: {
    INITIAL: { on: { onLinkFlowStarted: "VERIFICATION_WITH_CODE" } },
    VERIFICATION_WITH_CODE: {
      exit: "settleCodeAlerts",
      invoke: [
        {
          src: "verificationWithCode",
          id: "verificationWithCode",
          // The child starts from a copy of this context, and onSnapshot brings its fields back.
          // That way screens can read the address, the code and the errors from this machine
          // alone.
          input: ({ context }) => ({ ...context, verificationType: "linkEmail" }),
          onSnapshot: {
            actions: assign(({ event: { snapshot } }) => ({
              ...readCodeFields(snapshot.context),
              requestLinkEmailCodeError: snapshot.context.requestLinkEmailCodeError,
              linkRefusal: snapshot.context.linkRefusal,
              submitLinkEmailCodeError: snapshot.context.submitLinkEmailCodeError,
            })),
          },
          onDone: "VERIFIED",
        },
        { src: "waitForSignOut", onDone: { actions: "resetContext", target: "INITIAL" } },
      ],
      on: { "*": { actions: "forwardToCode" } },
    },
    VERIFIED: {
      tags: "done",
      // The user may have left the screens before the code's answer has arrived here.
      always: {
        guard: { type: "navigatedToCore", params: () => ({ routeName: getRouteName() }) },
        actions: ["celebrate", "resetContext"],
        target: "INITIAL",
      },
      on: {
        onNavigationFinished: {
          guard: { type: "navigatedToCore", params: ({ event }) => event },
          actions: ["celebrate", "resetContext"],
          target: "INITIAL",
        },
      },
    },
  },
});
