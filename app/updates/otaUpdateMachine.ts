/**
 * Decides when the app looks for a new version of its scripts, downloads it and restarts with it. While the user is
 * in a room, nothing is downloaded or installed.
 */
import { assign, fromPromise, setup } from "xstate";
import { checkForUpdate, checkLogs, downloadUpdate, installUpdate, setUpdateParameters } from "./updateSteps";
import type { UpdateLog, UpdatesLogLevel } from "./updateSteps";

/**
 * What the machine needs from outside. It is copied into the context when the machine starts, so
 * later changes reach it only as events or through the functions.
 */
export type OtaUpdateInput = {
  updateGroup: string;
  deviceId: string;
  isDev: boolean;
  /**
   * Asked anew by each guard that needs it, as the user may enter or leave a room during a
   * download.
   */
  isInRoom: () => boolean;
  updatesLogLevel: UpdatesLogLevel;
  log: UpdateLog;
};

/**
 * Each step is given the whole context as it is when the step starts. Later assignments do not
 * reach a step that is running.
 */
type OtaUpdateContext = OtaUpdateInput & {
  /** Failed checks and downloads since the last success. */
  updateFailureCount: number;
  updatesEnabled: boolean;
  /**
   * Empty until a forced update fails, and again from the start of the next one.
   */
  forceUpdateError: string;
  /** The splash screen waits for the new version, which is installed as soon as it is there. */
  installUpdateImmediately: boolean;
  /** When this wait began, in milliseconds. */
  waitingSince: number;
  /** The last wait ended without a new version. The app does not wait again until the update server has answered. */
  hasWaitedInVain: boolean;
  lastUpdatesLogCheck?: number;
};

/**
 * Sent from outside; the ends of steps and delays come as XState's own events.
 * `userSetUpdateGroup` only stores the group, while `onForceUpdate` also starts a download, in
 * whatever state the updater is.
 */
type OtaUpdateEvent =
  | { type: "onCheckForUpdate"; installUpdateImmediately: boolean }
  | { type: "onForceUpdate"; updateGroup: string }
  | { type: "userSetUpdateGroup"; updateGroup: string };

type InContext = { context: OtaUpdateContext };
type Checked = { event: { output: { isAvailable: boolean } } };
type Downloaded = { event: { output: { isNew: boolean } } };

const updatesDisabled = ({ context }: InContext) => !context.updatesEnabled;
const isUpdateGroupSet = ({ context }: InContext) => context.updateGroup !== "";
/**
 * Unlike `isWaitToBegin`, this takes no account of a wait in vain, so an immediate request gets
 * out of WAITING_TO_UPDATE in either case.
 */
const isUpdateImmediately = ({ event }: { event: { installUpdateImmediately: boolean } }) =>
  event.installUpdateImmediately;
/** The app sends this request again and again. Only the first one begins a wait. */
const isWaitToBegin = ({ context, event }: InContext & { event: { installUpdateImmediately: boolean } }) =>
  event.installUpdateImmediately && !context.installUpdateImmediately && !context.hasWaitedInVain;
const isUpdateAvailable = ({ event }: Checked) => event.output.isAvailable;
/**
 * Tried before `isUpdateAvailable`, which then catches the case of an update found while the user
 * is in a room.
 */
const isUpdateAvailableAndCanDownload = ({ context, event }: InContext & Checked) =>
  event.output.isAvailable && !context.isInRoom();
/**
 * Read when the download ends. If the wait was given up meanwhile, or a room entered, the updater
 * goes to WAITING_TO_UPDATE instead.
 */
const canUpdate = ({ context }: InContext) => context.installUpdateImmediately && !context.isInRoom();
const isNewUpdate = ({ event }: Downloaded) => event.output.isNew;

/**
 * In milliseconds, for check and download together: after a check of 20 seconds the download has
 * 10 left.
 */
const LONGEST_WAIT = 30_000;

/**
 * Gives names to steps, delays and actions, by which the states below refer to them. A delay is
 * worked out when its state is entered. That is why CHECKING_FOR_UPDATE has to be entered again
 * when a wait begins in the middle of a check.
 */
const { createMachine } = setup({
  types: {} as { context: OtaUpdateContext; events: OtaUpdateEvent; input: OtaUpdateInput },
  actors: {
    checkForUpdate: fromPromise(({ input }: { input: OtaUpdateContext }) => checkForUpdate(input)),
    downloadUpdate: fromPromise(({ input }: { input: OtaUpdateContext }) => downloadUpdate(input)),
    installUpdate: fromPromise(({ input }: { input: OtaUpdateContext }) => installUpdate(input)),
    setUpdateParameters: fromPromise(({ input }: { input: OtaUpdateContext }) => setUpdateParameters(input)),
    checkLogs: fromPromise(({ input }: { input: OtaUpdateContext }) => checkLogs(input)),
  },
  delays: {
    /** The splash screen covers the app for no longer than this, from the check to the installation. */
    longestWait: ({ context: { installUpdateImmediately, waitingSince } }) =>
      installUpdateImmediately ? Math.max(0, waitingSince + LONGEST_WAIT - Date.now()) : LONGEST_WAIT,
    // The pause grows with the failures: 5000 ms after none, 5500 after one, 6250 after two, about
    // 37 minutes after 19. From 20 on it stays at 3,604,000 ms, just over an hour.
    updateInterval: ({ context }) =>
      4000 + (context.updateFailureCount < 20 ? 1000 * 1.5 ** context.updateFailureCount : 3_600_000),
  },
  actions: {
    setInstallUpdateImmediately: assign(({ context }, event: { installUpdateImmediately: boolean }) =>
      isWaitToBegin({ context, event }) ? { installUpdateImmediately: true, waitingSince: Date.now() } : {},
    ),
    resetInstallUpdateImmediately: assign({ installUpdateImmediately: false }),
    giveUpWaiting: assign({ installUpdateImmediately: false, hasWaitedInVain: true }),
    incrementUpdateFailureCount: assign({
      // Checks and downloads share this count, so a success of either shortens the pause for both.
      updateFailureCount: ({ context }) => context.updateFailureCount + 1,
    }),
    resetUpdateFailureCount: assign({ updateFailureCount: 0, hasWaitedInVain: false }),
    setUpdateGroup: assign({ updateGroup: (_, event: { updateGroup: string }) => event.updateGroup }),
    setForceUpdateError: assign({ forceUpdateError: (_, { error }: { error: unknown }) => String(error) }),
    setForceDownloadErrorUpdateNotNew: assign({
      forceUpdateError: "Update is not new, cannot apply. Try again",
    }),
    updateLastUpdatesLogCheck: assign({
      lastUpdatesLogCheck: (_, { checkedAt }: { checkedAt: number }) => checkedAt,
    }),
    // Also runs after a check that timed out and a forced download that brought nothing new. These
    // events carry no error, so the text is made from the event type, as in "Update failed after
    // xstate.done.actor.retryForceDownloadUpdate".
    logError: ({ context, event }) =>
      context.log({
        category: "UNKNOWN_EVENT",
        msg: event.type,
        err: "error" in event ? event.error : `Update failed after ${event.type}`,
        context,
        event,
      }),
  },
});

/**
 * Ends a forced update with the error's text for the screen. The first download does not use it,
 * because its failure leads to a second try.
 */
const failForceUpdate = {
  actions: { type: "setForceUpdateError", params: ({ event }: { event: { error: unknown } }) => event },
  target: "UPDATE_FAILED",
} as const;

/**
 * Two regions run side by side, so reading the update package's log goes on during a download. The
 * updater rests in READY_TO_CHECK_FOR_UPDATE until the app asks. Then check, download and
 * installation follow each other, with pauses after failed checks and downloads. Without a wait
 * the download ends in WAITING_TO_UPDATE, and an immediate request starts again from the check. A
 * forced update has a path of its own, which ends in WAITING_FOR_FORCE_UPDATE, where ordinary
 * requests have no effect.
 */
export const otaUpdateMachine = createMachine({
  id: "otaUpdateMachineV2",
  // Counts and errors begin anew with each start of the machine. `waitingSince` has no meaning
  // until `installUpdateImmediately` is true.
  context: ({ input }) => ({
    ...input,
    updateFailureCount: 0,
    updatesEnabled: true,
    forceUpdateError: "",
    installUpdateImmediately: false,
    waitingSince: 0,
    hasWaitedInVain: false,
  }),
  type: "parallel",
  states: {
    LOGGER: {
      initial: "WAITING_TO_CHECK_LOGS",
      states: {
        WAITING_TO_CHECK_LOGS: { id: "sleepLogs", after: { 10_000: "CHECK_LOGS" } },
        CHECK_LOGS: {
          invoke: {
            id: "checkLogs",
            src: "checkLogs",
            // After a failed reading `lastUpdatesLogCheck` stays as it was, so the next reading is
            // given the same time again.
            input: ({ context }) => context,
            onDone: {
              actions: { type: "updateLastUpdatesLogCheck", params: ({ event }) => event.output },
              target: "WAITING_TO_CHECK_LOGS",
            },
            onError: { actions: "logError", target: "WAITING_TO_CHECK_LOGS" },
          },
        },
      },
    },
    UPDATER: {
      initial: "READY_TO_CHECK_FOR_UPDATE",
      on: {
        userSetUpdateGroup: { actions: { type: "setUpdateGroup", params: ({ event }) => event } },
        // Starts the forced update from the beginning, whatever was under way.
        onForceUpdate: {
          actions: [
            { type: "setUpdateGroup", params: ({ event }) => event },
            { type: "setForceUpdateError", params: { error: "" } },
          ],
          target: ".FORCE_UPDATING",
        },
      },
      states: {
        READY_TO_CHECK_FOR_UPDATE: {
          on: {
            onCheckForUpdate: [
              { guard: updatesDisabled },
              // A phone that follows an update group gets its new versions through `onForceUpdate` only.
              { guard: isUpdateGroupSet, target: "WAITING_FOR_FORCE_UPDATE" },
              {
                actions: { type: "setInstallUpdateImmediately", params: ({ event }) => event },
                target: "CHECKING_FOR_UPDATE",
              },
            ],
          },
        },
        WAITING_TO_RETRY_CHECK_FOR_UPDATE: {
          after: { updateInterval: "CHECKING_FOR_UPDATE" },
          on: {
            onCheckForUpdate: {
              actions: { type: "setInstallUpdateImmediately", params: ({ event }) => event },
              target: "CHECKING_FOR_UPDATE",
            },
          },
        },
        CHECKING_FOR_UPDATE: {
          after: {
            longestWait: {
              actions: ["giveUpWaiting", "logError", "incrementUpdateFailureCount"],
              target: "WAITING_TO_RETRY_CHECK_FOR_UPDATE",
            },
          },
          invoke: {
            id: "checkingForUpdate",
            src: "checkForUpdate",
            // Leaving this state, by the time limit or a forced update, stops the step's actor.
            // The request itself is not cancelled by that, but a late answer is ignored.
            input: ({ context }) => context,
            onDone: [
              {
                guard: isUpdateAvailableAndCanDownload,
                actions: "resetUpdateFailureCount",
                target: "DOWNLOADING_UPDATE",
              },
              { guard: isUpdateAvailable, actions: "resetUpdateFailureCount", target: "WAITING_TO_DOWNLOAD" },
              {
                // Nothing will be installed: the splash screen must not go on waiting for it.
                actions: ["resetInstallUpdateImmediately", "resetUpdateFailureCount"],
                target: "READY_TO_CHECK_FOR_UPDATE",
              },
            ],
            onError: {
              actions: ["giveUpWaiting", "logError", "incrementUpdateFailureCount"],
              target: "WAITING_TO_RETRY_CHECK_FOR_UPDATE",
            },
          },
          on: {
            onCheckForUpdate: {
              guard: isWaitToBegin,
              actions: { type: "setInstallUpdateImmediately", params: ({ event }) => event },
              target: "CHECKING_FOR_UPDATE",
              reenter: true,
            },
          },
        },
        WAITING_TO_DOWNLOAD: { after: { updateInterval: "DOWNLOADING_UPDATE" } },
        DOWNLOADING_UPDATE: {
          // The download goes on in the background, and the app uses it from its next start on.
          after: { longestWait: { actions: "giveUpWaiting" } },
          invoke: {
            id: "downloadingUpdate",
            src: "downloadUpdate",
            // The time limit has no target, so this state and its download remain. A failure leads
            // back here after a pause, without a new check.
            input: ({ context }) => context,
            onDone: [
              { guard: canUpdate, actions: "resetUpdateFailureCount", target: "INSTALLING_UPDATE" },
              { actions: "resetUpdateFailureCount", target: "WAITING_TO_UPDATE" },
            ],
            onError: {
              actions: ["giveUpWaiting", "logError", "incrementUpdateFailureCount"],
              target: "WAITING_TO_DOWNLOAD",
            },
          },
        },
        WAITING_TO_UPDATE: {
          entry: "resetInstallUpdateImmediately",
          on: {
            onCheckForUpdate: {
              guard: isUpdateImmediately,
              actions: { type: "setInstallUpdateImmediately", params: ({ event }) => event },
              target: "CHECKING_FOR_UPDATE",
            },
          },
        },
        INSTALLING_UPDATE: {
          entry: "resetInstallUpdateImmediately",
          invoke: {
            id: "installingUpdate",
            src: "installUpdate",
            // The flag is already cleared on entry, so after a failed installation the splash
            // screen does not stay. No timer tries again: WAITING_TO_UPDATE needs an immediate
            // request.
            input: ({ context }) => context,
            onDone: "READY_TO_CHECK_FOR_UPDATE",
            onError: { actions: "logError", target: "WAITING_TO_UPDATE" },
          },
        },
        FORCE_UPDATING: {
          initial: "SETTING_UPDATE_PARAMS",
          onDone: "WAITING_FOR_FORCE_UPDATE",
          states: {
            SETTING_UPDATE_PARAMS: {
              invoke: {
                id: "setUpdateParameters",
                src: "setUpdateParameters",
                // Already contains the group from `onForceUpdate`, whose actions run before this
                // state is entered. This path makes no check, so the parameters are set by a step
                // of their own.
                input: ({ context }) => context,
                onDone: "DOWNLOADING_UPDATE",
                onError: failForceUpdate,
              },
            },
            DOWNLOADING_UPDATE: {
              invoke: {
                id: "forceDownloadUpdate",
                src: "downloadUpdate",
                // First try. An error and a download with nothing new are treated alike: neither
                // is logged or shown here, and a second try follows after 1000 ms.
                input: ({ context }) => context,
                onDone: [
                  { guard: isNewUpdate, target: "INSTALLING_UPDATE" },
                  { target: "WAITING_TO_RETRY_DOWNLOAD" },
                ],
                onError: "WAITING_TO_RETRY_DOWNLOAD",
              },
            },
            WAITING_TO_RETRY_DOWNLOAD: { after: { 1000: "RETRYING_DOWNLOAD_UPDATE" } },
            RETRYING_DOWNLOAD_UPDATE: {
              invoke: {
                id: "retryForceDownloadUpdate",
                src: "downloadUpdate",
                // Second and last try, whose failure is reported.
                input: ({ context }) => context,
                onDone: [
                  { guard: isNewUpdate, target: "INSTALLING_UPDATE" },
                  { actions: "setForceDownloadErrorUpdateNotNew", target: "UPDATE_FAILED" },
                ],
                onError: failForceUpdate,
              },
            },
            INSTALLING_UPDATE: {
              invoke: {
                id: "forceInstallUpdate",
                src: "installUpdate",
                // Success and failure both end in final states, which lead to
                // WAITING_FOR_FORCE_UPDATE. From there only another `onForceUpdate` starts a
                // download.
                input: ({ context }) => context,
                onDone: "UPDATE_COMPLETE",
                onError: failForceUpdate,
              },
            },
            UPDATE_COMPLETE: { type: "final" },
            UPDATE_FAILED: { type: "final", entry: ["resetInstallUpdateImmediately", "logError"] },
          },
        },
        WAITING_FOR_FORCE_UPDATE: {},
      },
    },
  },
});
