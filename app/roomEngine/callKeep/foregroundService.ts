/** The service that keeps a call's notification up, and the app over the lock screen while it rings. */
import { logAnything } from "@/logging/logAnything";
import { AndroidCallKeep } from "@/platform/androidCallKeep";
import { stopForegroundService } from "@/platform/notifications";
import { makeQueue } from "@/utils/makeQueue";

/** A display that takes long must not outlive the end of its room. */
export const inTurn = makeQueue();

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
export const endForegroundService = () =>
  inTurn(async () => {
    stopWaitingForLockScreen();
    try {
      await AndroidCallKeep.unsetActivityOnLockScreen();
    } finally {
      await stopForegroundService();
    }
  });

export const reportEndRoom = () => {
  logAnything("INFO", { action: "callKeepModule", msg: "REPORT_END_ROOM" });
  return endForegroundService();
};
