import { store } from "@/atoms/atomStore";
import { alertsAtom, isValidAlertMode, latestAlertAtom } from "./alertsAtom";
import { createAlert, dismissAlert } from "./createAlert";

const raise = (body: string, persistent = false) => createAlert({ body, mode: "DEFAULT", persistent });
const shown = () => store.get(alertsAtom).map(({ payload }) => payload.body);
const pass = (ms: number) => jest.advanceTimersByTime(ms);
const dismiss = (body: string) =>
  dismissAlert(store.get(alertsAtom).find(({ payload }) => payload.body === body)!.key);

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  store.set(alertsAtom, []);
});

it("shows each alert for 3 s after it became the newest", () => {
  raise("A");
  pass(1000);
  raise("B");
  pass(1000);
  raise("C");
  pass(2999);
  expect(shown()).toEqual(["A", "B", "C"]);
  pass(1);
  expect(shown()).toEqual(["A", "B"]);
  pass(3000);
  expect(shown()).toEqual(["A"]);
  pass(3000);
  expect(shown()).toEqual([]);
  expect(store.get(latestAlertAtom)?.payload.body).toBe("C");
});

it("drops the oldest of many passing alerts, but no persistent one", () => {
  raise("gift", true);
  for (let time = 1; time <= 100; time++) raise(String(time));
  expect(shown()).toEqual(["gift", "96", "97", "98", "99", "100"]);
});

it("restarts the countdown when the newest alert is dismissed, but not when another one is", () => {
  raise("A");
  raise("B");
  raise("C");
  pass(1000);
  dismiss("A");
  pass(1000);
  dismiss("C");
  pass(2999);
  expect(shown()).toEqual(["B"]);
  pass(1);
  expect(shown()).toEqual([]);
});

it("keeps the alerts below a persistent one until that is dismissed", () => {
  raise("A");
  raise("gift", true);
  raise("B");
  pass(60_000);
  expect(shown()).toEqual(["A", "gift"]);
  dismiss("gift");
  pass(3000);
  expect(shown()).toEqual([]);
});

it("keeps no alert for the sake of a reward that does not show yet", () => {
  const reward = { mode: "REWARD", persistent: true, rewardData: { gems: 5, autoClaim: false } } as const;
  createAlert({ ...reward, body: "first reward" });
  raise("Yuki is joining");
  createAlert({ ...reward, body: "second reward" });
  pass(3000);
  expect(shown()).toEqual(["first reward", "second reward"]);
});

it.each([
  [0, "000000000"],
  [1e-7, "000000100"],
  [0.9999999999, "1000000000"],
])("a random value of %d gives the key %s", (random, key) => {
  const spy = jest.spyOn(Math, "random").mockReturnValue(random);
  raise("A");
  spy.mockRestore();
  expect(store.get(alertsAtom)[0]!.key).toBe(key);
});

it("accepts only the known alert modes", () => {
  expect(["REWARD", "reward", undefined].map(isValidAlertMode)).toEqual([true, false, false]);
});
