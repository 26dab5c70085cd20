/** Reads the answer of `fetchAppsAndUserDetails`, and writes it to the central state. */
import type { FetchAppsAndUserDetailsMutation } from "@/graphql/documents.generated";
import { platform } from "@/platform/platform";
import { mapNotificationChoices } from "@/referenceData/notificationChoices";
import type { State } from "@/store/initialState";
import { isNotNull } from "@/utils/isNotNull";
import { OrderedMap } from "@/utils/OrderedMap";

/**
 * A null connection counts as one without rows, so the result is an empty map. The keys are made
 * numbers whatever type the ids arrive in.
 */
const byNumericId = <Row extends { id: number }>(connection: { nodes: Row[] } | null) =>
  OrderedMap((connection?.nodes ?? []).map((row): [number, Row] => [Number(row.id), row]));

/**
 * Only flattens the answer and leaves the state alone. Its fields are spread into the COMPLETED
 * action, whose reducer hands them to `writeAnswer`.
 */
export const readAnswer = ({ currentUserResetOnboardingIfNeeded }: FetchAppsAndUserDetailsMutation) => {
  const query = currentUserResetOnboardingIfNeeded?.query;
  const device = query?.deviceUserInfos?.nodes[0];
  // Thrown before anything is written: without the device's row there are no permissions or
  // choices to read, so the whole answer counts as failed.
  if (!query || !device) throw { msg: "The answer has no record of this device" };
  const profile = query.currentUser?.userProfileEditable;
  const account = query.currentUser?.userPrivateReadonly;
  const rooms = query.currentUserCountAlltimeConnectedRooms;

  // Absent values get their defaults here. If `currentUser` is null, for example, `displayName`
  // becomes "" and `email` becomes null, while both room counts fall back to 0 on their own.
  return {
    allApps: byNumericId(query.apps).map(({ iosDeeplinkPrefix, androidDeeplinkPrefix, ...app }) => ({
      ...app,
      platformDeeplinkPrefix: platform.OS === "ios" ? iosDeeplinkPrefix : androidDeeplinkPrefix,
    })),
    cannedMsgs: byNumericId(query.cannedMsgs),
    rewards: OrderedMap((query.userRewards?.nodes ?? []).map((reward) => [reward.id, reward])),
    appsUpdatedAt: query.currentUserMasterTableLatestUpdatedAt,

    pushDevicePermission: device.pushDevicePermission ?? ("UNDETERMINED" as const),
    ...mapNotificationChoices((name) => device[name]),
    installedApps: device.installedApps?.filter(isNotNull) ?? null,

    displayName: profile?.displayName ?? "",
    aboutMe: profile?.aboutMe ?? null,
    primaryLanguageId: profile?.primaryLanguageId ?? null,
    secondaryLanguageId: profile?.secondaryLanguageId ?? null,
    friendBoost: query.currentUser?.userPrivateEditable?.friendBoost ?? ("UNDETERMINED" as const),
    phoneNumber: account?.phoneNumber ?? null,
    email: account?.email ?? null,
    privacyId: account?.privacyId ?? null,
    plioAffiliation: account?.plioAffiliation ?? null,
    shareLink: account?.shareLink ?? "",
    userTag: account?.userTag ?? "",

    secondsBetweenChanges: query.currentUserSettingsSecondsBetweenChanges,
    matchingRoomCount: rooms?.matchingRoomCount ?? 0,
    friendRoomCount: rooms?.friendRoomCount ?? 0,
  };
};

/**
 * Derived from the function, so a field added there is at once known to the action and to
 * `writeAnswer`.
 */
export type BootstrapAnswer = ReturnType<typeof readAnswer>;

/** Leaves out values that the server does not know, so that the old ones stay. */
const assignKnown = <Target extends object>(
  target: Target,
  values: { [Name in keyof Target]?: Target[Name] | null },
) =>
  Object.assign(
    target,
    Object.fromEntries(Object.entries(values).filter(([, value]) => value !== null && value !== undefined)),
  );

/**
 * Changes the given state in place. Plain assignments also write null and so erase the old value;
 * only what goes through `assignKnown` keeps it.
 */
export const writeAnswer = (state: State, answer: BootstrapAnswer) => {
  const { appUser, entities, entityCache, onboarding, persistedAcrossUpdates, settings } = state;
  // Replaces the whole entry, which also ends the fetching that STARTED had marked. The timestamp
  // comes from the server, not from the phone's clock.
  entityCache.apps = { isFetching: false, cacheTimestamp: answer.appsUpdatedAt };
  entities.allApps = answer.allApps;
  entities.cannedMsgs = answer.cannedMsgs;
  entities.rewards = answer.rewards;

  appUser.serverNotificationPermissionStatus = answer.pushDevicePermission;
  // Reads the choices back under the same names that `readAnswer` spread them under. A choice that
  // is null is skipped.
  assignKnown(
    appUser,
    mapNotificationChoices((name) => answer[name]),
  );
  // Null is written too: the device then has no known list, and an older one must not stay.
  appUser.installedApps = answer.installedApps;

  appUser.displayName = answer.displayName;
  // Only the text is replaced; the rest of `aboutMe` stays.
  appUser.aboutMe.text = answer.aboutMe;
  persistedAcrossUpdates.chosenPrimaryLanguage = answer.primaryLanguageId;
  persistedAcrossUpdates.chosenSecondaryLanguage = answer.secondaryLanguageId;
  onboarding.allowFriendBoost = answer.friendBoost;
  appUser.phoneNumber = answer.phoneNumber;
  appUser.email = answer.email;
  appUser.privacyId = answer.privacyId;
  appUser.plioAffiliation = answer.plioAffiliation;
  appUser.shareLink = answer.shareLink;
  appUser.userTag = answer.userTag;

  appUser.matchingRoomCount = answer.matchingRoomCount;
  appUser.friendRoomCount = answer.friendRoomCount;
  // Without this record all three are undefined and nothing changes. If only `appInfo` is 30, the
  // other two keep their present values.
  const { appInfo, displayName, language } = answer.secondsBetweenChanges ?? {};
  assignKnown(settings.secondsBetweenChanges, { appInfo, displayName, language });
};
