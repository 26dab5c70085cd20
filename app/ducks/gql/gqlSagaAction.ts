import type { TypedDocumentNode } from "@apollo/client";
import { call, put, select } from "redux-saga/effects";
import { change, request, type Fields, type Requests } from "@/requests/request";
import { getServerText, isUnauthorized } from "@/graphql/failures";
import { getSagaClient } from "@/graphql/liveClient";
import type { State } from "@/store/initialState";
import type { CompletedAction, Duck, ErrorRecord, HandlerMap, SagaWatcher, Worker } from "@/store/duck";
import { reduceByStatus } from "@/store/duckReducer";
import { getErrorText, raiseErrorAlert } from "../errorAlert";
import { errorParser } from "@/api/errorParser";
import { logFailure, makeRunner, watchRequests } from "../runRequest";
import { handleUnauthorizedErr } from "@/api/handleUnauthorizedErr";

type Options<Request, Completed> = {
  updateGqlCache?: boolean;
  /** Message id; the server's own message takes its place. Without it there are no handlers by code either. */
  errorAlert?: string;
  /** By server error code. Each gets the text that the alert would have shown. */
  customErrorCallback?: Record<string, Worker<[msg: string, Request]>>;
  /** Whoever has turned to something else meanwhile reads of no failure. */
  isAwaited?: (request: Request) => boolean;
  onSuccess?: Worker<[Request, Completed]>;
  /** Runs before "ERROR", for every failure but HTTP 401. */
  onErr?: Worker<[Request]>;
  onUnauthorizedErr?: Worker<[Request]>;
  logTaskCancellations?: boolean;
  customSagaWatcher?: SagaWatcher;
};

/** Questions on their way to the server, by the fields of their requests. */
const questions = new WeakMap<object, AbortController>();

/** For a request that nobody waits for any more: it fails at once, and the server hears of it now or never. */
export const takeBack = (request: object) => questions.get(request)?.abort();

/** A duck that runs one GraphQL operation for each request. */
export const gqlSagaAction = <
  Name extends keyof Requests,
  Data,
  Variables extends Record<string, unknown>,
  Completed extends CompletedAction = CompletedAction,
>({
  actionRootName,
  constructApiPayload,
  gqlQuery,
  normalizeResponse,
  reducer = {},
  options = {},
}: {
  actionRootName: Name;
  /** Returns the variables. */
  constructApiPayload: Worker<[Fields<Name>], Variables>;
  gqlQuery: TypedDocumentNode<Data, Variables>;
  /** Returns the "COMPLETED" action. */
  normalizeResponse: Worker<[{ data: Data }, Variables, Fields<Name>], Completed>;
  reducer?: HandlerMap<Fields<Name>, Completed>;
  options?: Options<Fields<Name>, Completed>;
}): Duck<Name> => {
  const { errorAlert, customErrorCallback = {}, isAwaited, onSuccess, onErr, onUnauthorizedErr } = options;

  // No option for the caller: the client refuses a document of the other kind.
  const isMutation = gqlQuery.definitions.some(
    (definition) => definition.kind === "OperationDefinition" && definition.operation === "mutation",
  );
  const ask = (variables: Variables, request: object): Promise<{ data?: unknown }> => {
    const question = new AbortController();
    questions.set(request, question);
    const fetchPolicy = options.updateGqlCache ? "network-only" : "no-cache";
    const how = { variables, fetchPolicy, context: { fetchOptions: { signal: question.signal } } } as const;
    return isMutation
      ? getSagaClient().mutate({ mutation: gqlQuery, ...how })
      : getSagaClient().query({ query: gqlQuery, ...how });
  };

  const generatedGqlSaga = makeRunner({
    *work({ sagaUuid, fields }) {
      const { appUser, persistedAcrossUpdates }: State = yield select();
      if (!persistedAcrossUpdates.userToken) {
        if (appUser.loginStatus !== "LOGGED_OUT") yield put(request("appUser/clientLogout"));
        throw { msg: "Auth token not available" };
      }
      const variables: Variables = yield call(constructApiPayload, fields as Fields<Name>);

      let answer: { data: Data };
      try {
        answer = yield call(ask, variables, fields);
      } catch (err) {
        return { refused: err };
      }

      const completed: Completed = yield call(normalizeResponse, answer, variables, fields as Fields<Name>);
      yield put({ ...completed, sagaUuid });
      if (onSuccess) yield call(onSuccess, fields as Fields<Name>, completed);
      yield put(change("status/hideMaintenance"));
    },

    *react(run, err, kind) {
      const fields = run.fields as Fields<Name>;
      if (isUnauthorized(err)) {
        yield call(handleUnauthorizedErr, err);
        Object.assign(err, { wendleExpected: true });
        if (onUnauthorizedErr) yield call(onUnauthorizedErr, fields);
      } else {
        const { codes, msg } = errorParser(getServerText(err));
        if (codes.has("HALVO_SERVER_UNDER_MAINTENANCE")) yield put(change("status/showMaintenance"));
        const isSilent =
          (err as ErrorRecord | undefined)?.suppressErrorAlert || isAwaited?.(fields) === false;
        if (errorAlert && !isSilent) {
          const handlers = codes.toArray().filter((code) => Object.hasOwn(customErrorCallback, code));
          for (const code of handlers)
            yield call(customErrorCallback[code]!, getErrorText(errorAlert, msg) ?? "", fields);
          if (handlers.length === 0 && kind !== "CANCELLED") raiseErrorAlert(errorAlert, msg);
        }
        if (onErr) yield call(onErr, fields);
      }

      const isUnexpected =
        (kind === "THROWN" || (kind === "CANCELLED" && options.logTaskCancellations)) &&
        !(err as ErrorRecord | undefined)?.wendleExpected;
      if (isUnexpected)
        yield logFailure(run, err, errorAlert ?? "Gql Saga Action: no error message specified");
    },
  });

  return {
    actionRootName,
    saga: watchRequests(actionRootName, generatedGqlSaga, options.customSagaWatcher),
    reducer: reduceByStatus(actionRootName, reducer),
  };
};
