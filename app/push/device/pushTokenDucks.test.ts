/*
 * Follows a push token from the phone's push service to the server, with fake timers and a fake
 * server. The tests make either end refuse and then check the log records, the sent variables and
 * the length of the pauses. They also cover a second caller during a pause, a user who is not
 * signed in, and a phone without the push service.
 */
import { runDucks } from "@/ducks/testing/runDucks";
import "@/graphql/client";
import { startTestServer } from "@/graphql/testing/testServer";
import { platform } from "@/platform/platform";
import { getPushToken } from "@/platform/pushMessaging";
import { change, request } from "@/requests/request";
import type { LoginStatus } from "@/store/slices";
import { setGooglePlayServicesMissing } from "@/flows/login/loginDucks";
import { getAndUpdatePushToken, savePushToken, savePushVoipToken, updatePushTokens } from "./pushTokenDucks";

jest.mock("@/platform/pushMessaging", () => ({ getPushToken: jest.fn() }));
jest.mock("@/platform/getDeviceId", () => ({ getDeviceId: () => "PLIO-ANDROID-1" }));

const pass = (ms = 0) => jest.advanceTimersByTimeAsync(ms);

beforeEach(() => {
  jest.useFakeTimers();
  // A full reset also drops one-time refusals that an earlier test has left unused.
  jest.mocked(getPushToken).mockReset().mockResolvedValue("push-secret");
});

const start = (loginStatus: LoginStatus = "LOGGED_IN") => {
  const server = startTestServer();
  const phone = runDucks(
    [getAndUpdatePushToken, savePushToken, savePushVoipToken, updatePushTokens, setGooglePlayServicesMissing],
    ({ appUser, persistedAcrossUpdates }) => {
      Object.assign(appUser, { id: 7, loginStatus });
      persistedAcrossUpdates.userToken = "token";
    },
  );
  const ask = async (source: string) => {
    phone.store.dispatch(request("push/getAndUpdatePushToken", { source }));
    await pass();
  };
  // Shortens each record to message, source and depth. "SUCCESS" carries no `info`, so only its
  // message remains.
  const records = () =>
    phone.logs().map(({ msg, info }: any) => [msg, info?.source, info?.depth].join(" ").trim());
  return { ...phone, ask, records, sent: () => server.requests.map(({ variables }) => variables), server };
};

it("sends both tokens to the server once the push service has given one", async () => {
  // The second refusal has no error object at all, which the handling of refusals must survive.
  jest.mocked(getPushToken).mockRejectedValueOnce(new Error("busy")).mockRejectedValueOnce(undefined);
  const { ask, records, sent, store } = start();
  store.dispatch(change("push/savePushVoipToken", { pushVoipToken: "voip-secret" }));
  await ask("CoreRouter");
  // The pause is 500 ms after the refusal at depth 0 and 1000 ms after the one at depth 1. One
  // millisecond before its end nothing may have been sent.
  await pass(500);
  await pass(999);
  expect(sent()).toEqual([]);
  await pass(1);
  expect(records()).toEqual([
    "UPDATE_PUSH_TOKEN CoreRouter 0",
    "GET_FCM_TOKEN_ERROR CoreRouter 0",
    "UPDATE_PUSH_TOKEN fcmTokenError 1",
    "GET_FCM_TOKEN_ERROR fcmTokenError 1",
    "UPDATE_PUSH_TOKEN fcmTokenError 2",
    "SUCCESS",
  ]);
  const tokens = { pushToken: "push-secret", pushVoipToken: "voip-secret" };
  expect(sent()).toEqual([{ userId: 7, deviceId: "PLIO-ANDROID-1", pushProvider: "FCM", ...tokens }]);
  expect(store.getState().persistedAcrossUpdates).toMatchObject(tokens);

  platform.OS = "ios";
  await ask("register");
  // The platform object is shared by all tests in this file, so the change is undone.
  platform.OS = "android";
  expect(sent()[1]).toMatchObject({ pushProvider: "APNS" });
});

it("starts again at once if another caller asks during the pause", async () => {
  jest.mocked(getPushToken).mockRejectedValueOnce(new Error("busy"));
  const { ask, records, sent } = start();
  await ask("CoreRouter");
  await ask("pollServer");
  await pass(600_000);
  // The first two records belong to the first caller. The second caller starts at depth 0, and the
  // retry that was waiting never runs.
  expect(records().slice(2)).toEqual(["UPDATE_PUSH_TOKEN pollServer 0", "SUCCESS"]);
  expect(sent().length).toBe(1);
});

it("repeats a refused registration after longer and longer pauses of at most a minute", async () => {
  const { ask, logs, sent, server } = start();
  server.answer = () => Response.json({ data: null, errors: [{ message: "[halvo][UNKNOWN_ERR]" }] });
  await ask("CoreRouter");
  const pauses: number[] = [];
  for (let waited = 0; pauses.length < 9; waited += 500) {
    const before = sent().length;
    await pass(500);
    // A pause is the time passed so far minus all earlier pauses. The second repeat is seen at
    // 1500 ms, and 1500 - 500 gives 1000.
    if (sent().length > before) pauses.push(waited + 500 - pauses.reduce((sum, pause) => sum + pause, 0));
  }
  expect(pauses).toEqual([500, 1000, 2000, 4000, 8000, 16_000, 32_000, 60_000, 60_000]);
  server.answer = null;
  // The longest pause is a minute, so this is enough for the next attempt, which succeeds. The
  // count must then stand still.
  await pass(60_000);
  const { length } = sent();
  await pass(600_000);
  expect(sent().length).toBe(length);
  expect(JSON.stringify(logs())).not.toContain("secret");
});

it("waits for a sign-in, and gives up where the phone lacks the push service", async () => {
  const signedOut = start("LOGGED_OUT");
  await signedOut.ask("loginMachine");
  await pass(600_000);
  // The token is read and "SUCCESS" recorded before the wait for a sign-in, so the record appears
  // though nothing was sent.
  expect([signedOut.sent(), signedOut.records().at(-1)]).toEqual([[], "SUCCESS"]);

  jest.mocked(getPushToken).mockRejectedValue(new Error("java.io.IOException: MISSING_INSTANCEID_SERVICE"));
  const { ask, records, store } = start();
  await ask("CoreRouter");
  await pass(600_000);
  // No "GET_FCM_TOKEN_ERROR" and no second attempt: this refusal is final.
  expect(records()).toEqual(["UPDATE_PUSH_TOKEN CoreRouter 0", "GOOGLE_PLAY_SERVICES_MISSING"]);
  expect(store.getState().login.isGooglePlayServicesMissing).toBe(true);
});
