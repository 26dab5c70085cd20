import { watchAtom } from "@/atoms/atomStore";
import { syncIsEnabled } from "@/logging/dev/loggerSwitch";
import { logAnything } from "@/logging/logAnything";
import { logToCrashReport } from "@/platform/crashReporting";
import { setBackgroundNotificationHandler, type NotificationEvent } from "@/platform/notifications";
import { platform } from "@/platform/platform";
import { setBackgroundPushHandler, type PushMessage } from "@/platform/pushMessaging";
import { isInRoomAtom } from "@/roomEngine/isInRoomAtom";
import { waitUntil } from "@/utils/waitUntil";
import { handleNotificationEvent } from "./handleNotificationEvent";
import { waitForPushEnd } from "./pushEnds";
import { isPriorityDowngraded, receivePushMessage } from "./receivePushMessage";

const report = (step: string, msg: string, err: unknown) =>
  logAnything("UNEXPECTED_EVENT", { action: `backgroundPushNotification.${step}`, msg, err });

const handlePush = async (message: PushMessage) => {
  await syncIsEnabled();
  if (isPriorityDowngraded(message))
    logToCrashReport(`Push sent as "${message.originalPriority}", delivered as "${message.priority}"`);
  try {
    const { pushId } = message.data;
    const end = pushId ? waitForPushEnd(pushId) : undefined;
    receivePushMessage(message, "BACKGROUND");
    await end;
    // If Android has started the app for this push, it ends the app once this returns, and a call with it. iOS has
    // other pushes for calls, and gives the app half a minute at most.
    if (platform.OS === "android") await waitUntil(watchAtom(isInRoomAtom), (isInRoom) => !isInRoom);
  } catch (err) {
    report("handleMsg", "FCM background push notification handler crashed", err);
  }
};

const handleEvent = async (event: NotificationEvent) => {
  try {
    handleNotificationEvent(event);
  } catch (err) {
    report("handleMsg", "NotifyKit background notification handler crashed", err);
  }
};

const register = async (name: string, step: () => void | Promise<void>) => {
  try {
    await step();
  } catch (err) {
    await syncIsEnabled();
    report("register", `${name} registration failed`, err);
  }
};

/** Registers the handlers for which the phone may start the app in the background. */
export const backgroundPushNotifications = async (): Promise<void> => {
  await Promise.all([
    register("FCM background push notification", () => setBackgroundPushHandler(handlePush)),
    register("NotifyKit background notification", () => setBackgroundNotificationHandler(handleEvent)),
  ]);
};
