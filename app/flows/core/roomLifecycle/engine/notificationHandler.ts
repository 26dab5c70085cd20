/** Turns events of the room engine into sounds, alerts, notifications and requests. */
import type { Avatar } from "@/referenceData/avatar";
import { dispatch, request } from "@/requests/request";
import { alertErr, createAlert } from "@/alerts/createAlert";
import type { AlertMode } from "@/alerts/alertsAtom";
import { navigate } from "@/routes/navigationService";
import { getAppState } from "@/platform/appState";
import { store } from "@/atoms/atomStore";
import type { State } from "@/store/initialState";
import { getState, watchedState } from "@/store/liveStore";
import { staticTr, t } from "@/translation/tr";
import type { NotificationHandler } from "@/roomEngine/dependencies/notificationHandler";
import { getUserRoomSnapshot } from "@/roomEngine/facade/userRoomEvents";
import { pendingRoomLockStatusAtom } from "@/roomEngine/readModel/room";
import { roomSounds } from "@/roomEngine/audio/roomSounds";
import { waitUntil } from "@/utils/waitUntil";
import { nameRoommate } from "../nameRoommate";

/** An alert while the app is open, otherwise a notification of the phone. */
const tellAboutRoommate = (text: string, mode: AlertMode, avatar?: Avatar) => {
  // One of two ways is taken, never both. The alert carries the mode and the avatar, while the
  // phone's notification carries the text alone.
  if (getAppState() === "active") {
    createAlert({ body: text, mode, avatar });
    return;
  }
  // Joining, reconnecting and leaving share this id and channel, so nothing but the title tells
  // these events apart.
  dispatch(
    request("notification/displayLocalNotification", {
      channelId: "voiceRoomUpdates",
      title: text,
      sound: "default",
      id: "PUSH_VOICE_ROOM_UPDATES",
      backgroundOnly: true,
    }),
  );
};

/**
 * An empty navigation list counts as closed. A room's screen that lies beneath other screens still
 * counts as open, because the whole list is searched.
 */
const isRoomClosed = ({ navigation }: State) => !navigation.some(({ name }) => name === "ROOM");

/**
 * Takes whether somebody else is in the room, not whether the user is alone: true when a roommate
 * joins, false when the last one has left.
 */
const updateAloneInRoom = (hasRoommates: boolean) =>
  dispatch(request("room/handleAloneInRoom", { hasRoommates }));

/**
 * Serves both roommates who were in the room and those who left before they accepted. With nobody
 * left there is no one to reconnect to, so the loop has to end here as well.
 */
const handleRoommateLeft: NotificationHandler["handleRoommateLeft"] = (_roomType, hasRoommates) => {
  // Other roommates are still there, so nothing changes.
  if (hasRoommates) return;
  roomSounds.stopReconnectingLoop();
  updateAloneInRoom(false);
};

/** When this event comes, the room's machine still holds the task that has failed. */
const hasMicrophoneFailed = () => {
  // A missing room or a missing task gives undefined, which is not "error". So the microphone is
  // only blamed if its task is there and has failed.
  const room = getUserRoomSnapshot().context.roomActor?.getSnapshot();
  return room?.children.prepareDeviceAudio?.getSnapshot().status === "error";
};

export const notificationHandler: NotificationHandler = {
  notifyRoommateConnecting: (_roommateId, name, avatar) => {
    const displayName = nameRoommate(name);
    roomSounds.joined();
    tellAboutRoommate(staticTr(t("{displayName} is joining", { displayName })), "DEFAULT", avatar);
  },
  // Ends the loop that handleRoomSocketDisconnected may have started. The name goes on as it came,
  // without nameRoommate, because no text is shown here.
  notifyRoommateConnected: (roommateId, connectionId, displayName, isReconnecting) => {
    roomSounds.stopReconnectingLoop();
    const type = "room/peerConnectionConnected";
    dispatch(request(type, { roommateId, connectionId, displayName, isReconnecting }));
  },
  notifyRoommateReconnecting: (_roommateId, name, avatar) => {
    const displayName = nameRoommate(name);
    roomSounds.reconnecting();
    tellAboutRoommate(staticTr(t("{displayName} is reconnecting 🔄", { displayName })), "ERR", avatar);
  },
  notifyRoommateLeft: (_roommateId, name, avatar) => {
    const displayName = nameRoommate(name);
    roomSounds.left();
    tellAboutRoommate(staticTr(t("{displayName} left the room", { displayName })), "DEFAULT", avatar);
  },
  notifyRoommateOfferSent: (roommateId, connectionId) =>
    dispatch(
      request("CREATE_ROOM_CONNECTION_USER_EVENT", {
        name: "WENDLE_MAKE_OUTGOING_CALL",
        msg: "SUCCESS",
        connectionId,
        clientOccurredAt: new Date(),
        info: { appState: getState().appState, roommateId },
      }),
    ),
  // Makes no connection itself: it reports the present one as FAILED and leaves the rest to
  // whoever handles that request.
  requestNewConnection: (roommateId, connectionId) => {
    const type = "room/peerConnectionDisconnected";
    dispatch(request(type, { roommateId, connectionId, eventType: "FAILED" }));
  },

  handleRoommateJoined: () => updateAloneInRoom(true),
  handleRoommateLeft,
  handleRoommateLeftBeforeAccept: handleRoommateLeft,

  handleRoomEnded: roomSounds.stopReconnectingLoop,
  handleUnexpectedRoomEnded: () => {
    // Must come before the check below, since the loop has to end whatever the reason for the end
    // of the room was.
    roomSounds.stopReconnectingLoop();
    // Other failures get no alert from here. While isSelfEnding is set, the room is already being
    // ended, and going on would cause a second alert and a second room/endRoom.
    if (!hasMicrophoneFailed() || getState().room.isSelfEnding) return;
    // The request that opened the room has long succeeded, so its error alert does not cover this.
    alertErr(staticTr(t("Unable to start voice chat.")));
    const source = "MICROPHONE_FAILED";
    dispatch(request("room/endRoom", { sessionEndedMsg: "UNEXPECTED", source }));
  },
  handleRoomSocketDisconnected: (hadLinks) => {
    // Without links there was nobody to lose, so the loop stays silent. It stops when a roommate
    // is connected, when the last one leaves or when the room ends.
    if (hadLinks) roomSounds.startReconnectingLoop();
  },

  handleLockStatusChange: (_roomId, lockStatus, updatedBy) => {
    // Stored before the check of updatedBy, so the status is kept even if nobody is named as the
    // one who changed it. Only the alert needs a name.
    store.set(pendingRoomLockStatusAtom, lockStatus);
    if (!updatedBy) return;
    const { avatar } = updatedBy;
    const displayName = nameRoommate(updatedBy.displayName);
    // Any status other than LOCKED is announced as unlocked.
    const body =
      lockStatus === "LOCKED"
        ? t("{0} locked the room 🔐 Only invited friends can join.", { 0: displayName })
        : t("{0} unlocked the room 🔓 Friends can join any time.", { 0: displayName });
    createAlert({ body: staticTr(body), mode: "SUCCESS", avatar });
  },
  handleGameChanged: ({ gameId, gameLastUpdatedByUserId }) =>
    dispatch(request("room/gameChanged", { gameId, gameLastUpdatedByUserId })),
  handleGameRestarted: ({ isNewGameVersion, restartedByRoommate }) => {
    const tell = (body: string) =>
      createAlert({ body: staticTr(body), mode: "SUCCESS", avatar: restartedByRoommate?.avatar });
    // Somebody's restart is announced with or without a new version. Without a roommate only a new
    // version is worth an alert, so a plain restart then passes in silence.
    if (restartedByRoommate) {
      const values = { userName: nameRoommate(restartedByRoommate.displayName) };
      if (isNewGameVersion) tell(t("{userName} updated the game to latest version!", values));
      else tell(t("{userName} restarted the game.", values));
    } else if (isNewGameVersion) tell(t("Game was updated to latest version!"));
  },

  handleFeedbackNeeded: ({ roomEndedAt, ...roommate }) => {
    // The date travels as ISO text, so that the parameters of the route are plain data. The other
    // fields go on unchanged.
    const feedbackInfo = { ...roommate, roomEndedAt: roomEndedAt.toISOString() };
    // While the room's screen is open, the feedback screen cannot be opened below it.
    void waitUntil(watchedState, isRoomClosed).then(() => navigate("BASIC_FEEDBACK", { feedbackInfo }));
  },
};
