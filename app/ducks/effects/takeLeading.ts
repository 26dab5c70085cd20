import * as effects from "redux-saga/effects";
import type { SagaWatcher } from "@/store/duck";
import { isRequestOf } from "../runRequest";

/** A request that arrives during a run is dropped for good, without any answer. */
export const takeLeading = (): SagaWatcher =>
  function* (actionType, run) {
    yield effects.takeLeading(isRequestOf(actionType), run);
  };
