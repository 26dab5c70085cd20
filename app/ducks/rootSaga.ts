import { call, delay, put, spawn } from "redux-saga/effects";
import type { Saga } from "@/store/duck";
import { logAnythingAction } from "@/logging/logAnything";
import { redact } from "@/logging/redact";

const PAUSE_MS = 1000;

/**
 * Runs a worker again after a crash, at once. Only one that crashed before the thread was free again has to
 * pause, or its restarts would freeze the app.
 */
function* keepRunning(worker: () => Generator): Saga {
  while (true) {
    let wasThreadFree = false;
    const timer = setTimeout(() => {
      wasThreadFree = true;
    });
    try {
      yield call(worker);
      return;
    } catch (err) {
      const msg = `${worker.name} Saga crashed`;
      yield put(logAnythingAction("UNEXPECTED_EVENT", { action: "ROOT_SAGA", err: redact(err), msg }));
    } finally {
      clearTimeout(timer);
    }
    if (!wasThreadFree) yield delay(PAUSE_MS);
  }
}

/** Starts every worker, in order and each for itself: none can stop another. */
export function* rootSaga(workers: (() => Generator)[]): Saga {
  for (const worker of workers) yield spawn(keepRunning, worker);
}
