import { onForegroundNotificationEvent } from "@/platform/notifications";
import { handleNotificationEvent } from "./handleNotificationEvent";

/** Hears presses on notifications while the app is open. Pushes are not handled yet. */
export const setPushListeners = (): (() => void) => onForegroundNotificationEvent(handleNotificationEvent);
