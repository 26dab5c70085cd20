export type NotificationImportance = "low" | "default" | "high";

export type NotificationChannel = {
  id: string;
  name: string;
  importance: NotificationImportance;
  /** "default" is the phone's own notification sound. */
  sound?: string;
  /** Milliseconds: pause, vibration, pause, and so on. */
  vibrationPattern?: number[];
  /** Shown in full on the lock screen. */
  isPublic?: boolean;
};

export type NotificationButton = {
  title: string;
  /** The press id of the button. */
  key: string;
  /** "default" opens the app; null leaves it in the background. */
  launchActivity: string | null;
};

/** One line of a conversation. */
export type NotificationMessage = {
  person: { id?: string; name: string; icon?: string };
  text: string;
  /** Milliseconds since the epoch. */
  timestamp: number;
};

export type LocalNotification = {
  /** Replaces the notification with the same id. Without an id, the phone makes one up. */
  id?: string;
  channelId: string;
  title?: string;
  body?: string;
  data?: Record<string, string>;
  importance?: NotificationImportance;
  sound?: string;
  loopSound?: boolean;
  vibrationPattern?: number[];
  isPublic?: boolean;
  color?: string;
  colorized?: boolean;
  /** Name of a drawable of the app. */
  smallIcon?: string;
  /** Address of an image. */
  largeIcon?: string;
  /** Press id of a tap on the notification itself, which always opens the app. "default" unless given. */
  pressId?: string;
  buttons?: NotificationButton[];
  /** Shows the notification as a conversation of these lines. */
  conversation?: { userName: string; messages: NotificationMessage[] };
  /** Milliseconds since the epoch: a clock in the notification counts up from there. */
  chronometerFrom?: number;
  /** Makes it the notification of a foreground service that uses these. */
  foregroundService?: ("microphone" | "phoneCall")[];
  /** Milliseconds after which Android removes it. */
  timeoutAfter?: number;
  /** A call that rings: shown over the whole screen where the phone is locked or idle. */
  isIncomingCall?: boolean;
  /** iOS: the category whose buttons it shows. */
  categoryId?: string;
};

export type DisplayedNotification = LocalNotification & { id: string };

export type NotificationEvent = {
  type: "delivered" | "dismissed" | "pressed" | "buttonPressed" | "other";
  notification: LocalNotification;
  /** For presses: `pressId` of the notification or `key` of the button. */
  pressId?: string;
  /** For a pressed button: its `launchActivity`. */
  launchActivity?: string | null;
};

export type NotificationCategory = { id: string; buttons: Pick<NotificationButton, "key" | "title">[] };
