import type { NotificationButton } from "@/platform/notifications.types";

/** The data of a push. Its notification or alert keeps them for a tap. */
export type PushData = {
  /** A push with a known id is ignored, because the same push can arrive on several ways. */
  pushId?: string;
  /** The push's actions as JSON. */
  plio?: string;
  /** The same, compressed. */
  plioCompressed?: string;
  avatarUrl?: string;
  imageUrl?: string;
  senderId?: string;
  /** Notifications with the same key become one, with a line for each. */
  threadKey?: string;
  /** A notification replaces the earlier one with the same key. */
  collapseKey?: string;
};

export type NotificationChannelId =
  | "voiceRoomUpdates"
  | "quickMatchFound"
  | "quickMatchCanceled"
  | "quickMatchNotFound"
  /** The push service uses this name for its notifications without a channel. Ours share it. */
  | "fcm_fallback_notification_channel";

/** Pushes and notifications. */
export type PushRequests = {
  HANDLE_PUSH_NOTIFICATION: {
    notification: PushData;
    /** How it arrived: by the push service, by Apple's service for calls, or by the app's own socket. */
    channel: "FIREBASE" | "APNS" | "HALVO_SOCKET";
    /** "UNKNOWN" if the channel does not tell it. */
    appState: "FOREGROUND" | "BACKGROUND" | "UNKNOWN";
    /** Android has lowered its priority. */
    priorityDowngraded?: boolean;
  };
  "notification/cancelLocalNotifications": { id: string } | { group: string };
  "notification/displayLocalNotification": {
    channelId: NotificationChannelId;
    title?: string;
    body?: string;
    sound?: string;
    id?: string;
    /** Shows it only while the app is not in the foreground. */
    backgroundOnly?: boolean;
    /** The push that it came with. It decides what a tap opens. */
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
