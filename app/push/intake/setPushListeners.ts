import { onForegroundNotificationEvent } from "@/platform/notifications";
import { onPushMessage, onPushTokenRefresh } from "@/platform/pushMessaging";
import { dispatch, request } from "@/requests/request";
import { handleNotificationEvent } from "./handleNotificationEvent";
import { receivePushMessage } from "./receivePushMessage";

/** Listens to the push service and to presses on notifications while the app is open. Returns how to stop. */
export const setPushListeners = (): (() => void) => {
  const stops = [
    onPushMessage((message) => receivePushMessage(message, "FOREGROUND")),
    onForegroundNotificationEvent(handleNotificationEvent),
    onPushTokenRefresh(() => dispatch(request("push/getAndUpdatePushToken", { source: "onTokenRefresh" }))),
  ];
  return () => stops.forEach((stop) => stop());
};
