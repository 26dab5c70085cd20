import { call, delay, race, take } from "redux-saga/effects";
import type { PlainAction } from "@/store/liveStore";
import type { RunRequest, Saga, SagaWatcher } from "@/store/duck";
import { isRequestOf } from "@/ducks/runRequest";

function* poll(run: RunRequest, request: PlainAction, interval: number): Saga {
  while (true) {
    yield call(run, request);
    yield delay(interval);
  }
}

/** A request starts the polling. An action of the same type with the status "STOP" ends it, even during a run. */
export const pollUntilStop = (interval = 1500): SagaWatcher =>
  function* (actionType, run) {
    const isStop = ({ type, status }: { type: string; status?: unknown }) =>
      type === actionType && status === "STOP";
    while (true) {
      const request: PlainAction = yield take(isRequestOf(actionType));
      yield race([call(poll, run, request, interval), take(isStop)]);
    }
  };
