/*
 * Runs the auth machine in an atom that is restored from the device's auth record, and offers
 * plain functions that send it events. They all go through one send to the shared store. The
 * outcome shows only in the atom's snapshots, which the promises watch, and an event that the
 * current state does not handle is dropped.
 */
import { store } from "@/atoms/atomStore";
import { keptMachineAtom } from "../keptMachineAtom";
import { inspectionLogger } from "../machineLogs";
import { firstAuthContext, type AuthEvent, type PushedTokens } from "./authContext";
import { authMachine } from "./authMachine";
import { readAuthRecord, writeAuthRecord } from "./authRecord";

/**
 * The defaults have the loading state "initial", which is what lets the machine leave
 * INITIALIZING.
 */
export const authServiceMachineAtom = keptMachineAtom(authMachine, {
  id: "auth",
  inspect: (event) => inspectionLogger({ event, actorName: "auth" }),
  defaults: firstAuthContext,
  read: readAuthRecord,
  write: writeAuthRecord,
});

const send = (event: AuthEvent) => store.set(authServiceMachineAtom, event);

/**
 * These functions do not use this, so they can be passed on by themselves, as run does with
 * sendOnGivenUp.
 */
export const authService = {
  sendOnStartPrepareForAuth: () => send({ type: "onPrepareForAuth" }),
  sendOnRequestAuth: () => send({ type: "onRequestAuth" }),
  sendOnRequestEmailVerificationCode: (email: string) =>
    send({ type: "onRequestEmailVerificationCode", email }),
  sendSubmitCode: (code: string) => send({ type: "submitCode", code }),
  sendOnVerifyGuest: () => send({ type: "onVerifyGuest" }),
  /** The user no longer waits for the current request. */
  sendOnGivenUp: () => send({ type: "onGivenUp" }),
  sendOnRequestLinkEmailCode: (email: string) => send({ type: "onRequestLinkEmailCode", email }),
  sendOnSubmitLinkEmailCode: (code: string) => send({ type: "onSubmitLinkEmailCode", code }),
  sendOnActivateDevice: () => send({ type: "onActivateDevice" }),
  sendOnSignOut: () => send({ type: "onSignOut" }),
  sendOnGuestSignOut: () => send({ type: "onGuestSignOut" }),

  /** The server has deleted the account. */
  sendOnAccountDeleted: () => send({ type: "onAccountDeleted" }),

  /** For tokens that came by push. The store has them already. */
  sendOnPushTokenReceived: ({ deviceToken, userToken, webTransitionSuccess }: PushedTokens) =>
    send({ type: "onPushTokenReceived", deviceToken, userToken, webTransitionSuccess }),
};
