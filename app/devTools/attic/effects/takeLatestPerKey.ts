/*
 * Queues the requests of one action type and forks a run for each, after cancelling the previous
 * run with the same key.
 */
import { buffers } from "redux-saga";
import type { Channel, Task } from "redux-saga";
import { actionChannel, call, cancel, fork, take } from "redux-saga/effects";
import type { PlainAction } from "@/store/liveStore";
import type { SagaWatcher, Worker } from "@/store/duck";
import { isRequestOf } from "@/ducks/runRequest";

/** Like `takeLatest`, but a request only cancels an earlier one with the same key. */
export const takeLatestPerKey = (keyOf: Worker<[PlainAction], string | number>): SagaWatcher =>
  function* (actionType, run) {
    // The latest task of each key, finished or not; cancelling a finished task does nothing.
    const runs = new Map<string, Task>();
    // The buffer grows as needed, so requests that arrive while keyOf or a cancellation is pending
    // aren't lost.
    const requests: Channel<PlainAction> = yield actionChannel(isRequestOf(actionType), buffers.expanding());
    try {
      while (true) {
        const request = yield take(requests);
        // As strings, the keys 1 and "1" are the same.
        const key = String(yield call(keyOf, request));
        const earlier = runs.get(key);
        if (earlier) yield cancel(earlier);
        runs.set(key, yield fork(run, request));
      }
    } finally {
      requests.close();
    }
  };
