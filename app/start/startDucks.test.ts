/*
 * Runs the ducks of the start, the sign-in and the foreground changes together in a test store,
 * with the platform and the server replaced by mocks. A test prepares the state, dispatches an
 * action, lets pending promises settle with `pass`, and then reads the state, the steps and the
 * log records. The mocks of the client are shared by all tests here, so a test that needs the
 * server's answer sets it before it dispatches.
 */
import { runDucks } from "@/ducks/testing/runDucks";
import { appUserDucks } from "@/flows/login/appUserDucks";
import { sendOnSetCurrentUser } from "@/flows/login/localUsers/localUserService";
import { fetchAppsAndUserDetails } from "@/flows/login/fetchAppsAndUserDetails";
import { setLiveClients } from "@/graphql/liveClient";
import { checkPermission } from "@/platform/permissions";
import { deviceDucks } from "@/push/device/deviceDucks";
import { getPeerConnectionManager } from "@/roomEngine/facade/getPeerConnectionManager";
import { navigate } from "@/routes/navigationService";
import type { State } from "@/store/initialState";
import { initializeApp } from "./appLoadingDucks";
import { handleAppStateChange } from "./appStateDucks";
import { isAppReadySelector } from "@/store/isAppReadySelector";

// The counter is not reset between tests, so they match the pattern `id-` instead of a certain
// number.
jest.mock("@/platform/randomValues", () => {
  let ids = 0;
  return { getRandomId: () => `id-${++ids}` };
});
jest.mock("@/platform/permissions", () => ({ checkPermission: jest.fn() }));
jest.mock("@/routes/navigationService", () => ({ navigate: jest.fn() }));
jest.mock("@/flows/login/localUsers/localUserService", () => ({ sendOnSetCurrentUser: jest.fn() }));
jest.mock("@/graphql/queries/serverTimeOffset", () => ({ fetchServerTimeOffset: jest.fn() }));
jest.mock("@/platform/getDeviceId", () => ({ getDeviceId: () => "PLIO-ANDROID-1" }));

/**
 * Only the middle part carries data: the tests expect user id 7 from it.
 */
const userToken = `x.${btoa('{"user_id":7}')}.x`;

/**
 * One app id is text and the other a number, because the load has to turn both into numeric keys.
 * The account is a parameter, since an email address or a phone number decides whether the popup
 * appears.
 */
const details = (account: Record<string, unknown>) => ({
  data: {
    currentUserResetOnboardingIfNeeded: {
      query: {
        apps: {
          nodes: [
            { id: "12", title: "Chess", androidDeeplinkPrefix: "chess://", iosDeeplinkPrefix: null },
            { id: 3, title: "Go", androidDeeplinkPrefix: null, iosDeeplinkPrefix: "go://" },
          ],
        },
        currentUserMasterTableLatestUpdatedAt: "2026-01-01",
        deviceUserInfos: {
          nodes: [{ pushDevicePermission: "LATER", installedApps: [3], notificationRoom: false }],
        },
        currentUser: {
          userProfileEditable: { displayName: "Ada", primaryLanguageId: 17 },
          userPrivateReadonly: account,
        },
      },
    },
  },
});

const mutate = jest.fn();
const query = jest.fn();
const refetchQueries = jest.fn(async () => []);
/**
 * Even with 0 ms this lets waiting promises and timers that are already due run, without moving
 * the clock.
 */
const pass = (ms = 0) => jest.advanceTimersByTimeAsync(ms);

/**
 * `prepare` may change the initial state in place before the ducks run.
 */
const start = (prepare?: (state: State) => void) =>
  runDucks(
    [initializeApp, handleAppStateChange, fetchAppsAndUserDetails, ...deviceDucks, ...appUserDucks],
    prepare,
  );
const startSignedIn = () =>
  start(({ persistedAcrossUpdates }) => {
    persistedAcrossUpdates.userToken = userToken;
  });

beforeEach(() => {
  jest.useFakeTimers();
  // Clears the recorded calls but not the implementations, so an answer given to `mutate` in one
  // test would still be there in the next.
  jest.clearAllMocks();
  jest.mocked(checkPermission).mockResolvedValue("denied");
  // Queries fail unless a test says otherwise, so the app has to become ready without their
  // results.
  query.mockRejectedValue(new Error("offline"));
  // Plays the part of the cache. The avatar expected further down comes from here, as the server's
  // answer has none.
  const readQuery = () => ({ currentUser: { userProfileEditable: { avatar: [1, 2] } } });
  const client = {
    mutate,
    query,
    readQuery,
    refetchQueries,
    clearStore: async () => [],
  } as never;
  // One client serves both roles, so the mocks record the calls of both.
  setLiveClients({ client, gqlSagaClient: client });
});

describe("the load at start", () => {
  it("is short for a user who is not signed in", async () => {
    const { store, steps, logs } = start();
    expect(isAppReadySelector(store.getState())).toBe(false);
    store.dispatch({ type: "appLoading/initializeApp", status: "RUN" });
    await pass();
    expect(isAppReadySelector(store.getState())).toBe(true);
    expect([steps().includes("device/checkMicPermission RUN"), query.mock.calls]).toEqual([false, []]);
    const records = logs();
    // The exact number makes an additional record, such as an error, fail the test.
    expect(records).toHaveLength(3);
    expect(records).toContainEqual(
      expect.objectContaining({
        msg: "Initialized app",
        info: expect.objectContaining({ isNativeColdBoot: true, jsSessionId: expect.stringMatching(/^id-/) }),
      }),
    );
    for (const action of ["GAME_WEB_VIEW", "device/logDiskUsage"])
      expect(records).toContainEqual(expect.objectContaining({ action }));
  });

  it("brings a signed-in user's data and settings", async () => {
    mutate.mockResolvedValue(details({ email: "a@b.c" }));
    const { store } = startSignedIn();
    store.dispatch({ type: "appLoading/initializeApp", status: "RUN" });
    await pass();

    const { appUser, entities, persistedAcrossUpdates, appLoading } = store.getState();
    expect(mutate.mock.calls[0][0].variables).toEqual({ userId: 7, deviceId: "PLIO-ANDROID-1" });
    expect(entities.allApps.keys()).toEqual([12, 3]);
    expect(entities.allApps.get(12)?.platformDeeplinkPrefix).toBe("chess://");
    // The platform's "denied" has to appear as "UNDETERMINED" for the microphone, while "LATER" is
    // taken over from the server's answer.
    expect(appUser).toMatchObject({
      id: 7,
      loginStatus: "LOGGED_IN",
      displayName: "Ada",
      installedApps: [3],
      notificationRoom: false,
      notificationPermissionStatus: "LATER",
      micPermissionStatus: "UNDETERMINED",
    });
    expect([persistedAcrossUpdates.chosenPrimaryLanguage, appLoading.status]).toEqual([17, "READY"]);
    expect(sendOnSetCurrentUser).toHaveBeenCalledWith({
      userId: 7,
      email: "a@b.c",
      displayName: "Ada",
      avatar: [1, 2],
    });
    // All four queries are rejected here, yet the status above is already "READY". The policy
    // makes them ask the server even if the cache has an answer.
    expect(query.mock.calls.map(([{ fetchPolicy }]) => fetchPolicy)).toEqual(Array(4).fill("network-only"));
    expect(navigate).not.toHaveBeenCalled();
  });

  it("ends with a ready app even if the server fails, but not before the other steps have ended", async () => {
    mutate.mockRejectedValue(new Error("offline"));
    const { store, actions, logs } = start((state) => {
      state.persistedAcrossUpdates.userToken = userToken;
      // The server will not deliver a name in this test, so the one expected below has to come
      // from the state.
      state.appUser.displayName = "Ada";
    });
    store.dispatch({ type: "appLoading/initializeApp", status: "RUN" });
    await pass();
    const { appLoading, appUser } = store.getState();
    expect([appLoading.status, appUser.loginStatus]).toEqual(["READY", "USER_DETAILS_FAILED"]);
    // Both permission checks must have completed although the request for the user's details
    // failed, so one failure does not cut the other steps short.
    expect(actions.filter(({ status }) => status === "COMPLETED").map(({ type }) => type)).toEqual(
      expect.arrayContaining(["device/checkMicPermission", "device/checkNotificationPermission"]),
    );
    // The id comes from the token, the name from the prepared state and the avatar from the cache.
    // There is no email, because only the server knows it.
    expect(sendOnSetCurrentUser).toHaveBeenCalledWith({ userId: 7, displayName: "Ada", avatar: [1, 2] });
    // Arrays must agree in length as well, so a failed load may not add the "Initialized app"
    // record.
    expect(logs()).toMatchObject([
      { action: "appLoading/initializeApp", err: { message: "offline" } },
      { action: "device/logDiskUsage" },
    ]);

    // The missing data is loaded when the server answers again, but only once.
    query.mockClear();
    mutate.mockResolvedValue(details({ email: "a@b.c" }));
    // One load makes four queries. If the second round loaded again, the count below would be 8
    // instead of 4.
    for (const _time of ["first", "second"]) {
      store.dispatch({ type: "FETCH_APPS_AND_USER_DETAILS", status: "RUN" });
      await pass();
    }
    expect(query).toHaveBeenCalledTimes(4);
    // The queries of the open screens are repeated too.
    expect(refetchQueries.mock.calls).toEqual([[{ include: "active" }]]);
  });

  it("ends when the user signs out, and runs again for the next user", async () => {
    // A promise that never settles holds the load in "LOADING", so only the sign-out can end it.
    mutate.mockReturnValue(new Promise(() => {}));
    const { store, logs } = startSignedIn();
    const load = () => store.dispatch({ type: "appLoading/initializeApp", status: "RUN" });
    load();
    await pass();
    expect(store.getState().appLoading.status).toBe("LOADING");
    store.dispatch({ type: "appUser/clientLogout", status: "RUN" });
    await pass();
    expect(store.getState().appLoading.status).toBe("READY");

    mutate.mockResolvedValue(details({ email: "b@b.c" }));
    // The new token holds user id 8, so a leftover of the first load would show up as id 7 in the
    // state.
    store.dispatch({ type: "appUser/checkUserToken", newUserToken: `x.${btoa('{"user_id":8}')}.x` });
    load();
    await pass();
    expect(store.getState().appUser).toMatchObject({ id: 8, email: "b@b.c", loginStatus: "LOGGED_IN" });
    // Ending a load by signing out is a normal course and must not be logged under this message.
    expect(logs().map((record) => (record as { msg: string }).msg)).not.toContain("USER_LEFT");
  });

  it("says only once that signing in by phone number will end", async () => {
    mutate.mockResolvedValue(details({ phoneNumber: "+1" }));
    const { store } = startSignedIn();
    store.dispatch({ type: "appLoading/initializeApp", status: "RUN", delayDeprecationPopup: true });
    // Stops 1 ms short of the delay, so that the next step proves it to be exactly 2500 ms.
    await pass(2499);
    expect(navigate).not.toHaveBeenCalled();
    await pass(1);
    expect(jest.mocked(navigate).mock.calls).toEqual([["DEPRECATE_PHONE_AUTH_POP_UP"]]);
    // This run does not ask for a delay, and the count still has to stay at 1.
    store.dispatch({ type: "appLoading/initializeApp", status: "RUN" });
    await pass();
    expect(navigate).toHaveBeenCalledTimes(1);
  });
});

describe("when the app comes to the foreground or leaves it", () => {
  // Uses a new store for each call and waits for nothing, so the new state and the steps must be
  // there as soon as the dispatch returns. The pattern drops all other steps.
  const change = (loginStatus: State["appUser"]["loginStatus"], newAppState: string) => {
    const { store, steps } = start(({ appUser }) => {
      appUser.loginStatus = loginStatus;
    });
    store.dispatch({ type: "appState/handleAppStateChange", status: "RUN", newAppState });
    expect(store.getState().appState).toBe(newAppState);
    return steps().filter((step) => /(pollServer|checkMic.*|cancelLocal.*) RUN/.test(step));
  };

  it("the server and the room are told", () => {
    // The throwing mock shows that a closed connection to the room does not keep the server from
    // being polled.
    const sendToRoom = jest.spyOn(getPeerConnectionManager(), "sendToRoom").mockImplementation(() => {
      throw new Error("closed");
    });
    // Coming to the foreground runs this action twice, whether or not a user is signed in.
    const oldNoticesGo = Array<string>(2).fill("notification/cancelLocalNotifications RUN");
    expect(change("LOGGED_IN", "background")).toEqual(["locks/pollServer RUN"]);
    expect(sendToRoom).toHaveBeenCalledWith({ action: "APP_STATE_CHANGE", appState: "background" });
    expect(change("LOGGED_IN", "active")).toEqual([
      "device/checkMicPermission RUN",
      "locks/pollServer RUN",
      ...oldNoticesGo,
    ]);
    // Without a signed-in user neither the microphone check nor the poll may run.
    expect(change("LOGGED_OUT", "active")).toEqual(oldNoticesGo);
  });
});

it("signing out keeps the state that belongs to the phone", async () => {
  // The values differ from what is expected after a reset, so the final check can tell a kept
  // field from a cleared one.
  const { store } = start((state) => {
    state.isStateRehydrated = true;
    state.catalogueMode = true;
    state.device.timeZone = "Europe/Paris";
    Object.assign(state.persistedAcrossUpdates, {
      userToken,
      deviceToken: "device",
      chosenPrimaryLanguage: 17,
      processedPushNotificationIds: ["1"],
    });
  });
  // No new token is passed, so the one in the prepared state is checked.
  store.dispatch({ type: "appUser/checkUserToken" });
  store.dispatch({ type: "appUser/clientLogout", status: "RUN" });
  // Read before any waiting: the flag must be set by the dispatch itself, and is false again once
  // the sign-out has finished.
  expect(store.getState().login.isClientLoggingOut).toBe(true);
  await pass();
  // The time zone, the device token and the mark of the restored state survive, while the token,
  // language and processed notifications of the user are cleared.
  expect(store.getState()).toMatchObject({
    isStateRehydrated: true,
    catalogueMode: false,
    device: { timeZone: "Europe/Paris" },
    appUser: { id: null, loginStatus: "LOGGED_OUT" },
    login: { isClientLoggingOut: false },
    persistedAcrossUpdates: {
      userToken: null,
      deviceToken: "device",
      chosenPrimaryLanguage: null,
      processedPushNotificationIds: [],
    },
  });
});
