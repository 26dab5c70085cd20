import type { Duck } from "@/store/duck";
import { handleNotificationActionTap } from "./notifications/handleNotificationActionTap";
import { handleNotificationTap } from "./notifications/handleNotificationTap";
import { cancelLocalNotifications, displayLocalNotification } from "./notifications/localNotificationDucks";

export const notificationDucks: Duck[] = [
  displayLocalNotification,
  cancelLocalNotifications,
  handleNotificationTap,
  handleNotificationActionTap,
];
