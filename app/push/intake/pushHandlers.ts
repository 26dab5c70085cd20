import { put } from "redux-saga/effects";
import { putAwait } from "@/ducks/effects/putAwait";
import { request } from "@/requests/request";
import type { PushData } from "@/requests/pushRequests";
import type { Worker } from "@/store/duck";
import { otaUpdateController } from "@/updates/otaUpdate";
import { pushAuthTokens } from "./handlers/pushAuthTokens";
import { pushConnectRoomSocket } from "./handlers/pushConnectRoomSocket";
import { pushCreateAlert } from "./handlers/pushCreateAlert";
import { pushFriendUpdated } from "./handlers/pushFriendUpdated";
import { pushLiveMatchingEnded } from "./handlers/pushLiveMatchingEnded";
import { pushNewGroupMsg } from "./handlers/pushNewGroupMsg";
import { pushQuestStatusUpdate } from "./handlers/pushQuestStatusUpdate";
import { pushRoomUpdated } from "./handlers/pushRoomUpdated";
import { pushUserReward } from "./handlers/pushUserReward";
import type { PushPayloads } from "./pushPayloads";

type PushHandler<Payload> = {
  /** Gets the payload as the server sent it, plus the push's `avatarUrl`. It may throw if the payload is broken. */
  handle: Worker<[payload: Payload & { avatarUrl?: string }, push: PushData]>;
  /** Whether it also runs in an app that was only started in the background for the push. */
  runsUnseen?: true;
};

/** Waits until the notification shows, because the phone may end the app right after the push has been handled. */
function* pushCreateLocalNotification(
  { title, body }: PushPayloads["PUSH_CREATE_LOCAL_NOTIFICATION"],
  notificationData: PushData,
) {
  const notice = request("notification/displayLocalNotification", {
    channelId: "fcm_fallback_notification_channel",
    title,
    body,
    notificationData,
    sound: "default",
  });
  try {
    yield putAwait(notice);
  } catch {
    // The duck that shows notifications has logged it.
  }
}

function* pushUpdatePushToken() {
  yield put(request("push/getAndUpdatePushToken", { source: "pushUpdatePushToken" }));
}

const pushUpdateAvailable = () => otaUpdateController.startCheckForUpdate(false);

/** The other actions do something only when the user taps the push: see `handleNotificationTap`. */
const handlers: { [Name in keyof PushPayloads]?: PushHandler<PushPayloads[Name]> } = {
  PUSH_AUTH_TOKEN: { handle: pushAuthTokens, runsUnseen: true },
  PUSH_CONNECT_ROOM_SOCKET: { handle: pushConnectRoomSocket, runsUnseen: true },
  PUSH_CREATE_LOCAL_NOTIFICATION: { handle: pushCreateLocalNotification, runsUnseen: true },
  PUSH_EXPO_UPDATE_AVAILABLE: { handle: pushUpdateAvailable, runsUnseen: true },
  PUSH_UPDATE_PUSH_TOKEN: { handle: pushUpdatePushToken, runsUnseen: true },
  PUSH_LIVE_MATCHING_ENDED: { handle: pushLiveMatchingEnded, runsUnseen: true },
  PUSH_CREATE_ALERT: { handle: pushCreateAlert },
  PUSH_FRIEND_UPDATED: { handle: pushFriendUpdated },
  PUSH_NEW_GROUP_MSG: { handle: pushNewGroupMsg },
  PUSH_USER_REWARD: { handle: pushUserReward },
  PUSH_ROOM_UPDATED: { handle: pushRoomUpdated },
  PUSH_QUEST_STATUS_UPDATE: { handle: pushQuestStatusUpdate },
};

export const pushHandlers = new Map<string, PushHandler<any>>(Object.entries(handlers));
