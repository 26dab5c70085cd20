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

type PushTokenManager = { getDevicePushTokenAsync: () => Promise<string> };

let knownToken: string | undefined;
let askedForToken: Promise<string> | undefined;

// Asks the native module directly: the package's own function remembers a failure until the app starts again.
const askForToken = async () => {
  const manager = requireNativeModule<PushTokenManager>("ExpoPushTokenManager");
  return (knownToken = await manager.getDevicePushTokenAsync());
};

/** The address at which the push service reaches this phone. Asks once for all callers: iOS answers one at a time. */
export const getPushToken = (): Promise<string> =>
  (askedForToken ??= askForToken().finally(() => {
    askedForToken = undefined;
  }));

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
const FROZEN_MS = 1000;

// The package looks for its native half while it loads.
const taskManager = (): typeof TaskManager => require("expo-task-manager");

/**
 * Sets the handler of data messages that arrive while the app is in the background. Call it once, while the scripts
 * load: a message that starts the process comes right after that.
 */
export const setBackgroundPushHandler = async (
  handler: (message: PushMessage) => Promise<void>,
): Promise<void> => {
  let isOpened = getAppState() === "active";
  onAppStateChange((state) => {
    isOpened ||= state === "active";
  });
  /** Waits a minute, and once more if the phone froze the app meanwhile: a tap may be what has woken it. */
  const waitForTap = async (): Promise<void> => {
    const end = Date.now() + TAP_MS;
    await wait(TAP_MS);
    if (!isOpened && Date.now() - end > FROZEN_MS) await waitForTap();
  };
  let isWoken = false;
  taskManager().defineTask<SentMessage>(BACKGROUND_TASK, async ({ data }) => {
    isWoken ||= !isOpened;
    const message = toPushMessage(data);
    // This task also runs in the foreground. On iOS it is the only one to get messages that show nothing.
    if (getAppState() === "active") inForeground.emit(message);
    else await handler(message);
    if (platform.OS !== "android" || !isWoken) return;
    // Two seconds after the last task has ended, the package closes an app that it woke for a message. If the user has
    // opened the app by then, it stays, but gets no more messages in the background. So a task gives the user time to
    // tap the notification, and never ends once they have opened the app.
    if (!isOpened) await waitForTap();
    if (isOpened) await new Promise(() => undefined);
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
