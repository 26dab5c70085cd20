/** All actions of pushes with their payloads. The backend uses these types too. */
import type { AlertMode } from "@/alerts/alertsAtom";
import type {
  GroupInfoFragment,
  GroupMsgFragment,
  QuestFragment,
  RoomHistoryGroupFragment,
} from "@/graphql/documents.generated";
import type { RoomUserStatusStatus, UserUserFriendStatus } from "@/referenceData/enums.generated";
import type { RoomRequests } from "@/requests/roomRequests";

/** A record of the server. Phones read fields that it leaves out as null. */
type Sent<Row, Needed extends keyof Row> = Pick<Row, Needed> & Partial<Omit<Row, "__typename">>;

/** A record of the server with all its fields. */
type Whole<Row> = Row extends object
  ? { [Name in keyof Row as Exclude<Name, "__typename">]: Whole<Row[Name]> }
  : Row;

export type PushPayloads = {
  PUSH_AUTH_TOKEN: { deviceToken: string; userToken?: string | null; webTransitionSuccess?: boolean };
  PUSH_UPDATE_PUSH_TOKEN: object;
  PUSH_EXPO_UPDATE_AVAILABLE: object;

  /** While the app is open, the alert shows; otherwise the notification does. */
  PUSH_CREATE_ALERT: { title?: string; body: string; mode?: AlertMode };
  PUSH_CREATE_LOCAL_NOTIFICATION: { title?: string; body?: string };

  PUSH_FRIEND_UPDATED: {
    userId: number;
    userStatus: string;
    friendshipStatus: UserUserFriendStatus;
    /** An older status than the known one is ignored. */
    statusAt: string;
    joinableRoom?: { id: number } | null;
    groupId: number | null;
  };
  PUSH_NEW_GROUP_MSG: Sent<
    Omit<GroupMsgFragment, "groupId" | "groupInvite" | "userId">,
    "createdAt" | "groupMsgOrder" | "type"
  > & {
    group: Sent<GroupInfoFragment, "createdAt" | "id" | "type">;
    groupInvite?: Sent<Pick<GroupInfoFragment, "emoji" | "id" | "name" | "tag">, "id"> | null;
    sender?: { userId: number; displayName?: string | null; avatar?: number[] | null } | null;
  };

  /** A friend calls, or a teammate was found. */
  PUSH_CONNECT_ROOM_SOCKET: Omit<RoomRequests["room/connectRoomSocket"], "mode">;
  PUSH_ROOM_UPDATED: {
    roomId: number;
    endedAt?: string | null;
    lockStatus: "LOCKED" | "UNLOCKED_FRIENDS_GROUPMATES";
    roommates: { userId: number; status: RoomUserStatusStatus; duration?: number | null }[];
    groups: (Partial<Omit<RoomHistoryGroupFragment, "__typename" | "id">> & { groupId: number })[];
  };
  PUSH_LIVE_MATCHING_ENDED: object;

  PUSH_USER_REWARD: { gems: number };
  PUSH_QUEST_STATUS_UPDATE: { updatedQuests: Whole<QuestFragment>[] };

  /** These only decide what a tap opens. */
  PUSH_JOIN_ROOM: { friendId: number };
  PUSH_ROOM_GROUPMATE_INVITE: { roomId: number };
  PUSH_ROOM_POKE: { roomId: number };
  PUSH_GAME_COMMENT_LIKE: { gameId: number };
  PUSH_PROMOTE_GAME: { gameId?: number | null };
  PROMOTE_INVITE_3_FRIENDS_CHALLENGE: object;
};

export type PushAction = {
  [Name in keyof PushPayloads]: { pushActionName: Name; payload: PushPayloads[Name] };
}[keyof PushPayloads];
