import { call, takeEvery } from "redux-saga/effects";
import type { PlainAction } from "@/store/liveStore";
import type { Saga, SagaWatcher, Worker } from "@/store/duck";
import { isRequestOf } from "../runRequest";

/** Like `takeLeading`, but separately for each key. */
export const takeLeadingPerKey = (keyOf: Worker<[PlainAction], string | number>): SagaWatcher =>
  function* (actionType, run) {
    const running = new Set<string>();
    yield takeEvery(isRequestOf(actionType), function* (request: PlainAction): Saga {
      const key = String(yield call(keyOf, request));
      if (running.has(key)) return;
      running.add(key);
      try {
        yield call(run, request);
      } finally {
        running.delete(key);
      }
    });
  };
