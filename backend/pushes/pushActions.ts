/** Every push action with its payload. What a phone writes into its cache has to be whole: what is missing is null. */
import type {
  GroupInfoFragment,
  GroupMsgFragment,
  QuestFragment,
  RoomHistoryGroupFragment,
} from "../../app/graphql/documents.generated";
import type { FriendshipStatus, Group, OnlineStatus, Room, RoomUserStatus } from "../state/model";

/** The fields that a phone's query selects. The state keeps enumerated values as texts. */
type Selected<Type> = Type extends string
  ? string
  : Type extends (infer Item)[]
    ? Selected<Item>[]
    : Type extends object
      ? { [Name in keyof Type as Name extends "__typename" ? never : Name]: Selected<Type[Name]> }
      : Type;

type Person = { userId: number; displayName: string | null; avatar: number[] };

type Payloads = {
  PUSH_AUTH_TOKEN: { deviceToken: string; userToken: string | null; webTransitionSuccess: boolean };
  PUSH_UPDATE_PUSH_TOKEN: object;
  PUSH_EXPO_UPDATE_AVAILABLE: object;

  /** Seen in the app, or else outside it. `announce` sends both. */
  PUSH_CREATE_ALERT: { title: string; body: string; mode: "DEFAULT" | "ERR" | "REWARD" | "SUCCESS" };
  PUSH_CREATE_LOCAL_NOTIFICATION: { title: string; body: string };

  PUSH_FRIEND_UPDATED: {
    userId: number;
    userStatus: OnlineStatus;
    friendshipStatus: FriendshipStatus;
    /** From `getSystemTime`: the latest counts. */
    statusAt: string;
    joinableRoom: { id: number } | null;
    groupId: number | null;
  };
  PUSH_NEW_GROUP_MSG: Omit<Selected<GroupMsgFragment>, "groupId" | "groupInvite" | "userId"> & {
    group: Selected<GroupInfoFragment>;
    groupInvite: Pick<Selected<GroupInfoFragment>, "id" | "emoji" | "name" | "tag"> | null;
    sender: Person | null;
  };

  PUSH_CONNECT_ROOM_SOCKET: Pick<
    Room,
    | "callKeepId"
    | "callKeepUuid"
    | "createdAt"
    | "gameId"
    | "gameStatus"
    | "gameVersionId"
    | "lockStatus"
    | "maxRoommateCount"
  > & {
    roomId: number;
    roomType: Room["type"];
    roommates: Person[];
    clientProtocolVersion: number;
    sdkProtocolVersion: number;
    roomSocketUrl: string;
    iceServers: object[];
    addedByUserId: number | null;
    addedUsingGroup: Group | null;
    shareLink: string;
  };
  PUSH_ROOM_UPDATED: Pick<Room, "endedAt" | "lockStatus"> & {
    roomId: number;
    roommates: (Pick<RoomUserStatus, "status" | "userId"> & { duration: number })[];
    groups: (Omit<Selected<RoomHistoryGroupFragment>, "id"> & { groupId: number })[];
  };
  PUSH_LIVE_MATCHING_ENDED: object;

  PUSH_USER_REWARD: { gems: number };
  PUSH_QUEST_STATUS_UPDATE: { updatedQuests: Selected<QuestFragment>[] };

  /** These only say where a tap leads. */
  PUSH_JOIN_ROOM: { friendId: number };
  PUSH_ROOM_GROUPMATE_INVITE: { roomId: number };
  PUSH_ROOM_POKE: { roomId: number };
  PUSH_GAME_COMMENT_LIKE: { gameId: number };
  PUSH_PROMOTE_GAME: { gameId: number | null };
  PROMOTE_INVITE_3_FRIENDS_CHALLENGE: object;
};

export type PushAction = {
  [Name in keyof Payloads]: { pushActionName: Name; payload: Payloads[Name] };
}[keyof Payloads];
