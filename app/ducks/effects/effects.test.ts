import { fork, put } from "redux-saga/effects";
import type { PlainAction } from "@/store/liveStore";
import type { Saga } from "@/store/duck";
import { basicSagaAction } from "../basicSagaAction";
import { runDucks } from "../testing/runDucks";
import { slowDuck } from "../testing/slowDuck";
import { handleSequentially } from "./handleSequentially";
import { listenToStateChange } from "./listenToStateChange";
import { putAwait } from "./putAwait";
import { takeLatest } from "./takeLatest";
import { takeLeading } from "./takeLeading";
import { takeLeadingPerKey } from "./takeLeadingPerKey";
import { waitFor } from "./waitFor";

jest.mock("@/platform/randomValues", () => {
  let ids = 0;
  return { getRandomId: () => `id-${++ids}` };
});

beforeEach(() => jest.useFakeTimers());

const keyOf = ({ key }: PlainAction) => key as string;

it.each([
  ["every request runs without a watcher", undefined, "1+ 2+ 3+ 1. 2. 3."],
  ["takeLatest: the latest wins", takeLatest(), "1+ 1x 2+ 2x 3+ 3."],
  ["takeLeading: requests during a run are dropped", takeLeading(), "1+ 1."],
  ["handleSequentially: one after the other", handleSequentially(), "1+ 1. 2+ 2. 3+ 3."],
  ["takeLeadingPerKey: the first of each key", takeLeadingPerKey(keyOf), "1+ 2+ 1. 2."],
])("%s", async (_, watcher, expected) => {
  const { store, actions } = runDucks([slowDuck(watcher)]);
  for (const [sagaUuid, key] of ["1A", "2B", "3A"] as Iterable<string>)
    store.dispatch({ type: "work", status: "RUN", sagaUuid, key });
  await jest.advanceTimersByTimeAsync(1000);

  const signs: Record<string, string> = { STARTED: "+", COMPLETED: ".", ERROR: "x" };
  const progress = actions.flatMap(({ status, sagaUuid }) => {
    const sign = signs[status as string];
    return sign ? [`${sagaUuid}${sign}`] : [];
  });
  expect(progress.join(" ")).toBe(expected);
});

it.each([
  ["takeLeading", "failed", takeLeading(), { shouldFail: true }],
  ["takeLeadingPerKey", "failed", takeLeadingPerKey(keyOf), { shouldFail: true }],
  ["takeLeadingPerKey", "was cancelled", takeLeadingPerKey(keyOf), { shouldGiveUp: true }],
])("%s serves again after a run that %s", async (_, _end, watcher, fields) => {
  const { store, steps } = runDucks([slowDuck(watcher)]);
  store.dispatch({ type: "work", status: "RUN", key: "A", ...fields });
  await jest.advanceTimersByTimeAsync(100);
  expect(steps().at(-1)).toBe("work ERROR");
  store.dispatch({ type: "work", status: "RUN", key: "A" });
  await jest.advanceTimersByTimeAsync(100);
  expect(steps().at(-1)).toBe("work COMPLETED");
});

it("listenToStateChange runs when the selected value changes", async () => {
  const select = listenToStateChange(({ locks }) => locks.isGlobalMaintenance);
  const { store, steps } = runDucks([slowDuck(select)]);
  store.dispatch({ type: "anything" });
  expect(steps()).toEqual(["anything"]);
  store.dispatch({ type: "status/showMaintenance" });
  expect(steps().at(-1)).toBe("work STARTED");
  store.dispatch({ type: "status/hideMaintenance" });
  await jest.advanceTimersByTimeAsync(100);
  expect(steps().at(-1)).toBe("work COMPLETED");
  store.dispatch({ type: "anything" });
  expect(steps().at(-1)).toBe("work STARTED");

  const eager = runDucks([slowDuck(listenToStateChange(({ appState }) => appState, false))]);
  eager.store.dispatch({ type: "anything" });
  expect(eager.steps()).toEqual(["anything", "work STARTED"]);
});

describe("putAwait", () => {
  const ask = async (request: PlainAction) => {
    const outcomes: unknown[] = [];
    const asking = {
      reducer: slowDuck().reducer,
      *saga(): Saga {
        try {
          outcomes.push(yield putAwait(request));
        } catch (err) {
          outcomes.push(err);
        }
      },
    };
    const immediate = basicSagaAction({
      actionRootName: "now" as never,
      sagaFunction: () => ({ type: "now", status: "COMPLETED" as const }),
    });
    runDucks([slowDuck(), immediate, asking]);
    await jest.advanceTimersByTimeAsync(200);
    return outcomes;
  };

  it("waits for another duck's outcome", async () => {
    expect(await ask({ type: "work", status: "RUN" })).toEqual([undefined]);
    expect(await ask({ type: "now", status: "RUN" })).toEqual([undefined]);
    expect(await ask({ type: "work", status: "RUN", shouldFail: true })).toEqual([{ msg: "X" }]);
  });

  it("refuses an action that is not a request", async () => {
    const [err] = await ask({ type: "work", status: "STARTED" });
    expect((err as { msg: string }).msg).toMatch(
      /^putAwait only works on basic\/rest\/gqlSagaAction\..*\{"type":"work","status":"STARTED"\}$/,
    );
  });
});

it("waitFor goes on as soon as the condition holds", () => {
  const isUnderMaintenance = { reducer: slowDuck().reducer } as { reducer: any; saga?: () => Saga };
  isUnderMaintenance.saga = function* () {
    yield fork(waitFor, () => true);
    yield* waitFor(({ locks }) => locks.isGlobalMaintenance);
    yield put({ type: "went on" });
  };
  const { store, steps } = runDucks([isUnderMaintenance]);
  store.dispatch({ type: "anything" });
  store.dispatch({ type: "status/showMaintenance" });
  expect(steps()).toEqual(["anything", "status/showMaintenance", "went on"]);
});
