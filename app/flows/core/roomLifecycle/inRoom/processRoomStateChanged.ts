import { all, call, put, select } from "redux-saga/effects";
import { basicSagaAction } from "@/ducks/basicSagaAction";
import { request } from "@/requests/request";
import type { RoommateState, RoomState } from "@/requests/roomRequests";
import { getPeerConnectionManager } from "@/roomEngine/facade/getPeerConnectionManager";
import type { CompletedAction, Saga } from "@/store/duck";
import type { State } from "@/store/initialState";

const actionRootName = "room/processRoomStateChanged";

type Completed = CompletedAction & { socketMsg: RoomState };

const readIds = (roommates: Record<string, RoommateState>) => Object.keys(roommates).map(Number);

/** Brings one link in step with the server's; a higher id means a newer link. */
const followRoommate = async (
  roomId: number,
  userId: number,
  roommateId: number,
  roommate: RoommateState,
) => {
  const engine = getPeerConnectionManager();
  const { connection, socketStatus, playerId, displayName, avatar, source } = roommate;
  const info = engine.getPeerConnectionInfo(roommateId);
  const localId = info?.connectionInfo?.connectionId;
  const incomingId = connection?.connectionId;
  const isStale = localId !== undefined && incomingId !== undefined && incomingId < localId;
  const isNewer = incomingId !== undefined && (localId === undefined || incomingId > localId);

  if (info && !info.done && info.playerId !== playerId) engine.updatePlayerId(roomId, roommateId, playerId);

  if (isStale)
    throw {
      msg: "Socket msg with stale connection ID",
      localConnectionId: localId,
      incomingConnectionId: incomingId,
    };
  if (socketStatus === "ENDED") {
    if (info && info.connectionStatus !== "PEER_ENDED")
      await engine.closePeerConnection(roomId, roommateId, "PEER_ENDED");
    return;
  }
  if (!isNewer) return;
  if (engine.hasPeerConnection(roomId, roommateId))
    await engine.closePeerConnection(roomId, roommateId, "RECONNECTING");
  if (socketStatus !== "CONNECTED") return;
  const connectionInfo = { connectionId: incomingId, isLeader: connection?.leaderUserId === userId };
  engine.createPeerConnection({
    roomId,
    roommateId,
    connectionInfo,
    displayName,
    avatar,
    playerId,
    source,
  });
};

/** What the room server says of the room: who is there, and over which link to reach them. */
export const processRoomStateChanged = basicSagaAction({
  actionRootName,
  *sagaFunction({ socketMsg }): Saga<Completed> {
    const { appUser, room }: State = yield select();
    const { sessionEndedMsg, roommates = {} } = socketMsg;
    if (room.id && sessionEndedMsg) {
      const source = "PROCESS_ROOM_STATE_CHANGED_SESSION_ENDED_MSG";
      yield put(request("room/endRoom", { sessionEndedMsg, source }));
    } else if (room.id) {
      const failures: unknown[] = [];
      const follow = (roommateId: number) =>
        followRoommate(room.id!, appUser.id!, roommateId, roommates[roommateId]!).catch((err: unknown) =>
          failures.push(err),
        );
      // Side by side: nobody waits for a roommate whose link does not close.
      yield all(readIds(roommates).map((roommateId) => call(follow, roommateId)));
      if (failures.length) throw failures[0];
    }
    return { type: actionRootName, status: "COMPLETED", socketMsg };
  },
  reducer: {
    STARTED: ({ room }, { socketMsg: { roommates } }) => {
      // Who was here first is not announced.
      if (roommates)
        room.skipJoinedNotificationRoommateIds ??= readIds(roommates).filter(
          (id) => roommates[id]!.socketStatus !== "ENDED",
        );
    },
    COMPLETED: ({ room }, { socketMsg }) => {
      room.hasNewerGamePersistEntry = socketMsg.hasNewerGamePersistEntry ?? false;
    },
  },
  options: {},
});
