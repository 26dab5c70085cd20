/*
 * Puts the ducks that handle pushes, remember processed ones and keep push tokens into one list.
 */
import { getAndUpdatePushToken, savePushToken, savePushVoipToken } from "@/push/device/pushTokenDucks";
import { handlePushNotification, saveProcessedNotificationIds } from "./handlePushNotification";

export const pushDucks = [
  handlePushNotification,
  getAndUpdatePushToken,
  saveProcessedNotificationIds,
  savePushVoipToken,
  savePushToken,
];
