/** The bootstrap fetch: reference data, the account's details and this device's settings, in one call. */
import { put, select } from "redux-saga/effects";
import type { Saga } from "@/ducks/duck";
import { gqlSagaAction } from "@/ducks/gql/gqlSagaAction";
import { FetchAppsAndUserDetailsDocument } from "@/graphql/documents.generated";
import type {
  FetchAppsAndUserDetailsMutation,
  FetchAppsAndUserDetailsMutationVariables,
} from "@/graphql/documents.generated";
import { platform } from "@/platform/platform";
import type { State } from "@/store/initialState";
import { getDeviceId } from "@/utils/getDeviceId";
import { isNotNull } from "@/utils/isNotNull";
import { OrderedMap } from "@/utils/OrderedMap";

const actionRootName = "FETCH_APPS_AND_USER_DETAILS";

const byNumericId = <Row extends { id: number }>(connection: { nodes: Row[] } | null) =>
  OrderedMap((connection?.nodes ?? []).map((row): [number, Row] => [Number(row.id), row]));

const readAnswer = ({ currentUserResetOnboardingIfNeeded }: FetchAppsAndUserDetailsMutation) => {
  const query = currentUserResetOnboardingIfNeeded?.query;
  const device = query?.deviceUserInfos?.nodes[0];
  if (!query || !device) throw { msg: "The answer has no record of this device" };

  return {
    type: actionRootName,
    status: "COMPLETED" as const,
    allApps: byNumericId(query.apps).map(({ iosDeeplinkPrefix, androidDeeplinkPrefix, ...app }) => ({
      ...app,
      platformDeeplinkPrefix: platform.OS === "ios" ? iosDeeplinkPrefix : androidDeeplinkPrefix,
    })),
    cannedMsgs: byNumericId(query.cannedMsgs),
    rewards: OrderedMap((query.userRewards?.nodes ?? []).map((reward) => [reward.id, reward])),
    appsUpdatedAt: query.currentUserMasterTableLatestUpdatedAt,
    device,
    profile: query.currentUser?.userProfileEditable,
    friendBoost: query.currentUser?.userPrivateEditable?.friendBoost,
    account: query.currentUser?.userPrivateReadonly,
    secondsBetweenChanges: query.currentUserSettingsSecondsBetweenChanges,
    rooms: query.currentUserCountAlltimeConnectedRooms,
  };
};

type Answer = ReturnType<typeof readAnswer>;

/** A setting that the server does not know keeps its value. */
const writeAnswer = (state: State, { device, profile, account, rooms, ...answer }: Answer) => {
  const { appUser, entities, entityCache, onboarding, persistedAcrossUpdates, settings } = state;
  entityCache.apps = { isFetching: false, cacheTimestamp: answer.appsUpdatedAt };
  entities.allApps = answer.allApps;
  entities.cannedMsgs = answer.cannedMsgs;
  entities.rewards = answer.rewards;

  appUser.serverNotificationPermissionStatus = device.pushDevicePermission ?? "UNDETERMINED";
  appUser.installedApps = device.installedApps?.filter(isNotNull) ?? null;
  appUser.notificationFriendPing = device.notificationFriendPing ?? appUser.notificationFriendPing;
  appUser.notificationMatchingActivity =
    device.notificationMatchingActivity ?? appUser.notificationMatchingActivity;
  appUser.notificationFriendOnline = device.notificationFriendOnline ?? appUser.notificationFriendOnline;
  appUser.notificationNewFriend = device.notificationNewFriend ?? appUser.notificationNewFriend;
  appUser.notificationCommentLike = device.notificationCommentLike ?? appUser.notificationCommentLike;
  appUser.notificationRoom = device.notificationRoom ?? appUser.notificationRoom;
  appUser.notificationQuest = device.notificationQuest ?? appUser.notificationQuest;

  appUser.displayName = profile?.displayName ?? "";
  appUser.aboutMe.text = profile?.aboutMe ?? null;
  persistedAcrossUpdates.chosenPrimaryLanguage = profile?.primaryLanguageId ?? null;
  persistedAcrossUpdates.chosenSecondaryLanguage = profile?.secondaryLanguageId ?? null;
  onboarding.allowFriendBoost = answer.friendBoost ?? "UNDETERMINED";

  appUser.phoneNumber = account?.phoneNumber ?? null;
  appUser.email = account?.email ?? null;
  appUser.privacyId = account?.privacyId ?? null;
  appUser.plioAffiliation = account?.plioAffiliation ?? null;
  appUser.shareLink = account?.shareLink ?? "";
  appUser.userTag = account?.userTag ?? "";

  appUser.matchingRoomCount = rooms?.matchingRoomCount ?? 0;
  appUser.friendRoomCount = rooms?.friendRoomCount ?? 0;
  const { appInfo, displayName, language } = answer.secondsBetweenChanges ?? {};
  const seconds = settings.secondsBetweenChanges;
  settings.secondsBetweenChanges = {
    appInfo: appInfo ?? seconds.appInfo,
    displayName: displayName ?? seconds.displayName,
    language: language ?? seconds.language,
  };
};

const setIsFetching = (isFetching: boolean) => (state: State) => {
  state.entityCache.apps.isFetching = isFetching;
};

export const fetchAppsAndUserDetails = gqlSagaAction({
  actionRootName,
  gqlQuery: FetchAppsAndUserDetailsDocument,
  *constructApiPayload(): Saga<FetchAppsAndUserDetailsMutationVariables> {
    const { appUser }: State = yield select();
    if (appUser.id === null) throw { msg: "The user token names no account" };
    return { userId: appUser.id, deviceId: getDeviceId() };
  },
  normalizeResponse: ({ data }): Answer => readAnswer(data),
  reducer: { STARTED: setIsFetching(true), COMPLETED: writeAnswer, ERROR: setIsFetching(false) },
  options: {
    *onSuccess() {
      yield put({ type: "UPDATE_INSTALLED_APPS", status: "RUN" });
      yield put({ type: "appState/checkPlioAffiliation", status: "RUN" });
    },
    *onErr() {
      yield put({ type: "appUser/retrieveUserDetailsFailed" });
    },
  },
});
