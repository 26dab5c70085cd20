/*
 * Turns a Firebase message into a request to handle the push and dispatches it. The caller says
 * whether the app is in the foreground, since the message itself is not asked for that.
 */
import { platform } from "@/platform/platform";
import type { PushMessage } from "@/platform/pushMessaging";
import { dispatch, request } from "@/requests/request";

/** Android may lower the priority of a push and deliver it late. */
export const isPriorityDowngraded = ({ originalPriority, priority }: PushMessage) =>
  platform.OS === "android" && originalPriority !== priority;

export const receivePushMessage = (message: PushMessage, appState: "FOREGROUND" | "BACKGROUND") =>
  dispatch(
    request("HANDLE_PUSH_NOTIFICATION", {
      notification: message.data,
      appState,
      channel: "FIREBASE",
      priorityDowngraded: isPriorityDowngraded(message),
    }),
  );
