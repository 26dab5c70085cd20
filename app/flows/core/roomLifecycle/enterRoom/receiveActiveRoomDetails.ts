/*
 * Stores a room that is about to be entered and hands it to the engine. STARTED writes the room's
 * data and marks its id as processed, then the saga settles a pending goodbye and waits for
 * startRoom. The engine enters alone, joins the others or lets the call ring, depending on the
 * roommates and isAccepted. If that throws, ERROR removes the mark again.
 */
import { call } from "redux-saga/effects";
import { basicSagaAction } from "@/ducks/basicSagaAction";
import type { RoomRequests } from "@/requests/roomRequests";
import { getPeerConnectionManager } from "@/roomEngine/facade/getPeerConnectionManager";
import { screenEventEmitter } from "@/routes/navigationService";
import type { CompletedAction, Saga } from "@/store/duck";
import { getUnheardRoomId, takeGoodbyeBack } from "../leaveRoom/updateUserLeaveRoom";

const actionRootName = "room/receiveActiveRoomDetails";
type Request = RoomRequests[typeof actionRootName];

/**
 * Needs both ids: a gameId without a gameVersionId counts as no game.
 */
const readGame = ({ gameId, gameVersionId, gameStatus }: Request["room"]) =>
  gameId && gameVersionId
    ? {
        gameId,
        gameStatus,
        gameVersion: gameVersionId,
        landscape: false,
        playerId: null,
        gameSessionId: null,
      }
    : null;

const startRoom = async ({ room, roommates, isAccepted }: Request) => {
  const engine = getPeerConnectionManager();
  const { id: roomId, socketUrl: roomSocketUrl, iceServers, callKeepId, callKeepUuid } = room;
  const entry = {
    roomId,
    roomSocketUrl,
    iceServers,
    gameInfo: readGame(room),
    callKeepInfo: { callKeepId, callKeepUuid },
  };
  // Comes before the isAccepted check, so an empty room is entered directly and never rings, as
  // there is nobody who could be calling.
  if (roommates.isEmpty()) return engine.joinRoomSolo(entry);

  const { addedByUserId, lockStatus, type: roomType, startMuted } = room;
  const company = {
    addedByUserId,
    lockStatus,
    roommates: roommates.values().map(({ info, playerId, isOutgoingCall }) => ({
      roomId,
      roommateId: info.roommateId,
      avatar: info.avatar,
      displayName: info.displayName,
      playerId,
      ringType: isOutgoingCall ? ("OUTGOING" as const) : ("NONE" as const),
    })),
  };
  // For example, a join sent by handleCreateRoomResult has isAccepted true and enters at once.
  // Without it the same roommates lead to an incoming call, which gets neither roomType nor
  // startMuted.
  if (isAccepted) return engine.joinRoom({ ...entry, ...company, roomType, startMuted });
  return engine.handleIncomingCall({ ...entry, ...company });
};

/** The last step of every way into a room: stores the room, and lets the engine enter it or ring. */
export const receiveActiveRoomDetails = basicSagaAction({
  actionRootName,
  *sagaFunction(request): Saga<CompletedAction & Record<string, unknown>> {
    screenEventEmitter.emit("IN_QUEUE", { action: "DISMISS" });
    // A leave request for this very room that the server has not confirmed could take the user out
    // again after entering. One for a different room is left alone, hence the comparison of ids.
    if (getUnheardRoomId() === request.room.id) takeGoodbyeBack();
    // The call effect waits for the promise, so COMPLETED follows only when the engine has
    // finished, and a rejection turns into ERROR.
    yield call(startRoom, request);
    const { room, roommates } = request;
    return {
      type: actionRootName,
      status: "COMPLETED",
      roommates,
      roomType: room.type,
      roomCreatedAt: room.createdAt,
      roomId: room.id,
    };
  },
  reducer: {
    STARTED: (state, { room, roommates }) => {
      const { id, type, clientProtocolVersion, sdkProtocolVersion } = room;
      const { maxRoommateCount, addedByUserId, addedUsingGroup, shareLink } = room;
      Object.assign(state.room, { id, type, clientProtocolVersion, sdkProtocolVersion });
      Object.assign(state.room, { maxRoommateCount, addedByUserId, addedUsingGroup, shareLink });
      // In an empty room, everybody who comes is announced.
      if (roommates.isEmpty()) state.room.skipJoinedNotificationRoommateIds = [];
      // The result has to be assigned, as in the ERROR case, because the collection's add returns
      // the one to keep.
      state.alreadyProcessedRooms = state.alreadyProcessedRooms.add(id);
    },
    // Undoes only the mark; the other room fields written by STARTED stay as they are.
    ERROR: (state, { room }) => {
      // So that the friend can call again.
      state.alreadyProcessedRooms = state.alreadyProcessedRooms.delete(room.id);
    },
  },
});
