/** The central state at the first start. A sign-out resets it to this, except for a few values. */
import { mapNotificationChoices } from "@/referenceData/notificationChoices";
import { reportReasons } from "@/referenceData/reportReasons";
import { OrderedMap } from "@/utils/OrderedMap";
import { OrderedSet } from "@/utils/OrderedSet";
import { getDeviceCallCode } from "./deviceCallCode";
import type {
  ActionSheetSlice,
  AppUserSlice,
  AuthInitialLinkParams,
  DeviceSlice,
  EntitiesSlice,
  FetchState,
  LocksSlice,
  LoginSlice,
  MsgsSlice,
  NavigationRoute,
  PersistedAcrossUpdates,
  QuickMatchSlice,
  RoomSlice,
  SettingsSlice,
} from "./slices";

export type State = {
  authInitialLinkParams: AuthInitialLinkParams | null;
  /** Whether the stored part of the state has been read. */
  isStateRehydrated: boolean;
  webTransitionSuccess: boolean;
  initialLinkStatus: "UNKNOWN" | "SET" | "NONE";
  persistedAcrossUpdates: PersistedAcrossUpdates;
  appLoading: { status: "LOADING" | "READY" };
  /** The name of the timed transition that is running. */
  transition: string | null;
  appState: string;
  alreadyProcessedRooms: OrderedSet<number>;
  actionSheet: ActionSheetSlice;
  device: DeviceSlice;
  entities: EntitiesSlice;
  entityCache: { apps: FetchState; languages: FetchState };
  appUser: AppUserSlice;
  quickMatch: QuickMatchSlice;
  login: LoginSlice;
  onboarding: { allowFriendBoost: "UNDETERMINED" | "ON" | "OFF" };
  room: RoomSlice;
  msgs: MsgsSlice;
  friends: { startingCall: boolean };
  settings: SettingsSlice;
  locks: LocksSlice;
  permissions: { micPromptShown: boolean };
  navigation: NavigationRoute[];
  catalogueMode: boolean;
};

export const initialState: State = {
  authInitialLinkParams: null,
  isStateRehydrated: false,
  webTransitionSuccess: false,
  initialLinkStatus: "UNKNOWN",
  persistedAcrossUpdates: {
    initialLinkUrl: null,
    initialLinkInstallReferrer: null,
    initialLinkInstall: false,
    deviceToken: null,
    userToken: null,
    userTokenFromPush: null,
    pushToken: null,
    pushVoipToken: null,
    gamesUserPrefersMuted: false,
    appUserGuestDisplayName: null,
    deviceLastTimeDiskUsageLoggedAt: null,
    deviceKeyboardLastHeight: null,
    quickMatchGameIds: null,
    chosenPrimaryLanguage: null,
    chosenSecondaryLanguage: null,
    processedPushNotificationIds: [],
    notificationPermissionAsked: false,
  },
  appLoading: { status: "LOADING" },
  transition: null,
  appState: "background",
  alreadyProcessedRooms: OrderedSet(),
  actionSheet: { activeSheet: null, animatingCloseForSheet: null, context: {} },
  device: {
    is24HourFormat: false,
    timeZone: "America/Los_Angeles",
    isKeyboardVisible: false,
    isUIRendered: false,
  },
  entities: {
    allApps: OrderedMap(),
    languages: OrderedMap(),
    cannedMsgs: OrderedMap(),
    rewards: OrderedMap(),
    reportReasons: OrderedMap(reportReasons.map((reason) => [reason.id, reason])),
  },
  entityCache: {
    apps: { isFetching: false, cacheTimestamp: null },
    languages: { isFetching: false, cacheTimestamp: null },
  },
  appUser: {
    id: null,
    displayName: "",
    phoneNumber: null,
    email: null,
    privacyId: null,
    userTag: "",
    shareLink: "",
    loginStatus: "LOGGED_OUT",
    installedApps: null,
    isSavingLanguages: false,
    micPermissionStatus: "UNDETERMINED",
    notificationPermissionStatus: "UNDETERMINED",
    serverNotificationPermissionStatus: "UNDETERMINED",
    isCheckingMicPermission: false,
    isRequestingMicPermission: false,
    isCheckingNotificationPermission: false,
    isRequestingNotificationPermission: false,
    matchingRoomCount: 0,
    friendRoomCount: 0,
    firstQuickMatch: true,
    ...mapNotificationChoices(() => true),
    isUpdatingNotificationPreferences: false,
    aboutMe: { text: null, isSaving: false },
    plioAffiliation: null,
  },
  quickMatch: {
    cancellingInProgress: false,
    matchingDurationEstimates: [120, 240, 480, 960, 3840],
    matchingStartTime: null,
  },
  login: {
    extension: getDeviceCallCode(),
    phoneNumber: "",
    email: "",
    isRequestingCode: false,
    loginLinkIsInvalid: false,
    chosenLoginMethod: null,
    verificationCode: "",
    verificationLastAttemptAt: null,
    isVerifyingCode: false,
    verifyCodePending: false,
    isClientLoggingOut: false,
    isServerLoggingOut: false,
    signOutCount: 0,
    isMakingDeviceActive: false,
    guestStatus: "NONE",
    verificationTypes: ["EMAIL", "GUEST", "PHONE"],
    isCaptchaVisible: false,
    isChooseLoginMethodVisible: false,
    isGooglePlayServicesMissing: false,
    conservativeBirthDateLoaded: false,
    confirmAgeFlowStatus: null,
  },
  onboarding: { allowFriendBoost: "UNDETERMINED" },
  room: {
    id: null,
    type: null,
    addedByUserId: null,
    addedUsingGroup: null,
    maxRoommateCount: null,
    isSelfEnding: false,
    skipJoinedNotificationRoommateIds: null,
    shareLink: null,
    joinRoom: null,
    clientProtocolVersion: 0,
    sdkProtocolVersion: 0,
    hasNewerGamePersistEntry: false,
  },
  msgs: { selectedGroupId: null, selectedGroupMsgOrder: null, _newGroupFriendIds: OrderedSet() },
  friends: { startingCall: false },
  settings: {
    settingsRoute: "PROFILE",
    canOpenFacebook: false,
    canOpenInstagram: false,
    canOpenTikTok: false,
    secondsBetweenChanges: { appInfo: 3600, language: 3600, displayName: 3600 },
  },
  locks: {
    isGlobalMaintenance: false,
    friends: null,
    friendBoost: null,
    quickMatch: null,
    games: null,
    settings: null,
    login: null,
    onboarding: null,
    matchingUnlock: { hours: null, minutes: null },
    nonMatchingUnlock: { hours: null, minutes: null },
  },
  permissions: { micPromptShown: false },
  navigation: [],
  catalogueMode: false,
};
