import type {
  RoomConnectionUserEventName,
  RoomType,
  RoomUserEventName,
} from "@/referenceData/enums.generated";
import type { RoomSlice } from "@/store/slices";
import type { OrderedMap } from "@/utils/OrderedMap";
import type { UserJourney } from "./userJourney";

/** Why a room ends on this phone. "NEW_SESSION_ID": the user has entered it again, for instance on another phone. */
export type SessionEndedMsg = "USER_ENDED" | "UNEXPECTED" | "NEW_SESSION_ID";

type LockStatus = "LOCKED" | "UNLOCKED_FRIENDS_GROUPMATES";

/** The server's data for entering a room. */
type RoomToEnter = {
  maxRoommateCount: number;
  lockStatus: LockStatus;
  /** They contain credentials: pass them to the room engine only. */
  iceServers: RTCIceServer[];
  addedByUserId: number | null;
  addedUsingGroup: RoomSlice["addedUsingGroup"];
  shareLink: string | null;
  createdAt: string;
  gameId: number | null;
  gameVersionId: number | null;
  gameStatus: string | null;
  clientProtocolVersion: number;
  sdkProtocolVersion: number;
  callKeepId: number;
  callKeepUuid: string;
};

export type RoommateToMeet = {
  info: {
    roommateId: number;
    displayName: string;
    isFeedbackPending: boolean | null;
    avatar: number[];
  };
  playerId: number | null;
  /** Whether the user calls them. */
  isOutgoingCall: boolean;
};

export type RoommateState = {
  /** The connection between the user and this roommate; absent until both can talk. */
  connection?: { connectionId: number; leaderUserId: number };
  socketStatus: string;
  playerId: number | null;
  displayName: string;
  avatar: number[];
  source: string | null;
};

/** The state of a room, as the room server sends it. */
export type RoomState = {
  sessionEndedMsg?: SessionEndedMsg;
  roommates?: Record<string, RoommateState>;
  hasNewerGamePersistEntry?: boolean;
};

/** Entering a room, events in it, and leaving it. */
export type RoomRequests = {
  "appUser/showDialogAfterRoom": { roomId: number };
  "room/addUserToRoom": { aboutUserId: number; roomId: number; groupId: number | null };
  /** The server announces a room: a friend calls, or a teammate was found. */
  "room/connectRoomSocket": RoomToEnter & {
    roomId: number;
    roomType: RoomType;
    roomSocketUrl: string;
    /** May include the user. */
    roommates: { userId: number; displayName: string; avatar: number[] }[];
    mode: string;
  };
  "room/createRoomAndInvite": {
    userJourney: UserJourney;
    source: string;
    inviteUserIds?: number[];
    inviteGroupIds?: number[];
    initialGameId?: number;
  };
  "room/createRoomAndRing": {
    userJourney: UserJourney;
    friendId: number;
    groupId: number | null;
    source: string;
  };
  "room/endRoom": { sessionEndedMsg: SessionEndedMsg; source: string };
  "room/exitRoom": { roomId: number; skipDialogAndFeedback: boolean; roommates: OrderedMap<number, unknown> };
  "room/gameChanged": { gameId: number | null; gameLastUpdatedByUserId: number | null };
  "room/handleAloneInRoom": { hasRoommates: boolean };
  /** Asks the user whether to join the room of a link, of a friend, or with an id. */
  "room/handleJoinRoom": { linkKey?: string; friendId?: number; roomId?: number; source: string };
  "room/handleTokenExpired": { socketUrl: string };
  "room/handleUnexpectedDisconnection": { roommateId: number; connectionId: number };
  "room/joinRoom": {
    userJourney: UserJourney;
    linkKey?: string;
    friendId?: number;
    roomId?: number;
    source: string;
  };
  "room/peerConnectionConnected": {
    roommateId: number;
    connectionId: number;
    displayName: string;
    isReconnecting: boolean;
  };
  "room/peerConnectionDisconnected": { roommateId: number; connectionId: number; eventType: string };
  "room/processRoomStateChanged": { socketMsg: RoomState };
  /** Every way into a room ends here. The caller has to check first that the user is in no other room. */
  "room/receiveActiveRoomDetails": {
    room: RoomToEnter & {
      id: number;
      type: RoomType;
      socketUrl: string;
      startMuted: boolean;
    };
    /** Without the user. */
    roommates: OrderedMap<number, RoommateToMeet>;
    /** False for a call that rings first. */
    isAccepted: boolean;
  };
  /** `entry`: the call screen on which the user answered, the phone's or the app's. */
  "room/userAnsweredVoiceChat": { uuid: string; entry: "CALLKEEP" | "VOICE_CHAT" };
  CREATE_ROOM_CONNECTION_USER_EVENT: {
    name: RoomConnectionUserEventName;
    msg: string;
    connectionId: number;
    clientOccurredAt: Date;
    info?: Record<string, unknown>;
  };
  CREATE_ROOM_USER_EVENT: {
    name: RoomUserEventName;
    msg: string;
    /** The current room by default. */
    roomId?: number;
    info?: Record<string, unknown>;
  };
  UPDATE_USER_LEAVE_ROOM: { roomId: number };
};
