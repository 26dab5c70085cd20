/*
 * Plays the notification system of a phone inside the browser. The notifications live in a map;
 * each change writes it to local storage and sends the whole list to the phone's frame. Presses
 * and dismissals come back from the frame and become events, which go to the foreground listeners
 * while the app is active and to the background handler otherwise. At loading, the map is filled
 * from storage, and a press that started the app is taken out of it and kept until the app asks
 * for it.
 */
import { createEmitter } from "@/utils/createEmitter";
import { getAppState } from "./appState.web";
import { pressedNotificationId } from "./launch.web";
import type {
  DisplayedNotification,
  LocalNotification,
  NotificationCategory,
  NotificationChannel,
  NotificationEvent,
} from "./notifications.types";
import { checkPermission } from "./permissions.web";
import type { ShownNotification } from "./phoneFrame.types";
import { onFrameMessage, tellFrame } from "./phoneFrame.web";
import { getRandomId } from "./randomValues";

/**
 * Kept in memory only, so the app has to create its channels again after each start. Without a
 * known channel, a notification is loud only if its own importance is "high".
 */
const channels = new Map<string, NotificationChannel>();
type Displayed = DisplayedNotification & { shownAt: number };

const STORED_KEY = "displayedNotifications";

/** Notifications stay when the app is closed. They made their sound when they came, so they return silently. */
const readStored = (): Displayed[] =>
  JSON.parse(localStorage.getItem(STORED_KEY) ?? "[]").map((stored: Displayed) => ({
    ...stored,
    importance: "low",
  }));

/** The notification of a call is not stored: a call ends when the app is closed. */
const store = (notifications: Displayed[]) =>
  localStorage.setItem(
    STORED_KEY,
    JSON.stringify(notifications.filter(({ foregroundService }) => !foregroundService)),
  );

/** By id, the newest last. */
const displayed = new Map(readStored().map((notification) => [notification.id, notification]));
const inForeground = createEmitter<[event: NotificationEvent]>();
let backgroundHandler: ((event: NotificationEvent) => Promise<void>) | undefined;
let serviceTask: (() => Promise<void>) | undefined;
/**
 * Keeps an update of the service's notification from starting the task a second time.
 */
let isServiceRunning = false;

/**
 * The state of the app is read at the moment of the event. In the background, an event is dropped
 * if no handler has been set.
 */
const tell = (event: NotificationEvent) => {
  if (getAppState() === "active") inForeground.emit(event);
  else void backgroundHandler?.(event);
};

const forShade = (notification: Displayed): ShownNotification => ({
  id: notification.id,
  title: notification.title,
  body: notification.body,
  icon: notification.largeIcon,
  messages: notification.conversation?.messages,
  buttons: notification.buttons ?? [],
  shownAt: notification.shownAt,
  isLoud: (notification.importance ?? channels.get(notification.channelId)?.importance) === "high",
  isRinging: Boolean(notification.loopSound),
  isFullScreen: Boolean(notification.isIncomingCall),
  isOngoing: Boolean(notification.foregroundService),
  chronometerFrom: notification.chronometerFrom,
});

/** The shade of the phone's frame shows all notifications if the user allows them. */
const updateShade = async () => {
  // Storing does not depend on the permission: without it the shade is empty, but the
  // notifications are kept.
  store([...displayed.values()]);
  const isAllowed = (await checkPermission("notifications")) === "granted";
  // The map is read after the wait, so when updates overlap, each sends the state of that moment
  // and not an older one.
  const notifications = isAllowed ? [...displayed.values()].map(forShade) : [];
  tellFrame({ type: "notificationsChanged", notifications });
};

/**
 * Sends one update for all ids together. An id that is not displayed does no harm.
 */
const remove = (ids: string[]) => {
  for (const id of ids) displayed.delete(id);
  return updateShade();
};

/** A press on the notification itself removes it, as on a phone. After a press on a button, the app decides. */
const takePress = (id: string, key?: string): NotificationEvent | null => {
  const notification = displayed.get(id);
  if (!notification) return null;
  // Without a key, or with one that no button has, this finds nothing and the press counts as one
  // on the notification itself.
  const button = notification.buttons?.find((candidate) => candidate.key === key);
  if (button)
    return {
      type: "buttonPressed",
      notification,
      pressId: button.key,
      launchActivity: button.launchActivity,
    };
  // The map loses the entry at once and only the message to the frame comes later, so a second
  // press with this id finds nothing. The notification of a service stays until the service stops.
  if (!notification.foregroundService) void remove([id]);
  return {
    type: "pressed",
    notification,
    pressId: notification.pressId ?? "default",
    launchActivity: "default",
  };
};

onFrameMessage("notificationPressed", ({ id, key }) => {
  const event = takePress(id, key);
  if (event) tell(event);
});

onFrameMessage("notificationDismissed", ({ id }) => {
  const notification = displayed.get(id);
  if (!notification || notification.foregroundService) return;
  void remove([id]);
  tell({ type: "dismissed", notification });
});

export const createChannel = async (channel: NotificationChannel): Promise<string> => {
  channels.set(channel.id, channel);
  return channel.id;
};

export const displayNotification = async (notification: LocalNotification): Promise<string> => {
  const shown = { ...notification, id: notification.id ?? getRandomId(), shownAt: Date.now() };
  // A map keeps the old place of a key that is set again. Deleting first moves it to the end:
  // showing "a" again turns a, b into b, a.
  displayed.delete(shown.id);
  displayed.set(shown.id, shown);
  await updateShade();
  // The task must be registered by now, or nothing runs and the flag still counts the service as
  // running. When the task ends, even by failing, its notification is removed.
  if (shown.foregroundService && !isServiceRunning) {
    isServiceRunning = true;
    void serviceTask?.().finally(stopForegroundService);
  }
  tell({ type: "delivered", notification: shown });
  return shown.id;
};

export const getDisplayedNotifications = async (): Promise<DisplayedNotification[]> => [
  ...displayed.values(),
];

export const cancelNotification = (id: string): Promise<void> => remove([id]);

export const cancelNotifications = (ids: string[]): Promise<void> => remove(ids);

/**
 * Nothing to do here, because the shade gets its buttons from each notification.
 */
export const setNotificationCategories = async (_categories: NotificationCategory[]): Promise<void> =>
  undefined;

/**
 * This press does not go through the listeners, since none can be registered while the module
 * loads. It is taken before the update below, so the pressed notification is not shown again.
 */
let initialPress = pressedNotificationId === null ? null : takePress(pressedNotificationId);
void updateShade();

/**
 * Hands out the press once; later calls get null, so the app cannot act on it twice.
 */
export const getInitialNotification = async (): Promise<NotificationEvent | null> => {
  const press = initialPress;
  initialPress = null;
  return press;
};

export const onForegroundNotificationEvent = inForeground.listen;

export const setBackgroundNotificationHandler = (
  handler: (event: NotificationEvent) => Promise<void>,
): void => {
  backgroundHandler = handler;
};

export const registerForegroundServiceTask = (task: () => Promise<void>): void => {
  serviceTask = task;
};

/**
 * Resets the flag, so the next notification of a service starts the task again. It does not
 * interrupt a task that is still running.
 */
export const stopForegroundService = (): Promise<void> => {
  isServiceRunning = false;
  return remove([...displayed.values()].filter((shown) => shown.foregroundService).map(({ id }) => id));
};

export const hideNotificationDrawer = (): void => tellFrame({ type: "notificationShadeClosed" });
