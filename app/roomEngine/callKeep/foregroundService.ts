/** The service that keeps a call's notification up, and the app over the lock screen while it rings. */
import { logAnything } from "@/logging/logAnything";
import { AndroidCallKeep } from "@/platform/androidCallKeep";
import {
  cancelNotification,
  displayNotification,
  stopForegroundService,
  type LocalNotification,
} from "@/platform/notifications";
import { makeQueue } from "@/utils/makeQueue";

/** A display that takes long must not outlive the end of its room. */
export const inTurn = makeQueue();

export const notificationIdOf = (callKeepUuid: string) => `PUSH_FOREGROUND:${callKeepUuid}`;

let isServiceRunning = false;

/** Android refuses the service to an app in the background whose push came late, or with less urgency. */
export const displayWithService = async (notification: LocalNotification) => {
  try {
    await displayNotification(notification);
    isServiceRunning = true;
  } catch (err) {
    logAnything("UNEXPECTED_EVENT", { action: "callKeepModule", msg: "FOREGROUND_SERVICE_REFUSED", err });
    await displayNotification({ ...notification, foregroundService: undefined });
  }
};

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
      if (isServiceRunning) await stopForegroundService();
      isServiceRunning = false;
      await cancelNotification(notificationIdOf(callKeepUuid));
    }
  });

export const reportEndRoom = (callKeepUuid: string) => {
  logAnything("INFO", { action: "callKeepModule", msg: "REPORT_END_ROOM" });
  return endForegroundService(callKeepUuid);
};
