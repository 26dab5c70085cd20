/*
 * Runs the sign-in machine behind one atom and gives the rest of the app a plain function for each
 * event it may send. A call goes through `send` into the shared store, and the atom passes the
 * event to the machine. What the machine reports for inspection goes to a state monitor and then
 * to the logger, so that each log entry carries the id of the current attempt.
 */
import { store } from "@/atoms/atomStore";
import { atomWithMachine } from "@/atoms/atomWithMachine";
import { inspectionLogger } from "../machineLogs";
import { getInitialState, type LoginEvent } from "./loginContext";
import { loginMachine } from "./loginMachine";
import { createStateMonitor } from "./stateMonitor";

export const loginFlowMachineAtom = atomWithMachine(loginMachine, () => {
  // Made inside the options callback, so each run of the callback gets a monitor with its own
  // record and id.
  const monitor = createStateMonitor();
  return {
    id: "login",
    input: getInitialState(),
    inspect: (event) => {
      // Must come before the logger: on reaching INITIAL or START the monitor begins a new record
      // with a new id, and the other order would log that event under the previous attempt's id.
      monitor.handleSnapshot(event);
      inspectionLogger({ event, actorName: "login", info: { monitorId: monitor.getMonitorId() } });
    },
  };
});

const send = (event: LoginEvent) => store.set(loginFlowMachineAtom, event);

export const loginFlow = {
  sendOnLoginFlowStarted: () => send({ type: "loginFlowStarted" }),
  sendOnStartNewUser: () => send({ type: "startNewUser" }),
  sendOnStartEnterEmail: () => send({ type: "onStartEnterEmail" }),
  // Unlike the two starts above, this one carries the address and does not lead through the age
  // question; only a confirmed age below the minimum turns it away.
  sendOnStartVerificationWithCode: (email: string) => send({ type: "onStartVerificationWithCode", email }),
  sendOnStartVerifyGuest: () => send({ type: "onStartVerifyGuest" }),
  /** The user has cancelled the current step. */
  sendOnGivenUp: () => send({ type: "onGivenUp" }),
  sendOnManageAccounts: () => send({ type: "onManageAccounts" }),

  sendOnAgeEntered: (age: number) => send({ type: "ageEntered", age }),
  sendOnConfirmYoungAge: (age: number) => send({ type: "onConfirmYoungAge", age }),
  sendOnCancelAgeConfirmation: (age: number) => send({ type: "onCancelAgeConfirmation", age }),

  // The login machine has no root handler for this event; in VERIFICATION_WITH_CODE it is
  // forwarded to the code machine.
  sendOnEnteredEmail: (email: string) => send({ type: "onEnteredEmail", email }),
  sendOnResetEmail: () => send({ type: "onResetEmail" }),
  sendOnCodeEntered: (code: string) => send({ type: "onCodeEntered", code }),
  sendOnResetCode: () => send({ type: "onResetCode" }),
  sendOnHelpOpened: () => send({ type: "onHelpOpened" }),
  sendOnHelpClosed: () => send({ type: "onHelpClosed" }),
  sendOnCodeRequested: (email: string) => send({ type: "onCodeRequested", email }),
  sendOnSetCodeNextAvailableAt: (timestamp: number) => send({ type: "onSetCodeNextAvailableAt", timestamp }),
  sendOnStartChangeEmail: () => send({ type: "onStartChangeEmail" }),

  sendOnActivateDevice: () => send({ type: "onActivateDevice" }),
  sendOnSignOut: () => send({ type: "onSignOut" }),
  sendOnSignedOut: () => send({ type: "onSignedOut" }),
  /** The user was signed in without this flow, for example by answering a call. */
  sendOnSignedIn: () => send({ type: "onSignedIn" }),
  /** The function of the same name in `signedInAtoms` also tells the auth machine. */
  sendOnDeviceDeactivated: () => send({ type: "onDeviceDeactivated" }),
};
