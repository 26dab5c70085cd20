import { onForegroundNotificationEvent } from "@/platform/notifications";
import { onPushMessage, onPushTokenRefresh } from "@/platform/pushMessaging";
import { dispatch, request } from "@/requests/request";
import { handleNotificationEvent } from "./handleNotificationEvent";
import { receivePushMessage } from "./receivePushMessage";

/** Hears the push service and the presses on notifications while the app is open. Gives all back at once. */
export const setPushListeners = (): (() => void) => {
  const stops = [
    onPushMessage((message) => receivePushMessage(message, "FOREGROUND")),
    onForegroundNotificationEvent(handleNotificationEvent),
    onPushTokenRefresh(() => dispatch(request("push/getAndUpdatePushToken", { source: "onTokenRefresh" }))),
  ];
  return () => stops.forEach((stop) => stop());
};
