/** The app's own notifications on the phone, without those of calls, which the room engine shows. */
import { call } from "redux-saga/effects";
import { basicSagaAction } from "@/ducks/basicSagaAction";
import { getAppState } from "@/platform/appState";
import {
  cancelNotification,
  cancelNotifications,
  createChannel,
  displayNotification,
  getDisplayedNotifications,
} from "@/platform/notifications";
import type { NotificationChannelId } from "@/requests/pushRequests";
import type { CompletedAction, Saga } from "@/store/duck";
import { msg, skipTr, staticTr, t } from "@/translation/tr";
import { getDisplayNotificationConfig } from "./getDisplayNotificationConfig";
import {
  findNotificationId,
  getNotificationIdGroup,
  groupSettled,
  inTurnOf,
  type DisplayRequest,
} from "./notificationIds";

/**
 * The two names serve both as the root of the duck and as the type of its COMPLETED action, so
 * they must stay equal to the request names that other code sends.
 */
const DISPLAY = "notification/displayLocalNotification";
const CANCEL = "notification/cancelLocalNotifications";

/** The phone's settings show these names. */
const channelNames: Partial<Record<NotificationChannelId, string>> = {
  voiceRoomUpdates: msg("Voice Room Updates"),
  quickMatchFound: msg("Found Teammate"),
  quickMatchCanceled: msg("Find a Teammate was canceled"),
  quickMatchNotFound: msg("Find a Teammate has ended"),
};

/**
 * A channel without an entry above still gets a name: `fcm_fallback_notification_channel` shows as
 * "Miscellaneous".
 */
const nameChannel = (id: NotificationChannelId) => {
  const name = channelNames[id];
  return name ? staticTr(t(name)) : skipTr("Miscellaneous");
};

const display = async (request: DisplayRequest) => {
  const { channelId: id, sound, backgroundOnly } = request;
  // Checked when the turn of this step comes, not when the request was made, so a notification
  // that had to queue is dropped if the app has been opened meanwhile.
  if (backgroundOnly && getAppState() === "active") return;
  // The channel has to exist first: Android 8 and later show no notification whose channel is
  // missing.
  await createChannel({ id, name: nameChannel(id), importance: "high", sound });
  await displayNotification(await getDisplayNotificationConfig(request));
};

export const displayLocalNotification = basicSagaAction({
  actionRootName: DISPLAY,
  *sagaFunction(request): Saga<CompletedAction> {
    // Waits for its turn and for the display itself, so COMPLETED means that the phone has taken
    // the notification. `pushCreateLocalNotification` relies on this before it lets its push end.
    yield call(inTurnOf, findNotificationId(request), () => display(request));
    return { type: DISPLAY, status: "COMPLETED" };
  },
  options: {
    // Without title and body, which may be a private message.
    describeRequest: ({ channelId, id, notificationData }) => ({ channelId, id, notificationData }),
  },
});

const cancelGroup = async (group: string) => {
  // A notification still on its way to the screen would be missing from the list below and appear
  // after the cancellation. A failed display does not stop this, because `groupSettled` never
  // rejects.
  await groupSettled(group);
  const displayed = await getDisplayedNotifications();
  // For the group "room", the ids "room" and "room:7" match, but "rooms:7" does not.
  const ids = displayed.flatMap(({ id }) => (getNotificationIdGroup(id) === group ? id : []));
  if (ids.length > 0) await cancelNotifications(ids);
};

export const cancelLocalNotifications = basicSagaAction({
  actionRootName: CANCEL,
  *sagaFunction(request): Saga<CompletedAction> {
    // Takes its turn in the same queue as `display`, so a cancellation requested after a display
    // of this id also runs after it.
    if ("id" in request) yield call(inTurnOf, request.id, () => cancelNotification(request.id));
    else yield call(cancelGroup, request.group);
    return { type: CANCEL, status: "COMPLETED" };
  },
});
