/*
 * Describes what goes into the user-room machine, what it keeps and which events it accepts. The
 * input becomes the first context, to which the machine adds its two child actors. An entry event
 * carries all that is needed to spawn a room; later events are passed to that room, to call keep
 * or to both, and reports from the room come back as events of the same union. The imports are
 * types only, so they add no circular import at run time.
 */
import type { ActorRefFrom } from "xstate";
import type { CallKeepController, CallKeepMessages } from "../callKeep/callKeepTypes";
import type { callKeepMachine } from "../callKeep/callKeepMachine";
import type { MachineLog, StateLog } from "../dependencies/machineLog";
import type { NotificationHandler } from "../dependencies/notificationHandler";
import type { CallKeepInfo, GameInfo, LockStatus, RoomType } from "../dependencies/roomTypes";
import type { WebRTCController } from "../dependencies/webRTCController";
import type { roomMachine } from "../room/roomMachine";
import type { AddedRoommate, RoomEvent, RoomReport } from "../room/roomTypes";
import type { RoomSocket } from "../socket/socketTypes";

type CallKeepActor = ActorRefFrom<typeof callKeepMachine>;
/**
 * Derived from the machine, so `send` and `getSnapshot` stay typed when the room machine changes.
 */
export type RoomActor = ActorRefFrom<typeof roomMachine>;

/** Makes the room's socket and connects it. */
export type CreateRoomSocket = (
  roomId: number,
  roomSocketUrl: string,
  iceServers: RTCIceServer[],
  isAccepted: boolean,
) => RoomSocket;

/**
 * The services that the phone provides. Tests can replace them all with `createFakeDependencies`.
 */
export type UserRoomInput = {
  webRTCController: WebRTCController;
  notificationHandler: NotificationHandler;
  log: MachineLog;
  stateLog: StateLog;
  getRoomSocket: CreateRoomSocket;
  callKeepMessages: CallKeepMessages;
  callKeepController: CallKeepController;
};

/**
 * Both actors are optional because the machine starts without them.
 */
export type UserRoomContext = UserRoomInput & {
  callKeepActor?: CallKeepActor;
  /** The latest room. It stays here after its end, until the next one replaces it. */
  roomActor?: RoomActor;
};

/**
 * What the three ways into a room have in common.
 */
type RoomEntry = {
  roomId: number;
  roomType: RoomType;
  iceServers: RTCIceServer[];
  lockStatus: LockStatus;
  /** Holds the room's token, so it is a secret. */
  roomSocketUrl: string;
  gameInfo: GameInfo | null;
  callKeepInfo: CallKeepInfo;
};

/**
 * The people in a room that is not solo. `onJoinSoloRoom` lacks both fields, so code must test
 * with `in` before it reads them from a `RoomEntryEvent`.
 */
type Company = { addedByUserId: number | null; roommates: AddedRoommate[] };

/**
 * `type` tells the members apart. Only after a check of it may code read `startMuted` or
 * `isForeground`, as `roomInput` and `joinTypeOf` do.
 */
export type RoomEntryEvent =
  | ({ type: "onJoinRoom"; startMuted: boolean } & RoomEntry & Company)
  | ({ type: "onJoinSoloRoom" } & RoomEntry)
  | ({ type: "onIncomingCall"; isForeground: boolean } & RoomEntry & Company);

/** Events that are passed on to the current room. */
type ForwardedRoomEvent = Extract<
  RoomEvent,
  {
    /**
     * `Extract` ignores a name that `RoomEvent` does not have, so a misspelling here gives no
     * error; the event is simply absent from the union.
     */
    type:
      | "onAcceptedJoinRoomRequest"
      | "onGameUpdated"
      | "onLeaveRoom"
      | "onLockStatusChange"
      | "onReconnecting"
      | "onRejectedJoinRoomRequest"
      | "onRoomSocketConnected"
      | "onRoomSocketReconnecting"
      | "onRoommateAdded"
      | "onRoommateLeave"
      | "onRoommatePlayerIdUpdate"
      | "onRoommateReadyToConnect"
      | "onRoommateSetMute"
      | "onSetMute"
      | "onSignalingDataReceived"
      | "onUnexpectedRoomEnd";
  }
>;

/**
 * An event type added here is logged as unhandled until the machine has a handler for it.
 */
export type UserRoomEvent =
  | ForwardedRoomEvent
  | RoomEntryEvent
  | RoomReport
  | { type: "onEnteringRoom" }
  | { type: "onMatchingRequested" }
  | { type: "onStartWaitingForMatch"; callKeepInfo: CallKeepInfo }
  | { type: "onMatchNotFound" }
  | { type: "onMatchingError" }
  | { type: "onCancelMatching" }
  | { type: "onDoStayAloneInRoom" }
  | { type: "onAppStateChange"; nextAppState: string };
