/** The bootstrap fetch: reference data, the account's details and this device's settings, in one call. */
import { delay, fork, put, select, takeLatest } from "redux-saga/effects";
import { change, request } from "@/requests/request";
import type { CompletedAction, Duck, Saga } from "@/store/duck";
import { gqlSagaAction } from "@/ducks/gql/gqlSagaAction";
import { errorParser } from "@/api/errorParser";
import { UserLeft } from "@/api/userLeft";
import { FetchAppsAndUserDetailsDocument } from "@/graphql/documents.generated";
import type {
  FetchAppsAndUserDetailsMutation,
  FetchAppsAndUserDetailsMutationVariables,
} from "@/graphql/documents.generated";
import { getGraphQLErrors, isClientFailure, isServerError } from "@/graphql/failures";
import type { State } from "@/store/initialState";
import { getDeviceId } from "@/platform/getDeviceId";
import { readAnswer, writeAnswer, type BootstrapAnswer } from "./bootstrapAnswer";

const actionRootName = "FETCH_APPS_AND_USER_DETAILS";
const FIRST_PAUSE_MS = 2000;
const LONGEST_PAUSE_MS = 60_000;

const setIsFetching = (isFetching: boolean) => (state: State) => {
  state.entityCache.apps.isFetching = isFetching;
};

const fetchOnce = gqlSagaAction<
  FetchAppsAndUserDetailsMutation,
  FetchAppsAndUserDetailsMutationVariables,
  unknown,
  CompletedAction & BootstrapAnswer
>({
  actionRootName,
  gqlQuery: FetchAppsAndUserDetailsDocument,
  *constructApiPayload(): Saga<FetchAppsAndUserDetailsMutationVariables> {
    const { appUser }: State = yield select();
    if (appUser.id === null) throw { msg: "The user token names no account" };
    return { userId: appUser.id, deviceId: getDeviceId() };
  },
  normalizeResponse: ({ data }) => ({ type: actionRootName, status: "COMPLETED", ...readAnswer(data) }),
  reducer: { STARTED: setIsFetching(true), COMPLETED: writeAnswer, ERROR: setIsFetching(false) },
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

const isUnderMaintenance = (err: unknown) =>
  errorParser(getGraphQLErrors(err)[0]?.message).codes.has("HALVO_SERVER_UNDER_MAINTENANCE");

/** No word from the server about this user: the connection is lost, or the service rests. */
const isUnanswered = (err: unknown) =>
  isClientFailure(err) &&
  ((!isServerError(err) && getGraphQLErrors(err).length === 0) || isUnderMaintenance(err));

const isUnauthorized = (err: unknown) => isServerError(err) && err.statusCode === 401;

/** Only the server can say that the account's details are not to be had. Until it answers, it is asked again. */
function* followOutcomes(): Saga {
  let unanswered = 0;
  yield takeLatest(isOutcome, function* ({ status, err }: Outcome): Saga {
    if (status === "ERROR" && isUnanswered(err)) {
      yield delay(Math.min(FIRST_PAUSE_MS * 2 ** unanswered++, LONGEST_PAUSE_MS));
      const { appUser }: State = yield select();
      if (appUser.loginStatus === "LOGGED_IN") yield put(request(actionRootName));
      return;
    }
    unanswered = 0;
    if (status === "ERROR" && !isUnauthorized(err) && !(err instanceof UserLeft))
      yield put(change("appUser/retrieveUserDetailsFailed"));
  });
}

export const fetchAppsAndUserDetails: Duck = {
  reducer: fetchOnce.reducer,
  saga: function* fetchUntilAnswered() {
    yield fork(followOutcomes);
    yield fork(fetchOnce.saga!);
  },
};
