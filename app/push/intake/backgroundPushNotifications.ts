import { logAnything } from "@/logging/logAnything";
import { syncIsEnabled } from "@/logging/dev/loggerSwitch";
import { setBackgroundNotificationHandler } from "@/platform/notifications";
import { handleNotificationEvent } from "./handleNotificationEvent";

const report = (step: string, msg: string, err: unknown) =>
  logAnything("UNEXPECTED_EVENT", { action: `backgroundPushNotification.${step}`, msg, err });

/** Registers what the phone may wake the app for. Pushes are not handled yet. */
export const backgroundPushNotifications = async (): Promise<void> => {
  try {
    setBackgroundNotificationHandler(async (event) => {
      try {
        handleNotificationEvent(event);
      } catch (err) {
        report("handleMsg", "NotifyKit background notification handler crashed", err);
      }
    });
  } catch (err) {
    await syncIsEnabled();
    report("register", "NotifyKit background notification registration failed", err);
  }
};
