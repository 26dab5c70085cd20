import { call, delay, put, spawn } from "redux-saga/effects";
import type { Saga } from "@/store/duck";
import { logAnythingAction } from "@/logging/logAnything";
import { redact } from "@/logging/redact";

const PAUSE_MS = 1000;

/**
 * Restarts a worker after a crash, at once. Only a worker that crashed during its very start has to pause first: its
 * restarts would freeze the app.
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

/** Starts the workers in order. A crash of one does not stop the others. */
export function* rootSaga(workers: (() => Generator)[]): Saga {
  for (const worker of workers) yield spawn(keepRunning, worker);
}
