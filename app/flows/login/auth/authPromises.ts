/**
 * The tasks through which the other sign-in machines drive the auth machine: each sends it one event and ends with
 * the first state that decides. Callers look for parts of the failures' texts.
 */
import type { SnapshotFrom } from "xstate";
import { store } from "@/atoms/atomStore";
import { stateAsText } from "../machineLogs";
import type { authMachine } from "./authMachine";
import * as auth from "./authService";

type Snapshot = SnapshotFrom<typeof authMachine>;
type State = Parameters<Snapshot["matches"]>[0];

const read = () => store.get(auth.authServiceMachineAtom);
const isIn = (states: State[], snapshot: Snapshot) => states.some((state) => snapshot.matches(state));
const asJson = ({ value }: Snapshot) => JSON.stringify(value);
const asText = ({ value }: Snapshot) => stateAsText(value);

/** Ends with the first new snapshot for which `isDone` holds, or for which it throws. */
const watch = (isDone: (snapshot: Snapshot) => boolean, begin?: () => void, signal?: AbortSignal) =>
  new Promise<void>((resolve, reject) => {
    const end = (settle: () => void) => {
      stop();
      signal?.removeEventListener("abort", giveUp);
      settle();
    };
    const giveUp = () => end(() => reject(new Error("Nobody waits any more")));
    const stop = store.sub(auth.authServiceMachineAtom, () => {
      try {
        if (isDone(read())) end(resolve);
      } catch (err) {
        end(() => reject(err));
      }
    });
    signal?.addEventListener("abort", giveUp);
    begin?.();
  });

type Task = {
  /** The states from which the event leads on. */
  from: State[];
  refusal: (snapshot: Snapshot) => unknown;
  send: () => void;
  isDone: (snapshot: Snapshot) => boolean;
  /** The states on the way. */
  through: State[];
  getServerText?: (snapshot: Snapshot) => string;
  failure: (snapshot: Snapshot) => string;
};

const run = async (task: Task, signal?: AbortSignal) => {
  const start = read();
  if (!isIn(task.from, start)) throw task.refusal(start);
  await watch(
    (snapshot) => {
      if (task.isDone(snapshot)) return true;
      const serverText = task.getServerText?.(snapshot);
      if (serverText) throw new Error(serverText);
      if (!isIn(task.through, snapshot)) throw new Error(task.failure(snapshot));
      return false;
    },
    task.send,
    signal,
  );
};

const renewal: State[] = ["PREPARE_FOR_AUTH", "READY_FOR_AUTH", "REQUESTING_AUTH_TOKEN"];

/** A device that has a token renews it when the sign-in begins. Whoever is quicker than that waits for it. */
const whileTokenIsRenewed = async (signal?: AbortSignal) => {
  const isRenewed = (snapshot: Snapshot) => !isIn(renewal, snapshot);
  const start = read();
  if (start.context.deviceToken && !isRenewed(start)) await watch(isRenewed, undefined, signal);
};

type Options = { signal?: AbortSignal };

export const sendOnGetReadyForAuthPromise = async ({ signal }: Options = {}) => {
  if (isIn(["READY_FOR_AUTH", "READY_FOR_VERIFY"], read())) return;
  await run(
    {
      from: ["READY"],
      refusal: (state) => new Error(`Cannot start getting ready for auth from state - ${asJson(state)}`),
      send: auth.sendOnStartPrepareForAuth,
      isDone: (state) => isIn(["READY_FOR_AUTH", "REQUESTING_AUTH_TOKEN", "READY_FOR_VERIFY"], state),
      through: ["PREPARE_FOR_AUTH"],
      failure: () => "Getting ready for auth failed",
    },
    signal,
  );
};

export const sendOnRequestAuthPromise = ({ signal }: Options = {}) =>
  run(
    {
      from: [...renewal, "REQUESTING_AUTH_TOKEN_FAILED"],
      refusal: (state) => `Cannot request auth token from state - ${asJson(state)}`,
      send: auth.sendOnRequestAuth,
      isDone: ({ context }) => context.deviceToken !== "",
      through: renewal,
      failure: (state) => `Requesting device token failed - ${asJson(state)}`,
    },
    signal,
  );

export const requestCodePromise = async ({ email, signal }: Options & { email: string }) => {
  await whileTokenIsRenewed(signal);
  await run(
    {
      from: ["READY", "READY_FOR_VERIFY", "AWAITING_CODE", "SUBMITTING_CODE_FAILED", "SIGNED_IN"],
      refusal: (state) => new Error(`Cannot request code from state - ${asJson(state)}`),
      send: () => auth.sendOnRequestEmailVerificationCode(email),
      isDone: (state) => state.matches("AWAITING_CODE"),
      through: ["REQUESTING_VERIFICATION"],
      getServerText: ({ context }) => context.verificationError,
      failure: () => "Unable to request verification code",
    },
    signal,
  );
};

/** Stands in the failure of a code that the server has said nothing about. */
export const NO_ANSWER = "[NO_ANSWER]";

const codeFailure = (text: string, { context }: Snapshot) =>
  context.isCodeUnanswered ? `${text} ${NO_ANSWER}` : text;

export const submitCodePromise = ({ code, signal }: Options & { code: string }) =>
  run(
    {
      from: ["AWAITING_CODE", "SUBMITTING_CODE_FAILED"],
      refusal: (state) => new Error(`Cannot submit code from state - ${asText(state)}`),
      send: () => auth.sendSubmitCode(code),
      isDone: (state) => state.matches("SIGNED_IN"),
      through: ["SUBMITTING_VERIFICATION_CODE", "SIGNING_IN"],
      failure: (state) => codeFailure(`Submitting code failed - ${asText(state)}`, state),
    },
    signal,
  );

export const sendVerifyGuestPromise = async ({ signal }: Options = {}) => {
  await whileTokenIsRenewed(signal);
  await run(
    {
      from: ["READY_FOR_VERIFY", "READY", "AWAITING_CODE", "SUBMITTING_CODE_FAILED"],
      refusal: (state) => new Error(`Cannot verify guest from state - ${asJson(state)}}`),
      send: auth.sendOnVerifyGuest,
      isDone: (state) => state.matches("SIGNED_IN"),
      through: ["VERIFYING_GUEST", "SIGNING_IN"],
      failure: (state) => `Unable to verify guest - ${asJson(state)}`,
    },
    signal,
  );
};

export const requestLinkEmailCodePromise = ({ email, signal }: Options & { email: string }) =>
  run(
    {
      from: ["SIGNED_IN"],
      refusal: (state) => new Error(`Cannot request link email code from state - ${asJson(state)}`),
      send: () => auth.sendOnRequestLinkEmailCode(email),
      isDone: (state) => state.matches({ SIGNED_IN: "AWAITING_LINK_EMAIL_CODE" }),
      through: [{ SIGNED_IN: "REQUESTING_LINK_EMAIL_CODE" }],
      getServerText: ({ context }) => context.requestLinkEmailCodeError,
      failure: () => "Unable to request link email code",
    },
    signal,
  );

export const submitLinkEmailCodePromise = ({ code, signal }: Options & { code: string }) =>
  run(
    {
      from: ["SIGNED_IN"],
      refusal: (state) => new Error(`Cannot submit link email code from state - ${asJson(state)}`),
      send: () => auth.sendOnSubmitLinkEmailCode(code),
      isDone: (state) => state.matches({ SIGNED_IN: "SUBMITTING_LINK_EMAIL_CODE_DONE" }),
      through: [{ SIGNED_IN: "SUBMITTING_LINK_EMAIL_CODE" }],
      failure: (state) => codeFailure(`Submitting link email code failed - ${asJson(state)}`, state),
    },
    signal,
  );

export const activateDevicePromise = ({ signal }: Options = {}) =>
  run(
    {
      from: ["DEVICE_DEACTIVATED"],
      refusal: (state) => new Error(`Cannot activate device from state - ${asText(state)}`),
      send: auth.sendOnActivateDevice,
      isDone: (state) => state.matches("SIGNED_IN"),
      through: ["ACTIVATING_DEVICE", "SIGNING_IN"],
      failure: () => "Activating device failed",
    },
    signal,
  );

export const sendOnSignOutPromise = async ({ signal }: Options = {}) => {
  if (read().matches("READY")) return;
  await run(
    {
      from: ["DEVICE_DEACTIVATED"],
      refusal: (state) => new Error(`Unexpected sign out from state ${asJson(state)}`),
      send: auth.sendOnSignOut,
      isDone: (state) => state.matches("READY"),
      through: ["SIGNING_OUT"],
      failure: (state) => `Unexpected state reached while signing out ${asJson(state)}`,
    },
    signal,
  );
};

/** Ends once somebody is signed in, or nobody any more. */
export const waitForSignedIn = async ({ isSignedIn, signal }: Options & { isSignedIn: boolean }) => {
  const holds = (snapshot: Snapshot) => snapshot.matches("SIGNED_IN") === isSignedIn;
  if (!holds(read())) await watch(holds, undefined, signal);
};
