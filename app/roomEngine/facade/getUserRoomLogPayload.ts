/** Describes the engine's state for a log record. Never log the snapshots themselves: they hold secrets. */
import type { RoomActor } from "../userRoom/userRoomTypes";
import { getUserRoomSnapshot } from "./userRoomEvents";

/**
 * The event can be anything, so its shape is tested first. Null needs its own test because its
 * `typeof` is "object". Text is not converted: a roomId of "7" gives undefined.
 */
const numericRoomIdOf = (event: unknown): number | undefined => {
  if (typeof event !== "object" || event === null || !("roomId" in event)) return undefined;
  return typeof event.roomId === "number" ? event.roomId : undefined;
};

const roommateContextOf = (room: ReturnType<RoomActor["getSnapshot"]> | undefined, roommateId?: number) => {
  const roommate = roommateId === undefined ? undefined : room?.context.roommates[roommateId]?.getSnapshot();
  if (!roommate) return undefined;
  // The connection and its info are taken out of the context here, so that only three state values
  // of the one and `isLeader` of the other reach the record.
  const { connection, connectionInfo, ...context } = roommate.context;
  // Fields are picked by name, so a new field in the roommate's context stays out of the logs
  // until it is added here.
  const { shouldStartMuted, displayName, reconnectingAttempts, playerId } = context;
  const { localOfferId, remoteOfferId, ringType } = context;
  return {
    shouldStartMuted,
    displayName,
    isLeader: connectionInfo?.isLeader,
    reconnectingAttempts,
    playerId,
    localOfferId,
    remoteOfferId,
    ringType,
    connectionState: connection?.getConnectionState(),
    signalingState: connection?.getSignalingState(),
    iceConnectionState: connection?.getIceConnectionState(),
  };
};

/**
 * The two fallback texts keep a missing room apart from a room that lacks this roommate.
 */
const roommateStateOf = (room: ReturnType<RoomActor["getSnapshot"]> | undefined, roommateId: number) => {
  if (!room) return "NO_ROOM_ACTOR";
  return room.context.roommates[roommateId]?.getSnapshot().value ?? "NO_ROOMMATE_ACTOR";
};

export const getUserRoomLogPayload = (roommateId?: number, roomId?: number, event?: unknown) => {
  const userRoomState = getUserRoomSnapshot();
  const roomState = userRoomState.context.roomActor?.getSnapshot();
  const callKeepState = userRoomState.context.callKeepActor?.getSnapshot();
  // The empty object lets the destructuring work without a room; the three values are then
  // undefined.
  const { roomType, isMuted, joinType } = roomState?.context ?? {};
  // The snapshot of an ended room can still be read, but its id must not pass for the current one.
  const liveRoomId = roomState?.status === "active" ? roomState.context.roomId : undefined;
  const roommate = roommateContextOf(roomState, roommateId);

  const call = callKeepState?.context;
  const callKeep = call && {
    callKeepInfo: call.callKeepInfo,
    callKeepDisplayName: call.callKeepDisplayName,
    inSoloRoom: call.inSoloRoom,
    stayInRoomAlone: call.stayInRoomAlone,
    startTimerAt: call.startTimerAt,
    startEndRoomTimerAt: call.startEndRoomTimerAt,
  };

  // The snapshots are for the caller to reduce further, while `context` is already picked for
  // logging. For the room id, the argument wins, then the live room, then the event: with no
  // argument, room 7 live and an event for room 8, the record says 7.
  return {
    userRoomState,
    roomState,
    callKeepState,
    ...(roommateId !== undefined && { roommateState: roommateStateOf(roomState, roommateId) }),
    context: {
      roomType,
      ...(roommateId !== undefined && roomState && { room: { isMuted, roomType, joinType } }),
      ...(roommate && { roommate }),
      ...(callKeep && { callKeep }),
    },
    roomId: roomId ?? liveRoomId ?? numericRoomIdOf(event),
  };
};
