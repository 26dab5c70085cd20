import { requireNativeModule } from "expo";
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

/** The server sends texts. What else is there has been added on the way. */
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

type PushTokenManager = { getDevicePushTokenAsync: () => Promise<string> };

let knownToken: string | undefined;
let askedForToken: Promise<string> | undefined;

// Not through the package, which repeats a refusal until the app starts anew.
const askForToken = async () => {
  const manager = requireNativeModule<PushTokenManager>("ExpoPushTokenManager");
  return (knownToken = await manager.getDevicePushTokenAsync());
};

/** The address under which the push service reaches this phone. iOS answers only one of those who ask at once. */
export const getPushToken = (): Promise<string> =>
  (askedForToken ??= askForToken().finally(() => {
    askedForToken = undefined;
  }));

/** The package tells of the address whenever somebody asks for it, too. */
export const onPushTokenRefresh = (listener: (token: string) => void): (() => void) => {
  const subscription = pushService().addPushTokenListener(({ data: token }) => {
    if (token === knownToken) return;
    knownToken = token;
    listener(token);
  });
  return () => subscription.remove();
};

const inForeground = createEmitter<[message: PushMessage]>();

/** Data messages that arrive while the app is in the foreground; some are told twice. */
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
const FROZEN_MS = 1000;

// The package looks for its native half while it loads.
const taskManager = (): typeof TaskManager => require("expo-task-manager");

/**
 * One handler for the life of the process, for data messages that arrive while the app is in the background. Set it
 * while the scripts load, or a message that starts the process finds nobody.
 */
export const setBackgroundPushHandler = async (
  handler: (message: PushMessage) => Promise<void>,
): Promise<void> => {
  let isOpened = getAppState() === "active";
  onAppStateChange((state) => {
    isOpened ||= state === "active";
  });
  /** Begins anew where the phone has frozen the app meanwhile: it may have thawed for the tap. */
  const waitForTap = async (): Promise<void> => {
    const end = Date.now() + TAP_MS;
    await wait(TAP_MS);
    if (!isOpened && Date.now() - end > FROZEN_MS) await waitForTap();
  };
  let isWoken = false;
  taskManager().defineTask<SentMessage>(BACKGROUND_TASK, async ({ data }) => {
    isWoken ||= !isOpened;
    const message = toPushMessage(data);
    // The task runs in front as well, and on iOS it alone gets what shows nothing.
    if (getAppState() === "active") inForeground.emit(message);
    else await handler(message);
    if (platform.OS !== "android" || !isWoken) return;
    // Two seconds after the last task the package ends an app that it has woken itself. One that the user has opened
    // by then it forgets instead, and no further message would reach it in the background: a task gives the user time
    // to tap what it has shown, and never ends when they have come.
    if (!isOpened) await waitForTap();
    if (isOpened) await new Promise(() => undefined);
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
