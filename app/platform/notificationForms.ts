/*
 * Translates channels, notifications and events between the app's own types and those of
 * `react-native-notify-kit`. On the way out, `toPhoneNotification` codes the texts and lets
 * `toAndroid` build the Android part; on the way back, `fromPhoneEvent` unpacks an event and hands
 * its notification to `fromPhoneNotification`. Both directions share the tables of service types
 * and text codes, so that what one writes the other can read. Nothing is remembered between calls.
 * A notification that was read back lacks fields such as its buttons and colours, so displaying it
 * again would lose them.
 */
import {
  AndroidCategory,
  AndroidForegroundServiceType,
  AndroidImportance,
  AndroidLaunchActivityFlag,
  AndroidStyle,
  AndroidVisibility,
  EventType,
  type AndroidChannel,
  type Event,
  type Notification,
  type NotificationAndroid,
} from "react-native-notify-kit";
import { withoutUndefined } from "@/utils/withoutUndefined";
import { platform } from "./platform";
import type {
  LocalNotification,
  NotificationButton,
  NotificationChannel,
  NotificationEvent,
  NotificationImportance,
} from "./notifications.types";

/**
 * The `Record` type makes the compiler demand an entry here for each importance that is added to
 * the app's type.
 */
const importances: Record<NotificationImportance, AndroidImportance> = {
  low: AndroidImportance.LOW,
  default: AndroidImportance.DEFAULT,
  high: AndroidImportance.HIGH,
};

/**
 * Used in both directions. A new service type also has to go into `serviceNames`, or it is lost
 * when a notification is read back.
 */
const serviceTypes = {
  microphone: AndroidForegroundServiceType.FOREGROUND_SERVICE_TYPE_MICROPHONE,
  phoneCall: AndroidForegroundServiceType.FOREGROUND_SERVICE_TYPE_PHONE_CALL,
};

/**
 * Kinds of events that are not listed become "other" in `fromPhoneEvent`.
 */
const eventTypes: Partial<Record<EventType, NotificationEvent["type"]>> = {
  [EventType.DELIVERED]: "delivered",
  [EventType.DISMISSED]: "dismissed",
  [EventType.PRESS]: "pressed",
  [EventType.ACTION_PRESS]: "buttonPressed",
};

/**
 * A missing flag counts as private, which on Android can hide the content on the lock screen.
 */
const visibility = (isPublic?: boolean) => (isPublic ? AndroidVisibility.PUBLIC : AndroidVisibility.PRIVATE);

export const toPhoneChannel = (channel: NotificationChannel): AndroidChannel => ({
  id: channel.id,
  name: channel.name,
  importance: importances[channel.importance],
  visibility: visibility(channel.isPublic),
  vibration: true,
  vibrationPattern: channel.vibrationPattern,
  // The name of a sound of the app, or an address such as that of the user's ringtone.
  sound: channel.sound,
});

/** The package's Android half reads texts as HTML: of "I <3 you" it would leave "I". */
const codes = [
  ["&", "&amp;"],
  ["<", "&lt;"],
  ["\n", "<br>"],
] as const;
/**
 * The ampersand has to be coded first. "<" becomes "&lt;", and if "&" came afterwards, that would
 * turn into "&amp;lt;" and show as "&lt;" instead of "<".
 */
const toPhoneText = (text: string) =>
  platform.OS === "android"
    ? codes.reduce((coded, [mark, code]) => coded.replaceAll(mark, code), text)
    : text;
/**
 * Undoes the codes in the opposite order, the ampersand last. The coded "&amp;lt;" gives back
 * "&lt;"; with the ampersand first it would go on to become "<". A "<br>" that somebody typed
 * survives too: it was sent as "&lt;br>", which is no line break here.
 */
const fromPhoneText = (text: string) =>
  platform.OS === "android"
    ? codes.reduceRight((plain, [mark, code]) => plain.replaceAll(code, mark), text)
    : text;

/**
 * Without a `launchActivity` the press action carries the key alone, so the press is reported
 * without opening the app.
 */
const toPhoneButton = ({ title, key, launchActivity }: NotificationButton) => ({
  title: toPhoneText(title),
  pressAction: launchActivity
    ? { id: key, launchActivity, launchActivityFlags: [AndroidLaunchActivityFlag.NEW_TASK] }
    : { id: key },
});

/**
 * Builds the Android part. The groups for a service, a clock, a call and a conversation are spread
 * in only when they apply, so that their fields are otherwise absent altogether. Plain fields may
 * still be undefined here; `toPhoneNotification` removes them. The persons in a conversation lie
 * deeper, and are cleaned where they are built.
 */
const toAndroid = (notification: LocalNotification): NotificationAndroid => {
  // `chronometerFrom` is compared with undefined below, so a start time of 0 still shows the
  // clock. An empty `foregroundService` list still asks for a service, but names no types.
  const { conversation, foregroundService, chronometerFrom, isIncomingCall } = notification;
  return {
    channelId: notification.channelId,
    importance: notification.importance && importances[notification.importance],
    visibility: visibility(notification.isPublic),
    color: notification.color,
    colorized: notification.colorized,
    smallIcon: notification.smallIcon,
    largeIcon: notification.largeIcon,
    sound: notification.sound,
    loopSound: notification.loopSound,
    vibrationPattern: notification.vibrationPattern,
    timeoutAfter: notification.timeoutAfter,
    pressAction: { id: notification.pressId ?? "default", launchActivity: "default" },
    actions: notification.buttons?.map(toPhoneButton),
    ...(foregroundService && {
      asForegroundService: true,
      foregroundServiceTypes: foregroundService.map((type) => serviceTypes[type]),
    }),
    ...(chronometerFrom !== undefined && {
      timestamp: chronometerFrom,
      showTimestamp: true,
      showChronometer: true,
    }),
    ...(isIncomingCall && {
      category: AndroidCategory.CALL,
      fullScreenAction: {
        id: "default",
        launchActivity: "default",
        launchActivityFlags: [
          AndroidLaunchActivityFlag.NEW_TASK,
          AndroidLaunchActivityFlag.NO_USER_ACTION,
          AndroidLaunchActivityFlag.EXCLUDE_FROM_RECENTS,
        ],
      },
    }),
    ...(conversation && {
      style: {
        type: AndroidStyle.MESSAGING,
        person: { name: conversation.userName },
        messages: conversation.messages.map(({ person, text, timestamp }) => ({
          text: toPhoneText(text),
          timestamp,
          person: withoutUndefined(person),
        })),
      },
    }),
  };
};

/**
 * Codes the title and the body, while `data` goes through unchanged, since it is not shown. The
 * Android and iOS parts are each cleaned before the whole is, and both are built on either
 * platform.
 */
export const toPhoneNotification = (notification: LocalNotification): Notification =>
  withoutUndefined({
    id: notification.id,
    title: notification.title && toPhoneText(notification.title),
    body: notification.body && toPhoneText(notification.body),
    data: notification.data,
    android: withoutUndefined(toAndroid(notification)),
    ios: withoutUndefined({ sound: notification.sound, categoryId: notification.categoryId }),
  });

/**
 * Gives the names read back a fixed order and their exact types, whatever order the phone lists
 * the types in.
 */
const serviceNames = ["microphone", "phoneCall"] as const;

/** The other way round. Returns only the fields that the app reads. */
export const fromPhoneNotification = ({
  id,
  title,
  body,
  data,
  android,
}: Notification): LocalNotification => {
  // Only the messaging style becomes a conversation again. A message without a person is taken as
  // written by the style's own person, the user.
  const style = android?.style;
  return {
    id,
    title: title && fromPhoneText(title),
    body: body && fromPhoneText(body),
    data: data as Record<string, string> | undefined,
    channelId: android?.channelId ?? "",
    ...(android?.asForegroundService && {
      foregroundService: serviceNames.filter((name) =>
        android.foregroundServiceTypes?.includes(serviceTypes[name]),
      ),
    }),
    ...(style?.type === AndroidStyle.MESSAGING && {
      conversation: {
        userName: style.person.name,
        messages: style.messages.map(({ person, text, timestamp }) => ({
          person: person ?? style.person,
          text: fromPhoneText(text),
          timestamp,
        })),
      },
    }),
  };
};

/**
 * An event may come without a notification or a press. It then gets an empty notification, an
 * undefined `pressId` and a null `launchActivity`, so listeners can read these fields without
 * checking for the notification first.
 */
export const fromPhoneEvent = ({ type, detail }: Event): NotificationEvent => ({
  type: eventTypes[type] ?? "other",
  notification: fromPhoneNotification(detail.notification ?? {}),
  pressId: detail.pressAction?.id,
  launchActivity: detail.pressAction?.launchActivity ?? null,
});
