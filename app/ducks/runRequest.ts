/** Shared by all ducks with a worker: what starts a run, and the actions that report its progress. */
import { call, cancelled, put, race, take, takeEvery } from "redux-saga/effects";
import { getUserToken, rememberUser, UserLeft } from "@/api/userLeft";
import { logAnythingAction } from "@/logging/logAnything";
import { redact } from "@/logging/redact";
import { getRandomId } from "@/platform/randomValues";
import type { Duck, ErrorRecord, RunRequest, Saga, SagaWatcher } from "@/store/duck";

export const isRequestOf =
  (actionType: string) =>
  ({ type, status }: { type: string; status?: unknown }) =>
    type === actionType && status === "RUN";

export const watchRequests = (
  actionType: string,
  run: RunRequest,
  customSagaWatcher?: SagaWatcher,
): Duck["saga"] =>
  function* returnedWatcherSaga() {
    if (customSagaWatcher) yield call(customSagaWatcher, actionType, run);
    else yield takeEvery(isRequestOf(actionType), run);
  };

export type Run = {
  type: string;
  sagaUuid: string;
  /** The request's fields without `type` and `sagaUuid`. */
  fields: Record<string, unknown>;
};

/** THROWN by the duck's own code, REFUSED by the server or for want of a connection, or CANCELLED. */
export type FailureKind = "THROWN" | "REFUSED" | "CANCELLED";

type Steps = {
  /** Dispatches "COMPLETED" itself. Returns the error of a failed server call instead of throwing it. */
  work: (run: Run) => Saga<{ refused: unknown } | void>;
  /** Runs before "ERROR" is dispatched. */
  react: (run: Run, err: unknown, kind: FailureKind) => Saga;
  afterError?: (run: Run, err: unknown) => Saga;
  cancellation?: ErrorRecord;
  /** Whether the run goes on after its user has signed out. */
  outlivesUser?: boolean;
};

export const logFailure = (run: Run, err: unknown, fallbackMsg: string) =>
  put(
    logAnythingAction("UNEXPECTED_EVENT", {
      action: run.type,
      msg: (err as ErrorRecord | undefined)?.msg ?? fallbackMsg,
      err: redact(err),
      info: redact(run.fields),
    }),
  );

/** Logs a reaction that fails, so that "ERROR" still follows and the duck serves later requests. */
function* runReaction(run: Run, reaction: Saga): Saga {
  try {
    yield* reaction;
  } catch (err) {
    yield logFailure(run, err, "The reaction to a failure failed");
  }
}

export const makeRunner = ({
  work,
  react,
  afterError,
  cancellation = { msg: "TASK_CANCELLED" },
  outlivesUser = false,
}: Steps): RunRequest =>
  function* (action) {
    const { type, sagaUuid: givenId, ...fields } = action;
    const sagaUuid = (givenId as string | undefined) || getRandomId();
    const run: Run = { type, sagaUuid, fields };

    const isForUser = Boolean(getUserToken());
    const hasUserLeft = rememberUser();

    function* fail(err: unknown, kind: FailureKind): Saga {
      try {
        yield* runReaction(run, react(run, err, kind));
      } finally {
        yield put({ ...fields, type, status: "ERROR", sagaUuid, err });
      }
      if (afterError) yield* runReaction(run, afterError(run, err));
    }

    let failure: { err: unknown; kind: FailureKind } | undefined;
    try {
      yield put({ ...fields, type, status: "STARTED", sagaUuid, err: null });
      const { refusal, left }: { refusal?: { refused: unknown }; left?: unknown } = yield race({
        refusal: call(work, run),
        // Not for a run that began while nobody was signed in: it may be the sign-in itself.
        ...(isForUser && !outlivesUser && { left: take(hasUserLeft) }),
      });
      if (left || (refusal && hasUserLeft())) throw new UserLeft();
      if (refusal) failure = { err: refusal.refused, kind: "REFUSED" };
    } catch (err) {
      failure = { err, kind: "THROWN" };
    } finally {
      if (yield cancelled()) yield* fail(cancellation, "CANCELLED");
    }
    if (failure) yield* fail(failure.err, failure.err instanceof UserLeft ? "CANCELLED" : failure.kind);
  };
