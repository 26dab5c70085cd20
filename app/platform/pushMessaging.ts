import type * as Notifications from "expo-notifications";
import type * as TaskManager from "expo-task-manager";
import { getAppState } from "./appState";
import type { PushMessage } from "./pushMessaging.types";

export type { PushMessage };

// The package registers with the push service while it loads.
const pushService = (): typeof Notifications => require("expo-notifications");

const PRIORITIES: Record<number, string> = { 1: "high", 2: "normal" };

const toPushMessage = ({ data, originalPriority = 0, priority = 0 }: BackgroundMessage): PushMessage => ({
  data,
  originalPriority: PRIORITIES[originalPriority],
  priority: PRIORITIES[priority],
});

const readMessage = ({ trigger, content }: Notifications.NotificationRequest): PushMessage | null => {
  if (!trigger || !("type" in trigger) || trigger.type !== "push") return null;
  const message = "remoteMessage" in trigger ? trigger.remoteMessage : undefined;
  return toPushMessage(message ?? { data: (content.data ?? {}) as Record<string, string> });
};

/** The address under which the push service reaches this phone. */
export const getPushToken = async (): Promise<string> =>
  String((await pushService().getDevicePushTokenAsync()).data);

export const onPushTokenRefresh = (listener: (token: string) => void): (() => void) => {
  const subscription = pushService().addPushTokenListener(({ data }) => listener(String(data)));
  return () => subscription.remove();
};

/** Data messages that arrive while the app is in the foreground. */
export const onPushMessage = (listener: (message: PushMessage) => void): (() => void) => {
  const subscription = pushService().addNotificationReceivedListener(({ request }) => {
    const message = readMessage(request);
    if (message) listener(message);
  });
  return () => subscription.remove();
};

const BACKGROUND_TASK = "backgroundPushes";

type BackgroundMessage = { data: Record<string, string>; originalPriority?: number; priority?: number };

// The package looks for its native half while it loads.
const taskManager = (): typeof TaskManager => require("expo-task-manager");

/**
 * One handler for the life of the process, for data messages that arrive while the app is in the background. Set it
 * while the scripts load, or a message that starts the process finds nobody.
 */
export const setBackgroundPushHandler = async (
  handler: (message: PushMessage) => Promise<void>,
): Promise<void> => {
  taskManager().defineTask<BackgroundMessage>(BACKGROUND_TASK, async ({ data: message }) => {
    // The service runs the task for every message, also for those that the listeners get.
    if (getAppState() !== "active") await handler(toPushMessage(message));
  });
  await pushService().registerTaskAsync(BACKGROUND_TASK);
};

/** A tap on a notification of the push service itself that brought the app from the background. */
export const onPushNotificationOpened = (listener: (message: PushMessage) => void): (() => void) => {
  const subscription = pushService().addNotificationResponseReceivedListener(({ notification }) => {
    const message = readMessage(notification.request);
    if (message) listener(message);
  });
  return () => subscription.remove();
};

/** The notification of the push service whose tap started the app, or null. */
export const getInitialPushNotification = async (): Promise<PushMessage | null> => {
  const response = pushService().getLastNotificationResponse();
  return response && readMessage(response.notification.request);
};
