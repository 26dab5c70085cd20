/** Reacts to changes of the links between roommates. */
import { put, select } from "redux-saga/effects";
import { basicSagaAction } from "@/ducks/basicSagaAction";
import { request } from "@/requests/request";
import { getPeerConnectionManager } from "@/roomEngine/facade/getPeerConnectionManager";
import type { CompletedAction, Saga } from "@/store/duck";
import type { State } from "@/store/initialState";
import { staticTr, t } from "@/translation/tr";
import { getIsRoomSocketAvailable, getRoomSocket } from "../roomSocket";

const CONNECTED = "room/peerConnectionConnected";
const DISCONNECTED = "room/peerConnectionDisconnected";
const UNEXPECTED = "room/handleUnexpectedDisconnection";

/**
 * Records a new link and announces the roommate, unless the name is missing, the call is
 * unanswered or the roommate was here before the user. The saga reads the list of silent ids and
 * the reducer shortens it afterwards, so a listed roommate is passed over once and announced at
 * the next connection.
 */
export const peerConnectionConnected = basicSagaAction({
  actionRootName: CONNECTED,
  *sagaFunction({
    roommateId,
    connectionId,
    displayName,
    isReconnecting,
  }): Saga<CompletedAction & { roommateId: number }> {
    const { appState, room }: State = yield select();
    yield put(
      request("CREATE_ROOM_CONNECTION_USER_EVENT", {
        name: "PEER_CONNECTION_CONNECTED",
        msg: "PEER_CONNECTION_CONNECTED",
        connectionId,
        clientOccurredAt: new Date(),
        info: { appState, roommateId },
      }),
    );
    const wasHere = room.skipJoinedNotificationRoommateIds?.includes(roommateId);
    if (displayName && !wasHere && !getPeerConnectionManager().isIncomingCall())
      yield put(
        request("notification/displayLocalNotification", {
          channelId: "voiceRoomUpdates",
          id: "PUSH_VOICE_ROOM_UPDATES",
          sound: "default",
          backgroundOnly: true,
          title: isReconnecting
            ? staticTr(t("{displayName} reconnected ✨", { displayName }))
            : staticTr(t("{displayName} joined the room 😎", { displayName })),
        }),
      );
    // The reducer below sees only this action, so the id has to travel with it.
    return { type: CONNECTED, status: "COMPLETED", roommateId };
  },
  reducer: {
    // With [101, 102] and roommate 101, [102] remains. A list that is still null must stay null
    // and not become empty, because `processRoomStateChanged` fills it only while it is null.
    COMPLETED: ({ room }, { roommateId }) => {
      room.skipJoinedNotificationRoommateIds =
        room.skipJoinedNotificationRoommateIds?.filter((id) => id !== roommateId) ?? null;
    },
  },
});

/** The engine reports a broken link. */
export const peerConnectionDisconnected = basicSagaAction({
  actionRootName: DISCONNECTED,
  *sagaFunction({ roommateId, connectionId, eventType }): Saga<CompletedAction> {
    // Taken before the first effect, so that the record has the time of the report.
    const clientOccurredAt = new Date();
    const { appState, room }: State = yield select();
    // Read before the repair is requested, because the repair closes the link. If the engine does
    // not know the roommate, the link counts as neither ended nor old.
    const info = getPeerConnectionManager().getPeerConnectionInfo(roommateId);
    const hasEnded = info?.connectionStatus === "PEER_ENDED";
    // A link that was already replaced may still report its end.
    const isOld = info?.connectionInfo != null && info.connectionInfo.connectionId !== connectionId;

    // Only a current link that broke by surprise is repaired. A repair for an old one would close
    // its working successor.
    if (!room.isSelfEnding && !hasEnded && !isOld)
      yield put(request(UNEXPECTED, { connectionId, roommateId }));

    // The first case that applies wins, so the order matters. If link 10 reports FAILED while 11
    // is in use, the message is "OLD_CONNECTION_FAILED", but once the user is leaving it is
    // "USER_ENDING_FAILED".
    const reason =
      (!room.id && "NOT_IN_ROOM") ||
      (room.isSelfEnding && "USER_ENDING") ||
      (!connectionId && "CONNECTION_ID_IS_NULL") ||
      (hasEnded && "PEER_ENDED") ||
      (isOld && "OLD_CONNECTION") ||
      "CURRENT_CONNECTION";
    yield put(
      request("CREATE_ROOM_CONNECTION_USER_EVENT", {
        name: "PEER_CONNECTION_DISCONNECTED",
        msg: `${reason}_${eventType}`,
        connectionId,
        clientOccurredAt,
        info: { appState },
      }),
    );
    return { type: DISCONNECTED, status: "COMPLETED" };
  },
});

/** Closes a broken link here and asks the server for a new one. */
export const handleUnexpectedDisconnection = basicSagaAction({
  actionRootName: UNEXPECTED,
  *sagaFunction({ connectionId, roommateId }): Saga<CompletedAction> {
    const { room }: State = yield select();
    // Without all three ids the saga fails here, before a link is closed or the server is told.
    if (!connectionId) throw { msg: "NO_CONNECTION_ID_AVAILABLE" };
    if (!roommateId) throw { msg: "NO_ROOMMATE_ID_AVAILABLE" };
    if (!room.id) throw { msg: "NO_ROOM_ID_AVAILABLE" };
    // The link is closed first, and only then is the server asked. "RECONNECTING" keeps this apart
    // from "PEER_ENDED", which would make later reports count as the end of the roommate's stay.
    yield getPeerConnectionManager().closePeerConnection(room.id, roommateId, "RECONNECTING");
    try {
      if (getIsRoomSocketAvailable())
        getRoomSocket().sendMsg({ action: "P2P_UNEXPECTED_DISCONNECTION", connectionId });
    } catch {
      // The room server is disconnected, too. All links are renewed when the phone reconnects.
    }
    return { type: UNEXPECTED, status: "COMPLETED" };
  },
});
