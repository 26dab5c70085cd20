import { getAndUpdatePushToken, savePushToken, savePushVoipToken } from "@/push/device/pushTokenDucks";
import type { Duck } from "@/store/duck";
import { handlePushNotification, saveProcessedNotificationIds } from "./handlePushNotification";

export const pushDucks: Duck[] = [
  handlePushNotification,
  getAndUpdatePushToken,
  saveProcessedNotificationIds,
  savePushVoipToken,
  savePushToken,
];
