/**
 * Everything the backend remembers across restarts. Fields that the API offers carry the API's own names, so
 * that most of them need no resolver.
 */
import type { GroupMsgType } from "../../app/referenceData/enums.generated";
import type { NotificationPreferences } from "../../app/referenceData/notificationChoices";
import type { Speech } from "../speech/tr";

export type User = {
  id: number;
  createdAt: string;
  lastSeenAt: string;
  /** Comes with the backend and has no phone. Accepts every friend request. */
  isResident: boolean;
  /** The one device that may act for the account; null after its sign-out. */
  activeDeviceId: string | null;
  /** Set while the account has no e-mail address and belongs to one device. */
  guestOfDeviceId: string | null;
  linkKey: string;

  displayName: string | null;
  avatar: number[];
  aboutMe: string | null;
  countryId: number | null;
  interestIds: number[];
  primaryLanguageId: number | null;
  secondaryLanguageId: number | null;
  isLanguageOnboardingCompleted: boolean;

  friendBoost: "OFF" | "ON" | "UNDETERMINED";
  finishedAvatarV2Onboarding: boolean;
  attemptedSendFriendLink: boolean;

  email: string | null;
  privacyId: string;
  userTag: string;
  plioAffiliation: "EMPLOYEE" | "TESTER" | "USER";
  gems: number;
  useNewOnboarding: boolean;
  displayNameUpdatedAt: string | null;
  avatarUpdatedAt: string | null;
  onboardingAvatarSet: boolean;
  invite3FriendsChallengeStartedAt: string | null;
};

export type Device = {
  deviceId: string;
  pushToken: string | null;
  country: string | null;
  languageCode: string | null;
  /** What the app reports about the phone; null until the first report. */
  facts: Record<string, unknown> | null;
  /** Somebody got gems for inviting this phone's user. That happens once, even if other people sign in there later. */
  hasBroughtGems: boolean;
};

/** An account on one device. */
export type DeviceUserInfo = {
  id: number;
  userId: number;
  deviceId: string;
  /** Contained in the user tokens. Null after the sign-out, which makes them all invalid. */
  session: string | null;
  pushToken: string | null;
  pushVoipToken: string | null;
  pushProvider: string | null;
  pushDevicePermission: string;
  micPermission: string;
  installedApps: number[];
} & NotificationPreferences;

export type FriendshipStatus =
  | "FRIEND"
  | "REMOVED"
  | "REMOVED_INCOMING"
  | "REQUEST_INITIATOR"
  | "REQUEST_RECEIVER"
  | "REQUEST_REJECTED"
  | "UNACKNOWLEDGED";

export type OnlineStatus = "LOBBY" | "MATCHING_IN_PROGRESS" | "ROOM" | "AWAY" | "OFFLINE" | "INACTIVE";

/** One side of a friendship or request; the other side has a row of its own. */
export type Friendship = {
  id: number;
  userId: number;
  aboutUserId: number;
  status: FriendshipStatus;
  type: string;
  isNewFriend: boolean;
  becameFriendsAt: string | null;
  /** When they last stopped being friends. */
  endedAt: string | null;
  latestInteractionAt: string;
  /** When the user last asked the other one to be friends. */
  requestedAt: string | null;
  /** The user has ended the friendship or refused it, and has not asked for it since. */
  hasRefused: boolean;
  /** The conversation of the two. */
  groupId: number | null;
  requestGroupId: number | null;
};

export type Group = {
  id: number;
  type: "EXTERNAL_APP" | "FRIEND" | "USER_CREATED";
  createdAt: string;
  name: string | null;
  emoji: string | null;
  tag: string;
  linkKey: string;
};

export type GroupUserStatus =
  "ADMIN" | "MEMBER" | "GONE_LEFT" | "GONE_KICKED_BY_ADMIN" | "GONE_JOINED_OTHER_GROUP";

export type GroupUser = {
  groupId: number;
  userId: number;
  status: GroupUserStatus;
  createdAt: string;
  seenMsgOrder: number;
};

export type GroupMsg = {
  groupId: number;
  groupMsgOrder: number;
  userId: number | null;
  type: GroupMsgType;
  cannedMsgId: number | null;
  text: string | null;
  createdAt: string;
  updatedAt: string;
  systemInitiatorUserId: number | null;
  systemAboutUserIds: number[] | null;
  systemInfo: Record<string, unknown> | null;
  roomId: number | null;
};

export type RoomUserStatus = {
  id: number;
  roomId: number;
  userId: number;
  status: "GONE_LEFT" | "IN_ROOM" | "INVITED";
  /** How the user came here: called, invited, or what the phone names. */
  source: string | null;
  invitedByUserId: number | null;
  groupId: number | null;
  joinedAt: string | null;
  /** Milliseconds in the room before `joinedAt`. */
  earlierDuration: number;
  /** Whether the user has paid for this match. */
  hasPaid?: boolean;
};

/** A search for a teammate. Kept after a match, to estimate the waits of others. */
export type MatchSearch = {
  userId: number;
  gameIds: number[];
  startedAt: string;
  matchedAt: string | null;
};

export type Room = {
  id: number;
  type: "FRIEND" | "MATCHING";
  createdAt: string;
  endedAt: string | null;
  createdByUserId: number;
  maxRoommateCount: number;
  lockStatus: "LOCKED" | "UNLOCKED_FRIENDS_GROUPMATES";
  lockStatusUpdatedByUserId: number | null;
  linkKey: string;
  callKeepId: number;
  callKeepUuid: string;
  gameId: number | null;
  gameVersionId: number | null;
  gameStatus: "GAME_OVER" | "PLAYING" | "WAITING";
  gameLastUpdatedByUserId: number | null;
  invitedGroupIds: number[];
  /** No phone has connected to the room server yet. */
  awaitsFirstPhone: boolean;
};

export type Game = {
  id: number;
  title: string;
  description: Speech;
  /** "EXTERNAL" games may also use the phone's storage, its clipboard and other apps. */
  type: "EXTERNAL" | "MULTIPLAYER";
  /** Folder below `games/` that holds the game. */
  folder: string;
  badge: string | null;
  /** Null while it is in playtest. */
  releasedAt: string | null;
  developerUserId: number;
  gameVersionId: number;
  multiplayerMinPlayers: number;
  multiplayerMaxPlayers: number;
  landscape: boolean;
  linkKey: string;
  shareCount: number;
};

export type GameComment = {
  id: number;
  gameId: number;
  userId: number;
  createdAt: string;
  text: string;
  /** The code of the comment's language, such as "pt". */
  language: string | null;
  english: string | null;
  likedByUserIds: number[];
};

export type GameUser = {
  gameId: number;
  userId: number;
  plays: number;
  /** When the user was last in a room that began this game. */
  lastPlayedAt: string | null;
  favoritedAt: string | null;
  /** Has opened the link to the playtest. */
  isTester?: boolean;
};

export type UserReward = {
  id: number;
  userId: number;
  type: string;
  associatedUserId: number | null;
  createdAt: string;
};

export type QuestUser = {
  id: number;
  userId: number;
  questId: number;
  status: "ACTIVE" | "CLAIMED" | "READY_TO_CLAIM";
  updatedAt: string;
  /** When the quest runs out. It then begins again with a new id. */
  expiredAt: string | null;
  /** Whether the waiting reward was announced. */
  isTold?: boolean;
};

/** What people tell the makers: ratings, reports, wishes. */
export type Note = {
  id: number;
  userId: number;
  kind: "FEEDBACK" | "INTEREST_REQUEST" | "RATING" | "REPORT";
  createdAt: string;
  content: Record<string, unknown>;
};

/** What a user did with a friend suggestion. */
export type SuggestionMark = {
  userId: number;
  aboutUserId: number;
  lastViewedAt: string | null;
  isDismissed: boolean;
};

export type UserPurchase = { id: number; userId: number; avatarItemId: number };

export type World = {
  /** Phones fetch the reference tables again when this changes. */
  masterTablesUpdatedAt: string;
  lastId: number;
  users: User[];
  devices: Device[];
  deviceUserInfos: DeviceUserInfo[];
  friendships: Friendship[];
  groups: Group[];
  groupUsers: GroupUser[];
  groupMsgs: GroupMsg[];
  rooms: Room[];
  roomUserStatuses: RoomUserStatus[];
  matchSearches: MatchSearch[];
  games: Game[];
  gameUsers: GameUser[];
  gameComments: GameComment[];
  userRewards: UserReward[];
  questUsers: QuestUser[];
  userPurchases: UserPurchase[];
  notes: Note[];
  suggestionMarks: SuggestionMark[];
};
