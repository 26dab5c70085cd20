import { delay, fork, put, select, takeLatest } from "redux-saga/effects";
import { isUnauthorized } from "@/graphql/failures";
import type { Duck, Saga } from "@/store/duck";
import type { State } from "@/store/initialState";
import type { Fields, RequestAction, Requests } from "@/requests/request";
import { getPause } from "@/utils/getPause";

type Step = { type: string; status?: unknown; err?: unknown };

/**
 * Repeats an upload after each failure, until it succeeds or a newer one of the same duck has begun. `askAgain`
 * returns the request to repeat, or null if the failed upload no longer matters.
 */
export const repeatUpload = <Name extends keyof Requests>(
  upload: Duck<Name>,
  askAgain: (state: State, failed: Fields<Name>) => RequestAction | null,
): Duck<Name> => {
  function* followOutcomes(): Saga {
    let failures = 0;
    const isStep = (action: Step) => action.type === upload.actionRootName && action.status !== "RUN";
    yield takeLatest(isStep, function* (step: Step & Fields<Name>): Saga {
      if (step.status === "COMPLETED") failures = 0;
      if (step.status !== "ERROR" || isUnauthorized(step.err)) return;
      yield delay(getPause(500, failures++));
      const again = askAgain(yield select(), step);
      if (again) yield put(again);
    });
  }
  return {
    ...upload,
    saga: function* uploadUntilTaken() {
      yield fork(followOutcomes);
      yield fork(upload.saga!);
    },
  };
};
