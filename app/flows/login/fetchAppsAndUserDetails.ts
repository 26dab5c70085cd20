/** Fetches reference data, the account's details and this device's settings in one request. */
import { call, fork, put, select, takeLatest } from "redux-saga/effects";
import { change, request } from "@/requests/request";
import type { CompletedAction, Saga } from "@/store/duck";
import { store, watchAtom } from "@/atoms/atomStore";
import { lineReturnsAtom } from "@/atoms/lineReturnsAtom";
import { waitFor } from "@/ducks/effects/waitFor";
import { gqlSagaAction } from "@/ducks/gql/gqlSagaAction";
import { FetchAppsAndUserDetailsDocument } from "@/graphql/documents.generated";
import type { FetchAppsAndUserDetailsMutationVariables } from "@/graphql/documents.generated";
import { isSessionOver, mayPass } from "@/graphql/failures";
import type { State } from "@/store/initialState";
import { getDeviceId } from "@/platform/getDeviceId";
import { isInRoomAtom } from "@/roomEngine/isInRoomAtom";
import { getPause } from "@/utils/getPause";
import { waitUntil } from "@/utils/waitUntil";
import { readAnswer, writeAnswer, type BootstrapAnswer } from "./bootstrapAnswer";

const actionRootName = "FETCH_APPS_AND_USER_DETAILS";

const setIsFetching =
  (isFetching: boolean) =>
  ({ entityCache }: State) => {
    entityCache.apps.isFetching = isFetching;
  };

const fetchOnce = gqlSagaAction({
  actionRootName,
  gqlQuery: FetchAppsAndUserDetailsDocument,
  *constructApiPayload(): Saga<FetchAppsAndUserDetailsMutationVariables> {
    const { appUser }: State = yield select();
    if (appUser.id === null) throw { msg: "The user token names no account" };
    return { userId: appUser.id, deviceId: getDeviceId() };
  },
  normalizeResponse: ({ data }): CompletedAction & BootstrapAnswer => ({
    type: actionRootName,
    status: "COMPLETED",
    ...readAnswer(data),
  }),
  reducer: {
    STARTED: setIsFetching(true),
    COMPLETED: (state, answer) => writeAnswer(state, answer),
    ERROR: setIsFetching(false),
  },
  options: {
    *onSuccess() {
      yield put(request("UPDATE_INSTALLED_APPS"));
      yield put(request("appState/checkPlioAffiliation"));
    },
  },
});

type Outcome = { type: string; status?: unknown; err?: unknown };

const isOutcome = ({ type, status }: Outcome) =>
  type === actionRootName && (status === "COMPLETED" || status === "ERROR");

/** Ends early if the connection to the server comes back. */
const pause = (ms: number) => {
  const watched = watchAtom(lineReturnsAtom);
  const known = watched.read();
  return waitUntil(watched, (returns) => returns !== known, { timeoutMs: ms }).catch(() => undefined);
};

const isSignedIn = ({ appUser }: State) => appUser.loginStatus === "LOGGED_IN";

/**
 * Repeats a failed request for as long as the user is signed in. If the server has refused it, the user has to sign in
 * again, but not while they are in a room.
 */
function* followOutcomes(): Saga {
  let failures = 0;
  yield takeLatest(isOutcome, function* ({ status, err }: Outcome): Saga {
    if (status === "COMPLETED" || isSessionOver(err)) {
      failures = 0;
      return;
    }
    if (!mayPass(err) && !store.get(isInRoomAtom)) {
      failures = 0;
      yield put(change("appUser/retrieveUserDetailsFailed"));
      // A user who then answers a call is signed in again, but nothing else would load the details.
      yield call(waitFor, isSignedIn);
    }
    yield call(pause, getPause(2000, failures++));
    const state: State = yield select();
    if (isSignedIn(state) && !state.entityCache.apps.isFetching) yield put(request(actionRootName));
  });
}

export const fetchAppsAndUserDetails = {
  ...fetchOnce,
  saga: function* fetchUntilAnswered() {
    yield fork(followOutcomes);
    yield fork(fetchOnce.saga!);
  },
};
