/*
 * Gives tests a duck that stays busy for 100 ms and then completes, throws or cancels itself, as
 * the request's fields decide.
 */
import { cancel, delay } from "redux-saga/effects";
import type { CompletedAction, Saga, SagaWatcher } from "@/store/duck";
import { basicSagaAction } from "../basicSagaAction";

type Fate = { shouldFail?: boolean; shouldGiveUp?: boolean };

/** Each run takes 100 ms. */
export const slowDuck = (customSagaWatcher?: SagaWatcher) =>
  basicSagaAction({
    actionRootName: "work" as never,
    *sagaFunction({ shouldFail, shouldGiveUp }: Fate): Saga<CompletedAction> {
      yield delay(100);
      // Without an argument this cancels the run itself, so it wins if both flags are set.
      if (shouldGiveUp) yield cancel();
      if (shouldFail) throw { msg: "X" };
      return { type: "work", status: "COMPLETED" };
    },
    options: { customSagaWatcher, logErrorsToServer: false },
  });
