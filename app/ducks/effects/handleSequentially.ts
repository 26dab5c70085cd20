import { buffers } from "redux-saga";
import type { Channel } from "redux-saga";
import { actionChannel, call, take } from "redux-saga/effects";
import type { PlainAction } from "@/store/liveStore";
import type { SagaWatcher } from "@/store/duck";
import { isRequestOf } from "../runRequest";

/** One run at a time, in the order of arrival; none is dropped. */
export const handleSequentially = (): SagaWatcher =>
  function* (actionType, run) {
    const requests: Channel<PlainAction> = yield actionChannel(isRequestOf(actionType), buffers.expanding());
    try {
      while (true) yield call(run, yield take(requests));
    } finally {
      requests.close();
    }
  };
