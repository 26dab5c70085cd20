/*
 * Routes a notification event to the code that answers it, by platform, event type and data, and
 * ignores events that match no branch.
 */
import { handleCallKeepNotificationMsg } from "@/flows/core/roomLifecycle/engine/handleCallKeepNotificationMsg";
import type { NotificationEvent } from "@/platform/notifications";
import { platform } from "@/platform/platform";
import { dispatch, request } from "@/requests/request";

/** Handles what the user does with a notification, whether the app is open or not. */
export const handleNotificationEvent = (event: NotificationEvent): void => {
  const { type, notification, pressId, launchActivity } = event;
  const { data: notificationData, id: notificationId } = notification;
  // On Android a notification with a callKeepUuid goes to the call code whatever the event type,
  // so its taps and buttons do not become the requests below.
  if (platform.OS === "android" && notificationData?.callKeepUuid) handleCallKeepNotificationMsg(event);
  else if (type === "pressed" && notificationData)
    dispatch(request("notification/handleNotificationTap", { notificationData }));
  else if (type === "buttonPressed" && pressId)
    dispatch(
      request("notification/handleNotificationActionTap", { key: pressId, launchActivity, notificationId }),
    );
};
