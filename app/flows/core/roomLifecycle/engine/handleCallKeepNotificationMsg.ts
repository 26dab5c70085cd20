/** Reacts to taps on the notification that shows a room as a call. */
import { dispatch, request } from "@/requests/request";
import { closeEndRoomPopUp } from "../endRoomPopUp";
import { navigateTop } from "@/routes/navigationService";
import { logAnything } from "@/logging/logAnything";
import { cancelNotification, type NotificationEvent } from "@/platform/notifications";
import { store } from "@/atoms/atomStore";
import { getState } from "@/store/liveStore";
import { getPeerConnectionManager } from "@/roomEngine/facade/getPeerConnectionManager";
import { callKeepInfoAtom, ringingRoomAtom, stayInRoomAloneAtom } from "@/roomEngine/readModel/callDisplay";
import {
  endForegroundService,
  notificationIdOf,
  showOverLockScreen,
} from "@/roomEngine/callKeep/foregroundService";

export const onUserAcceptedRoom = (uuid: string) =>
  dispatch(request("room/userAnsweredVoiceChat", { uuid, entry: "CALLKEEP" }));

const endRoom = (source: string) =>
  dispatch(request("room/endRoom", { sessionEndedMsg: "USER_ENDED", source }));

export const onUserEndedRoom = (_uuid: string) => endRoom("CALL_KEEP_ON_END");

export const acceptRoom = (callKeepUuid: string, callKeepId: number) => {
  logAnything("INFO", { action: "callKeepModule", msg: "ACCEPT_ROOM", info: { callKeepUuid, callKeepId } });
  onUserAcceptedRoom(callKeepUuid);
};

/** Removes the notification of an earlier call. Its buttons must not end the current room. */
const takeAwayIfOld = (uuid: string): boolean => {
  const info = store.get(callKeepInfoAtom);
  if (!info || info.callKeepUuid === uuid) return false;
  void cancelNotification(notificationIdOf(uuid));
  return true;
};

const stay = () => {
  store.set(stayInRoomAloneAtom);
  closeEndRoomPopUp();
};

const invite = () => {
  const screen = getState().room.type === "MATCHING" ? "INVITE_DISABLED_POP_UP" : "INVITE_FRIENDS_TO_ROOM";
  navigateTop("ROOM", { screen, params: {} });
};

const handleButton = (uuid: string, pressId?: string) => {
  switch (pressId) {
    case "NOTIFICATION_ACTION_ANSWER_VOICE_CHAT":
      onUserAcceptedRoom(uuid);
      break;
    case "NOTIFICATION_ACTION_DECLINE_VOICE_CHAT":
      if (takeAwayIfOld(uuid)) break;
      onUserEndedRoom(uuid);
      // At once. The end of the room does this again, but later.
      endForegroundService(uuid).catch(() => undefined);
      break;
    case "NOTIFICATION_ACTION_INVITE_FRIENDS":
      invite();
      break;
    case "NOTIFICATION_ACTION_LEAVE_ROOM":
      if (takeAwayIfOld(uuid)) break;
      closeEndRoomPopUp();
      endRoom("NOTIFICATION_ACTION_LEAVE_ROOM");
      break;
    case "NOTIFICATION_ACTION_STAY_IN_ROOM":
      stay();
      break;
    case "NOTIFICATION_ACTION_CANCEL_QUICK_MATCH":
      dispatch(request("quickMatch/cancel"));
      break;
    case "NOTIFICATION_ACTION_MUTE":
      getPeerConnectionManager().setMutedSelf(true);
      break;
    case "NOTIFICATION_ACTION_UNMUTE":
      getPeerConnectionManager().setMutedSelf(false);
      break;
  }
};

export const handleCallKeepNotificationMsg = ({ type, notification, pressId }: NotificationEvent): void => {
  const callKeepUuid = notification.data?.callKeepUuid;
  if (!callKeepUuid) return;
  // Android may report this when the call is already over.
  if (type === "delivered" && store.get(ringingRoomAtom) === callKeepUuid) showOverLockScreen();
  if (type === "pressed" && pressId === "NOTIFICATION_ACTION_STAY_IN_ROOM") stay();
  if (type === "buttonPressed") handleButton(callKeepUuid, pressId);
};
