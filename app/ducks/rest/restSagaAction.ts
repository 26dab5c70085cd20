/*
 * Builds a duck that turns a "RUN" action into a REST call and lets a reducer handle the statuses
 * that follow. `work` fetches the token, builds the payload, sends it and dispatches "COMPLETED",
 * or returns the body of a refused call. On a failure the runner calls `react`, dispatches "ERROR"
 * and then calls `afterError`.
 */
import { call, put, select } from "redux-saga/effects";
import { change, type Fields, type Requests } from "@/requests/request";
import { getHost, httpAddress } from "@/config/stage";
import type { State } from "@/store/initialState";
import type { CompletedAction, Duck, ErrorRecord, HandlerMap, Saga, SagaWatcher, Worker } from "@/store/duck";
import { reduceByStatus } from "@/store/duckReducer";
import { handleUnauthorizedErr } from "@/api/handleUnauthorizedErr";
import type { ServerErrorBody } from "@/api/handleUnauthorizedErr";
import { logFailure, makeRunner, watchRequests } from "../runRequest";
import { answerServerError, needUserToken } from "../serverDuck";
import { errorParser } from "@/api/errorParser";
import { requestJson } from "@/api/requestJson";

type Options<Payload> = {
  /** Message id, for errors without a message of the server. */
  errorAlert?: string;
  /** By server error code. Each gets the text that the alert would have shown. */
  customErrorCallback?: Record<string, Worker<[msg: string]>>;
  /**
   * Runs after "COMPLETED" has been dispatched, so if it throws, an "ERROR" follows for the same
   * run.
   */
  onSuccess?: Worker<[Payload]>;
  /** Runs after "ERROR", for a cancelled run too. */
  onErr?: Worker<[err: unknown]>;
  /**
   * Replaces the default `takeEvery`, for example with a watcher that cancels the previous run.
   */
  customSagaWatcher?: SagaWatcher;
};

/**
 * Null means that the call goes out without a token. The order of the checks matters: the
 * server-info path also contains "/public-client/" and would otherwise require a device token.
 * "/client/thing" matches neither prefix and needs the user token.
 */
function* getToken(urlSlug: string): Saga<string | null> {
  if (urlSlug.includes("/public/") || urlSlug.includes("/public-client/server-info")) return null;
  if (!urlSlug.includes("/public-client/")) return yield* needUserToken();
  const { persistedAcrossUpdates }: State = yield select();
  if (!persistedAcrossUpdates.deviceToken) throw { msg: "DEVICE_TOKEN_MISSING" };
  return persistedAcrossUpdates.deviceToken;
}

/** A duck that makes one REST call for each request. */
export const restSagaAction = <
  Name extends keyof Requests,
  Payload = unknown,
  Response = unknown,
  Completed extends CompletedAction = CompletedAction,
>({
  actionRootName,
  constructApiPayload,
  urlSlug,
  method = "POST",
  normalizeResponse,
  reducer = {},
  options = {},
}: {
  actionRootName: Name;
  constructApiPayload: Worker<[Fields<Name>], Payload>;
  /** The path after "/v1". It also decides which token is sent. */
  urlSlug: string;
  /**
   * Only POST and PUT send the payload as body. For other methods it still reaches
   * `normalizeResponse` and `onSuccess`.
   */
  method?: string;
  /** Returns the "COMPLETED" action. */
  normalizeResponse: Worker<[Response, Payload], Completed>;
  reducer?: HandlerMap<Fields<Name>, Completed>;
  options?: Options<Payload>;
}): Duck<Name> => {
  const { errorAlert, onSuccess, onErr, customSagaWatcher } = options;

  const generatedRestSaga = makeRunner({
    *work({ sagaUuid, fields }) {
      const token = yield* getToken(urlSlug);
      const payload: Payload = yield call(constructApiPayload, fields as Fields<Name>);
      const { isOk, json }: Awaited<ReturnType<typeof requestJson>> = yield call(
        requestJson,
        httpAddress(getHost("api"), `/v1${urlSlug}`),
        { token, method, body: ["POST", "PUT"].includes(method) ? JSON.stringify(payload) : undefined },
      );
      // Returned rather than thrown, so that the runner classes it as "REFUSED" and `react` does
      // not log it.
      if (!isOk) return { refused: json };

      const completed: Completed = yield call(normalizeResponse, json as Response, payload);
      // The id comes last so that it wins over one in `completed` and ties this action to its
      // "STARTED".
      yield put({ ...completed, sagaUuid });
      if (onSuccess) yield call(onSuccess, payload);
      yield put(change("status/hideMaintenance"));
    },

    *react(run, err, kind) {
      // A thrown or cancelled run may carry just a `msg`. Then `answer` is undefined, and the code
      // below treats it as an error without server codes.
      const answer = (err as ServerErrorBody | undefined)?.err;
      const serverError = errorParser(answer?.err);
      if (serverError.codes.has("HALVO_SERVER_UNDER_MAINTENANCE"))
        yield put(change("status/showMaintenance"));

      // A 401 concerns the session, so the duck's own handlers and alert are skipped.
      if (answer?.code === 401) {
        yield call(handleUnauthorizedErr, { result: err });
        if (serverError.codes.has("DEVICE_TOKEN_INVALID"))
          yield put(change("login/setAuthTokens", { deviceToken: null, userToken: null }));
      } else {
        yield* answerServerError(serverError, kind, options);
      }

      // Refusals and cancellations are not logged, nor are thrown errors marked `wendleExpected`.
      if (kind === "THROWN" && !(err as ErrorRecord | undefined)?.wendleExpected)
        yield logFailure(run, err, errorAlert ?? "REST Saga Action: no error message specified");
    },

    *afterError(_run, err) {
      if (onErr) yield call(onErr, err);
    },
  });

  return {
    actionRootName,
    saga: watchRequests(actionRootName, generatedRestSaga, customSagaWatcher),
    reducer: reduceByStatus(actionRootName, reducer),
  };
};
