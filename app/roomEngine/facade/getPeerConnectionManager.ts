/** The functions with which the rest of the app controls voice rooms. */
import { getAppState } from "@/platform/appState";
import { store } from "@/atoms/atomStore";
import type { CallKeepInfo, GameInfo, LockStatus } from "../dependencies/roomTypes";
import { isInRoomAtom } from "../isInRoomAtom";
import {
  isIncomingCallAtom,
  pendingRoomLockStatusAtom,
  roomInfoAtom,
  roomMutedAtom,
  roomSocketAtom,
} from "../readModel/room";
import { roommatesAtom, roommatesSortedByAddedUserIdAtom } from "../readModel/roommates";
import { isMatchingAtom, userRoomStateAtom } from "../readModel/userState";
import type { AddedRoommate, ReadyRoommate } from "../room/roomTypes";
import { refuseMalformedCandidate } from "../room/signalingData";
import { getTopLevelConnectionStatus, isLive } from "../roommate/connectionStatus";
import type { SignalingData } from "../roommate/signaling";
import type { RingType } from "../roommate/roommateTypes";
import type { ClientMessage } from "../socket/socketTypes";
import { getUserRoomSnapshot, sendUserRoomEvent, waitForUserRoomState } from "./userRoomEvents";

/**
 * roomSocketUrl and iceServers have to be known before a room can be entered. gameInfo is null for
 * a room without a game.
 */
type EntryDetails = {
  roomId: number;
  iceServers: RTCIceServer[];
  roomSocketUrl: string;
  gameInfo: GameInfo | null;
  callKeepInfo: CallKeepInfo;
};
/**
 * joinRoom and handleIncomingCall need these on top of EntryDetails. joinRoomSolo does without
 * them and sets the lock itself.
 */
type CompanyDetails = { lockStatus: LockStatus; addedByUserId: number | null; roommates: AddedRoommate[] };

/**
 * Undefined until the user-room machine has a room actor. The actor can outlast its room, so a
 * caller that needs a live room must check `status` as well.
 */
const getRoom = () => getUserRoomSnapshot().context.roomActor?.getSnapshot();

/** The machine ignores a second room while one is open, so the caller must get an error. */
const refuseSecondRoom = (roomId: number) => {
  // An ended room does not count, and neither does the same id: with room 7 live, joining 7 again
  // passes and joining 8 throws.
  const room = getRoom();
  if (room?.status === "active" && room.context.roomId !== roomId)
    throw new Error("Another room is live already");
};

/**
 * Resolves once the room actor exists. The test looks at neither the socket nor the roommates, so
 * they may still be connecting. Rejects on a timeout, after ten seconds by default.
 */
const waitForRoom = async () => {
  await waitForUserRoomState(
    (userRoom) => userRoom.matches("IN_ROOM") && Boolean(userRoom.context.roomActor),
  );
};

/**
 * Sends the event and returns without waiting. endRoom uses it too, but then waits for the lobby.
 */
const endRoomFromError = (roomId: number | null, err: unknown) =>
  sendUserRoomEvent({ type: "onUnexpectedRoomEnd", err, roomId });

/**
 * The object keeps no state of its own. Commands become events for the user-room machine, except
 * sendToRoom, which uses the room's socket. Reads come from the machine's snapshot or from atoms.
 */
const nativePeerConnectionManager = {
  startEnteringRoom: async () => {
    sendUserRoomEvent({ type: "onEnteringRoom" });
    // IN_ROOM is accepted too, because a user who is already in a room, or gets there quickly, may
    // not be seen in ENTERING_ROOM, and the wait would then time out.
    await waitForUserRoomState(
      (userRoom) => userRoom.matches("ENTERING_ROOM") || userRoom.matches("IN_ROOM"),
    );
  },

  joinRoom: async (details: EntryDetails & CompanyDetails & { roomType: string; startMuted: boolean }) => {
    // This comes before any write, so a refused join leaves the pending lock status of the live
    // room as it was.
    refuseSecondRoom(details.roomId);
    // Sending is synchronous, so the lock status must be set first: whatever reacts to the event
    // can then already read the user's request.
    store.set(pendingRoomLockStatusAtom, details.lockStatus);
    // Any string other than "MATCHING" counts as FRIEND, even an empty one.
    const roomType = details.roomType === "MATCHING" ? "MATCHING" : "FRIEND";
    // roomType has to follow the spread, or the unchecked string in `details` would replace the
    // narrowed value.
    sendUserRoomEvent({ type: "onJoinRoom", ...details, roomType });
    await waitForRoom();
  },

  joinRoomSolo: async (details: EntryDetails) => {
    refuseSecondRoom(details.roomId);
    // A solo room is locked whatever the caller passes. The atom and the event carry the same
    // value, so screens and machine agree from the start.
    store.set(pendingRoomLockStatusAtom, "LOCKED");
    sendUserRoomEvent({ type: "onJoinSoloRoom", ...details, roomType: "FRIEND", lockStatus: "LOCKED" });
    await waitForRoom();
  },

  handleIncomingCall: async (details: EntryDetails & CompanyDetails) => {
    refuseSecondRoom(details.roomId);
    store.set(pendingRoomLockStatusAtom, details.lockStatus);
    // Only "active" counts as foreground; every other app state is sent as background.
    const isForeground = getAppState() === "active";
    sendUserRoomEvent({ type: "onIncomingCall", ...details, roomType: "FRIEND", isForeground });
    // It is not enough here that the room exists: it must have begun to ring. A room that has
    // already ended or been entered also resolves the wait, which would otherwise run into the
    // timeout. The caller therefore can't conclude that the phone is still ringing.
    await waitForUserRoomState((userRoom) => {
      const room = userRoom.context.roomActor?.getSnapshot();
      if (!userRoom.matches("IN_ROOM") || !room) return false;
      return (
        room.status !== "active" || room.matches("IN_ROOM") || room.matches({ ACCEPTING: "FRIEND_CALLING" })
      );
    });
  },

  // Returns without waiting, so the room may still be in its accepting state afterwards.
  acceptJoinRoomRequest: () => sendUserRoomEvent({ type: "onAcceptedJoinRoomRequest" }),

  /** "USER_ENDED" ends any room, open or ringing. The microphone is closed when the promise resolves. */
  endRoom: async (roomId: number | null, sessionEndedMsg: string, source: string) => {
    // Two messages are ordinary departures. Any other is reported as an unexpected end, and only
    // then is roomId used. For example, source "socket" with message "CLOSED" gives the error
    // "socket: CLOSED".
    if (sessionEndedMsg === "USER_ENDED") sendUserRoomEvent({ type: "onLeaveRoom", reason: "USER_ENDED" });
    else if (sessionEndedMsg === "NEW_SESSION_ID")
      sendUserRoomEvent({ type: "onLeaveRoom", reason: "STALE_SESSION_ID" });
    else endRoomFromError(roomId, `${source}: ${sessionEndedMsg}`);
    await waitForUserRoomState((userRoom) => userRoom.matches("LOBBY"));
  },
  endRoomFromError,
  // This is weaker than the wait in endRoom: ENTERING_ROOM satisfies it as well as LOBBY.
  waitForNotInRoom: async () => {
    await waitForUserRoomState((userRoom) => !userRoom.matches("IN_ROOM"));
  },

  addRoommate: (roommate: Omit<AddedRoommate, "ringType">, ringType: RingType) =>
    sendUserRoomEvent({ type: "onRoommateAdded", ...roommate, ringType }),
  createPeerConnection: (info: ReadyRoommate) =>
    sendUserRoomEvent({ type: "onRoommateReadyToConnect", ...info }),
  closePeerConnection: async (roomId: number, roommateId: number, reason: string) => {
    // Only "PEER_ENDED" removes the roommate. Any other reason is handled as a lost connection:
    // the roommate gets a reconnecting event, and the promise resolves without waiting for the
    // outcome.
    if (reason !== "PEER_ENDED") {
      sendUserRoomEvent({ type: "onReconnecting", roomId, roommateId });
      return;
    }
    sendUserRoomEvent({ type: "onRoommateLeave", roomId, roommateId });
    // If the whole room disappears meanwhile, the optional chain gives undefined instead of
    // throwing inside the wait.
    await waitForUserRoomState(
      ({ context }) => !isLive(context.roomActor?.getSnapshot().context.roommates[roommateId]),
    );
  },
  updatePlayerId: (roomId: number, roommateId: number, playerId: number | null) =>
    sendUserRoomEvent({ type: "onRoommatePlayerIdUpdate", roomId, roommateId, playerId }),
  processSignalingData: ({ roommateId, data }: { roommateId: number; data: SignalingData }) => {
    // The result is not used, so this can stop bad data only by throwing. It must run before the
    // event is sent, and the error then reaches the caller directly.
    refuseMalformedCandidate(data);
    sendUserRoomEvent({ type: "onSignalingDataReceived", roommateId, data });
  },

  hasPeerConnection: (roomId: number, roommateId: number): boolean => {
    try {
      const room = getRoom();
      // Roommates are looked up only in the room that was asked about: with room 7 current, a
      // question about room 8 gives false even if the roommate is in room 7.
      const roommate = room?.context.roomId === roomId ? room.context.roommates[roommateId] : undefined;
      return isLive(roommate) && !roommate.getSnapshot().matches("WAITING_FOR_CONNECTION_INFO");
    } catch {
      // An error while reading the snapshots counts as having no connection, so callers get a
      // plain yes or no.
      return false;
    }
  },
  getPeerConnectionInfo: (roommateId: number) => {
    // Unlike hasPeerConnection, this also describes a roommate whose actor has ended, with `done`
    // set to true. Null means that the user is not in a room or that the room doesn't know the
    // roommate.
    const roommate = getUserRoomSnapshot().matches("IN_ROOM")
      ? getRoom()?.context.roommates[roommateId]
      : undefined;
    if (!roommate) return null;
    const { roomId, connectionInfo, displayName, avatar, playerId } = roommate.getSnapshot().context;
    return {
      roomId,
      roommateId,
      connectionInfo: connectionInfo ?? null,
      displayName,
      avatar,
      done: !isLive(roommate),
      connectionStatus: getTopLevelConnectionStatus(roommate),
      playerId,
    };
  },
  getAllRoommateInfo: () => store.get(roommatesAtom),
  getAllRoommateInfoSortedByUserAdded: () => store.get(roommatesSortedByAddedUserIdAtom),

  setMutedSelf: (muted: boolean) => sendUserRoomEvent({ type: "onSetMute", muted }),
  waitForCallKeepInfo: async (): Promise<CallKeepInfo> => {
    await waitForUserRoomState(({ context }) =>
      Boolean(context.callKeepActor?.getSnapshot().context.callKeepInfo),
    );
    // The snapshot is read afresh after the wait and can differ from the one that passed the test,
    // hence the second check. It also narrows the type to a value that is present.
    const info = getUserRoomSnapshot().context.callKeepActor?.getSnapshot().context.callKeepInfo;
    if (!info) throw new Error("CallKeepInfo not found");
    return info;
  },
  isRoomMuted: () => store.get(roomMutedAtom),
  isInRoom: () => store.get(isInRoomAtom),
  isIncomingCall: () => store.get(isIncomingCallAtom),
  isMatchingInProgress: () => store.get(isMatchingAtom),
  getUserRoomState: () => store.get(userRoomStateAtom),
  /** Does nothing without a room. */
  sendToRoom: (message: ClientMessage) => store.get(roomSocketAtom)?.sendMsg(message),
  getRoomInfo: () => store.get(roomInfoAtom),

  requestMatching: () => sendUserRoomEvent({ type: "onMatchingRequested" }),
  startWaitingForMatch: (callKeepInfo: CallKeepInfo) =>
    sendUserRoomEvent({ type: "onStartWaitingForMatch", callKeepInfo }),
  matchNotFound: () => sendUserRoomEvent({ type: "onMatchNotFound" }),
  /** The caller must log the error. */
  reportMatchingError: (_err?: unknown) => sendUserRoomEvent({ type: "onMatchingError" }),
  cancelMatching: () => sendUserRoomEvent({ type: "onCancelMatching" }),
};

/**
 * Leaves out the null that getPeerConnectionInfo returns for an unknown roommate, so code that
 * takes this type needs no null check.
 */
export type PeerConnectionInfo = NonNullable<
  ReturnType<typeof nativePeerConnectionManager.getPeerConnectionInfo>
>;

/**
 * Each call returns the same object.
 */
export const getPeerConnectionManager = () => nativePeerConnectionManager;
