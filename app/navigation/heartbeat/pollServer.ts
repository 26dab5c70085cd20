/** The heartbeat: tells the server where the user is. The answer says what is locked and what the app has to do. */
import { put, select } from "redux-saga/effects";
import { request } from "@/requests/request";
import { wendleVersion } from "@/config/stage";
import type { Saga } from "@/store/duck";
import { gqlSagaAction } from "@/ducks/gql/gqlSagaAction";
import { sendOnClientNeedsUpdate } from "@/flows/login/clientNeedsUpdate";
import {
  PollServerDocument,
  type PollServerMutation,
  type PollServerMutationVariables,
} from "@/graphql/documents.generated";
import { logAnythingAction } from "@/logging/logAnything";
import { getAppSessionIds } from "@/platform/appSessionIds";
import type { State } from "@/store/initialState";
import { otaUpdateController } from "@/updates/otaUpdate";
import { appRouteSelector, getCurrentRoute } from "@/routes/routeSelectors";

/**
 * Serves as the action type and also as the source named when the client is outdated.
 */
const actionRootName = "locks/pollServer";

type Answer = NonNullable<PollServerMutation["currentUserPollServer"]>;

/**
 * Compares the stored timestamp with that of the server: "monday" against "tuesday" asks for a new
 * fetch. Without a stored timestamp nothing is asked for, as there is no earlier copy to renew. If
 * the answer lacks `query`, a stored timestamp counts as different.
 */
function* refreshReferenceData({ query }: Answer): Saga {
  const { entityCache }: State = yield select();
  const known = entityCache.apps.cacheTimestamp;
  if (known && known !== query?.currentUserMasterTableLatestUpdatedAt)
    yield put(request("FETCH_APPS_AND_USER_DETAILS"));
}

/**
 * Each instruction stands alone, so one answer can start several tasks.
 */
function* followInstructions({
  shouldUpdatePushToken,
  shouldUpdateDeviceInfo,
  outdatedVersionType,
}: NonNullable<Answer["userPollServerPayload"]>): Saga {
  if (shouldUpdatePushToken) yield put(request("push/getAndUpdatePushToken", { source: "pollServer" }));
  if (shouldUpdateDeviceInfo) {
    yield put(request("device/updateDeviceInfo"));
    yield put(logAnythingAction("INFO", { action: "pollServer", msg: "SHOULD_UPDATE_DEVICE_INFO" }));
  }
  // "PATCH" can be solved by an over-the-air update; any other type, such as "MAJOR", is handed on
  // as an outdated client. Null does neither.
  if (outdatedVersionType === "PATCH") otaUpdateController.startCheckForUpdate(true);
  else if (outdatedVersionType) sendOnClientNeedsUpdate({ outdatedVersionType, source: actionRootName });
}

export const pollServer = gqlSagaAction({
  actionRootName,
  gqlQuery: PollServerDocument,
  // Built anew for each round, so that route, app state and time are those of the moment.
  *constructApiPayload(): Saga<PollServerMutationVariables> {
    const state: State = yield select();
    // Throwing here ends the round before there are variables to send.
    if (state.appUser.id === null) throw { msg: "The user token names no account" };
    const { nativeSessionId, scriptSessionId } = getAppSessionIds();
    return {
      userId: state.appUser.id,
      appState: state.appState,
      clientVersion: wendleVersion,
      appRoute: appRouteSelector(state),
      coreRoute: getCurrentRoute(state) ?? "UNKNOWN_ROUTE",
      clientOccurredAt: new Date().toISOString(),
      nativeSessionId,
      jsSessionId: scriptSessionId,
    };
  },
  *normalizeResponse({ data }: { data: PollServerMutation }) {
    const answer = data.currentUserPollServer;
    const payload = answer?.userPollServerPayload;
    // Without this, an empty answer would pass for one that names no locks and would lift them
    // all. As it is, no "COMPLETED" follows and the locks stay as they were.
    if (!payload) throw { msg: "The answer to the heartbeat is empty" };
    // Both helpers put their requests before the action below is returned, so these tasks start
    // ahead of the change of the locks.
    yield* refreshReferenceData(answer);
    yield* followInstructions(payload);
    // `login` is null whatever `loginLockedType` says: an answer for a signed-in user lifts a
    // login lock that the public heartbeat may have left.
    return {
      type: actionRootName,
      status: "COMPLETED" as const,
      friends: payload.friendsLockedType,
      friendBoost: payload.boostLockedType,
      quickMatch: payload.matchingLockedType,
      games: payload.gamesLockedType,
      settings: payload.settingsLockedType,
      login: null,
      onboarding: payload.onboardingLockedType,
      matchingUnlock: { hours: payload.matchingUnlockHours, minutes: payload.matchingUnlockMins },
      nonMatchingUnlock: { hours: payload.nonMatchingUnlockHours, minutes: payload.nonMatchingUnlockMins },
    };
  },
  reducer: {
    COMPLETED: (
      { locks },
      { friends, friendBoost, quickMatch, games, settings, login, onboarding, ...unlocks },
    ) => {
      // Null is copied like any other value, and that is how a lock the server no longer names is
      // lifted.
      Object.assign(locks, { friends, friendBoost, quickMatch, games, settings, login, onboarding });
      // `unlocks` is the rest of the action, of which only the two unlock times are used. Hours
      // and minutes are both overwritten, so none remain from an earlier lock.
      Object.assign(locks.matchingUnlock, unlocks.matchingUnlock);
      Object.assign(locks.nonMatchingUnlock, unlocks.nonMatchingUnlock);
    },
  },
});
