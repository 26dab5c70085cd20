/*
 * Gathers in one list the ducks that show and cancel local notifications and those that handle
 * presses on them.
 */
import { handleNotificationActionTap } from "./notifications/handleNotificationActionTap";
import { handleNotificationTap } from "./notifications/handleNotificationTap";
import { cancelLocalNotifications, displayLocalNotification } from "./notifications/localNotificationDucks";

export const notificationDucks = [
  displayLocalNotification,
  cancelLocalNotifications,
  handleNotificationTap,
  handleNotificationActionTap,
];
