// Made by `npm run graphql`. Do not edit.

/** Kind of room */
export const RoomType = {
  FRIEND: "FRIEND",
  MATCHING: "MATCHING",
} as const;
export type RoomType = keyof typeof RoomType;

/** Filter of rooms by whether they have ended */
export const RoomStatusFilter = {
  ALL: "ALL",
  ENDED: "ENDED",
  NOT_ENDED: "NOT_ENDED",
} as const;
export type RoomStatusFilter = keyof typeof RoomStatusFilter;

/** A user's status in a room */
export const RoomUserStatusStatus = {
  GONE_LEFT: "GONE_LEFT",
  IN_ROOM: "IN_ROOM",
  INVITED: "INVITED",
} as const;
export type RoomUserStatusStatus = keyof typeof RoomUserStatusStatus;

/** Name of a room event that the app reports to the server */
export const RoomUserEventName = {
  PUSH_CONNECT_ROOM_SOCKET: "PUSH_CONNECT_ROOM_SOCKET",
  PUSH_RECEIVED_CHANGE_APP: "PUSH_RECEIVED_CHANGE_APP",
  PUSH_RECEIVED_TEAM_LINK: "PUSH_RECEIVED_TEAM_LINK",
  TRESSEL_CONNECTED: "TRESSEL_CONNECTED",
  TRESSEL_DISCONNECTED: "TRESSEL_DISCONNECTED",
  WENDLE_CLICK_DEEP_LINK: "WENDLE_CLICK_DEEP_LINK",
  WENDLE_CLICK_JOIN_TEAM_LINK_FOLLOWER: "WENDLE_CLICK_JOIN_TEAM_LINK_FOLLOWER",
  WENDLE_CLICK_JOIN_TEAM_LINK_SETTER: "WENDLE_CLICK_JOIN_TEAM_LINK_SETTER",
  WENDLE_CLICK_PLAIN_DEEP_LINK: "WENDLE_CLICK_PLAIN_DEEP_LINK",
  WENDLE_CLICK_SETUP_TEAM_LINK: "WENDLE_CLICK_SETUP_TEAM_LINK",
  WENDLE_END_VOICE_CHAT: "WENDLE_END_VOICE_CHAT",
  WENDLE_UPDATE_APP: "WENDLE_UPDATE_APP",
  WENDLE_UPDATE_TEAM_LINK_CLIENT: "WENDLE_UPDATE_TEAM_LINK_CLIENT",
  WENDLE_UPDATE_TEAM_LINK_EXISTING: "WENDLE_UPDATE_TEAM_LINK_EXISTING",
  WENDLE_UPDATE_TEAM_LINK_FIRST: "WENDLE_UPDATE_TEAM_LINK_FIRST",
  WENDLE_USER_ANSWERED: "WENDLE_USER_ANSWERED",
  WENDLE_USER_DECLINED: "WENDLE_USER_DECLINED",
} as const;
export type RoomUserEventName = keyof typeof RoomUserEventName;

/** Name of a roommate-connection event that the app reports to the server */
export const RoomConnectionUserEventName = {
  ALL_PEERS_ENDED: "ALL_PEERS_ENDED",
  PEER_CONNECTION_CONNECTED: "PEER_CONNECTION_CONNECTED",
  PEER_CONNECTION_DISCONNECTED: "PEER_CONNECTION_DISCONNECTED",
  RECEIVE_INCOMING_PEER_CONNECTION: "RECEIVE_INCOMING_PEER_CONNECTION",
  WENDLE_END_VOICE_CHAT: "WENDLE_END_VOICE_CHAT",
  WENDLE_MAKE_OUTGOING_CALL: "WENDLE_MAKE_OUTGOING_CALL",
  YEX_CALL_CONNECTED: "YEX_CALL_CONNECTED",
  YEX_CALL_DISCONNECTED: "YEX_CALL_DISCONNECTED",
  YEX_RECEIVE_INCOMING_CALL: "YEX_RECEIVE_INCOMING_CALL",
} as const;
export type RoomConnectionUserEventName = keyof typeof RoomConnectionUserEventName;

/** State of a friendship from the signed-in user's side */
export const UserUserFriendStatus = {
  FRIEND: "FRIEND",
  REMOVED: "REMOVED",
  REMOVED_INCOMING: "REMOVED_INCOMING",
  REQUEST_INITIATOR: "REQUEST_INITIATOR",
  REQUEST_RECEIVER: "REQUEST_RECEIVER",
  REQUEST_REJECTED: "REQUEST_REJECTED",
  UNACKNOWLEDGED: "UNACKNOWLEDGED",
} as const;
export type UserUserFriendStatus = keyof typeof UserUserFriendStatus;

/** How a friendship or friend request came about */
export const UserUserFriendType = {
  BOOST: "BOOST",
  LINK: "LINK",
  LIVE: "LIVE",
  REQUEST_DURING_ROOM: "REQUEST_DURING_ROOM",
  REQUEST_GAME_COMMENT: "REQUEST_GAME_COMMENT",
  REQUEST_GAME_DETAILS: "REQUEST_GAME_DETAILS",
  REQUEST_GROUP: "REQUEST_GROUP",
  REQUEST_LEADERBOARD: "REQUEST_LEADERBOARD",
  REQUEST_ROOM_HISTORY: "REQUEST_ROOM_HISTORY",
  REQUEST_ROOM_LINK: "REQUEST_ROOM_LINK",
  REQUEST_SUGGESTION_MUTUAL_FRIEND: "REQUEST_SUGGESTION_MUTUAL_FRIEND",
  REQUEST_SUGGESTION_ROOM: "REQUEST_SUGGESTION_ROOM",
  TAG: "TAG",
} as const;
export type UserUserFriendType = keyof typeof UserUserFriendType;

/** Kind of the latest interaction with a friend */
export const UserUserFriendLatestInteractionType = {
  FRIEND: "FRIEND",
  FRIEND_INCOMING: "FRIEND_INCOMING",
  FRIEND_OUTGOING: "FRIEND_OUTGOING",
  GROUP_MSG_INCOMING: "GROUP_MSG_INCOMING",
  GROUP_MSG_OUTGOING: "GROUP_MSG_OUTGOING",
  PING_INCOMING: "PING_INCOMING",
  PING_OUTGOING: "PING_OUTGOING",
  VOICE: "VOICE",
  VOICE_INCOMING: "VOICE_INCOMING",
  VOICE_OUTGOING: "VOICE_OUTGOING",
} as const;
export type UserUserFriendLatestInteractionType = keyof typeof UserUserFriendLatestInteractionType;

/** State of a friend suggestion */
export const FriendSuggestionStatus = {
  BLOCKED: "BLOCKED",
  DISMISSED: "DISMISSED",
  FRIEND_REQUESTED: "FRIEND_REQUESTED",
  NEW: "NEW",
  REMOVED: "REMOVED",
} as const;
export type FriendSuggestionStatus = keyof typeof FriendSuggestionStatus;

/** Post-room experience with a roommate */
export const UserUserFeedbackExperience = {
  BAD: "BAD",
  GOOD: "GOOD",
  REPORT: "REPORT",
  SKIPPED: "SKIPPED",
  TECHNICAL_ISSUE: "TECHNICAL_ISSUE",
} as const;
export type UserUserFeedbackExperience = keyof typeof UserUserFeedbackExperience;

/** What a feedback or report is about */
export const UserUserFeedbackType = {
  FRIEND: "FRIEND",
  GAME_COMMENT: "GAME_COMMENT",
  GROUP: "GROUP",
  LIVE: "LIVE",
  PUBLIC: "PUBLIC",
} as const;
export type UserUserFeedbackType = keyof typeof UserUserFeedbackType;

/** Reason of a report */
export const UserUserFeedbackReportReason = {
  ASKING_FOR_ACCOUNT_INFO: "ASKING_FOR_ACCOUNT_INFO",
  CONTAINS_PRIVATE_INFO: "CONTAINS_PRIVATE_INFO",
  INSULT: "INSULT",
  NOT_TALKING: "NOT_TALKING",
  OFFENSIVE_NAME: "OFFENSIVE_NAME",
  OLD_UNSPECIFIED: "OLD_UNSPECIFIED",
  OTHER: "OTHER",
  SPAM: "SPAM",
} as const;
export type UserUserFeedbackReportReason = keyof typeof UserUserFeedbackReportReason;

/** Reason of a penalty given to a user */
export const UserPenaltyReason = {
  ASKING_FOR_ACCOUNT_INFO: "ASKING_FOR_ACCOUNT_INFO",
  INSULT: "INSULT",
  OLD_UNSPECIFIED: "OLD_UNSPECIFIED",
} as const;
export type UserPenaltyReason = keyof typeof UserPenaltyReason;

/** Experience given in an app rating */
export const UserRatingExperience = {
  BAD: "BAD",
  COMMENT: "COMMENT",
  GOOD: "GOOD",
  SKIPPED: "SKIPPED",
} as const;
export type UserRatingExperience = keyof typeof UserRatingExperience;

/** Where an app rating was asked */
export const UserRatingSource = {
  FEEDBACK: "FEEDBACK",
  GAME_HIGH_SCORE: "GAME_HIGH_SCORE",
  ROOM: "ROOM",
} as const;
export type UserRatingSource = keyof typeof UserRatingSource;

/** Kind of group */
export const GroupType = {
  EXTERNAL_APP: "EXTERNAL_APP",
  FRIEND: "FRIEND",
  USER_CREATED: "USER_CREATED",
} as const;
export type GroupType = keyof typeof GroupType;

/** A member's state in a group */
export const GroupUserStatus = {
  ADMIN: "ADMIN",
  GONE_JOINED_OTHER_GROUP: "GONE_JOINED_OTHER_GROUP",
  GONE_KICKED_BY_ADMIN: "GONE_KICKED_BY_ADMIN",
  GONE_LEFT: "GONE_LEFT",
  MEMBER: "MEMBER",
} as const;
export type GroupUserStatus = keyof typeof GroupUserStatus;

/** Kind of group message, sent by a user or by the system */
export const GroupMsgType = {
  SYSTEM_ADDED_USERS: "SYSTEM_ADDED_USERS",
  SYSTEM_CHANGED_EMOJI: "SYSTEM_CHANGED_EMOJI",
  SYSTEM_CHANGED_NAME: "SYSTEM_CHANGED_NAME",
  SYSTEM_GAME_CHALLENGE_LINK_TAP: "SYSTEM_GAME_CHALLENGE_LINK_TAP",
  SYSTEM_GAME_SCORE_OVERTAKE: "SYSTEM_GAME_SCORE_OVERTAKE",
  SYSTEM_JOINED_GROUP: "SYSTEM_JOINED_GROUP",
  SYSTEM_LEFT_GROUP: "SYSTEM_LEFT_GROUP",
  SYSTEM_VOICE_CHAT: "SYSTEM_VOICE_CHAT",
  SYSTEM_VOICE_CHAT_COMPLETED: "SYSTEM_VOICE_CHAT_COMPLETED",
  SYSTEM_VOICE_CHAT_MISSED: "SYSTEM_VOICE_CHAT_MISSED",
  SYSTEM_VOICE_CHAT_RECEIVER_NO_MIC_PERMISSION: "SYSTEM_VOICE_CHAT_RECEIVER_NO_MIC_PERMISSION",
  SYSTEM_VOICE_CHAT_REJECTED: "SYSTEM_VOICE_CHAT_REJECTED",
  USER_CANNED: "USER_CANNED",
  USER_FREE_FORM: "USER_FREE_FORM",
  USER_GAME_CHALLENGE: "USER_GAME_CHALLENGE",
  USER_GROUP_INVITE: "USER_GROUP_INVITE",
  USER_HELLO_MSG: "USER_HELLO_MSG",
} as const;
export type GroupMsgType = keyof typeof GroupMsgType;

/** Why a message was blocked */
export const GroupMsgBlockedReason = {
  COMMUNITY_STANDARD: "COMMUNITY_STANDARD",
  PERSONAL_INFO: "PERSONAL_INFO",
} as const;
export type GroupMsgBlockedReason = keyof typeof GroupMsgBlockedReason;

/** Kind of canned message content */
export const MsgType = {
  EMOJI: "EMOJI",
  GIF: "GIF",
  STICKER: "STICKER",
  TEXT: "TEXT",
} as const;
export type MsgType = keyof typeof MsgType;

/** Purpose of a canned message */
export const MsgSubtype = {
  GREETING: "GREETING",
  PLANNING: "PLANNING",
  RESPONSE: "RESPONSE",
} as const;
export type MsgSubtype = keyof typeof MsgSubtype;

/** Kind of watchable media */
export const WatchableType = {
  GIF: "GIF",
  YOUTUBE: "YOUTUBE",
} as const;
export type WatchableType = keyof typeof WatchableType;

/** Kind of game */
export const GameType = {
  EXTERNAL: "EXTERNAL",
  MULTIPLAYER: "MULTIPLAYER",
} as const;
export type GameType = keyof typeof GameType;

/** State of a room's game */
export const GameStatus = {
  GAME_OVER: "GAME_OVER",
  PLAYING: "PLAYING",
  WAITING: "WAITING",
} as const;
export type GameStatus = keyof typeof GameStatus;

/** State of a game version */
export const GameVersionStatus = {
  ACTIVE: "ACTIVE",
  DRAFT: "DRAFT",
  IN_REVIEW: "IN_REVIEW",
  INACTIVE: "INACTIVE",
  UPLOADING: "UPLOADING",
} as const;
export type GameVersionStatus = keyof typeof GameVersionStatus;

/** A person's role on a game */
export const GameDevType = {
  ADMIN: "ADMIN",
  DEV: "DEV",
  TESTER: "TESTER",
} as const;
export type GameDevType = keyof typeof GameDevType;

/** State of that role */
export const GameDevStatus = {
  ACTIVE: "ACTIVE",
  INACTIVE: "INACTIVE",
  INVITED: "INVITED",
} as const;
export type GameDevStatus = keyof typeof GameDevStatus;

/** Badge of a game developer */
export const UserDevBadge = {
  TOP_DEVELOPER: "TOP_DEVELOPER",
} as const;
export type UserDevBadge = keyof typeof UserDevBadge;

/** Fixed keys of curated game lists */
export const CurationKey = {
  BEST_FOR_1: "BEST_FOR_1",
  BEST_FOR_2: "BEST_FOR_2",
  BEST_FOR_3: "BEST_FOR_3",
  BEST_FOR_4_PLUS: "BEST_FOR_4_PLUS",
  FIND_TEAMMATE: "FIND_TEAMMATE",
  MY_FAVORITES: "MY_FAVORITES",
  NEW_GAMES: "NEW_GAMES",
  PLAY_AGAIN: "PLAY_AGAIN",
} as const;
export type CurationKey = keyof typeof CurationKey;

/** How a curation's list is made */
export const CurationType = {
  DYNAMIC: "DYNAMIC",
  MATERIALIZED: "MATERIALIZED",
} as const;
export type CurationType = keyof typeof CurationType;

/** How a curation row is shown */
export const CurationDisplayType = {
  ALL_GAMES: "ALL_GAMES",
  FEATURED: "FEATURED",
  FIND_TEAMMATE: "FIND_TEAMMATE",
  SIMPLE_LIST: "SIMPLE_LIST",
  TOP: "TOP",
} as const;
export type CurationDisplayType = keyof typeof CurationDisplayType;

/** Where a curation is shown */
export const CurationShowIn = {
  EVERYWHERE: "EVERYWHERE",
  HOME_ONLY: "HOME_ONLY",
  ROOM_ONLY: "ROOM_ONLY",
} as const;
export type CurationShowIn = keyof typeof CurationShowIn;

/** Who sees a curation */
export const CurationVisibilityType = {
  EMPLOYEES_ONLY: "EMPLOYEES_ONLY",
  HIDDEN: "HIDDEN",
  PUBLIC: "PUBLIC",
} as const;
export type CurationVisibilityType = keyof typeof CurationVisibilityType;

/** Whether a curation may move on the home screen */
export const CurationHomeDisplayFlexibilityType = {
  CAN_ROTATE: "CAN_ROTATE",
  STRICT: "STRICT",
} as const;
export type CurationHomeDisplayFlexibilityType = keyof typeof CurationHomeDisplayFlexibilityType;

/** Kind of quest */
export const QuestType = {
  EVERGREEN: "EVERGREEN",
  ONE_TIME: "ONE_TIME",
} as const;
export type QuestType = keyof typeof QuestType;

/** State of a user's quest */
export const QuestUserStatus = {
  ACTIVE: "ACTIVE",
  CLAIMED: "CLAIMED",
  EXPIRED: "EXPIRED",
  READY_TO_CLAIM: "READY_TO_CLAIM",
} as const;
export type QuestUserStatus = keyof typeof QuestUserStatus;

/** Where a quest's call-to-action leads */
export const QuestCtaActionType = {
  OPEN_ADD_FRIEND: "OPEN_ADD_FRIEND",
  OPEN_AVATAR_EDITOR: "OPEN_AVATAR_EDITOR",
  OPEN_FRIENDS: "OPEN_FRIENDS",
  OPEN_GAME_DETAILS: "OPEN_GAME_DETAILS",
  OPEN_HOME: "OPEN_HOME",
  OPEN_PRIVATE_PROFILE: "OPEN_PRIVATE_PROFILE",
  OPEN_ROOMS_ALL: "OPEN_ROOMS_ALL",
  OPEN_ROOMS_JOINED: "OPEN_ROOMS_JOINED",
  OPEN_ROOMS_MISSED: "OPEN_ROOMS_MISSED",
  OPEN_SETTINGS: "OPEN_SETTINGS",
} as const;
export type QuestCtaActionType = keyof typeof QuestCtaActionType;

/** Kind of reward given to a user */
export const UserRewardType = {
  CHANGE_EXTERNAL_NAME: "CHANGE_EXTERNAL_NAME",
  DAILY_REWARDS: "DAILY_REWARDS",
  FIRST_FRIEND: "FIRST_FRIEND",
  INVITED_THREE_FRIENDS: "INVITED_THREE_FRIENDS",
  LINK_EXTERNAL_APP_ACCOUNT: "LINK_EXTERNAL_APP_ACCOUNT",
  ONBOARDING_NOTIFICATION_SETTINGS: "ONBOARDING_NOTIFICATION_SETTINGS",
  ONBOARDING_SAVED_AVATAR: "ONBOARDING_SAVED_AVATAR",
  ONBOARDING_SAVED_NAME: "ONBOARDING_SAVED_NAME",
  QUEST: "QUEST",
  SUPPORT: "SUPPORT",
} as const;
export type UserRewardType = keyof typeof UserRewardType;

/** A user's activity status */
export const UserProfileReadonlyStatus = {
  LOBBY: "LOBBY",
  MATCHING_IN_PROGRESS: "MATCHING_IN_PROGRESS",
  ROOM: "ROOM",
} as const;
export type UserProfileReadonlyStatus = keyof typeof UserProfileReadonlyStatus;

/** The friend-boost setting */
export const UserPrivateEditableFriendBoost = {
  OFF: "OFF",
  ON: "ON",
  UNDETERMINED: "UNDETERMINED",
} as const;
export type UserPrivateEditableFriendBoost = keyof typeof UserPrivateEditableFriendBoost;

/** The user's affiliation with the app's maker */
export const UserPrivateReadonlyPlioAffiliation = {
  EMPLOYEE: "EMPLOYEE",
  TESTER: "TESTER",
  USER: "USER",
} as const;
export type UserPrivateReadonlyPlioAffiliation = keyof typeof UserPrivateReadonlyPlioAffiliation;

/** Category of an interest */
export const InterestCategory = {
  ACTIVITIES: "ACTIVITIES",
  CELEBRITIES: "CELEBRITIES",
  FOOD: "FOOD",
  GAMES: "GAMES",
  MOVIES: "MOVIES",
  MUSIC: "MUSIC",
  TV_SHOWS: "TV_SHOWS",
} as const;
export type InterestCategory = keyof typeof InterestCategory;

/** Category of an avatar item (first-generation names and V2_ names) */
export const AvatarItemCategory = {
  ACCESSORY: "ACCESSORY",
  BACKGROUND: "BACKGROUND",
  BASE: "BASE",
  EXPRESSION: "EXPRESSION",
  HAIR: "HAIR",
  HEADGEAR: "HEADGEAR",
  V2_ACCESSORIES: "V2_ACCESSORIES",
  V2_BACKGROUND: "V2_BACKGROUND",
  V2_BASE: "V2_BASE",
  V2_BASE_COLOR: "V2_BASE_COLOR",
  V2_BASE_SHAPE: "V2_BASE_SHAPE",
  V2_BLUSH: "V2_BLUSH",
  V2_EYE_COLOR: "V2_EYE_COLOR",
  V2_EYE_SHAPE: "V2_EYE_SHAPE",
  V2_EYEBROW_COLOR: "V2_EYEBROW_COLOR",
  V2_EYEBROW_SHAPE: "V2_EYEBROW_SHAPE",
  V2_EYEBROWS: "V2_EYEBROWS",
  V2_EYES: "V2_EYES",
  V2_FACIAL_HAIR: "V2_FACIAL_HAIR",
  V2_FACIAL_HAIR_COLOR: "V2_FACIAL_HAIR_COLOR",
  V2_FACIAL_HAIR_SHAPE: "V2_FACIAL_HAIR_SHAPE",
  V2_HAIR: "V2_HAIR",
  V2_HAIR_COLOR: "V2_HAIR_COLOR",
  V2_HAIR_SHAPE: "V2_HAIR_SHAPE",
  V2_MOUTH: "V2_MOUTH",
  V2_OUTFIT: "V2_OUTFIT",
} as const;
export type AvatarItemCategory = keyof typeof AvatarItemCategory;

/** Picker colour of an avatar item */
export const AvatarItemColor = {
  AQUA: "AQUA",
  PEACH: "PEACH",
  PINK: "PINK",
  PURPLE: "PURPLE",
  SEAFOAM: "SEAFOAM",
  VIOLET: "VIOLET",
} as const;
export type AvatarItemColor = keyof typeof AvatarItemColor;

/** Operating system of a device */
export const DeviceSystemName = {
  ANDROID: "ANDROID",
  IOS: "IOS",
  WEB: "WEB",
} as const;
export type DeviceSystemName = keyof typeof DeviceSystemName;

/** Push service of a device */
export const DeviceUserInfoPushProvider = {
  APNS: "APNS",
  FCM: "FCM",
} as const;
export type DeviceUserInfoPushProvider = keyof typeof DeviceUserInfoPushProvider;

/** Notification permission of a device */
export const DeviceUserInfoPushDevicePermission = {
  AUTHORIZED: "AUTHORIZED",
  DENIED: "DENIED",
  LATER: "LATER",
  RESTRICTED: "RESTRICTED",
  UNDETERMINED: "UNDETERMINED",
} as const;
export type DeviceUserInfoPushDevicePermission = keyof typeof DeviceUserInfoPushDevicePermission;

/** Microphone permission of a device */
export const DeviceUserInfoMicPermission = {
  AUTHORIZED: "AUTHORIZED",
  DENIED: "DENIED",
  LATER: "LATER",
  RESTRICTED: "RESTRICTED",
  UNDETERMINED: "UNDETERMINED",
} as const;
export type DeviceUserInfoMicPermission = keyof typeof DeviceUserInfoMicPermission;

/** Contacts permission of a device */
export const DeviceUserInfoContactsPermission = {
  AUTHORIZED: "AUTHORIZED",
  DENIED: "DENIED",
  LATER: "LATER",
  RESTRICTED: "RESTRICTED",
  UNDETERMINED: "UNDETERMINED",
} as const;
export type DeviceUserInfoContactsPermission = keyof typeof DeviceUserInfoContactsPermission;

/** Category of a partner app */
export const AppCategory = {
  COMMUNICATION: "COMMUNICATION",
  ENTERTAINMENT: "ENTERTAINMENT",
  GAME: "GAME",
  MUSIC: "MUSIC",
  SOCIAL: "SOCIAL",
} as const;
export type AppCategory = keyof typeof AppCategory;

/** How players team up in a partner app */
export const AppTeamUpMethod = {
  NAME: "NAME",
  NO_DEEP_LINK: "NO_DEEP_LINK",
  OPEN_APP: "OPEN_APP",
  TEAM_LINK: "TEAM_LINK",
} as const;
export type AppTeamUpMethod = keyof typeof AppTeamUpMethod;

/** How a partner-app account is linked */
export const AppLinkAccountMethod = {
  LINK: "LINK",
  NAME: "NAME",
} as const;
export type AppLinkAccountMethod = keyof typeof AppLinkAccountMethod;

/** Whether a linked account gives a skill value */
export const AppLinkAccountProvidesSkill = {
  NO_SKILL: "NO_SKILL",
  NUMERIC: "NUMERIC",
} as const;
export type AppLinkAccountProvidesSkill = keyof typeof AppLinkAccountProvidesSkill;

/** State of the user's account link to a partner app */
export const AppUserInfoAccountLinkingStatus = {
  LATER: "LATER",
  LINKED: "LINKED",
  UNDETERMINED: "UNDETERMINED",
} as const;
export type AppUserInfoAccountLinkingStatus = keyof typeof AppUserInfoAccountLinkingStatus;

export const AppSkillCategoriesOrderBy = {
  NATURAL: "NATURAL",
  ID_ASC: "ID_ASC",
  ID_DESC: "ID_DESC",
  PRIMARY_KEY_ASC: "PRIMARY_KEY_ASC",
  PRIMARY_KEY_DESC: "PRIMARY_KEY_DESC",
} as const;
export type AppSkillCategoriesOrderBy = keyof typeof AppSkillCategoriesOrderBy;

export const AppsOrderBy = {
  NATURAL: "NATURAL",
  ID_ASC: "ID_ASC",
  ID_DESC: "ID_DESC",
  PRIMARY_KEY_ASC: "PRIMARY_KEY_ASC",
  PRIMARY_KEY_DESC: "PRIMARY_KEY_DESC",
} as const;
export type AppsOrderBy = keyof typeof AppsOrderBy;

export const AppUserInfosOrderBy = {
  NATURAL: "NATURAL",
  ID_ASC: "ID_ASC",
  ID_DESC: "ID_DESC",
  PRIMARY_KEY_ASC: "PRIMARY_KEY_ASC",
  PRIMARY_KEY_DESC: "PRIMARY_KEY_DESC",
} as const;
export type AppUserInfosOrderBy = keyof typeof AppUserInfosOrderBy;

export const AvatarItemsOrderBy = {
  NATURAL: "NATURAL",
  ID_ASC: "ID_ASC",
  ID_DESC: "ID_DESC",
  PRIMARY_KEY_ASC: "PRIMARY_KEY_ASC",
  PRIMARY_KEY_DESC: "PRIMARY_KEY_DESC",
} as const;
export type AvatarItemsOrderBy = keyof typeof AvatarItemsOrderBy;

export const CannedMsgsOrderBy = {
  NATURAL: "NATURAL",
  ID_ASC: "ID_ASC",
  ID_DESC: "ID_DESC",
  PRIMARY_KEY_ASC: "PRIMARY_KEY_ASC",
  PRIMARY_KEY_DESC: "PRIMARY_KEY_DESC",
} as const;
export type CannedMsgsOrderBy = keyof typeof CannedMsgsOrderBy;

export const DevicesOrderBy = {
  NATURAL: "NATURAL",
  DEVICE_ID_ASC: "DEVICE_ID_ASC",
  DEVICE_ID_DESC: "DEVICE_ID_DESC",
} as const;
export type DevicesOrderBy = keyof typeof DevicesOrderBy;

export const DeviceUserInfosOrderBy = {
  NATURAL: "NATURAL",
  ID_ASC: "ID_ASC",
  ID_DESC: "ID_DESC",
  PRIMARY_KEY_ASC: "PRIMARY_KEY_ASC",
  PRIMARY_KEY_DESC: "PRIMARY_KEY_DESC",
} as const;
export type DeviceUserInfosOrderBy = keyof typeof DeviceUserInfosOrderBy;

export const EmojisOrderBy = {
  NATURAL: "NATURAL",
  UNIFIED_ASC: "UNIFIED_ASC",
  UNIFIED_DESC: "UNIFIED_DESC",
} as const;
export type EmojisOrderBy = keyof typeof EmojisOrderBy;

export const FeatureFlagsOrderBy = {
  NATURAL: "NATURAL",
} as const;
export type FeatureFlagsOrderBy = keyof typeof FeatureFlagsOrderBy;

export const GameCommentsOrderBy = {
  NATURAL: "NATURAL",
  ID_ASC: "ID_ASC",
  ID_DESC: "ID_DESC",
  PRIMARY_KEY_ASC: "PRIMARY_KEY_ASC",
  PRIMARY_KEY_DESC: "PRIMARY_KEY_DESC",
} as const;
export type GameCommentsOrderBy = keyof typeof GameCommentsOrderBy;

export const GameMetricAlltimesOrderBy = {
  NATURAL: "NATURAL",
  GAME_ID_ASC: "GAME_ID_ASC",
  GAME_ID_DESC: "GAME_ID_DESC",
  PRIMARY_KEY_ASC: "PRIMARY_KEY_ASC",
  PRIMARY_KEY_DESC: "PRIMARY_KEY_DESC",
} as const;
export type GameMetricAlltimesOrderBy = keyof typeof GameMetricAlltimesOrderBy;

export const GamesOrderBy = {
  NATURAL: "NATURAL",
  ID_ASC: "ID_ASC",
  ID_DESC: "ID_DESC",
  PRIMARY_KEY_ASC: "PRIMARY_KEY_ASC",
  PRIMARY_KEY_DESC: "PRIMARY_KEY_DESC",
} as const;
export type GamesOrderBy = keyof typeof GamesOrderBy;

export const GameUsersOrderBy = {
  NATURAL: "NATURAL",
  USER_ID_ASC: "USER_ID_ASC",
  USER_ID_DESC: "USER_ID_DESC",
  GAME_ID_ASC: "GAME_ID_ASC",
  GAME_ID_DESC: "GAME_ID_DESC",
  PRIMARY_KEY_ASC: "PRIMARY_KEY_ASC",
  PRIMARY_KEY_DESC: "PRIMARY_KEY_DESC",
} as const;
export type GameUsersOrderBy = keyof typeof GameUsersOrderBy;

export const GameVersionsOrderBy = {
  NATURAL: "NATURAL",
  GAME_ID_ASC: "GAME_ID_ASC",
  GAME_ID_DESC: "GAME_ID_DESC",
  GAME_VERSION_ID_ASC: "GAME_VERSION_ID_ASC",
  GAME_VERSION_ID_DESC: "GAME_VERSION_ID_DESC",
  PRIMARY_KEY_ASC: "PRIMARY_KEY_ASC",
  PRIMARY_KEY_DESC: "PRIMARY_KEY_DESC",
} as const;
export type GameVersionsOrderBy = keyof typeof GameVersionsOrderBy;

export const GroupMsgsOrderBy = {
  NATURAL: "NATURAL",
  GROUP_ID_ASC: "GROUP_ID_ASC",
  GROUP_ID_DESC: "GROUP_ID_DESC",
  GROUP_MSG_ORDER_ASC: "GROUP_MSG_ORDER_ASC",
  GROUP_MSG_ORDER_DESC: "GROUP_MSG_ORDER_DESC",
  PRIMARY_KEY_ASC: "PRIMARY_KEY_ASC",
  PRIMARY_KEY_DESC: "PRIMARY_KEY_DESC",
} as const;
export type GroupMsgsOrderBy = keyof typeof GroupMsgsOrderBy;

export const GroupsOrderBy = {
  NATURAL: "NATURAL",
  ID_ASC: "ID_ASC",
  ID_DESC: "ID_DESC",
  PRIMARY_KEY_ASC: "PRIMARY_KEY_ASC",
  PRIMARY_KEY_DESC: "PRIMARY_KEY_DESC",
} as const;
export type GroupsOrderBy = keyof typeof GroupsOrderBy;

export const GroupUsersOrderBy = {
  NATURAL: "NATURAL",
  GROUP_ID_ASC: "GROUP_ID_ASC",
  GROUP_ID_DESC: "GROUP_ID_DESC",
  USER_ID_ASC: "USER_ID_ASC",
  USER_ID_DESC: "USER_ID_DESC",
} as const;
export type GroupUsersOrderBy = keyof typeof GroupUsersOrderBy;

export const InterestRequestsOrderBy = {
  NATURAL: "NATURAL",
  ID_ASC: "ID_ASC",
  ID_DESC: "ID_DESC",
  PRIMARY_KEY_ASC: "PRIMARY_KEY_ASC",
  PRIMARY_KEY_DESC: "PRIMARY_KEY_DESC",
} as const;
export type InterestRequestsOrderBy = keyof typeof InterestRequestsOrderBy;

export const LanguagesOrderBy = {
  NATURAL: "NATURAL",
  ID_ASC: "ID_ASC",
  ID_DESC: "ID_DESC",
  PRIMARY_KEY_ASC: "PRIMARY_KEY_ASC",
  PRIMARY_KEY_DESC: "PRIMARY_KEY_DESC",
} as const;
export type LanguagesOrderBy = keyof typeof LanguagesOrderBy;

export const MasterTableInfosOrderBy = {
  NATURAL: "NATURAL",
  ID_ASC: "ID_ASC",
  ID_DESC: "ID_DESC",
  PRIMARY_KEY_ASC: "PRIMARY_KEY_ASC",
  PRIMARY_KEY_DESC: "PRIMARY_KEY_DESC",
} as const;
export type MasterTableInfosOrderBy = keyof typeof MasterTableInfosOrderBy;

export const ModesOrderBy = {
  NATURAL: "NATURAL",
  ID_ASC: "ID_ASC",
  ID_DESC: "ID_DESC",
  PRIMARY_KEY_ASC: "PRIMARY_KEY_ASC",
  PRIMARY_KEY_DESC: "PRIMARY_KEY_DESC",
} as const;
export type ModesOrderBy = keyof typeof ModesOrderBy;

export const RoomConnectionUserEventsOrderBy = {
  NATURAL: "NATURAL",
  ID_ASC: "ID_ASC",
  ID_DESC: "ID_DESC",
  PRIMARY_KEY_ASC: "PRIMARY_KEY_ASC",
  PRIMARY_KEY_DESC: "PRIMARY_KEY_DESC",
} as const;
export type RoomConnectionUserEventsOrderBy = keyof typeof RoomConnectionUserEventsOrderBy;

export const RoomsOrderBy = {
  NATURAL: "NATURAL",
  ID_ASC: "ID_ASC",
  ID_DESC: "ID_DESC",
  PRIMARY_KEY_ASC: "PRIMARY_KEY_ASC",
  PRIMARY_KEY_DESC: "PRIMARY_KEY_DESC",
} as const;
export type RoomsOrderBy = keyof typeof RoomsOrderBy;

export const RoomUserEventsOrderBy = {
  NATURAL: "NATURAL",
  ID_ASC: "ID_ASC",
  ID_DESC: "ID_DESC",
  PRIMARY_KEY_ASC: "PRIMARY_KEY_ASC",
  PRIMARY_KEY_DESC: "PRIMARY_KEY_DESC",
} as const;
export type RoomUserEventsOrderBy = keyof typeof RoomUserEventsOrderBy;

export const RoomUserStatusesOrderBy = {
  NATURAL: "NATURAL",
  ID_ASC: "ID_ASC",
  ID_DESC: "ID_DESC",
  PRIMARY_KEY_ASC: "PRIMARY_KEY_ASC",
  PRIMARY_KEY_DESC: "PRIMARY_KEY_DESC",
} as const;
export type RoomUserStatusesOrderBy = keyof typeof RoomUserStatusesOrderBy;

export const UserDevsOrderBy = {
  NATURAL: "NATURAL",
  USER_ID_ASC: "USER_ID_ASC",
  USER_ID_DESC: "USER_ID_DESC",
  PRIMARY_KEY_ASC: "PRIMARY_KEY_ASC",
  PRIMARY_KEY_DESC: "PRIMARY_KEY_DESC",
} as const;
export type UserDevsOrderBy = keyof typeof UserDevsOrderBy;

export const UserPenaltiesOrderBy = {
  NATURAL: "NATURAL",
  ID_ASC: "ID_ASC",
  ID_DESC: "ID_DESC",
  PRIMARY_KEY_ASC: "PRIMARY_KEY_ASC",
  PRIMARY_KEY_DESC: "PRIMARY_KEY_DESC",
} as const;
export type UserPenaltiesOrderBy = keyof typeof UserPenaltiesOrderBy;

export const UserPrivateEditablesOrderBy = {
  NATURAL: "NATURAL",
  USER_ID_ASC: "USER_ID_ASC",
  USER_ID_DESC: "USER_ID_DESC",
} as const;
export type UserPrivateEditablesOrderBy = keyof typeof UserPrivateEditablesOrderBy;

export const UserPrivateReadonliesOrderBy = {
  NATURAL: "NATURAL",
  USER_ID_ASC: "USER_ID_ASC",
  USER_ID_DESC: "USER_ID_DESC",
} as const;
export type UserPrivateReadonliesOrderBy = keyof typeof UserPrivateReadonliesOrderBy;

export const UserProfileEditablesOrderBy = {
  NATURAL: "NATURAL",
  USER_ID_ASC: "USER_ID_ASC",
  USER_ID_DESC: "USER_ID_DESC",
} as const;
export type UserProfileEditablesOrderBy = keyof typeof UserProfileEditablesOrderBy;

export const UserProfileReadonliesOrderBy = {
  NATURAL: "NATURAL",
  USER_ID_ASC: "USER_ID_ASC",
  USER_ID_DESC: "USER_ID_DESC",
} as const;
export type UserProfileReadonliesOrderBy = keyof typeof UserProfileReadonliesOrderBy;

export const UserPurchasesOrderBy = {
  NATURAL: "NATURAL",
  ID_ASC: "ID_ASC",
  ID_DESC: "ID_DESC",
  PRIMARY_KEY_ASC: "PRIMARY_KEY_ASC",
  PRIMARY_KEY_DESC: "PRIMARY_KEY_DESC",
} as const;
export type UserPurchasesOrderBy = keyof typeof UserPurchasesOrderBy;

export const UserRatingsOrderBy = {
  NATURAL: "NATURAL",
  ID_ASC: "ID_ASC",
  ID_DESC: "ID_DESC",
  PRIMARY_KEY_ASC: "PRIMARY_KEY_ASC",
  PRIMARY_KEY_DESC: "PRIMARY_KEY_DESC",
} as const;
export type UserRatingsOrderBy = keyof typeof UserRatingsOrderBy;

export const UserRewardsOrderBy = {
  NATURAL: "NATURAL",
  ID_ASC: "ID_ASC",
  ID_DESC: "ID_DESC",
  PRIMARY_KEY_ASC: "PRIMARY_KEY_ASC",
  PRIMARY_KEY_DESC: "PRIMARY_KEY_DESC",
} as const;
export type UserRewardsOrderBy = keyof typeof UserRewardsOrderBy;

export const UsersOrderBy = {
  NATURAL: "NATURAL",
  ID_ASC: "ID_ASC",
  ID_DESC: "ID_DESC",
  PRIMARY_KEY_ASC: "PRIMARY_KEY_ASC",
  PRIMARY_KEY_DESC: "PRIMARY_KEY_DESC",
} as const;
export type UsersOrderBy = keyof typeof UsersOrderBy;

export const UserUserFeedbacksOrderBy = {
  NATURAL: "NATURAL",
  ID_ASC: "ID_ASC",
  ID_DESC: "ID_DESC",
  PRIMARY_KEY_ASC: "PRIMARY_KEY_ASC",
  PRIMARY_KEY_DESC: "PRIMARY_KEY_DESC",
} as const;
export type UserUserFeedbacksOrderBy = keyof typeof UserUserFeedbacksOrderBy;

export const UserUserFriendsOrderBy = {
  NATURAL: "NATURAL",
  ID_ASC: "ID_ASC",
  ID_DESC: "ID_DESC",
  PRIMARY_KEY_ASC: "PRIMARY_KEY_ASC",
  PRIMARY_KEY_DESC: "PRIMARY_KEY_DESC",
} as const;
export type UserUserFriendsOrderBy = keyof typeof UserUserFriendsOrderBy;

export const WatchablesOrderBy = {
  NATURAL: "NATURAL",
  ID_ASC: "ID_ASC",
  ID_DESC: "ID_DESC",
  PRIMARY_KEY_ASC: "PRIMARY_KEY_ASC",
  PRIMARY_KEY_DESC: "PRIMARY_KEY_DESC",
} as const;
export type WatchablesOrderBy = keyof typeof WatchablesOrderBy;

export const WatchableUserInfosOrderBy = {
  NATURAL: "NATURAL",
  ID_ASC: "ID_ASC",
  ID_DESC: "ID_DESC",
  PRIMARY_KEY_ASC: "PRIMARY_KEY_ASC",
  PRIMARY_KEY_DESC: "PRIMARY_KEY_DESC",
} as const;
export type WatchableUserInfosOrderBy = keyof typeof WatchableUserInfosOrderBy;
