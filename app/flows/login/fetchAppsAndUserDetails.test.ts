/*
 * Runs the real saga and reducers against a test server with fake time, and checks what each kind
 * of failure does to the login status and to the number of requests. `start` builds a signed-in
 * store, `server.answer` decides how the server behaves from then on, and `pass` moves the clock.
 * Failures that may pass are repeated after growing pauses, while a refusal ends the session
 * unless the user is in a room.
 */
import { store as atoms } from "@/atoms/atomStore";
import { lineReturnsAtom } from "@/atoms/lineReturnsAtom";
import { runDucks } from "@/ducks/testing/runDucks";
import "@/graphql/client";
import { startTestServer } from "@/graphql/testing/testServer";
import { deviceDucks } from "@/push/device/deviceDucks";
import { setIsInRoom } from "@/roomEngine/testing/setIsInRoom";
import { initializeApp } from "@/start/appLoadingDucks";
import { appUserDucks } from "./appUserDucks";
import { fetchAppsAndUserDetails } from "./fetchAppsAndUserDetails";

jest.mock("@/platform/getDeviceId", () => ({ getDeviceId: () => "PLIO-ANDROID-1" }));

const ACTION = "FETCH_APPS_AND_USER_DETAILS";
/**
 * The async variant also lets promises settle, so even 0 ms is enough for a request that is
 * answered without delay.
 */
const pass = (ms = 0) => jest.advanceTimersByTimeAsync(ms);

beforeEach(() => jest.useFakeTimers());

const start = () => {
  const server = startTestServer();
  const { store, steps } = runDucks([fetchAppsAndUserDetails, ...appUserDucks], (state) => {
    // The middle part of the token is base64 JSON, and names the same user as the id in the state.
    state.persistedAcrossUpdates.userToken = `x.${btoa('{"user_id":7}')}.x`;
    Object.assign(state.appUser, { id: 7, loginStatus: "LOGGED_IN" });
  });
  const run = async () => {
    store.dispatch({ type: ACTION, status: "RUN" });
    await pass();
  };
  return { server, store, steps, run, getStatus: () => store.getState().appUser.loginStatus };
};

/**
 * With status 200 the refusal is a GraphQL error inside a successful HTTP answer, otherwise a
 * plain error body with that HTTP status.
 */
const refuse = (text: string, status = 200) =>
  status === 200
    ? Response.json({ data: null, errors: [{ message: text }] })
    : Response.json({ err: { code: status, err: text, msg: text } }, { status });

it.each([
  [
    "a lost connection",
    () => {
      throw new TypeError("Failed to fetch");
    },
  ],
  ["a web page that is not the server's", () => new Response("<html>", { status: 502 })],
  ["an answer of the gateway", () => Response.json({ message: "Timed out" }, { status: 504 })],
  ["an error inside the server", () => refuse("[halvo][UNKNOWN_ERR]")],
  ["maintenance", () => refuse("[halvo][HALVO_SERVER_UNDER_MAINTENANCE]")],
  ["maintenance of all services", () => refuse("[halvo][HALVO_SERVER_UNDER_MAINTENANCE]", 503)],
])("%s does not sign the user out: the request is repeated, less and less often", async (_, answer) => {
  const { getStatus, run, server, store } = start();
  server.answer = answer;
  // The first request falls into this call, so the seconds below count only repetitions.
  await run();
  const askedAfter: number[] = [];
  for (let second = 1; second <= 200; second++) {
    const before = server.requests.length;
    await pass(1000);
    if (server.requests.length > before) askedAfter.push(second);
  }
  // The pauses are 2, 4, 8, 16 and 32 seconds, then 60 each time: doubling stops at a minute.
  expect([askedAfter, getStatus()]).toEqual([[2, 6, 14, 30, 62, 122, 182], "LOGGED_IN"]);

  server.answer = null;
  // The next try is due at second 242, which lies within this minute.
  await pass(60_000);
  expect([store.getState().appUser.displayName, getStatus()]).toEqual(["text", "LOGGED_IN"]);
  const asked = server.requests.length;
  // After a success nothing is scheduled any more.
  await pass(600_000);
  expect(server.requests.length).toBe(asked);
});

it("a start without a connection keeps the user signed in, and loads the details later", async () => {
  const server = startTestServer();
  const { store } = runDucks(
    [initializeApp, fetchAppsAndUserDetails, ...deviceDucks, ...appUserDucks],
    ({ persistedAcrossUpdates }) => {
      // Only the token is given here: the id and the login status have to come from
      // `initializeApp`.
      persistedAcrossUpdates.userToken = `x.${btoa('{"user_id":7}')}.x`;
    },
  );
  server.answer = () => {
    throw new TypeError("Failed to fetch");
  };
  store.dispatch({ type: "appLoading/initializeApp", status: "RUN" });
  // Shorter than the first pause of 2 seconds, so the app must be ready although its only request
  // has failed.
  await pass(1000);
  const { appLoading, appUser } = store.getState();
  expect([appLoading.status, appUser.loginStatus]).toEqual(["READY", "LOGGED_IN"]);
  server.answer = null;
  // Completes those 2 seconds, and the repetition gets its answer.
  await pass(1000);
  expect(store.getState().appUser).toMatchObject({ displayName: "text", loginStatus: "LOGGED_IN" });
});

it("after a refusal the sign-in is shown, and the request is not repeated", async () => {
  const { getStatus, run, server } = start();
  server.answer = () => refuse("[halvo][USER_NOT_FOUND]");
  await run();
  await pass(600_000);
  // The saga now waits for a sign-in that does not come, so the count stays at 1.
  expect([getStatus(), server.requests.length]).toEqual(["USER_DETAILS_FAILED", 1]);
});

it("a user who answers a call after a refusal is signed in, and gets the details", async () => {
  const { getStatus, run, server, store } = start();
  server.answer = () => refuse("[halvo][USER_NOT_FOUND]");
  await run();
  await pass(60_000);
  server.answer = null;
  store.dispatch({ type: "appUser/checkUserToken" });
  // The refusal has reset the count of failures, so the pause after the new sign-in is 2 seconds
  // again.
  await pass(5000);
  expect([store.getState().appUser.displayName, getStatus()]).toEqual(["text", "LOGGED_IN"]);
});

it("a refusal does not end a call", async () => {
  const { getStatus, run, server } = start();
  server.answer = () => refuse("[halvo][USER_NOT_FOUND]");
  // Must be set before the request, because the saga looks at it when the refusal arrives.
  setIsInRoom(true);
  await run();
  // In a room a refusal is repeated like other failures, here after 2, 6 and 14 seconds.
  await pass(20_000);
  expect(getStatus()).toBe("LOGGED_IN");
  setIsInRoom(false);
  // The try at second 30 is refused outside a room, and now ends the session.
  await pass(60_000);
  expect(getStatus()).toBe("USER_DETAILS_FAILED");
});

it("the request is repeated at once when the connection to the server is back", async () => {
  const { run, server, store } = start();
  server.answer = () => {
    throw new TypeError("Failed to fetch");
  };
  await run();
  // The next regular try would come at second 62.
  await pass(40_000);
  server.answer = null;
  // A changed count ends the pause early, so no time has to pass below.
  atoms.set(lineReturnsAtom, (count) => count + 1);
  await pass();
  expect(store.getState().appUser.displayName).toBe("text");
});

it("the request is not repeated after a sign-out", async () => {
  const { run, server, store } = start();
  server.answer = () => {
    throw new TypeError("Failed to fetch");
  };
  await run();
  store.dispatch({ type: "appUser/clientLogout", status: "RUN" });
  // The pause still runs out, but the login status is read again after it, and no request follows.
  await pass(600_000);
  expect(server.requests.length).toBe(1);
});
