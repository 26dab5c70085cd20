import { call, select, take } from "redux-saga/effects";
import type { State } from "@/store/initialState";
import type { SagaWatcher } from "@/store/duck";

/**
 * Runs the duck whenever the selected value has changed, without a request. A change during a run is noticed at the
 * first action after the run.
 */
export const listenToStateChange = (selector: (state: State) => unknown, readAtStart = true): SagaWatcher =>
  function* (actionType, run) {
    let known: unknown = readAtStart ? yield select(selector) : undefined;
    while (true) {
      yield take("*");
      const value: unknown = yield select(selector);
      if (value === known) continue;
      yield call(run, { type: actionType, status: "RUN" });
      known = value;
    }
  };
