/** Pushes, notifications and links: what reaches the app from outside. */
export type PushRequests = {
  HANDLE_PUSH_NOTIFICATION: { data?: unknown; channel: string; appState?: string | null };
  "deepLink/getInitialLink": null;
  "deepLink/handleLinkOpen": { url?: string; install?: boolean; installReferrer?: string | null };
  "notification/cancelLocalNotifications": { id: string } | { group: string };
  "notification/displayLocalNotification": {
    channelId: string;
    title?: string;
    body?: string;
    sound?: string;
    id?: string;
    /** Only while the user does not look at the app. */
    backgroundOnly?: boolean;
    data?: Record<string, unknown>;
  };
  "notification/handleNotificationActionTap": {
    key: string;
    launchActivity?: string | null;
    notificationId?: string;
  };
  "notification/handleNotificationTap": { notificationData?: unknown };
  "push/getAndUpdatePushToken": { source: string };
  "push/updatePushTokens": null;
};
