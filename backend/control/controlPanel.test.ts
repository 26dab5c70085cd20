/*
 * Drives the control panel over HTTP and checks what a signed-in phone then gets from the API.
 * Tests change something through `backend.control` and look at the effect through a heartbeat or a
 * REST call. Settings stay in force until they are changed or reset, so the steps within a test
 * build on each other.
 */
import { backend, signIn, type Phone } from "../testing/people";

let phone: Phone;

beforeEach(async () => {
  phone = await signIn();
});

/**
 * Returns the error text of a refused call, or else the payload, so that tests can compare either
 * with one `expect`.
 */
const heartbeat = async () => {
  const fields = `pUserId: ${phone.userId}, pAppState: "active", pClientVersion: "1.0.0", pAppRoute: "CORE",
    pInnerRoute: "GAMES_TAB", pClientOccurredAt: "2030-01-01T00:00:00Z", pNativeSessionId: "n", pJsSessionId: "j"`;
  const query = `mutation pollServer { currentUserPollServer(input: {${fields}}) {
    userPollServerPayload { gamesLockedType nonMatchingUnlockHours outdatedVersionType shouldUpdatePushToken }
    query { currentUserMasterTableLatestUpdatedAt } } }`;
  // The rules find this call by the operation name, "pollServer".
  const { data, error } = await backend.graphql(phone.token, query, {}, "pollServer");
  return error ?? data.currentUserPollServer;
};

/**
 * Merged by top-level name: settings that are left out keep their value, while `locks` or `rules`
 * are replaced as a whole.
 */
const set = (settings: object) => backend.control("settings", { body: settings });

it("locks features, reports outdated versions and goes into maintenance", async () => {
  const before = await heartbeat();
  expect(before.userPollServerPayload).toMatchObject({ gamesLockedType: null, outdatedVersionType: null });

  await set({ locks: { gamesLockedType: "MAINTENANCE", nonMatchingUnlockHours: 2 }, outdatedType: "MAJOR" });
  expect((await heartbeat()).userPollServerPayload).toMatchObject({
    gamesLockedType: "MAINTENANCE",
    nonMatchingUnlockHours: 2,
    outdatedVersionType: "MAJOR",
  });
  const info = { body: { deviceId: phone.deviceId, clientVersion: "1.0.0" } };
  expect((await backend.rest("/public-client/server-info", info)).body).toMatchObject({
    clientOutdated: true,
    clientOutdatedType: "MAJOR",
  });

  // Without a published update there is nothing to patch with.
  await set({ outdatedType: "PATCH" });
  expect((await heartbeat()).userPollServerPayload.outdatedVersionType).toBeNull();

  await set({ isUnderMaintenance: true });
  const text = "[halvo][HALVO_SERVER_UNDER_MAINTENANCE]";
  expect(await heartbeat()).toBe(text);
  expect((await backend.rest("/public-client/server-info", info)).body.err).toEqual({
    code: 503,
    err: text,
    msg: text,
  });
  // Puts back the defaults, so the heartbeat has to equal the first one in full, including the
  // time of the reference tables.
  await backend.control("settings", { method: "DELETE" });
  expect(await heartbeat()).toEqual(before);
});

it("delays or refuses one operation or path, as often as it is told", async () => {
  await set({
    rules: [
      { call: "pollServer", code: "SOME_CODE", text: "Not now", times: 1 },
      { call: "/public/feature-flags", delay: 150 },
      { call: "Games", code: "AUTHENTICATE_NO_ACTIVE_DEVICES", status: 401 },
      { call: "/public-client/verify-email", code: "VERIFY_BANNED", status: 403 },
    ],
  });
  // The rule has `times: 1`. This call takes it down to 0, and a rule at 0 is skipped, so the next
  // heartbeat goes through.
  expect(await heartbeat()).toBe("[halvo][SOME_CODE] Not now");
  expect(await heartbeat()).toHaveProperty("userPollServerPayload");
  const games = await backend.graphql(phone.token, "query Games { currentUser { id } }", {}, "Games");
  expect(games.body.err).toMatchObject({ code: 401, err: "[halvo][AUTHENTICATE_NO_ACTIVE_DEVICES]" });
  const start = Date.now();
  expect((await backend.rest("/public/feature-flags")).body.featureFlags).toBeDefined();
  // Leaves 5 of the 150 ms as slack, because timers and `Date.now()` round differently.
  expect(Date.now() - start).toBeGreaterThanOrEqual(145);
  expect((await backend.rest("/public-client/verify-email", { body: {} })).body.err).toMatchObject({
    code: 403,
    err: "[halvo][VERIFY_BANNED]",
  });
});

it("changes the reference tables' time only when asked to", async () => {
  const time = async () => (await heartbeat()).query.currentUserMasterTableLatestUpdatedAt;
  const before = await time();
  // Two readings agree, so the time is stored and not taken from the clock at each heartbeat.
  expect(await time()).toBe(before);
  await backend.control("master-tables", { method: "POST" });
  expect(await time()).not.toBe(before);
});

it("keeps what phones log, with the user when somebody is signed in", async () => {
  const log = (record: object, token?: string) =>
    backend.call("functions", "/functions/wendle-logger", { body: record, token });
  expect((await log({ msg: "first", level: 30 })).body).toEqual({});
  await log({ msg: "second" }, phone.token);
  const { body } = await backend.control("log");
  expect(body).toMatchObject([
    { userId: phone.userId, record: { msg: "second" } },
    { userId: null, record: { msg: "first", level: 30 } },
  ]);
  // Two million characters exceed the limit for callers without a token, but fit into the 16 MiB
  // for users.
  const dump = { msg: "x".repeat(2_000_000) };
  expect([(await log(dump)).status, (await log(dump, phone.token)).status]).toEqual([413, 200]);
});

it("forgets everybody on a reset, and how often they tried", async () => {
  const askForCode = () =>
    backend.rest("/public-client/verify-email", {
      token: phone.deviceToken,
      body: { email: "ada@example.org", deviceId: phone.deviceId },
    });
  // Ends because the number of tries is limited; the reset has to lift that limit again.
  while ((await askForCode()).status === 200);
  await backend.control("reset", { method: "POST" });
  expect((await backend.graphql(phone.token, "{ currentUser { id } }")).status).toBe(401);
  // The device is announced again under its old id before the next call, which still sends the
  // device token from before the reset.
  await backend.rest("/public/request-auth-token-with-app-check", { body: { deviceId: phone.deviceId } });
  expect((await askForCode()).status).toBe(200);
  const { body } = await backend.control("users");
  expect(body.map((user: { id: number }) => user.id)).not.toContain(phone.userId);
});

it("obeys only the page around the phones and tools of this machine", async () => {
  const status = async (headers: Record<string, string>) =>
    (await backend.control("mailbox", { headers })).status;
  expect(await status({ origin: backend.http("page"), "sec-fetch-site": "same-origin" })).toBe(200);
  // Another host of the same backend is refused too: the origin has to be the page's own.
  expect(await status({ origin: backend.http("a") })).toBe(403);
  expect(await status({ origin: "http://evil.example" })).toBe(403);
  // Browsers leave out the origin in some requests, so this header has to be enough for a refusal.
  expect(await status({ "sec-fetch-site": "cross-site" })).toBe(403);
  // On the API's host the controls do not exist, hence 404 and not 403.
  expect((await backend.call("api", "/control/mailbox")).status).toBe(404);
});

it("refuses settings that would break the backend", async () => {
  for (const settings of [
    { nonsense: 1 },
    { rules: [null] },
    { rules: [{ call: "x", code: "X", status: 99 }] },
    { flags: null },
    { isUnderMaintenance: "no" },
  ])
    expect((await set(settings)).status).toBe(400);
  // Shows that the refused settings left nothing behind.
  expect((await backend.rest("/public/feature-flags")).status).toBe(200);
});
