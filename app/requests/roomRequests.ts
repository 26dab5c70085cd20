import type { UserJourney } from "./userJourney";

/** On whose behalf a room ends here: the user's, or that of a newer session of the same user. */
export type SessionEndedMsg = "USER_ENDED" | "UNEXPECTED" | "NEW_SESSION_ID";

/** Into a room, through it and out again. */
export type RoomRequests = {
  "appUser/showDialogAfterRoom": { roomId: number };
  "room/addUserToRoom": { aboutUserId: number; roomId: number; groupId: number | null };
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
  "room/gameChanged": { gameId: number | null; gameLastUpdatedByUserId: number | null };
  "room/handleAloneInRoom": { hasRoommates: boolean };
  /** Asks whether to join: by a link, a friend who is in a room, or a room. */
  "room/handleJoinRoom": { linkKey?: string; friendId?: number; roomId?: number; source: string };
  "room/handleTokenExpired": { socketUrl: string };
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
  "room/processRoomStateChanged": { socketMsg: unknown };
  "room/userAnsweredVoiceChat": { uuid: string; entry: string };
  CREATE_ROOM_CONNECTION_USER_EVENT: {
    name: string;
    msg: string;
    connectionId: number;
    clientOccurredAt: Date;
    info: unknown;
  };
};
