import type { NotificationButton } from "@/platform/notifications.types";

/** One push as it travels, and as the notification or alert behind which it stands keeps it for a tap. */
export type PushData = {
  /** Runs once, on however many roads it comes. */
  pushId?: string;
  /** JSON text of what is to be done. */
  plio?: string;
  /** The same, packed. */
  plioCompressed?: string;
  avatarUrl?: string;
  imageUrl?: string;
  senderId?: string;
  /** Notifications of one thread become one, line by line. */
  threadKey?: string;
  /** A later notification takes the place of the earlier one. */
  collapseKey?: string;
};

export type NotificationChannelId =
  | "voiceRoomUpdates"
  | "quickMatchFound"
  | "quickMatchCanceled"
  | "quickMatchNotFound"
  /** The push service's own name for what has no channel: its notifications and ours share it. */
  | "fcm_fallback_notification_channel";

/** Pushes and notifications: what reaches the app from outside. */
export type PushRequests = {
  HANDLE_PUSH_NOTIFICATION: {
    notification: PushData;
    /** The road: the push service, Apple's service for calls, or the app's own socket. */
    channel: "FIREBASE" | "APNS" | "HALVO_SOCKET";
    /** As far as the road knows it. */
    appState: "FOREGROUND" | "BACKGROUND" | "UNKNOWN";
    /** Android delivered it with less urgency than it was sent with. */
    priorityDowngraded?: boolean;
  };
  "notification/cancelLocalNotifications": { id: string } | { group: string };
  "notification/displayLocalNotification": {
    channelId: NotificationChannelId;
    title?: string;
    body?: string;
    sound?: string;
    id?: string;
    /** Only while the user does not look at the app. */
    backgroundOnly?: boolean;
    /** The push behind it: a tap leads where the push says. */
    notificationData?: PushData;
    actions?: NotificationButton[];
  };
  "notification/handleNotificationActionTap": {
    key: string;
    launchActivity?: string | null;
    notificationId?: string;
  };
  "notification/handleNotificationTap": { notificationData?: PushData };
};

export type PushChanges = {
  "push/saveProcessedNotificationIds": { notificationIds: string[] };
};
