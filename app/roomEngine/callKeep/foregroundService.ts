/** The service that keeps a call's notification up, and the app over the lock screen while it rings. */
import { logAnything } from "@/logging/logAnything";
import { AndroidCallKeep } from "@/platform/androidCallKeep";
import {
  cancelNotification,
  cancelNotifications,
  displayNotification,
  getDisplayedNotifications,
  stopForegroundService,
  type LocalNotification,
} from "@/platform/notifications";
import { platform } from "@/platform/platform";
import { PlioUtils } from "@/platform/plioUtils";
import { makeQueue } from "@/utils/makeQueue";

/** A display that takes long must not outlive the end of its room. */
export const inTurn = makeQueue();

export const notificationIdOf = (callKeepUuid: string) => `PUSH_FOREGROUND:${callKeepUuid}`;

let isServiceRunning = false;

/** No call rings for longer. */
const LONGEST_RING = 60_000;

/** Android refuses the service to an app in the background whose push came late, or with less urgency. */
export const displayWithService = async (notification: LocalNotification) => {
  try {
    await displayNotification(notification);
    isServiceRunning = true;
  } catch (err) {
    logAnything("UNEXPECTED_EVENT", { action: "callKeepModule", msg: "FOREGROUND_SERVICE_REFUSED", err });
    // Without it Android may put the app to sleep at any time, and nobody would end the ring.
    const plain = { ...notification, foregroundService: undefined, timeoutAfter: LONGEST_RING };
    await displayNotification(plain);
  }
};

/**
 * Scripts that start anew in the same process, as after an update, may find a ring that nobody could answer, or the
 * service of a search that nobody follows any more. It shows one notification only: the next call would not be seen.
 */
export const endForgottenService = () =>
  inTurn(async () => {
    if (platform.OS !== "android" || (await PlioUtils.upsertIsNativeColdBoot())) return;
    const shown = await getDisplayedNotifications();
    const forgotten = shown.filter(({ id }) => id.startsWith(notificationIdOf("")));
    // A ring that was refused the service has none to stop.
    if (forgotten.some(({ foregroundService }) => foregroundService)) await stopForegroundService();
    await cancelNotifications(forgotten.map(({ id }) => id));
  });

const RETRY_AFTER = 1000;
let lockScreenTimer: ReturnType<typeof setInterval> | undefined;

const stopWaitingForLockScreen = () => {
  clearInterval(lockScreenTimer);
  lockScreenTimer = undefined;
};

export const showOverLockScreen = () => {
  stopWaitingForLockScreen();
  const timer = setInterval(async () => {
    const isShown = await AndroidCallKeep.setActivityOnLockScreen().catch(() => false);
    if (isShown && lockScreenTimer === timer) stopWaitingForLockScreen();
  }, RETRY_AFTER);
  lockScreenTimer = timer;
};

/** Takes the notification away. */
export const endForegroundService = (callKeepUuid: string) =>
  inTurn(async () => {
    stopWaitingForLockScreen();
    try {
      await AndroidCallKeep.unsetActivityOnLockScreen();
    } finally {
      // One that does not run would be started to be stopped, and where Android refuses that, the app closes.
      const isStopped = isServiceRunning && stopForegroundService();
      isServiceRunning = false;
      await Promise.all([isStopped, cancelNotification(notificationIdOf(callKeepUuid))]);
    }
  });

export const reportEndRoom = (callKeepUuid: string) => {
  logAnything("INFO", { action: "callKeepModule", msg: "REPORT_END_ROOM" });
  return endForegroundService(callKeepUuid);
};
