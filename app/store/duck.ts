/**
 * A duck is one kind of work: a reducer and, unless it only reduces, a worker that serves its requests.
 * Someone dispatches the request with status "RUN"; the worker answers with actions of the same type and the
 * same `sagaUuid`: "STARTED", then "COMPLETED" or "ERROR".
 */
import type { State } from "./initialState";
import type { PlainAction } from "./liveStore";

export type Duck<Name extends string = string> = {
  /** The type of its actions; a duck that only watches has none. */
  actionRootName?: Name;
  /** Runs for the life of the app. */
  saga?: () => Generator;
  /** Gets the whole state, not a slice; gives back the same object when the action is not its own. */
  reducer: (state: State, action: PlainAction) => State;
};

/** What a worker throws. A platform exception travels the same way. */
export type ErrorRecord = {
  msg: string;
  err?: unknown;
  /** An expected failure: never logged as an unexpected event. */
  wendleExpected?: boolean;
  /** A GraphQL duck raises no alert and runs no handler for its server code. */
  suppressErrorAlert?: boolean;
  [field: string]: unknown;
};

/** When the user knows why the work ends: no alert, no record. */
export const silentFailure = (msg: string): ErrorRecord => ({
  msg,
  wendleExpected: true,
  suppressErrorAlert: true,
});

/** What a worker's steps give back to it differs from step to step. */
export type Saga<Result = void> = Generator<unknown, Result, any>;

/** A step that a feature hands to a duck: a worker, or a plain function where there is nothing to wait for. */
export type Worker<Args extends unknown[], Result = unknown> = (
  ...args: Args
) => Saga<Result> | Promise<Result> | Result;

export type RunAction<Request = unknown> = { type: string; status: "RUN"; sagaUuid: string } & Request;
export type CompletedAction = { type: string; status: "COMPLETED" };

/** Edits the working copy of the whole state in place, or returns a whole new state; never both. */
type Handler<Action> = (state: State, action: Action) => State | void;
type Progress<Status extends string> = { type: string; status: Status; sagaUuid: string };

/** The request's own fields travel on every answer but "COMPLETED", which carries what the worker returned. */
export type HandlerMap<Request = unknown, Completed = CompletedAction> = {
  RUN?: Handler<Progress<"RUN"> & Request>;
  STARTED?: Handler<Progress<"STARTED"> & Request>;
  COMPLETED?: Handler<Progress<"COMPLETED"> & Completed>;
  ERROR?: Handler<Progress<"ERROR"> & { err: unknown } & Request>;
};

export type RunRequest = (action: PlainAction) => Saga;

/** Decides which requests start a run, and when. Without one, every request runs at once. */
export type SagaWatcher = (actionType: string, run: RunRequest) => Saga;
