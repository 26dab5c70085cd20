/**
 * A duck handles one type of action, with a reducer and usually a worker. A request is an action with the status "RUN".
 * The worker answers it with actions of the same type and the same `sagaUuid`: "STARTED", then "COMPLETED" or "ERROR".
 */
import type { State } from "./initialState";
import type { PlainAction } from "./liveStore";

export type Duck<Name extends string = string> = {
  /** The type of its actions. A duck without requests has none. */
  actionRootName?: Name;
  /** Runs for the life of the app. */
  saga?: () => Generator;
  /** Gets the whole state, not a slice. Returns the same object if the action is not its own. */
  reducer: (state: State, action: PlainAction) => State;
};

/** What workers throw. Exceptions of the platform are handled the same way. */
export type ErrorRecord = {
  msg: string;
  err?: unknown;
  /** Marks an expected failure, which is not logged as an unexpected event. */
  wendleExpected?: boolean;
  /** For GraphQL ducks: shows no alert, and calls no handler for the server's error code. */
  suppressErrorAlert?: boolean;
  [field: string]: unknown;
};

/** For work that ends for a reason that the user knows: there is no alert and no log record. */
export const silentFailure = (msg: string): ErrorRecord => ({
  msg,
  wendleExpected: true,
  suppressErrorAlert: true,
});

/** The last type is `any`, because each `yield` of a worker returns something else. */
export type Saga<Result = void> = Generator<unknown, Result, any>;

/** A function that a feature passes to a duck: a saga, or a plain or asynchronous function. */
export type Worker<Args extends unknown[], Result = unknown> = (
  ...args: Args
) => Saga<Result> | Promise<Result> | Result;

export type RunAction<Request = unknown> = { type: string; status: "RUN"; sagaUuid: string } & Request;
export type CompletedAction = { type: string; status: "COMPLETED" };

/** Either changes the state that it gets, which is a copy, or returns a new one. */
type Handler<Action> = (state: State, action: Action) => State | void;
type Progress<Status extends string> = { type: string; status: Status; sagaUuid: string };

/** All answers have the fields of the request, except for "COMPLETED", which has what the worker returned. */
export type HandlerMap<Request = unknown, Completed = CompletedAction> = {
  RUN?: Handler<Progress<"RUN"> & Request>;
  STARTED?: Handler<Progress<"STARTED"> & Request>;
  COMPLETED?: Handler<Progress<"COMPLETED"> & Completed>;
  ERROR?: Handler<Progress<"ERROR"> & { err: unknown } & Request>;
};

export type RunRequest = (action: PlainAction) => Saga;

/** Decides which requests start a run, and when. Without one, every request runs at once. */
export type SagaWatcher = (actionType: string, run: RunRequest) => Saga;
