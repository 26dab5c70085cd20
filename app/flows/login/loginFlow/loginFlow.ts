/** The running login flow, and the events by which screens move it. */
import { store } from "@/atoms/atomStore";
import { atomWithMachine } from "@/atoms/atomWithMachine";
import { inspectionLogger } from "../machineLogs";
import { getInitialState, type LoginEvent } from "./loginContext";
import { loginMachine } from "./loginMachine";
import { createStateMonitor } from "./stateMonitor";

export const loginFlowMachineAtom = atomWithMachine(loginMachine, () => {
  const monitor = createStateMonitor();
  return {
    id: "login",
    input: getInitialState(),
    inspect: (event) => {
      monitor.handleSnapshot(event);
      inspectionLogger({ event, actorName: "login", info: { monitorId: monitor.getMonitorId() } });
    },
  };
});

const send = (event: LoginEvent) => store.set(loginFlowMachineAtom, event);

export const sendOnLoginFlowStarted = () => send({ type: "loginFlowStarted" });
export const sendOnStartNewUser = () => send({ type: "startNewUser" });
export const sendOnStartEnterEmail = () => send({ type: "onStartEnterEmail" });
export const sendOnStartVerificationWithCode = (email: string) =>
  send({ type: "onStartVerificationWithCode", email });
export const sendOnStartVerifyGuest = () => send({ type: "onStartVerifyGuest" });
/** Nobody wants to wait for what is under way. */
export const sendOnGivenUp = () => send({ type: "onGivenUp" });
export const sendOnManageAccounts = () => send({ type: "onManageAccounts" });

export const sendOnAgeEntered = (age: number) => send({ type: "ageEntered", age });
export const sendOnConfirmYoungAge = (age: number) => send({ type: "onConfirmYoungAge", age });
export const sendOnCancelAgeConfirmation = (age: number) => send({ type: "onCancelAgeConfirmation", age });

export const sendOnEnteredEmail = (email: string) => send({ type: "onEnteredEmail", email });
export const sendOnResetEmail = () => send({ type: "onResetEmail" });
export const sendOnCodeEntered = (code: string) => send({ type: "onCodeEntered", code });
export const sendOnResetCode = () => send({ type: "onResetCode" });
export const sendOnHelpOpened = () => send({ type: "onHelpOpened" });
export const sendOnHelpClosed = () => send({ type: "onHelpClosed" });
export const sendOnCodeRequested = (email: string) => send({ type: "onCodeRequested", email });
export const sendOnSetCodeNextAvailableAt = (timestamp: number) =>
  send({ type: "onSetCodeNextAvailableAt", timestamp });
export const sendOnStartChangeEmail = () => send({ type: "onStartChangeEmail" });

export const sendOnActivateDevice = () => send({ type: "onActivateDevice" });
export const sendOnSignOut = () => send({ type: "onSignOut" });
export const sendOnSignedOut = () => send({ type: "onSignedOut" });
/** Somebody is signed in without having come through here. */
export const sendOnSignedIn = () => send({ type: "onSignedIn" });
/** Tells this machine alone; whoever hears it from the server tells both. */
export const sendOnDeviceDeactivated = () => send({ type: "onDeviceDeactivated" });
