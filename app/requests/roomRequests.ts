import type {
  RoomConnectionUserEventName,
  RoomType,
  RoomUserEventName,
} from "@/referenceData/enums.generated";
import type { RoomSlice } from "@/store/slices";
import type { OrderedMap } from "@/utils/OrderedMap";
import type { UserJourney } from "./userJourney";

/** On whose behalf a room ends here: the user's, or that of a newer session of the same user. */
export type SessionEndedMsg = "USER_ENDED" | "UNEXPECTED" | "NEW_SESSION_ID";

type LockStatus = "LOCKED" | "UNLOCKED_FRIENDS_GROUPMATES";

/** What the server tells a phone about a room that it is to enter. */
type RoomToEnter = {
  maxRoommateCount: number;
  lockStatus: LockStatus;
  /** Carry credentials: they go from here to the engine and nowhere else. */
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
  /** The user rings them. */
  isOutgoingCall: boolean;
};

export type RoommateState = {
  /** Of the user with this roommate; absent until both can talk. */
  connection?: { connectionId: number; leaderUserId: number };
  socketStatus: string;
  playerId: number | null;
  displayName: string;
  avatar: number[];
  source: string | null;
};

/** What the room server says of the room. */
export type RoomState = {
  sessionEndedMsg?: SessionEndedMsg;
  roommates?: Record<string, RoommateState>;
  hasNewerGamePersistEntry?: boolean;
};

/** Into a room, through it and out again. */
export type RoomRequests = {
  "appUser/showDialogAfterRoom": { roomId: number };
  "room/addUserToRoom": { aboutUserId: number; roomId: number; groupId: number | null };
  /** A room that the server announces: somebody rings, or a teammate was found. */
  "room/connectRoomSocket": RoomToEnter & {
    roomId: number;
    roomType: RoomType;
    roomSocketUrl: string;
    /** The user may be among them. */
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
  /** Asks whether to join: by a link, a friend who is in a room, or a room. */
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
  /** The one way into a room on this phone. Whoever asks looks first whether another room is live. */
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
  /** `entry` tells where the user answered. */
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
    /** The current room, unless given. */
    roomId?: number;
    info?: Record<string, unknown>;
  };
  UPDATE_USER_LEAVE_ROOM: { roomId: number };
};
