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

/** One step after the other, so that a room that ends is not shown again by a display that took long. */
export const inTurn = makeQueue();

export const notificationIdOf = (callKeepUuid: string) => `PUSH_FOREGROUND:${callKeepUuid}`;

let isServiceRunning = false;

/** No call rings for longer. */
const LONGEST_RING = 60_000;

/** Shows the notification with the service, which Android refuses if the app was woken by a push of low priority. */
export const displayWithService = async (notification: LocalNotification) => {
  try {
    await displayNotification(notification);
    isServiceRunning = true;
  } catch (err) {
    logAnything("UNEXPECTED_EVENT", { action: "callKeepModule", msg: "FOREGROUND_SERVICE_REFUSED", err });
    // Without the service Android may stop the app at any time, so the ring has to end by itself.
    const plain = { ...notification, foregroundService: undefined, timeoutAfter: LONGEST_RING };
    await displayNotification(plain);
  }
};

/**
 * Removes calls that the scripts showed before they were restarted, as for an update. Nobody could answer them, and
 * their service would keep the next call from being shown.
 */
export const endForgottenService = () =>
  inTurn(async () => {
    if (platform.OS !== "android" || (await PlioUtils.upsertIsNativeColdBoot())) return;
    const shown = await getDisplayedNotifications();
    const forgotten = shown.filter(({ id }) => id.startsWith(notificationIdOf("")));
    // A call may be shown without the service: see above.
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
      // Only if it runs: to stop it, Android would start it first, and the app crashes if that is refused.
      const isStopped = isServiceRunning && stopForegroundService();
      isServiceRunning = false;
      await Promise.all([isStopped, cancelNotification(notificationIdOf(callKeepUuid))]);
    }
  });

export const reportEndRoom = (callKeepUuid: string) => {
  logAnything("INFO", { action: "callKeepModule", msg: "REPORT_END_ROOM" });
  return endForegroundService(callKeepUuid);
};
