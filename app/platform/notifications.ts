import notifyKit, { type Event } from "react-native-notify-kit";
import {
  fromPhoneEvent,
  fromPhoneNotification,
  toPhoneChannel,
  toPhoneNotification,
} from "./notificationForms";
import type {
  DisplayedNotification,
  LocalNotification,
  NotificationCategory,
  NotificationChannel,
  NotificationEvent,
} from "./notifications.types";

export type * from "./notifications.types";

/** Gives the channel's id. If the channel exists, only its name changes. */
export const createChannel = (channel: NotificationChannel): Promise<string> =>
  notifyKit.createChannel(toPhoneChannel(channel));

/** Shows the notification, or replaces the one with its id. Gives the id. */
export const displayNotification = (notification: LocalNotification): Promise<string> =>
  notifyKit.displayNotification(toPhoneNotification(notification));

export const getDisplayedNotifications = async (): Promise<DisplayedNotification[]> =>
  (await notifyKit.getDisplayedNotifications()).flatMap(({ id, notification }) =>
    id ? [{ ...fromPhoneNotification(notification), id }] : [],
  );

export const cancelNotification = (id: string): Promise<void> => notifyKit.cancelNotification(id);

export const cancelNotifications = (ids: string[]): Promise<void> =>
  notifyKit.cancelDisplayedNotifications(ids);

/** iOS: replaces every category set before. */
export const setNotificationCategories = (categories: NotificationCategory[]): Promise<void> =>
  notifyKit.setNotificationCategories(
    categories.map(({ id, buttons }) => ({
      id,
      actions: buttons.map(({ key, title }) => ({ id: key, title })),
    })),
  );

const nameOfPress = ({ notification: { id, data }, pressId }: NotificationEvent) =>
  JSON.stringify([id, data, pressId]);

// The package reports a press that starts the app twice: as the initial notification and as an event, or vice versa.
let lastPress: string | undefined;
let initialPress: string | undefined;

/** The press that started the app, or null if there was none or an event has reported it. */
export const getInitialNotification = async (): Promise<NotificationEvent | null> => {
  const initial = await notifyKit.getInitialNotification();
  // From the second call on, the package returns the notification without the press.
  if (!initial?.pressAction) return null;
  const event: NotificationEvent = {
    type: "buttonPressed",
    notification: fromPhoneNotification(initial.notification),
    pressId: initial.pressAction.id,
    launchActivity: initial.pressAction.launchActivity ?? null,
  };
  if (nameOfPress(event) === lastPress) return null;
  initialPress = nameOfPress(event);
  return event;
};

const passOn = <Result>(
  phoneEvent: Event,
  tell: (event: NotificationEvent) => Result,
): Result | undefined => {
  const event = fromPhoneEvent(phoneEvent);
  if (event.type === "pressed" || event.type === "buttonPressed") {
    lastPress = nameOfPress(event);
    const isKnown = lastPress === initialPress;
    initialPress = undefined;
    if (isKnown) return undefined;
  }
  return tell(event);
};

/** Reports what happens to notifications while the app is in the foreground. */
export const onForegroundNotificationEvent = (listener: (event: NotificationEvent) => void): (() => void) =>
  notifyKit.onForegroundEvent((event) => passOn(event, listener));

/** One handler for the life of the process, for everything that happens while the app is in the background. */
export const setBackgroundNotificationHandler = (
  handler: (event: NotificationEvent) => Promise<void>,
): void => notifyKit.onBackgroundEvent(async (event) => passOn(event, handler));

/** The service lasts until the task ends or `stopForegroundService` is called. */
export const registerForegroundServiceTask = (task: () => Promise<void>): void =>
  notifyKit.registerForegroundService(task);

/** Ends the service and removes its notification. */
export const stopForegroundService = (): Promise<void> => notifyKit.stopForegroundService();

/** Closes the pulled-down notification shade. */
export const hideNotificationDrawer = (): void => notifyKit.hideNotificationDrawer();
