/*
 * Handles the press that started the app, which can come from the push service or from a local
 * notification. Both are asked, independently of each other. Local presses are sorted: calls go to
 * the room engine, room buttons to the duck for buttons, and the rest is treated like a tap on a
 * push.
 */
import { dispatch, request } from "@/requests/request";
import { logAnything } from "@/logging/logAnything";
import { getInitialNotification, type NotificationEvent } from "@/platform/notifications";
import { getInitialPushNotification, type PushMessage } from "@/platform/pushMessaging";
import { handleCallKeepNotificationMsg } from "@/flows/core/roomLifecycle/engine/handleCallKeepNotificationMsg";

const roomActions = [
  "NOTIFICATION_ACTION_INVITE_FRIENDS",
  "NOTIFICATION_ACTION_LEAVE_ROOM",
  "NOTIFICATION_ACTION_STAY_IN_ROOM",
];

const handleTap = (notificationData: Record<string, string> | undefined) => {
  // Without data there is nothing to follow, so nothing is dispatched.
  if (notificationData) dispatch(request("notification/handleNotificationTap", { notificationData }));
};

export const handlePushTap = (message: PushMessage | null) => handleTap(message?.data);

const handleLocalPress = (event: NotificationEvent) => {
  const { notification, pressId = "", launchActivity } = event;
  // Calls come first: their answer button is not among `roomActions` and would otherwise count as
  // a plain tap.
  if (notification.data?.callKeepUuid) handleCallKeepNotificationMsg(event);
  else if (roomActions.includes(pressId))
    dispatch(
      request("notification/handleNotificationActionTap", {
        key: pressId,
        launchActivity,
        notificationId: notification.id,
      }),
    );
  else handleTap(notification.data);
};

/** Handles the press on a push or a local notification that started the app. */
export const handleInitialNotification = async () => {
  // Not awaited, so the local press is handled without waiting for the push service.
  getInitialPushNotification().then(handlePushTap, () => undefined);
  try {
    // Also on iPhones, which report the press before the app has listeners.
    const event = await getInitialNotification();
    if (event) handleLocalPress(event);
  } catch (err) {
    logAnything("UNKNOWN_EVENT", {
      action: "HANDLE_INITIAL_NOTIFICATION",
      msg: "The press on a notification that started the app was not handled",
      err,
    });
  }
};
