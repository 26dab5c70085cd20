/**
 * Lets the other sign-in machines use the auth machine through promises. Each function sends an event, and settles when
 * the machine has reached a state of success or failure. Failures have a `reason` for the callers.
 */
import type { SnapshotFrom } from "xstate";
import { watchAtom } from "@/atoms/atomStore";
import { Failure } from "@/utils/Failure";
import { waitUntil } from "@/utils/waitUntil";
import { stateAsText } from "../machineLogs";
import type { authMachine } from "./authMachine";
import { authService, authServiceMachineAtom } from "./authService";
import type { FailureReason } from "./failureReason";

type Snapshot = SnapshotFrom<typeof authMachine>;
/**
 * Taken from the machine's own matches, so a misspelt state name in a task does not compile.
 * Nested states are written as objects, such as { SIGNED_IN: "WAITING" }.
 */
type State = Parameters<Snapshot["matches"]>[0];

const watched = watchAtom(authServiceMachineAtom);
const { read } = watched;
/**
 * A parent state also matches when the machine is in one of its children: REQUESTING_AUTH_TOKEN
 * matches while the machine waits there for a push.
 */
const isIn = (states: State[], snapshot: Snapshot) => states.some((state) => snapshot.matches(state));
/**
 * Shows only the state's value, so that no tokens or addresses of the context get into error
 * texts.
 */
const asJson = ({ value }: Snapshot) => JSON.stringify(value);
const asText = ({ value }: Snapshot) => stateAsText(value);

type Task = {
  /** The states in which the task can start. */
  from: State[];
  /**
   * Makes what is thrown if the task cannot start: an Error, a Failure or a plain string.
   */
  refusal: (snapshot: Snapshot) => unknown;
  send: () => void;
  isDone: (snapshot: Snapshot) => boolean;
  /** The states between the start and the end. */
  through: State[];
  /**
   * A text that is not empty means failure, whatever the state.
   */
  getServerText?: (snapshot: Snapshot) => string;
  failure: (snapshot: Snapshot) => string;
};

/**
 * Throws without sending anything if the machine is not in a start state. Otherwise it sends the
 * event and judges the snapshots until the task is done or has failed. A state that is neither the
 * end nor listed in through counts as a failure, so a new state between them must be added there.
 */
const run = async (task: Task, signal?: AbortSignal) => {
  const start = read();
  if (!isIn(task.from, start)) throw task.refusal(start);
  // An abort also tells the machine, which can then leave its request. The listener is removed at
  // the end, or a later abort would give up somebody else's request.
  signal?.addEventListener("abort", authService.sendOnGivenUp);
  await waitUntil(
    watched,
    (snapshot) => {
      if (task.isDone(snapshot)) return true;
      const serverText = task.getServerText?.(snapshot);
      // While a code is requested, an empty verificationError means waiting on. READY_FOR_VERIFY
      // with a text rejects with that text, and without one with the task's own.
      if (!serverText && isIn(task.through, snapshot)) return false;
      throw new Failure<FailureReason>(snapshot.context.failureReason, serverText || task.failure(snapshot));
    },
    { begin: task.send, signal },
  ).finally(() => signal?.removeEventListener("abort", authService.sendOnGivenUp));
};

/**
 * The states on the way to a device token. They are also where a refused token leads.
 */
const renewal: State[] = ["PREPARE_FOR_AUTH", "READY_FOR_AUTH", "REQUESTING_AUTH_TOKEN"];

/** The device token is renewed when the sign-in begins. The user's first request has to wait for that. */
const whileTokenIsRenewed = async (signal?: AbortSignal) => {
  // Without an earlier token there is no wait: run then refuses at once, and the caller of a code
  // request learns that the reason is NO_DEVICE_TOKEN.
  if (read().context.deviceToken)
    await waitUntil(watched, (snapshot) => !isIn(renewal, snapshot), { signal });
};

/** Whether the server refused the device token, and so has not looked at the request itself. */
const wasTokenRefused = (err: unknown): err is Failure<FailureReason> =>
  err instanceof Failure && isIn(renewal, read());

/** Repeats the task with a new device token if the server has refused the old one. */
const runWithGoodToken = async (task: Task, signal?: AbortSignal) => {
  await whileTokenIsRenewed(signal);
  try {
    await run(task, signal);
  } catch (err) {
    // Judged by the machine's present state and not by the error's reason, which the renewal has
    // already reset.
    if (!wasTokenRefused(err)) throw err;
    await whileTokenIsRenewed(signal);
    // Repeats only once. A second failure goes to the caller, so a server that keeps refusing
    // cannot cause a loop.
    await run(task, signal);
  }
};

type Options = { signal?: AbortSignal };

export const sendOnGetReadyForAuthPromise = async ({ signal }: Options = {}) => {
  // Nothing has to be sent if the preparation is already over.
  if (isIn(["READY_FOR_AUTH", "READY_FOR_VERIFY"], read())) return;
  await run(
    {
      from: ["READY"],
      refusal: (state) => new Error(`Cannot start getting ready for auth from state - ${asJson(state)}`),
      send: authService.sendOnStartPrepareForAuth,
      // READY_FOR_AUTH is left at once, so REQUESTING_AUTH_TOKEN counts as ready too. The device
      // token may still be missing then; sendOnRequestAuthPromise waits for it.
      isDone: (state) => isIn(["READY_FOR_AUTH", "REQUESTING_AUTH_TOKEN", "READY_FOR_VERIFY"], state),
      through: ["PREPARE_FOR_AUTH"],
      failure: () => "Getting ready for auth failed",
    },
    signal,
  );
};

/**
 * The machine handles the event only in REQUESTING_AUTH_TOKEN_FAILED. In the renewal states it is
 * dropped, and the promise just joins the request that is under way.
 */
export const sendOnRequestAuthPromise = ({ signal }: Options = {}) =>
  run(
    {
      from: [...renewal, "REQUESTING_AUTH_TOKEN_FAILED"],
      refusal: (state) => `Cannot request auth token from state - ${asJson(state)}`,
      send: authService.sendOnRequestAuth,
      // An earlier device token is enough, even while a new one is being requested.
      isDone: ({ context }) => context.deviceToken !== "",
      through: renewal,
      failure: (state) => `Requesting device token failed - ${asJson(state)}`,
    },
    signal,
  );

/**
 * Can also start from SIGNED_IN, which the machine then leaves for REQUESTING_VERIFICATION.
 */
export const requestCodePromise = ({ email, signal }: Options & { email: string }) =>
  runWithGoodToken(
    {
      from: ["READY", "READY_FOR_VERIFY", "AWAITING_CODE", "SUBMITTING_CODE_FAILED", "SIGNED_IN"],
      refusal: (state) =>
        new Failure<FailureReason>(
          isIn(["REQUESTING_AUTH_TOKEN", "REQUESTING_AUTH_TOKEN_FAILED"], state) ? "NO_DEVICE_TOKEN" : null,
          `Cannot request code from state - ${asJson(state)}`,
        ),
      send: () => authService.sendOnRequestEmailVerificationCode(email),
      isDone: (state) => state.matches("AWAITING_CODE"),
      through: ["REQUESTING_VERIFICATION"],
      getServerText: ({ context }) => context.verificationError,
      failure: () => "Unable to request verification code",
    },
    signal,
  );

/**
 * READY_FOR_VERIFY must be a start state: the machine is there after a renewal, when the code is
 * sent again.
 */
export const submitCodePromise = ({ code, signal }: Options & { code: string }) =>
  runWithGoodToken(
    {
      from: ["AWAITING_CODE", "SUBMITTING_CODE_FAILED", "READY_FOR_VERIFY"],
      refusal: (state) => new Error(`Cannot submit code from state - ${asText(state)}`),
      send: () => authService.sendSubmitCode(code),
      isDone: (state) => state.matches("SIGNED_IN"),
      through: ["SUBMITTING_VERIFICATION_CODE", "SIGNING_IN"],
      failure: (state) => `Submitting code failed - ${asText(state)}`,
    },
    signal,
  ).catch((err: unknown) => {
    // A refused device token, an invalid user token and a failed SIGNING_IN all lead to the
    // renewal, which resets the reason to null. The caller gets NO_ANSWER in its place.
    throw wasTokenRefused(err) ? new Failure<FailureReason>("NO_ANSWER", err.message) : err;
  });

export const sendVerifyGuestPromise = ({ signal }: Options = {}) =>
  runWithGoodToken(
    {
      from: ["READY_FOR_VERIFY", "READY", "AWAITING_CODE", "SUBMITTING_CODE_FAILED"],
      refusal: (state) => new Error(`Cannot verify guest from state - ${asJson(state)}}`),
      send: authService.sendOnVerifyGuest,
      isDone: (state) => state.matches("SIGNED_IN"),
      through: ["VERIFYING_GUEST", "SIGNING_IN"],
      failure: (state) => `Unable to verify guest - ${asJson(state)}`,
    },
    signal,
  );

/**
 * Does not repeat by itself. The machine renews a refused device token inside SIGNED_IN, outside
 * the renewal states, and the user's next try uses the new one.
 */
export const requestLinkEmailCodePromise = ({ email, signal }: Options & { email: string }) =>
  run(
    {
      from: ["SIGNED_IN"],
      refusal: (state) => new Error(`Cannot request link email code from state - ${asJson(state)}`),
      send: () => authService.sendOnRequestLinkEmailCode(email),
      isDone: (state) => state.matches({ SIGNED_IN: "AWAITING_LINK_EMAIL_CODE" }),
      through: [{ SIGNED_IN: "REQUESTING_LINK_EMAIL_CODE" }],
      getServerText: ({ context }) => context.requestLinkEmailCodeError,
      failure: () => "Unable to request link email code",
    },
    signal,
  );

/**
 * Also succeeds if the server says that the address is already linked, since the machine treats
 * that as done.
 */
export const submitLinkEmailCodePromise = ({ code, signal }: Options & { code: string }) =>
  run(
    {
      from: ["SIGNED_IN"],
      refusal: (state) => new Error(`Cannot submit link email code from state - ${asJson(state)}`),
      send: () => authService.sendOnSubmitLinkEmailCode(code),
      isDone: (state) => state.matches({ SIGNED_IN: "SUBMITTING_LINK_EMAIL_CODE_DONE" }),
      through: [{ SIGNED_IN: "SUBMITTING_LINK_EMAIL_CODE" }],
      failure: (state) => `Submitting link email code failed - ${asJson(state)}`,
    },
    signal,
  );

/**
 * A failed activation returns to DEVICE_DEACTIVATED, which is not in through and so rejects the
 * promise.
 */
export const activateDevicePromise = ({ signal }: Options = {}) =>
  run(
    {
      from: ["DEVICE_DEACTIVATED"],
      refusal: (state) => new Error(`Cannot activate device from state - ${asText(state)}`),
      send: authService.sendOnActivateDevice,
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
      send: authService.sendOnSignOut,
      // SIGNED_OUT clears the user's data and passes on to READY in the same step, so READY is the
      // state to wait for.
      isDone: (state) => state.matches("READY"),
      through: ["SIGNING_OUT"],
      failure: (state) => `Unexpected state reached while signing out ${asJson(state)}`,
    },
    signal,
  );
};

/**
 * Sends no event. With false it waits until the machine is outside SIGNED_IN.
 */
export const waitForSignedIn = async ({ isSignedIn, signal }: Options & { isSignedIn: boolean }) => {
  await waitUntil(watched, (snapshot) => snapshot.matches("SIGNED_IN") === isSignedIn, { signal });
};
