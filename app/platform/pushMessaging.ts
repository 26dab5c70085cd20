import type * as Notifications from "expo-notifications";
import type * as TaskManager from "expo-task-manager";
import { createEmitter } from "@/utils/createEmitter";
import { wait } from "@/utils/wait";
import { getAppState, onAppStateChange } from "./appState";
import { platform } from "./platform";
import type { PushMessage } from "./pushMessaging.types";

export type { PushMessage };

// The package registers with the push service while it loads.
const pushService = (): typeof Notifications => require("expo-notifications");

const PRIORITIES: Record<number, string> = { 1: "high", 2: "normal" };

type SentMessage = { data?: Record<string, unknown>; originalPriority?: number; priority?: number };

/** Keeps the fields that the server has sent, which are texts. The phone adds others. */
const toPushMessage = ({ data = {}, originalPriority = 0, priority = 0 }: SentMessage): PushMessage => ({
  data: Object.fromEntries(
    Object.entries(data).filter((field): field is [string, string] => typeof field[1] === "string"),
  ),
  originalPriority: PRIORITIES[originalPriority],
  priority: PRIORITIES[priority],
});

const readMessage = ({ trigger, content }: Notifications.NotificationRequest): PushMessage | null => {
  if (!trigger || !("type" in trigger) || trigger.type !== "push") return null;
  const { remoteMessage, payload } = trigger as Notifications.PushNotificationTrigger;
  return toPushMessage(remoteMessage ?? { data: payload ?? content.data ?? {} });
};

let knownToken: string | undefined;

/** The address at which the push service reaches this phone. */
export const getPushToken = async (): Promise<string> =>
  (knownToken = (await pushService().getDevicePushTokenAsync()).data);

/** Called when the address changes. The package also reports it after each request, which is no change. */
export const onPushTokenRefresh = (listener: (token: string) => void): (() => void) => {
  const subscription = pushService().addPushTokenListener(({ data: token }) => {
    if (token === knownToken) return;
    knownToken = token;
    listener(token);
  });
  return () => subscription.remove();
};

const inForeground = createEmitter<[message: PushMessage]>();

/** Data messages that arrive while the app is in the foreground. Some of them come twice. */
export const onPushMessage = (listener: (message: PushMessage) => void): (() => void) => {
  const subscription = pushService().addNotificationReceivedListener(({ request }) => {
    const message = readMessage(request);
    if (message) listener(message);
  });
  const stopListening = inForeground.listen(listener);
  return () => {
    subscription.remove();
    stopListening();
  };
};

const BACKGROUND_TASK = "backgroundPushes";
const TAP_MS = 60_000;

// The package looks for its native half while it loads.
const taskManager = (): typeof TaskManager => require("expo-task-manager");

/**
 * Sets the handler of data messages that arrive while the app is in the background. Call it once, while the scripts
 * load: a message that starts the process comes right after that.
 */
export const setBackgroundPushHandler = async (
  handler: (message: PushMessage) => Promise<void>,
): Promise<void> => {
  const opened = new Promise<void>((resolve) => {
    if (getAppState() === "active") resolve();
    onAppStateChange((state) => state === "active" && resolve());
  });
  taskManager().defineTask<SentMessage>(BACKGROUND_TASK, async ({ data }) => {
    const message = toPushMessage(data);
    // This task also runs in the foreground. On iOS it is the only one to get messages that show nothing.
    if (getAppState() === "active") inForeground.emit(message);
    else await handler(message);
    // Two seconds after the last task has ended, the package closes an app that it woke for a message, unless its screens
    // are open by then. So a task gives the user a minute to open the app, and ends once they have: otherwise a room would
    // end if they closed the screens within that minute.
    if (platform.OS === "android") await Promise.race([opened, wait(TAP_MS)]);
  });
  await pushService().registerTaskAsync(BACKGROUND_TASK);
};

/** The user tapped a notification that the push service itself has shown, and so brought the app to the front. */
export const onPushNotificationOpened = (listener: (message: PushMessage) => void): (() => void) => {
  const subscription = pushService().addNotificationResponseReceivedListener(({ notification }) => {
    pushService().clearLastNotificationResponse();
    const message = readMessage(notification.request);
    if (message) listener(message);
  });
  return () => subscription.remove();
};

/** The same for a tap that started the app; null if there was none. */
export const getInitialPushNotification = async (): Promise<PushMessage | null> => {
  const response = pushService().getLastNotificationResponse();
  // The package keeps every tap, and screens that are drawn anew would follow it once more.
  pushService().clearLastNotificationResponse();
  return response && readMessage(response.notification.request);
};
