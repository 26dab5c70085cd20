/*
 * Runs the two saga watchers in a test store with a slow worker and fake time, and checks which
 * runs complete, which are cancelled and when polling repeats.
 */
import { runDucks } from "@/ducks/testing/runDucks";
import { slowDuck } from "@/ducks/testing/slowDuck";
import { pollUntilStop } from "./pollUntilStop";
import { takeLatestPerKey } from "./takeLatestPerKey";

beforeEach(() => jest.useFakeTimers());

it("takeLatestPerKey lets the latest request of each key win", async () => {
  const { store, actions } = runDucks([slowDuck(takeLatestPerKey(({ key }) => key as string))]);
  // Each string splits into its two characters: "1A" is request 1 with key A.
  for (const [sagaUuid, key] of ["1A", "2B", "3A"] as Iterable<string>)
    store.dispatch({ type: "work", status: "RUN", sagaUuid, key });
  await jest.advanceTimersByTimeAsync(1000);
  const ends = actions.filter(({ status }) => status === "COMPLETED" || status === "ERROR");
  // Request 3 shares key A with request 1 and cancels it; request 2 has key B and is left alone.
  expect(ends.map(({ status, sagaUuid }) => `${sagaUuid} ${status}`)).toEqual([
    "1 ERROR",
    "2 COMPLETED",
    "3 COMPLETED",
  ]);
});

it("pollUntilStop polls again 1500 ms after each answer, until it is stopped", async () => {
  const { store, steps, actions } = runDucks([slowDuck(pollUntilStop())]);
  store.dispatch({ type: "work", status: "RUN" });
  // This second request is ignored, because polling has already begun.
  store.dispatch({ type: "work", status: "RUN" });
  // A run takes 100 ms here, so the next one starts at 100 + 1500 = 1600 ms.
  await jest.advanceTimersByTimeAsync(1599);
  expect(steps().slice(2)).toEqual(["work RUN", "work COMPLETED"]);
  await jest.advanceTimersByTimeAsync(1);
  expect(steps().at(-1)).toBe("work STARTED");
  store.dispatch({ type: "work", status: "STOP" });
  // The stop arrives during the second run, which therefore ends as cancelled.
  expect(actions.at(-1)).toMatchObject({ status: "ERROR", err: { msg: "TASK_CANCELLED" } });
  await jest.advanceTimersByTimeAsync(5000);
  expect(steps().at(-1)).toBe("work ERROR");
});
