import * as effects from "redux-saga/effects";
import type { SagaWatcher } from "@/store/duck";
import { isRequestOf } from "../runRequest";

/** The latest request wins: it cancels the run that is still going. */
export const takeLatest = (): SagaWatcher =>
  function* (actionType, run) {
    yield effects.takeLatest(isRequestOf(actionType), run);
  };
