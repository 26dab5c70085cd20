/** The running auth machine, and what others may ask of it. */
import { store } from "@/atoms/atomStore";
import { keptMachineAtom } from "../keptMachineAtom";
import { inspectionLogger } from "../machineLogs";
import { firstAuthContext, type AuthEvent, type PushedTokens } from "./authContext";
import { authMachine } from "./authMachine";
import { readAuthRecord, writeAuthRecord } from "./authRecord";

export const authServiceMachineAtom = keptMachineAtom(authMachine, {
  id: "auth",
  inspect: (event) => inspectionLogger({ event, actorName: "auth" }),
  defaults: firstAuthContext,
  read: readAuthRecord,
  write: writeAuthRecord,
});

const send = (event: AuthEvent) => store.set(authServiceMachineAtom, event);

export const sendOnStartPrepareForAuth = () => send({ type: "onPrepareForAuth" });
export const sendOnRequestAuth = () => send({ type: "onRequestAuth" });
export const sendOnRequestEmailVerificationCode = (email: string) =>
  send({ type: "onRequestEmailVerificationCode", email });
export const sendSubmitCode = (code: string) => send({ type: "submitCode", code });
export const sendOnVerifyGuest = () => send({ type: "onVerifyGuest" });
/** Nobody waits for the sign-in that is under way. */
export const sendOnGivenUp = () => send({ type: "onGivenUp" });
export const sendOnRequestLinkEmailCode = (email: string) => send({ type: "onRequestLinkEmailCode", email });
export const sendOnSubmitLinkEmailCode = (code: string) => send({ type: "onSubmitLinkEmailCode", code });
export const sendOnActivateDevice = () => send({ type: "onActivateDevice" });
export const sendOnSignOut = () => send({ type: "onSignOut" });
export const sendOnGuestSignOut = () => send({ type: "onGuestSignOut" });

/** The server has deleted the account. */
export const sendOnAccountDeleted = () => send({ type: "onAccountDeleted" });

/** Tokens that came by push, which the store has got already. */
export const sendOnPushTokenReceived = ({ deviceToken, userToken, webTransitionSuccess }: PushedTokens) =>
  send({ type: "onPushTokenReceived", deviceToken, userToken, webTransitionSuccess });
