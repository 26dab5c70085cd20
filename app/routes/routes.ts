/*
 * Maps each route name to its parameters, purely as types, so that a wrong name or a missing
 * parameter is found at compile time. The pop-ups are part of the signed-in app's map, a room's
 * map picks a few screens from that one, and the outermost map wraps both as nested stacks.
 * `RouteParams` joins the three, and the navigation calls take their names and, through
 * `ParamsOf`, their arguments from it.
 */
import type { ImageSourcePropType } from "react-native";
import type { Avatar } from "@/referenceData/avatar";
import type { CreateRoomPlace } from "./createRoomSources";
import type {
  CurationKey,
  RoomUserStatusStatus,
  UserRatingSource,
  UserUserFeedbackType,
  UserUserFriendType,
} from "@/referenceData/enums.generated";
import type { UserJourney } from "@/requests/userJourney";

/**
 * `getCurrentTab` casts a route's name to this type, so the compiler does not notice a tab that is
 * missing here.
 */
export type TabName = "GAMES_TAB" | "ROOMS_TAB" | "CREATE_ROOM_TAB" | "FRIENDS_TAB" | "SETTINGS_TAB";

/** No parameters: callers pass nothing or an empty object. */
type None = Record<string, never> | undefined;

/** The parameters of a route that contains a stack: which of its screens to open. */
type Inside<Params> = {
  /**
   * Makes one object type for each screen and then joins them, which ties `params` to `screen`.
   * For a room, INVITE_GROUP_TO_ROOM goes with `{ groupId: 7 }` but not with `{ gameId: 7 }`. As
   * `params` is optional, leaving it out compiles even for a screen that needs it.
   */
  [Name in keyof Params]: { screen: Name; params?: Params[Name] };
}[keyof Params];

type Person = { aboutUserId: number; displayName: string; avatar?: Avatar | null };

/**
 * The person's fields lie directly among the others here, while `ReportStackParams` holds them
 * under `userToReport`. One cannot be passed on as the other.
 */
type ReportParams = Person & {
  feedbackType: UserUserFeedbackType;
  roomId?: number;
  groupId?: number;
};

export type ReportStackParams = {
  userToReport: Person;
  feedbackType: UserUserFeedbackType;
  roomId?: number;
  groupId?: number;
  popToTopAfterReportOrRemove?: boolean;
};

/**
 * Shared by both matching routes, so the parameters of one can be handed to the other unchanged.
 */
type Matching = {
  userJourney: UserJourney;
  withGameId?: number | null;
  curationId?: number;
  curationKey?: CurationKey;
};

/**
 * The id is called `userId` here, but `aboutUserId` in `Person` and `id` in `InvitedUser`, so
 * these types need converting. Everything except the id may be missing.
 */
type GroupMember = {
  userId: number;
  displayName?: string | null;
  avatar?: Avatar | null;
  onlineStatus?: string | null;
};

/** For a pop-up or picker that returns a result: see `createNavigationCallback`. */
type Answering = { callbackId: string };

/** A link as a QR code, with the texts around it. */
export type QrCodeParams = {
  title: string;
  description1: string;
  description2: string;
  /** A user's avatar, or a picture that ships with the app. */
  icon: { avatar: Avatar | null | undefined } | { uri: string };
  link: string;
  linkKey: string;
  linkTitle: string;
};

/** Where the user found the person to whom a friend request is sent. */
export type FriendRequestSource = Extract<UserUserFriendType, `REQUEST_${string}`>;

/** The user's match in a room that has ended. */
type FeedbackInfo = {
  roomId: number;
  userId: number;
  displayName: string;
  avatar?: Avatar | null;
  /**
   * A string and not a `Date`, so the parameters remain plain data wherever the navigation state
   * is stored or logged.
   */
  roomEndedAt: string;
};

/** What the purchase sheet sells, and for how many gems. */
export type Purchase = { gems: number } & (
  | { type: "changeDisplayName" | "matchAllGames" }
  | { type: "matchChooseGames"; gameIds: number[] }
  | { type: "matchSpecificGame"; gameId: number }
);

/**
 * Has no `type` field, unlike `Purchase`: the shapes are told apart by which key is present.
 */
export type PurchaseIcon =
  | { image: ImageSourcePropType }
  | { gamePreviewUrl: string }
  | { avatar: Avatar | null; composite?: boolean };

/**
 * The pop-ups that both the signed-in app's stack and a room's stack know. Each name must end in
 * `_POP_UP`, because `isPopUpScreen` goes by nothing else: a pop-up called ABOUT would count as a
 * screen.
 */
export type PopUpParams = {
  JOIN_ROOM_POP_UP: None;
  STORIES_POP_UP: { friendId: number };
  LEAVE_GROUP_CONFIRMATION_POP_UP: None;
  GROUPMATE_ACTION_LIST_POP_UP: { selectedGroupmateProfile: GroupMember };
  PLAY_AGAIN_POP_UP: { roomId: number };
  CREATE_ROOM_POP_UP: { userJourney: UserJourney; source: CreateRoomPlace; gameId?: number };
  CURRENT_FRIEND_ACTIONS_POP_UP: {
    friendId: number;
    groupId?: number | null;
    popToTopAfterRemove?: boolean;
    actionSet: "friendship" | "more";
    feedbackType?: UserUserFeedbackType;
  };
  UPDATE_ALLOW_FRIEND_BOOST_POP_UP: None;
  ADD_INTEREST_FROM_OTHER_PROFILE_POP_UP: { interestId: number };
  BLOCKED_GENERIC_POP_UP: None;
  BLOCKED_COMMUNITY_STANDARD_POP_UP: None;
  BLOCKED_PERSONAL_INFO_POP_UP: None;
  DEPRECATE_PHONE_AUTH_POP_UP: None;
  DEPRECATE_PHONE_AUTH_PREVENT_LOGOUT_POP_UP: None;
  PRIVACY_ID_POP_UP: None;
  PURCHASE_CONFIRMATION_POP_UP: Answering & { newAvatar: Avatar; avatarItemId: number; gemCost: number };
  INSUFFICIENT_GEMS_POP_UP: None;
  QUICK_MATCH_EXPLANATION_POP_UP: None;
  REPORT_FRIEND_REQUEST_POP_UP: None;
  MIC_PROMPT_POP_UP: None;
  LOGOUT_POP_UP: None;
  LOGOUT_GUEST_POP_UP: None;
  ENJOYING_PLIO_POP_UP: { dialogType: string; source: UserRatingSource };
  AUTO_UPDATE_ERROR_POP_UP: None;
  AVATAR_SCREEN_CHANGES_POP_UP: Answering;
  CHANGE_NAME_COST_POP_UP: None;
  SECONDARY_LANGUAGE_WARNING_POP_UP: Answering;
  FIRST_TIME_MATCHING_POP_UP: { userJourney: UserJourney; withGameId?: number | null };
  LOGIN_INCORRECT_EMAIL_POP_UP: None;
  LOGIN_INCORRECT_PHONE_NUMBER_POP_UP: None;
  /**
   * The two shapes share no key, so the reader has to test which one is there before using it.
   */
  LOGIN_NO_VERIFICATION_CODE_RECEIVED_POP_UP: { email: string } | { fullPhoneNumber: string };
  LOGIN_CONFIRM_AGE_POP_UP: { confirmAgeFlowYear: number; month: number };
  MIC_PERMISSION_DENIED_POP_UP: None;
  ABOUT_POP_UP: None;
  TOO_MANY_FRIEND_REQUESTS_POP_UP: None;
  TOP_DEVELOPER_POP_UP: { developerName: string };
  INVITE_FRIENDS_POP_UP: None;
  REPORT_USER_CONFIRMATION_POP_UP: ReportParams & { reasonId: number };
  PURCHASE_POP_UP: Answering & {
    title: string;
    subtitle?: string;
    icon?: PurchaseIcon;
    userJourney: UserJourney;
    purchase: Purchase;
  };
};

export type RootStackParams = PopUpParams & {
  /**
   * The tab's own parameters are typed as a bare object, so the compiler does not check them
   * against the tab.
   */
  CORE: { screen: TabName; params?: object } | None;
  BASIC_FEEDBACK: { feedbackInfo: FeedbackInfo };
  ROOM_HISTORY_DETAILS: { roomId: number; openedFromUserId?: number };
  /**
   * Can be opened with nothing, but if a group is given its id must be a number: `{ editGroupId:
   * undefined }` matches neither shape under strict null checks.
   */
  CREATE_GROUP: { editGroupId: number } | None;
  NEW_CHAT: None;
  COMMENTS: { gameId: number };
  COMMENT_ACTIONS: { commentId: number };
  REPORT_USER_ACTION_SHEET: ReportParams;
  GAME_SHARE: { gameId: number; shareSource: string; img?: string | null };
  GAME_DETAILS: {
    userJourney: UserJourney;
    gameId: number;
    matchingMode?: boolean;
    /** Set when a playtest's link was opened: its `linkKey` gives access to the game. */
    shouldRequestPlaytestAccess?: { linkKey: string };
  };
  EMOJI_PICKER: Answering & { emoji?: string | null };
  CREATE_RATING: { source: UserRatingSource };
  FRIEND_REQUEST: { userId: number };
  ADD_GROUPMATE: { groupId: number; source: string };
  ADD_FRIEND: { source: string };
  SHARE_FRIEND_LINK: None;
  DELETE_ACCOUNT: None;
  QR_CODE: QrCodeParams;
  GROUP_ROOMS: { groupId: number };
  SETTINGS: None;
  UPDATES_GROUP_SELECT: None;
  AVATAR: None;
  CHANGE_DISPLAY_NAME: None;
  ACCOUNT_AND_PRIVACY: None;
  CHOOSE_NOTIFICATION_SETTINGS: None;
  CHANGE_LANGUAGES: None;
  CHOOSE_LANGUAGE: { type: "primary" | "secondary" };
  /**
   * The key is required, so a caller without an interest to focus has to pass null explicitly.
   */
  CHOOSE_INTERESTS: { focusInterestId: number | null };
  REQUEST_INTEREST_CHOOSE_CATEGORY: { interestText: string };
  EDIT_ABOUT_ME: None;
  CHANGE_COUNTRY: None;
  PUBLIC_PROFILE: {
    aboutUserId: number;
    requestSource: FriendRequestSource;
    groupId?: number | null;
    popToTopAfterReportOrRemove?: boolean;
    allowFriendRequest?: boolean;
  };
  GAMES_LIST: {
    userJourney?: UserJourney;
    searchAll?: boolean;
    autoFocusSearch?: boolean;
    curationId?: number;
  };
  MATCHING_CHOOSE_GAMES: Matching;
  MATCHING_OPTIONS: Matching;
  IN_QUEUE: None;
  FLAGS: None;
  GEM_CENTER: None;
  REPORT_USER: ReportStackParams;
  /**
   * Unlike `Inside`, this leaves no place for parameters of the inner screen.
   */
  MSG: { screen: "MSG_SCREEN" | "GROUP_DETAILS" } | None;
};

/** The game that a pop-up asks about. */
export type PendingGame = { gameId: number; title?: string | null; previewImgUrl?: string | null };

/**
 * `avatar` is a wrapper that also holds the online status, so the picture itself is at
 * `avatar.avatar`.
 */
type InvitedUser = {
  id: number;
  name: string;
  avatar: { avatar?: Avatar | null; onlineStatus?: string | null };
  roomStatus?: RoomUserStatusStatus;
};

/** Routes of a room's stack. From outside of the room they are opened through "ROOM". */
export type RoomStackParams = Pick<RootStackParams, "QR_CODE" | "PUBLIC_PROFILE" | "GAMES_LIST"> & {
  VOICE_CHAT: None;
  ROOM_GAMES: None;
  /**
   * Follows the type of GAME_SHARE, so a parameter added there is required or allowed here too.
   */
  ROOM_GAME_SHARE: RootStackParams["GAME_SHARE"];
  INVITE_FRIENDS_TO_ROOM: None;
  INVITE_GROUP_TO_ROOM: { groupId: number };
  CONFIRM_CHANGE_GAME_POP_UP: { pendingGame: PendingGame };
  CONFIRM_RESTART_GAME_POP_UP: None;
  NOTIFY_INVITED_USER_POP_UP: Answering & { groupId?: number; item: InvitedUser };
  INVITE_DISABLED_POP_UP: None;
  END_ROOM_POP_UP: { userTriggered: boolean };
  AUDIO_SOURCE_POP_UP: None;
  GAME_PLAYTESTING_POP_UP: { gameId: number };
  NEWER_PERSISTED_GAME_ENTRY_POP_UP: { gameId: number };
};

/** Routes of the outermost stack. Some names stand for one screen before the sign-in and for another after it. */
export type OuterRootStackParams = {
  TOP_LEVEL: Inside<RootStackParams> | undefined;
  /**
   * Only names from `RoomStackParams` fit here. The shared pop-ups are added to the room's
   * navigator separately, so `{ screen: "ABOUT_POP_UP" }` does not compile.
   */
  ROOM: Inside<RoomStackParams> | undefined;
  LOGIN_V2: None;
  ENTER_EMAIL: None;
  ENTER_CODE: None;
  ENTER_CODE_HELP: None;
  ENTER_AGE: None;
  TOO_YOUNG: None;
  MANAGE_ACCOUNTS: None;
  SIGNED_IN_ELSEWHERE: None;
  BANNED_USER: None;
  NO_WIFI: None;
  TOO_MANY_ATTEMPTS: None;
  UPDATE_REQUIRED: None;
};

/**
 * An intersection, so a name that stands in two maps has to satisfy both types. QR_CODE,
 * PUBLIC_PROFILE and GAMES_LIST do so without change, because the room's map picks them from
 * `RootStackParams`. A second, different definition of a name could leave parameters that no
 * caller can supply.
 */
export type RouteParams = OuterRootStackParams & RootStackParams & RoomStackParams;
/**
 * `ParamsOf` turns such a name into arguments: COMMENTS demands `{ gameId: 7 }`, while SETTINGS,
 * whose type includes undefined, can be opened with none.
 */
export type RouteName = keyof RouteParams;
/**
 * Covers the shared pop-ups only; a room's own, such as END_ROOM_POP_UP, are not among them.
 */
export type PopUpName = keyof PopUpParams;

/** The arguments after a route's name: none if the route has no parameters. */
export type ParamsOf<Name extends RouteName> = undefined extends RouteParams[Name]
  ? [params?: RouteParams[Name]]
  : [params: RouteParams[Name]];
