/** Prepares the input of a new room machine. */
import { appTimer } from "@/utils/appTimer";
import { RoomJoinType, type RoomInput } from "../room/roomTypes";
import type { RoomSocket } from "../socket/socketTypes";
import type { RoomEntryEvent, UserRoomContext } from "./userRoomTypes";

/**
 * The order matters for the types: once the two other events are ruled out, only `onIncomingCall`
 * is left, and that is the one with `isForeground`.
 */
const joinTypeOf = (event: RoomEntryEvent): RoomJoinType => {
  if (event.type === "onJoinSoloRoom") return RoomJoinType.SOLO;
  if (event.type === "onJoinRoom") return RoomJoinType.STARTED_OR_JOINED;
  return event.isForeground ? RoomJoinType.INCOMING_CALL_FOREGROUND : RoomJoinType.INCOMING_CALL_BACKGROUND;
};

/**
 * Fields that only some entry events have get a default here: a solo room has `addedByUserId`
 * null, and only `onJoinRoom` can start muted.
 */
export const roomInput = (
  { log, stateLog, webRTCController, notificationHandler }: UserRoomContext,
  event: RoomEntryEvent,
  userRoom: RoomInput["userRoom"],
  roomSocket: RoomSocket,
): RoomInput => ({
  userRoom,
  log,
  stateLog,
  webRTCController,
  notificationHandler,
  roomType: event.roomType,
  roomId: event.roomId,
  iceServers: event.iceServers,
  addedByUserId: "addedByUserId" in event ? event.addedByUserId : null,
  isMuted: event.type === "onJoinRoom" && event.startMuted,
  joinType: joinTypeOf(event),
  joinedAt: new Date(),
  joinedTick: appTimer.getTick(),
  lockStatus: event.lockStatus,
  roomSocket,
  gameInfo: event.gameInfo,
});

/** Used when the real socket could not be made. */
const missingSocket: RoomSocket = {
  connectionStatus: "DISCONNECTED",
  // Does nothing, so a room that was given this socket can still send and disconnect while it
  // ends.
  sendMsg: () => {},
  disconnect: () => {},
};

/** If it returns an error, the room must end at once. */
export const openRoomSocket = (
  { getRoomSocket }: UserRoomContext,
  { type, roomId, roomSocketUrl, iceServers }: RoomEntryEvent,
): { socket: RoomSocket; err?: unknown } => {
  // An incoming call has not been accepted yet, so it passes false as `isAccepted`; both other
  // events pass true. An exception becomes `err`, because the caller still needs a socket to spawn
  // the room with.
  try {
    return { socket: getRoomSocket(roomId, roomSocketUrl, iceServers, type !== "onIncomingCall") };
  } catch (err) {
    return { socket: missingSocket, err };
  }
};
