/** The events that the machines report to the rest of the app. */
import type { Avatar } from "@/referenceData/avatar";
import type { LockStatus, RoomType } from "./roomTypes";

/**
 * `avatar` may be absent here, while the `notify` functions that pass one require it.
 */
export type NamedRoommate = { roommateId: number; displayName: string; avatar?: Avatar };

/**
 * In the manager's test, the end of a MATCHING room asks for feedback with the roommate's id as
 * `userId`.
 */
export type FeedbackRequest = {
  roomId: number;
  userId: number;
  displayName: string;
  avatar?: Avatar;
  roomEndedAt: Date;
};

/**
 * The functions return nothing, so a machine cannot wait for a handler or learn that its
 * asynchronous work failed; the handler has to deal with that itself.
 */
export type NotificationHandler = {
  notifyRoommateConnecting: (roommateId: number, displayName: string, avatar: Avatar) => void;
  notifyRoommateConnected: (
    roommateId: number,
    connectionId: number,
    displayName: string,
    isReconnection: boolean,
    avatar: Avatar,
  ) => void;
  notifyRoommateReconnecting: (roommateId: number, displayName: string, avatar: Avatar) => void;
  notifyRoommateLeft: (roommateId: number, displayName: string, avatar: Avatar) => void;
  notifyRoommateOfferSent: (roommateId: number, connectionId: number) => void;
  requestNewConnection: (roommateId: number, connectionId: number) => void;
  handleRoommateJoined: (roomType: RoomType) => void;
  handleRoommateLeft: (roomType: RoomType, hasRoommates: boolean) => void;
  handleRoommateLeftBeforeAccept: (roomType: RoomType, hasRoommates: boolean) => void;
  handleRoomEnded: (roomId: number, reason: string) => void;
  /**
   * `message` is the text of an error or, after `endRoom(1, "UNEXPECTED", "SOCKET")`, the source
   * and the reason as "SOCKET: UNEXPECTED".
   */
  handleUnexpectedRoomEnded: (roomId: number, message: string) => void;
  handleRoomSocketDisconnected: (hadLinks: boolean) => void;
  handleLockStatusChange: (roomId: number, lockStatus: LockStatus, updatedBy?: NamedRoommate) => void;
  handleGameChanged: (change: {
    gameId: number;
    /**
     * A handler has to cope with null here and, separately, with an absent `changedByRoommate`.
     */
    gameLastUpdatedByUserId: number | null;
    changedByRoommate?: NamedRoommate;
  }) => void;
  handleGameRestarted: (restart: { isNewGameVersion: boolean; restartedByRoommate?: NamedRoommate }) => void;
  handleFeedbackNeeded: (request: FeedbackRequest) => void;
};
