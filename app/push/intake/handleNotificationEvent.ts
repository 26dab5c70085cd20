import { platform } from "@/platform/platform";
import type { NotificationEvent } from "@/platform/notifications";
import { handleCallKeepNotificationMsg } from "@/flows/core/roomLifecycle/engine/handleCallKeepNotificationMsg";

/** What happens to a notification, whether the app is open or not. So far only those of calls are heard. */
export const handleNotificationEvent = (event: NotificationEvent): void => {
  if (platform.OS === "android" && event.notification.data?.callKeepUuid)
    handleCallKeepNotificationMsg(event);
};
