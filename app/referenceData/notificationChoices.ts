/**
 * The kinds of notifications that the user can switch off; the server stores the choices. To add one, write it here, in
 * the server's schema and in the queries that save and load it. The labels are translated in the catalogs.
 */
export const notificationChoices = {
  notificationNewFriend: { icon: "invite", label: "New friends & requests" },
  notificationFriendPing: { icon: "comments", label: "Messages from Friends" },
  notificationFriendOnline: { icon: "friends", label: "When friends are online" },
  notificationMatchingActivity: { icon: "logo", label: "Messages from {0}" },
  notificationCommentLike: { icon: "heart", label: "Likes on your comments" },
  notificationRoom: { icon: "game", label: "Live rooms" },
  notificationQuest: { icon: "gemWhite", label: "Quests" },
} as const;

export type NotificationChoice = keyof typeof notificationChoices;
export type NotificationPreferences = Record<NotificationChoice, boolean>;

export const mapNotificationChoices = <Value>(getValue: (name: NotificationChoice) => Value) =>
  Object.fromEntries(
    (Object.keys(notificationChoices) as NotificationChoice[]).map((name) => [name, getValue(name)]),
  ) as Record<NotificationChoice, Value>;
