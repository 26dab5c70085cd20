/*
 * Declares what a voice room is started with, what it keeps while it runs, which events it takes
 * and what it tells its parent. The context is the whole input plus three records keyed by a
 * number, so the values given at the start stay readable throughout. Whatever a roommate's machine
 * reports arrives in the same event union as everything else. Reports go the other way, from the
 * room to `userRoom`.
 */
import type { ActorRef, Snapshot } from "xstate";
import type { Avatar } from "@/referenceData/avatar";
import type { MachineLog, StateLog } from "../dependencies/machineLog";
import type { FeedbackRequest, NotificationHandler } from "../dependencies/notificationHandler";
import type { ConnectionInfo, GameInfo, LockStatus, RoomType } from "../dependencies/roomTypes";
import type { Monitor } from "../dependencies/startMonitor";
import type { WebRTCController } from "../dependencies/webRTCController";
import type { RoommateActor } from "../roommate/connectionStatus";
import type { RingType, RoommateReport } from "../roommate/roommateTypes";
import type { SignalingData } from "../roommate/signaling";
import type { RoomSocket } from "../socket/socketTypes";

/** How the user entered the room. */
export enum RoomJoinType {
  /**
   * The members are numbered from 0, so `SOLO` is falsy: compare a join type with a member and do
   * not test it for truth.
   */
  SOLO,
  /**
   * With `ringTypeOutsideRoom`, the two incoming values override the ring type that an arrival
   * carries. For the other two values the arrival's own ring type counts.
   */
  INCOMING_CALL_FOREGROUND,
  INCOMING_CALL_BACKGROUND,
  STARTED_OR_JOINED,
}

export type RoomInput = {
  /** The parent machine, which gets the room's reports. */
  userRoom: ActorRef<Snapshot<unknown>, RoomReport>;
  log: MachineLog;
  stateLog: StateLog;
  webRTCController: WebRTCController;
  notificationHandler: NotificationHandler;
  roomType: RoomType;
  roomId: number;
  /** These hold credentials, so they must never be stored or logged. */
  iceServers: RTCIceServer[];
  addedByUserId: number | null;
  isMuted: boolean;
  joinType: RoomJoinType;
  joinedAt: Date;
  joinedTick: number;
  lockStatus: LockStatus;
  /** Opened when the room starts, closed when it ends. */
  roomSocket: RoomSocket;
  gameInfo: GameInfo | null;
};

/**
 * A lookup with an unknown id gives undefined at run time. That is why `tell` passes its result
 * through `isLive`, which accepts undefined.
 */
export type RoomContext = RoomInput & {
  /** By roommate id. Includes the stopped machines of people who have left. */
  roommates: Record<number, RoommateActor>;
  monitors: Record<number, Monitor>;
  connectingMonitors: Record<number, Monitor>;
};

export type AddedRoommate = {
  roomId: number;
  roommateId: number;
  displayName: string;
  avatar?: Avatar;
  playerId?: number | null;
  ringType: RingType;
};

/**
 * The ring type rules tell the two shapes apart by `"ringType" in arrival`. `Omit` works on types
 * only, so an object that still has the key at run time is treated as an `AddedRoommate`.
 */
export type ReadyRoommate = Omit<AddedRoommate, "ringType"> & {
  connectionInfo: ConnectionInfo;
  /** How the roommate was invited. Begins with "RING" if somebody called them. */
  source?: string | null;
};

export type RoomEvent =
  | RoommateReport
  | { type: "onAcceptedJoinRoomRequest" }
  | { type: "onRejectedJoinRoomRequest" }
  | { type: "onUnexpectedRoomEnd"; err: unknown; roomId: number | null }
  | { type: "onLeaveRoom"; reason: "STALE_SESSION_ID" | "USER_ENDED" }
  | ({ type: "onRoommateAdded" } & AddedRoommate)
  | ({ type: "onRoommateReadyToConnect" } & ReadyRoommate)
  | { type: "onRoommateLeave"; roomId: number; roommateId: number }
  | { type: "onReconnecting"; roomId: number; roommateId: number }
  | { type: "onRoommatePlayerIdUpdate"; roomId: number; roommateId: number; playerId?: number | null }
  | { type: "onRoommateSetMute"; roommateId: number; muted: boolean }
  | { type: "onSetMute"; muted: boolean }
  | { type: "onSignalingDataReceived"; roommateId: number; data: SignalingData }
  | { type: "onLockStatusChange"; lockStatus: LockStatus; lockStatusUpdatedByUserId: number | null }
  | {
      type: "onGameUpdated";
      roomId: number;
      gameInfo: GameInfo | null;
      gameLastUpdatedByUserId: number | null;
    }
  | { type: "onRoomSocketConnected" }
  | { type: "onRoomSocketReconnecting" }
  | { type: "onGameChanged"; gameId: number; gameLastUpdatedByUserId: number | null }
  | { type: "onGameRestarted"; isNewGameVersion: boolean; gameLastUpdatedByUserId: number | null };

/**
 * `userRoom` is typed with this union, so a new kind of report must be added here before the room
 * can send it.
 */
export type RoomReport =
  | { type: "onRoomJoinComplete" }
  | { type: "onRoomLockStatusChange"; unlocked: boolean }
  | { type: "onRoomEnded"; roomId: number }
  | ({ type: "onRoomEndedFeedbackRequired" } & FeedbackRequest);
