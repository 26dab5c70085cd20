import type { Middleware } from "redux";
import type { PlainAction } from "@/store/liveStore";
import { ignoredActionsPredicate } from "./loggedActions";

export type Passage = {
  action: PlainAction;
  at: Date;
  /** Milliseconds. */
  took: number;
  before: unknown;
  after: unknown;
  /** What a reducer threw, if any did. */
  exception?: { thrown: unknown };
};

/** Calls `write` for each action that has gone through the store, except for those that only repeat. */
export const watchActions =
  (write: (passage: Passage) => void, isOn = () => true): Middleware =>
  ({ getState }) =>
  (next) =>
  (dispatched) => {
    const action = dispatched as PlainAction;
    if (!isOn() || !ignoredActionsPredicate(getState, action)) return next(action);

    const [at, start, before] = [new Date(), performance.now(), getState()];
    const finish = (exception?: Passage["exception"]) =>
      write({ action, at, took: performance.now() - start, before, after: getState(), exception });
    let result: unknown;
    try {
      result = next(action);
    } catch (thrown) {
      finish({ thrown });
      throw thrown;
    }
    finish();
    return result;
  };
