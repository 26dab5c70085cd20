/** The types of the slices of the central state. `initialState.ts` has the whole state with its defaults. */
import type {
  MsgSubtype,
  MsgType,
  UserPrivateReadonlyPlioAffiliation,
  UserRewardType,
} from "@/referenceData/enums.generated";
import type { NotificationPreferences } from "@/referenceData/notificationChoices";
import type { OrderedMap } from "@/utils/OrderedMap";
import type { OrderedSet } from "@/utils/OrderedSet";

export type LoginStatus =
  | "LOGGED_OUT"
  | "LOGGED_IN"
  | "INACTIVE_DEVICE"
  | "USER_DETAILS_FAILED"
  | "VERIFYING_ACCOUNT_WHILE_LOGGED_IN";
export type LoginMethod = "GUEST" | "EMAIL" | "PHONE" | "LINK_EMAIL";

/** The link that led to the installation of the app; false if the app was started before. */
export type AuthInitialLinkParams =
  false | { url: string | null; installReferrer: string | null; install: true };

export type PersistedAcrossUpdates = {
  initialLinkUrl: string | null;
  initialLinkInstallReferrer: string | null;
  initialLinkInstall: boolean;
  deviceToken: string | null;
  userToken: string | null;
  userTokenFromPush: string | null;
  pushToken: string | null;
  pushVoipToken: string | null;
  gamesUserPrefersMuted: boolean;
  appUserGuestDisplayName: string | null;
  /** ISO-8601 */
  deviceLastTimeDiskUsageLoggedAt: string | null;
  deviceKeyboardLastHeight: number | null;
  quickMatchGameIds: number[] | null;
  chosenPrimaryLanguage: number | null;
  chosenSecondaryLanguage: number | null;
  processedPushNotificationIds: string[];
  notificationPermissionAsked: boolean;
};

/** At most one sheet is open; it shows once no other sheet animates its close. */
export type ActionSheetSlice = {
  activeSheet: string | null;
  animatingCloseForSheet: string | null;
  context: Record<string, unknown>;
};

export type DeviceSlice = {
  is24HourFormat: boolean;
  timeZone: string;
  isKeyboardVisible: boolean;
  isUIRendered: boolean;
};

/** A game outside of Plio. Its players can have groups here, of the type EXTERNAL_APP. */
export type PartnerApp = {
  id: number;
  title: string;
  friendActive: boolean | null;
  imageFolderSlug: string | null;
  platformDeeplinkPrefix: string | null;
};
export type CannedMsg = {
  id: number;
  type: MsgType;
  subtype: MsgSubtype | null;
  subtypeSortOrder: number | null;
  text: string | null;
  contentSlug: string | null;
  appId: number | null;
  canBeSent: boolean;
};
export type UserReward = {
  id: number;
  type: UserRewardType;
  associatedUserId: number | null;
  createdAt: string;
};
export type TopLanguage = { id: number; englishName: string };
/** `title` is a message id: translate it where it is shown. */
type ReportReason = { id: number; type: string; title: string };

export type EntitiesSlice = {
  allApps: OrderedMap<number, PartnerApp>;
  languages: OrderedMap<number, TopLanguage>;
  cannedMsgs: OrderedMap<number, CannedMsg>;
  rewards: OrderedMap<number, UserReward>;
  reportReasons: OrderedMap<number, ReportReason>;
};

export type FetchState = { isFetching: boolean; cacheTimestamp: string | null };

/** "LATER" exists only for notifications: the user wants to decide later. */
export type PermissionStatus =
  "UNDETERMINED" | "AUTHORIZED" | "DENIED" | "RESTRICTED" | "LATER" | "UNKNOWN_ERROR";

export type AppUserSlice = NotificationPreferences & {
  id: number | null;
  displayName: string;
  phoneNumber: string | null;
  email: string | null;
  privacyId: string | null;
  userTag: string;
  shareLink: string;
  loginStatus: LoginStatus;
  installedApps: number[] | null;
  isSavingLanguages: boolean;
  micPermissionStatus: PermissionStatus;
  notificationPermissionStatus: PermissionStatus;
  /** The notification permission as the server knows it. */
  serverNotificationPermissionStatus: PermissionStatus;
  isCheckingMicPermission: boolean;
  isRequestingMicPermission: boolean;
  isCheckingNotificationPermission: boolean;
  isRequestingNotificationPermission: boolean;
  matchingRoomCount: number;
  friendRoomCount: number;
  /** Whether the message about the first match still has to be shown. */
  firstQuickMatch: boolean;
  isUpdatingNotificationPreferences: boolean;
  aboutMe: { text: string | null; isSaving: boolean };
  plioAffiliation: UserPrivateReadonlyPlioAffiliation | null;
};

export type QuickMatchSlice = {
  cancellingInProgress: boolean;
  /** In seconds. The queue shows these estimates of the waiting time one after the other. */
  matchingDurationEstimates: number[];
  matchingStartTime: Date | null;
};

export type LoginSlice = {
  /** The country calling code of the phone number. */
  extension: string;
  phoneNumber: string;
  email: string;
  isRequestingCode: boolean;
  loginLinkIsInvalid: boolean;
  chosenLoginMethod: LoginMethod | null;
  verificationCode: string | null;
  verificationLastAttemptAt: Date | null;
  isVerifyingCode: boolean;
  verifyCodePending: boolean;
  isClientLoggingOut: boolean;
  isServerLoggingOut: boolean;
  /**
   * Counts since the start of the app. A change shows that a user has signed out, or gone to another phone, even if
   * they are back.
   */
  signOutCount: number;
  isMakingDeviceActive: boolean;
  guestStatus: "NONE" | "REQUESTING_GUEST_LOGIN" | "VERIFY_GUEST_DEVICE_NOT_ELIGIBLE";
  verificationTypes: string[];
  isCaptchaVisible: boolean;
  isChooseLoginMethodVisible: boolean;
  isGooglePlayServicesMissing: boolean;
  conservativeBirthDateLoaded: boolean;
  confirmAgeFlowStatus: "YEAR_SELECT" | null;
};

export type JoinTarget = { linkKey?: string; friendId?: number; roomId?: number; source: string };

export type RoomSlice = {
  id: number | null;
  type: "FRIEND" | "MATCHING" | null;
  addedByUserId: number | null;
  addedUsingGroup: { name: string | null; emoji: string | null; appId: number | null } | null;
  maxRoommateCount: number | null;
  isSelfEnding: boolean;
  /** Roommates about whose first connection no notification shows. */
  skipJoinedNotificationRoommateIds: number[] | null;
  shareLink: string | null;
  joinRoom: JoinTarget | null;
  clientProtocolVersion: number;
  sdkProtocolVersion: number;
  hasNewerGamePersistEntry: boolean;
};

export type MsgsSlice = {
  selectedGroupId: number | null;
  selectedGroupMsgOrder: number | null;
  /** The friends whom the user has chosen for a new group. */
  _newGroupFriendIds: OrderedSet<number>;
};

export type SettingsSlice = {
  settingsRoute: string;
  canOpenFacebook: boolean;
  canOpenInstagram: boolean;
  canOpenTikTok: boolean;
  secondsBetweenChanges: { appInfo: number; language: number; displayName: number };
};

type TimeUntilUnlock = { hours: number | null; minutes: number | null };
export type LocksSlice = {
  isGlobalMaintenance: boolean;
  friends: string | null;
  friendBoost: string | null;
  quickMatch: string | null;
  games: string | null;
  settings: string | null;
  login: string | null;
  onboarding: string | null;
  matchingUnlock: TimeUntilUnlock;
  nonMatchingUnlock: TimeUntilUnlock;
};

/** A top-level route as the navigation service last reported it. */
export type NavigationRoute = { name: string; key?: string; params?: object; state?: unknown };
