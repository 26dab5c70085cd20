/** Android's foreground service for calls, and showing the app above the lock screen while it rings. */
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

/** Runs one task after another, so that a slow notification does not appear after its room has ended. */
export const inTurn = makeQueue();

export const notificationIdOf = (callKeepUuid: string) => `PUSH_FOREGROUND:${callKeepUuid}`;

let isServiceRunning = false;

const LONGEST_RING = 60_000;

/** Shows the notification with the service, which Android refuses if a push of low priority has started the app. */
export const displayWithService = async (notification: LocalNotification) => {
  try {
    await displayNotification(notification);
    isServiceRunning = true;
  } catch (err) {
    logAnything("UNEXPECTED_EVENT", { action: "callKeepModule", msg: "FOREGROUND_SERVICE_REFUSED", err });
    // Without the service, Android may stop the app at any time, so the notification needs an end of its own.
    const plain = { ...notification, foregroundService: undefined, timeoutAfter: LONGEST_RING };
    await displayNotification(plain);
  }
};

/**
 * Removes notifications of calls from before the app's scripts restarted, for example after an update. They could not
 * be answered, and their service would prevent the next call from being shown.
 */
export const endForgottenService = () =>
  inTurn(async () => {
    if (platform.OS !== "android" || (await PlioUtils.upsertIsNativeColdBoot())) return;
    const shown = await getDisplayedNotifications();
    const forgotten = shown.filter(({ id }) => id.startsWith(notificationIdOf("")));
    // Some calls are shown without the service: see `displayWithService`.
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

/** Removes the notification and stops the service. */
export const endForegroundService = (callKeepUuid: string) =>
  inTurn(async () => {
    stopWaitingForLockScreen();
    try {
      await AndroidCallKeep.unsetActivityOnLockScreen();
    } finally {
      // Only if it is running. Otherwise Android would first start it, and crash the app if that is refused.
      const isStopped = isServiceRunning && stopForegroundService();
      isServiceRunning = false;
      await Promise.all([isStopped, cancelNotification(notificationIdOf(callKeepUuid))]);
    }
  });

export const reportEndRoom = (callKeepUuid: string) => {
  logAnything("INFO", { action: "callKeepModule", msg: "REPORT_END_ROOM" });
  return endForegroundService(callKeepUuid);
};
