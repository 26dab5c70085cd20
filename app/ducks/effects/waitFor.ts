import { select, take } from "redux-saga/effects";
import type { State } from "@/store/initialState";
import type { Saga } from "@/store/duck";

/** Returns once the condition holds. Race it against a `delay` where it may never hold. */
export function* waitFor(selector: (state: State) => unknown): Saga {
  while (!(yield select(selector))) yield take("*");
}
