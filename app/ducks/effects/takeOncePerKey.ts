import { buffers } from "redux-saga";
import type { Channel } from "redux-saga";
import { actionChannel, call, fork, put, select, take } from "redux-saga/effects";
import type { State } from "@/store/initialState";
import type { PlainAction } from "@/store/liveStore";
import type { SagaWatcher } from "@/store/duck";
import { isRequestOf } from "../runRequest";
import { waitFor } from "./waitFor";

/**
 * Runs the duck only once for each key, even across restarts of the app. The known keys are in the persisted state, so
 * requests wait until that has been restored. A request without a key, or with a known one, is dropped.
 */
export const takeOncePerKey = <Request extends PlainAction>(
  keyOf: (request: Request) => string | undefined,
  readSeen: (state: State) => string[],
  remember: (key: string, seen: string[]) => PlainAction,
  onKnown: (key: string) => void,
): SagaWatcher =>
  function* (actionType, run) {
    const requests: Channel<Request> = yield actionChannel(isRequestOf(actionType), buffers.expanding());
    try {
      while (true) {
        const request: Request = yield take(requests);
        const key = keyOf(request);
        if (!key) continue;
        yield call(waitFor, ({ isStateRehydrated }: State) => isStateRehydrated);
        const seen: string[] = yield select(readSeen);
        if (seen.includes(key)) {
          onKnown(key);
          continue;
        }
        yield put(remember(key, seen));
        yield fork(run, request);
      }
    } finally {
      requests.close();
    }
  };
