import { call, select, take } from "redux-saga/effects";
import type { State } from "@/store/initialState";
import type { SagaWatcher } from "@/store/duck";

/**
 * Makes the duck's requests itself, each time the selected value is no longer the identical one. A change
 * during a run is noticed at the first action after it.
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
