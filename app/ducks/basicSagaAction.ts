import { call, put } from "redux-saga/effects";
import type { Fields, Requests } from "@/requests/request";
import type {
  CompletedAction,
  Duck,
  ErrorRecord,
  HandlerMap,
  RunAction,
  SagaWatcher,
  Worker,
} from "@/store/duck";
import { reduceByStatus } from "@/store/duckReducer";
import { raiseErrorAlert } from "./errorAlert";
import { writeRoomStatus } from "./roomStatusRecord";
import { logFailure, makeRunner, watchRequests } from "./runRequest";

type Options<Request> = {
  /** Message id of the alert that a failure raises; translated when it is shown. */
  errorAlert?: string;
  onSuccess?: Worker<[]>;
  customSagaWatcher?: SagaWatcher;
  logErrorsToServer?: boolean;
  /** The fields of the request that the log record of a failure gets. By default that is all of them. */
  describeRequest?: (request: Request) => Record<string, unknown>;
  /** Whether a run goes on after its user has signed out. */
  outlivesUser?: boolean;
  /** Has no effect here: a cancelled run is never logged. */
  logTaskCancellations?: boolean;
};

/** A duck that runs `sagaFunction` for each request. */
export const basicSagaAction = <
  Name extends keyof Requests,
  // `any`, because the compiler checks a reducer from elsewhere before it knows what the worker returns.
  Completed extends CompletedAction = any,
>({
  actionRootName,
  sagaFunction,
  reducer = {},
  options = {},
}: {
  actionRootName: Name;
  /** Returns the "COMPLETED" action. */
  sagaFunction: Worker<[RunAction<Fields<Name>>], Completed>;
  reducer?: HandlerMap<Fields<Name>, NoInfer<Completed>>;
  options?: Options<Fields<Name>>;
}): Duck<Name> => {
  const { errorAlert, onSuccess, customSagaWatcher, describeRequest, logErrorsToServer = true } = options;

  const generatedBasicSaga = makeRunner({
    *work(run) {
      const { type, sagaUuid, fields } = run;
      yield* writeRoomStatus(run, "STARTED");
      const completed: Completed = yield call(sagaFunction, {
        ...fields,
        type,
        sagaUuid,
      } as RunAction<Fields<Name>>);
      yield put({ ...completed, sagaUuid });
      yield* writeRoomStatus(run, "COMPLETED");
      if (onSuccess) yield call(onSuccess);
    },
    *react(run, err, kind) {
      if (kind === "CANCELLED") return;
      raiseErrorAlert(errorAlert);
      if (!logErrorsToServer || (err as ErrorRecord | undefined)?.wendleExpected) return;
      const fields = describeRequest?.(run.fields as Fields<Name>) ?? run.fields;
      yield logFailure(
        { ...run, fields },
        err,
        errorAlert ?? "Basic Saga Action: no error message specified",
      );
    },
    afterError: (run) => writeRoomStatus(run, "ERROR"),
    cancellation: { msg: "TASK_CANCELLED", wendleExpected: true },
    outlivesUser: options.outlivesUser,
  });

  return {
    actionRootName,
    saga: watchRequests(actionRootName, generatedBasicSaga, customSagaWatcher),
    reducer: reduceByStatus(actionRootName, reducer),
  };
};
