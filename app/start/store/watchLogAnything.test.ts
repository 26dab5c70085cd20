import { applyMiddleware, createStore } from "redux";
import createSagaMiddleware from "redux-saga";
import { wendleVersion } from "@/config/stage";
import { initialState } from "@/store/initialState";
import { waitForArrival } from "@/logging/arrivals";
import type { LogAnythingAction, LogCategory } from "@/logging/logAnything";
import { watchLogAnything } from "./watchLogAnything";

type Sent = { address: string; headers: Record<string, string>; body: Record<string, unknown> };

let sent: Sent[];
let answer: () => Promise<unknown>;

const startWorker = (persisted: Partial<typeof initialState.persistedAcrossUpdates> = {}) => {
  const state = {
    ...initialState,
    persistedAcrossUpdates: { ...initialState.persistedAcrossUpdates, ...persisted },
  };
  const saga = createSagaMiddleware();
  const { dispatch } = createStore(() => state, applyMiddleware(saga));
  saga.run(watchLogAnything);
  return (category: string, logPayload?: Record<string, unknown>) =>
    dispatch({ type: "LOG_ANYTHING", category: category as LogCategory, logPayload });
};

beforeEach(() => {
  sent = [];
  answer = async () => ({ ok: true, status: 200, json: async () => ({}) });
  global.fetch = jest.fn((address: string, { headers, body }: { headers: Sent["headers"]; body: string }) => {
    sent.push({ address, headers, body: JSON.parse(body) });
    return answer();
  }) as unknown as typeof fetch;
});

it("sends each record at once, with facts about the app and the phone", () => {
  const log = startWorker();
  log("INFO", { action: "NAVIGATION", msg: "STATE_CHANGE" });
  log("UNEXPECTED_EVENT", { action: "a", msg: "m" });
  log("UNKNOWN_EVENT", { action: "a", msg: "m" });
  log("whatever", { action: "a", msg: "m", level: 7 });

  expect(sent.map(({ body }) => body.level)).toEqual([30, 40, 50, 7]);
  const [first] = sent;
  expect(first?.address).toMatch(/^https?:\/\/[^/]+\/functions\/wendle-logger$/);
  expect(first?.headers).not.toHaveProperty("Authorization");
  expect(first?.body).toEqual({
    clientOccurredAt: expect.stringMatching(/^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d\.\d{3}Z$/),
    clientVersion: wendleVersion,
    clientLanguage: null,
    deviceId: expect.stringMatching(/^PLIO-ANDROID-/),
    level: 30,
    action: "NAVIGATION",
    msg: "STATE_CHANGE",
  });
});

it.each([
  [{ userToken: "user", chosenPrimaryLanguage: 17 }, "es"],
  [{ userToken: "user", chosenPrimaryLanguage: null }, null],
  [{ userToken: null, chosenPrimaryLanguage: 17 }, null],
  [{ userToken: "user", chosenPrimaryLanguage: -1 }, null],
])("for %j the language is %s", (persisted, language) => {
  startWorker(persisted)("INFO", { action: "a", msg: "m" });
  expect(sent[0]?.body.clientLanguage).toBe(language);
  expect(sent[0]?.headers.Authorization).toBe(persisted.userToken ? "Bearer user" : undefined);
});

it("describes exceptions, leaves records of errors as they are, and sends no secrets", () => {
  const log = startWorker();
  log("UNEXPECTED_EVENT", { action: "a", msg: "m", err: new TypeError("no token=abc") });
  log("UNEXPECTED_EVENT", { action: "a", msg: "m", err: new Error("") });
  log("UNEXPECTED_EVENT", { action: "a", msg: "m", err: { msg: "X", wendleExpected: true } });
  log("UNEXPECTED_EVENT", { action: "a", msg: "m", err: false, info: { userToken: "u", id: 1 } });
  expect(sent.map(({ body }) => body.err)).toEqual([
    { msg: "TypeError: no token=[left out]" },
    { msg: "Error" },
    { msg: "X", wendleExpected: true },
    false,
  ]);
  expect(sent[3]?.body.info).toEqual({ id: 1 });
});

it("reports whether a record has arrived, and goes on after a failure", async () => {
  const log = startWorker();
  const arrivalOf = (msg: string) => {
    const action = { type: "LOG_ANYTHING", category: "INFO", logPayload: { action: "a", msg } } as const;
    return waitForArrival(log("INFO", action.logPayload) as unknown as LogAnythingAction);
  };
  answer = async () => ({ ok: false, status: 500, json: async () => ({}) });
  await expect(arrivalOf("lost")).resolves.toBe(false);
  answer = () => Promise.reject(new Error("offline"));
  await expect(arrivalOf("lost")).resolves.toBe(false);
  log("INFO");
  answer = async () => ({ ok: true, status: 200, json: async () => ({}) });
  await expect(arrivalOf("arrived")).resolves.toBe(true);
  expect(sent).toHaveLength(3);
});
