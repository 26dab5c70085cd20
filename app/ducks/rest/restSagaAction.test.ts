/*
 * Runs ducks made by `restSagaAction` in a store with a fake `fetch`, then compares the ordered
 * steps, the alerts and what `fetch` was given. Most cases go through `ask`, which signs a user
 * in, dispatches one request and waits until its promises have settled. An answer has to be queued
 * on the mock before `ask` is called, because the request goes out during that call. The `restApi`
 * cases need no store and look at the returned promise instead.
 */
import { alertsAtom } from "@/alerts/alertsAtom";
import { store as atomStore } from "@/atoms/atomStore";
import type { State } from "@/store/initialState";
import { takeLatest } from "../effects/takeLatest";
import { fromFeatures } from "@/api/fromFeatures";
import { runDucks } from "../testing/runDucks";
import { restApi } from "@/api/restApi";
import { wendleVersion } from "@/config/stage";
import { restSagaAction } from "./restSagaAction";

// Only `getHost` is replaced, which makes addresses predictable: "api" becomes "api.test". The
// rest of the module, `wendleVersion` included, stays real.
jest.mock("@/config/stage", () => ({
  ...jest.requireActual("@/config/stage"),
  getHost: (service: string) => `${service}.test`,
}));

type Options = NonNullable<Parameters<typeof restSagaAction>[0]["options"]>;

const fetchMock = jest.fn();
/**
 * Queues one response for one `fetch`, so two calls in a row serve two requests in that order.
 */
const answer = (status: number, body: unknown) =>
  fetchMock.mockResolvedValueOnce({ status, json: async () => body });
/**
 * The status appears twice, as HTTP status and as `code` in the body, because the saga decides by
 * the `code` in the body whether it handles a 401.
 */
const refuse = (status: number, text: string) =>
  answer(status, { err: { code: status, err: text, msg: text } });
/**
 * A timer callback runs only after the pending promise callbacks, so a mocked request has run to
 * its end by then, unless it waits for a timer or a promise that stays open.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve));
const getAlerts = () => atomStore.get(alertsAtom).map(({ payload }) => payload.body);

/**
 * `prepare` runs after the login status and both tokens are set, so a test can take any of them
 * away again.
 */
const ask = async (options: Options = {}, urlSlug = "/client/thing", prepare?: (state: State) => void) => {
  const duck = restSagaAction({
    actionRootName: "ask" as never,
    constructApiPayload: ({ id }: { id: number }) => ({ id }),
    urlSlug,
    normalizeResponse: (response: { name: string }) => ({
      type: "ask",
      status: "COMPLETED" as const,
      name: response.name,
    }),
    options,
  });
  // `runDucks` empties its action list after this preparation, which is why the steps begin with
  // "ask RUN".
  const running = runDucks([duck], (state) => {
    state.appUser.loginStatus = "LOGGED_IN";
    Object.assign(state.persistedAcrossUpdates, { userToken: "user", deviceToken: "device" });
    prepare?.(state);
  });
  running.store.dispatch({ type: "ask", status: "RUN", id: 7 });
  await settle();
  return running;
};

beforeEach(() => {
  // A reset also drops queued answers that a test did not use, which would otherwise go to the
  // next one.
  fetchMock.mockReset();
  global.fetch = fetchMock;
  // Alerts live in a shared atom store, not in the store that each `ask` builds, so they have to
  // be emptied by hand.
  atomStore.set(alertsAtom, []);
});

it("sends the request with its token and publishes the answer", async () => {
  answer(200, { name: "Ada" });
  const onSuccess = jest.fn();
  const { actions, steps } = await ask({ onSuccess });
  const [address, request] = fetchMock.mock.calls[0];
  // The slug gets the host and "/v1" in front, and `id: 7` passes through `constructApiPayload`
  // into the body.
  expect([address, request.method, request.body]).toEqual([
    "https://api.test/v1/client/thing",
    "POST",
    '{"id":7}',
  ]);
  expect(request.headers).toMatchObject({ Authorization: "Bearer user", "X-Client-Version": wendleVersion });
  expect(steps()).toEqual(["ask RUN", "ask STARTED", "ask COMPLETED", "status/hideMaintenance"]);
  // Index 2 is the "COMPLETED" action, after "RUN" at 0 and "STARTED" at 1.
  expect(actions[2]).toMatchObject({ name: "Ada" });
  // The callback gets the payload that was sent, not the answer with the name.
  expect(onSuccess).toHaveBeenCalledWith({ id: 7 });
});

// The second path shares its prefix with the third and still goes without a token, so the
// exception for it has to be tested before the general prefix.
it.each([
  ["/public/request-auth-token", undefined],
  ["/public-client/server-info", undefined],
  ["/public-client/verify-phone", "Bearer device"],
])("sends the right token to %s", async (urlSlug, authorization) => {
  answer(200, {});
  await ask({}, urlSlug);
  expect(fetchMock.mock.calls[0][1].headers.Authorization).toBe(authorization);
});

// The token is looked up before the request is built, so a missing one ends the run as a thrown
// error.
describe("without a token nothing is sent", () => {
  it("device token: an alert, a log, an error", async () => {
    const onErr = jest.fn();
    const { steps, logs } = await ask({ errorAlert: "It broke", onErr }, "/public-client/verify", (state) => {
      state.persistedAcrossUpdates.deviceToken = null;
    });
    // The log precedes "ERROR" because the reaction to a failure runs before that status is
    // dispatched.
    expect(steps()).toEqual(["ask RUN", "ask STARTED", "LOG_ANYTHING", "ask ERROR"]);
    expect(logs()).toMatchObject([{ action: "ask", msg: "DEVICE_TOKEN_MISSING" }]);
    expect(getAlerts()).toEqual(["It broke"]);
    expect(onErr).toHaveBeenCalledWith({ msg: "DEVICE_TOKEN_MISSING" });
    expect(fetchMock).not.toHaveBeenCalled();
  });

  // A sign-out is requested only while the state still counts the user as signed in. The log and
  // the error follow in both cases.
  it.each([
    ["LOGGED_IN", ["appUser/clientLogout RUN"]],
    ["LOGGED_OUT", []],
  ] as const)("user token while %s", async (loginStatus, signOut) => {
    const { steps } = await ask({}, "/client/thing", (state) => {
      state.persistedAcrossUpdates.userToken = null;
      state.appUser.loginStatus = loginStatus;
    });
    expect(steps()).toEqual(["ask RUN", "ask STARTED", ...signOut, "LOG_ANYTHING", "ask ERROR"]);
  });
});

it("shows the server's own message for an error without a handler, and logs nothing", async () => {
  refuse(500, "[halvo][UNKNOWN] Please retry");
  // The handler is for a code that the answer does not contain, so it does not count and the alert
  // is shown. The alert drops the bracketed codes and prefers the server's text to "It broke".
  const { steps, actions } = await ask({ errorAlert: "It broke", customErrorCallback: { OTHER: jest.fn() } });
  expect(getAlerts()).toEqual(["Please retry"]);
  expect(steps()).toEqual(["ask RUN", "ask STARTED", "ask ERROR"]);
  // The action keeps the whole body, with the codes still in the text.
  expect(actions[2]!.err).toMatchObject({ err: { code: 500, err: "[halvo][UNKNOWN] Please retry" } });
});

it("leaves an error to the handlers of its codes", async () => {
  // Handlers run in the order of the codes in the answer, B before A, although the map lists A
  // first. No text follows the codes, so both get the duck's own message.
  refuse(400, "[halvo][B][A][HALVO_SERVER_UNDER_MAINTENANCE]");
  const calls: unknown[] = [];
  const { steps } = await ask({
    errorAlert: "It broke",
    customErrorCallback: { A: (text) => calls.push(["A", text]), B: (text) => calls.push(["B", text]) },
  });
  expect(calls).toEqual([
    ["B", "It broke"],
    ["A", "It broke"],
  ]);
  expect(getAlerts()).toEqual([]);
  expect(steps()).toContain("status/showMaintenance");
});

// Two logs are expected: the handler fails before "ERROR" and `onErr` after it. The refusal itself
// adds none.
it("reports a failure even when a reaction to it fails", async () => {
  refuse(400, "[halvo][A]");
  const broken = () => {
    throw new Error("handler");
  };
  const { steps } = await ask({ customErrorCallback: { A: broken }, onErr: broken });
  expect(steps()).toEqual(["ask RUN", "ask STARTED", "LOG_ANYTHING", "ask ERROR", "LOG_ANYTHING"]);
});

describe("HTTP 401", () => {
  // Each row holds the server code, the steps expected between "STARTED" and "ERROR", and the
  // alerts.
  it.each([
    ["DEVICE_TOKEN_INVALID", ["appUser/clientLogout RUN", "login/setAuthTokens"], ["You're not logged in!"]],
    ["AUTHENTICATE_NO_ACTIVE_DEVICES", ["appUser/clientLogout RUN"], []],
    ["AUTHENTICATE_NOT_ACTIVE_DEVICE", ["appUser/deactivateDevice RUN"], []],
  ])("%s", async (code, reactions, alerts) => {
    const told = jest.spyOn(fromFeatures, "sendOnDeviceDeactivated").mockImplementation();
    refuse(401, `[halvo][${code}]`);
    // Both an alert text and a handler are given, yet "It broke" is not among the expected alerts:
    // a 401 bypasses the duck's own error handling.
    const { steps } = await ask({ errorAlert: "It broke", customErrorCallback: { [code]: jest.fn() } });
    expect(steps()).toEqual(["ask RUN", "ask STARTED", ...reactions, "ask ERROR"]);
    expect(getAlerts()).toEqual(alerts);
    expect(told).toHaveBeenCalledTimes(code === "AUTHENTICATE_NOT_ACTIVE_DEVICE" ? 1 : 0);
    told.mockRestore();
  });

  it("starts no second sign-out while one is under way", async () => {
    refuse(401, "");
    // With this flag set, the 401 leads to no further logout request, so "ERROR" directly follows
    // "STARTED".
    const { steps } = await ask({}, "/client/thing", ({ login }) => {
      login.isClientLoggingOut = true;
    });
    expect(steps()).toEqual(["ask RUN", "ask STARTED", "ask ERROR"]);
    expect(getAlerts()).toEqual([]);
  });
});

it("ends a cancelled run without alert or log, but with onErr", async () => {
  let endRequest = () => {};
  // The promise stays open, so `ask` returns while run 7 still waits. The request with id 8 then
  // makes `takeLatest` cancel run 7.
  fetchMock.mockReturnValue(
    new Promise((_, reject) => {
      endRequest = () => reject(new Error("over"));
    }),
  );
  const onErr = jest.fn();
  const { store, actions, logs } = await ask({
    errorAlert: "It broke",
    onErr,
    customSagaWatcher: takeLatest(),
  });
  store.dispatch({ type: "ask", status: "RUN", id: 8 });
  expect(actions.find(({ status }) => status === "ERROR")).toMatchObject({
    id: 7,
    err: { msg: "TASK_CANCELLED" },
  });
  // Cancellation takes effect during the dispatch, so nothing has to be awaited here. Run 8 is
  // still waiting and adds nothing to these lists.
  expect([getAlerts(), logs(), onErr.mock.calls]).toEqual([[], [], [[{ msg: "TASK_CANCELLED" }]]]);
  // Both runs share this promise. Rejecting it lets run 8 end instead of waiting on after the
  // test.
  endRequest();
});

describe("restApi", () => {
  it("reaches the right host, without an empty token", async () => {
    answer(200, { ok: 1 });
    answer(200, { ok: 2 });
    // This path goes to the "functions" host and gets no "/v1", unlike the client path below it.
    await restApi("functions/wendle-logger", "", "POST", { a: 1 }, "");
    expect(await restApi("/public-client/verify-email", "device")).toEqual({ ok: 2 });
    const [[logger, logged], [verify, verified]] = fetchMock.mock.calls;
    expect([logger, verify]).toEqual([
      "https://functions.test/functions/wendle-logger",
      "https://api.test/v1/public-client/verify-email",
    ]);
    expect(logged.headers).not.toHaveProperty("Authorization");
    // Without further arguments the method is GET, and no body is sent.
    expect([verified.method, verified.body]).toEqual(["GET", undefined]);
  });

  it("fails with the server's answer", async () => {
    refuse(400, "[halvo][A]");
    // The rejection carries the server's whole body under `err`, hence the nested `err.err.code`.
    await expect(restApi("/x")).rejects.toMatchObject({
      msg: "Response was not 200",
      err: { err: { code: 400 } },
    });
  });

  it("fails alike in browsers and on phones when the line is lost", async () => {
    // The wording of a lost connection depends on the platform, but callers have to recognise just
    // one message.
    for (const lost of [
      new TypeError("Failed to fetch"),
      new Error("fetch failed: Unable to resolve host"),
    ]) {
      fetchMock.mockRejectedValueOnce(lost);
      await expect(restApi("/x")).rejects.toEqual(new TypeError("Network request failed"));
    }
  });

  it("ends after 30 s without an answer", async () => {
    jest.useFakeTimers();
    // This fake never answers and rejects only on abort, so the timeout has to come through the
    // signal. Its own "Aborted" error must not reach the caller.
    fetchMock.mockImplementation(
      (_address: string, { signal }: RequestInit) =>
        new Promise((_resolve, reject) =>
          signal!.addEventListener("abort", () => reject(new Error("Aborted"))),
        ),
    );
    // The expectation is attached before the clock moves. Otherwise the promise would reject while
    // nothing handles it.
    const failure = expect(restApi("/x")).rejects.toEqual({ msg: "REQUEST_TIMED_OUT" });
    await jest.advanceTimersByTimeAsync(30_000);
    await failure;
  });
});
