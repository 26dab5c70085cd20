import type { TypedDocumentNode } from "@apollo/client";
import { call, put } from "redux-saga/effects";
import { change, type Fields, type Requests } from "@/requests/request";
import { getServerText, isUnauthorized } from "@/graphql/failures";
import { getSagaClient } from "@/graphql/liveClient";
import type { CompletedAction, Duck, ErrorRecord, HandlerMap, SagaWatcher, Worker } from "@/store/duck";
import { reduceByStatus } from "@/store/duckReducer";
import { errorParser } from "@/api/errorParser";
import { logFailure, makeRunner, watchRequests } from "../runRequest";
import { answerServerError, needUserToken } from "../serverDuck";
import { handleUnauthorizedErr } from "@/api/handleUnauthorizedErr";

type Options<Request, Completed> = {
  updateGqlCache?: boolean;
  /** Message id, for errors without a message of the server. Without it, `customErrorCallback` is not called. */
  errorAlert?: string;
  /** By server error code. Each gets the text that the alert would have shown. */
  customErrorCallback?: Record<string, Worker<[msg: string, Request]>>;
  /** False when the user no longer waits for the answer: a failure then raises no alert. */
  isAwaited?: (request: Request) => boolean;
  onSuccess?: Worker<[Request, Completed]>;
  /** Runs before "ERROR", for every failure but HTTP 401. */
  onErr?: Worker<[Request]>;
  onUnauthorizedErr?: Worker<[Request]>;
  logTaskCancellations?: boolean;
  customSagaWatcher?: SagaWatcher;
};

/** The calls under way, by the fields of their requests. */
const questions = new WeakMap<object, AbortController>();

/** Breaks off the call of a request that nobody waits for any more. The server may have acted on it already. */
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
  const { errorAlert, isAwaited, onSuccess, onErr, onUnauthorizedErr } = options;

  // The client refuses a query that is sent as a mutation, and the other way round.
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
      yield* needUserToken();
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
        const serverError = errorParser(getServerText(err));
        if (serverError.codes.has("HALVO_SERVER_UNDER_MAINTENANCE"))
          yield put(change("status/showMaintenance"));
        const isSilent =
          (err as ErrorRecord | undefined)?.suppressErrorAlert || isAwaited?.(fields) === false;
        if (errorAlert && !isSilent) yield* answerServerError(serverError, kind, options, fields);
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
