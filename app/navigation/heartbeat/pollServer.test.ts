/*
 * Runs both heartbeats against a real store with a faked server, and checks the variables sent,
 * the locks stored and the tasks started. A test queues a reply with `answer`, then calls `poll`,
 * which runs one round and returns the types of the other actions it caused. The test without an
 * account replaces `fetch` instead, as that heartbeat goes over REST.
 */
import { runDucks } from "@/ducks/testing/runDucks";
import { sendOnClientNeedsUpdate } from "@/flows/login/clientNeedsUpdate";
import { setLiveClients } from "@/graphql/liveClient";
import { setIsInRoom } from "@/roomEngine/testing/setIsInRoom";
import type { State } from "@/store/initialState";
import { otaUpdateController } from "@/updates/otaUpdate";
import { pollServer } from "./pollServer";
import { publicPollServer } from "./publicPollServer";

jest.mock("@/flows/login/clientNeedsUpdate", () => ({ sendOnClientNeedsUpdate: jest.fn() }));
jest.mock("@/updates/otaUpdate", () => ({ otaUpdateController: { startCheckForUpdate: jest.fn() } }));
jest.mock("@/platform/getDeviceId", () => ({ getDeviceId: () => "PLIO-ANDROID-1" }));

const mutate = jest.fn();
/**
 * A timer of 0 ms fires after the promise callbacks that are already waiting, which gives the saga
 * time to finish.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve, 0));

/**
 * `prepare` runs last, so a test can override these defaults. The timestamp "monday" equals the
 * default of `answer`, so no round refetches the reference data unless a test asks for it.
 */
const start = (prepare?: (state: State) => void) =>
  runDucks([pollServer, publicPollServer], (state) => {
    state.persistedAcrossUpdates.userToken = "token";
    Object.assign(state.appUser, { id: 7, loginStatus: "LOGGED_IN" });
    state.appState = "active";
    state.entityCache.apps.cacheTimestamp = "monday";
    prepare?.(state);
  });

/**
 * An answer without locks or tasks, from which the tests vary single fields.
 */
const nothing = {
  friendsLockedType: null,
  boostLockedType: null,
  matchingLockedType: null,
  gamesLockedType: null,
  settingsLockedType: null,
  onboardingLockedType: null,
  loginLockedType: null,
  matchingUnlockHours: null,
  matchingUnlockMins: null,
  nonMatchingUnlockHours: null,
  nonMatchingUnlockMins: null,
  shouldUpdatePushToken: false,
  shouldUpdateDeviceInfo: false,
  outdatedVersionType: null,
};

/**
 * Holds for one round only, so each `poll` needs its own `answer` before it.
 */
const answer = (userPollServerPayload: object | null, currentUserMasterTableLatestUpdatedAt = "monday") =>
  mutate.mockResolvedValueOnce({
    data: {
      currentUserPollServer: { userPollServerPayload, query: { currentUserMasterTableLatestUpdatedAt } },
    },
  });

/**
 * Empties the list first, so that the result covers this round alone.
 */
const poll = async ({ store, actions }: ReturnType<typeof start>) => {
  actions.length = 0;
  store.dispatch({ type: "locks/pollServer", status: "RUN" });
  await settled();
  return actions.map(({ type }) => type).filter((type) => type !== "locks/pollServer");
};

beforeEach(() => {
  jest.clearAllMocks();
  setLiveClients({ client: {}, gqlSagaClient: { mutate } } as never);
  setIsInRoom(false);
});

it("tells the server which screen the user is on", async () => {
  const ducks = start();
  answer(nothing);
  await poll(ducks);
  // The route must change from the fallback, used while no route is known, to the room.
  setIsInRoom(true);
  answer(nothing);
  await poll(ducks);
  expect(mutate.mock.calls.map(([{ variables }]) => variables)).toEqual([
    expect.objectContaining({ userId: 7, appState: "active", appRoute: "CORE", coreRoute: "UNKNOWN_ROUTE" }),
    expect.objectContaining({ coreRoute: "ROOM" }),
  ]);
});

it("takes over all locks, and lifts those that the server no longer names", async () => {
  const ducks = start(({ locks }) => {
    locks.login = "OUTDATED";
  });
  // The "X" for the login must not arrive: a signed-in heartbeat stores null there whatever the
  // server names, which also lifts the "OUTDATED" set above.
  answer({ ...nothing, gamesLockedType: "MAINTENANCE", loginLockedType: "X", nonMatchingUnlockHours: 2 });
  await poll(ducks);
  expect(ducks.store.getState().locks).toMatchObject({
    games: "MAINTENANCE",
    login: null,
    nonMatchingUnlock: { hours: 2, minutes: null },
  });
  // An empty payload is a failure, not an answer without locks, so the lock on the games stays.
  answer(null);
  await poll(ducks);
  expect(ducks.store.getState().locks.games).toBe("MAINTENANCE");
  answer(nothing);
  await poll(ducks);
  expect(ducks.store.getState().locks).toMatchObject({ games: null, nonMatchingUnlock: { hours: null } });
});

it("runs the tasks that the server asks for", async () => {
  const ducks = start();
  answer(nothing);
  expect(await poll(ducks)).toEqual(["status/hideMaintenance"]);
  // "tuesday" differs from the stored "monday", so the refetch comes first, ahead of the tasks in
  // the order in which the saga puts them.
  answer({ ...nothing, shouldUpdatePushToken: true, shouldUpdateDeviceInfo: true }, "tuesday");
  expect(await poll(ducks)).toEqual([
    "FETCH_APPS_AND_USER_DETAILS",
    "push/getAndUpdatePushToken",
    "device/updateDeviceInfo",
    "LOG_ANYTHING",
    "status/hideMaintenance",
  ]);
  // A "PATCH" starts the over-the-air check and must not announce an outdated client; "MAJOR"
  // below does announce it.
  answer({ ...nothing, outdatedVersionType: "PATCH" });
  await poll(ducks);
  expect(otaUpdateController.startCheckForUpdate).toHaveBeenCalledWith(true);
  expect(sendOnClientNeedsUpdate).not.toHaveBeenCalled();
  answer({ ...nothing, outdatedVersionType: "MAJOR" });
  await poll(ducks);
  expect(sendOnClientNeedsUpdate).toHaveBeenCalledWith({
    outdatedVersionType: "MAJOR",
    source: "locks/pollServer",
  });
});

it("asks without an account too", async () => {
  const { store } = start();
  const json = async () => ({
    clientOutdated: true,
    clientOutdatedType: "MAJOR",
    verificationTypes: ["EMAIL"],
  });
  const fetched = jest.spyOn(globalThis, "fetch").mockResolvedValue({ status: 200, json } as never);
  store.dispatch({ type: "locks/publicPollServer", status: "RUN" });
  await settled();
  // Read before `mockRestore`, which clears the recorded calls. Restoring ahead of the
  // expectations keeps a failed one from leaving `fetch` replaced.
  const [address, { headers, body }] = fetched.mock.lastCall as [string, { headers: object; body: string }];
  fetched.mockRestore();
  expect([address, JSON.parse(body)]).toEqual([
    expect.stringMatching(/\/v1\/public-client\/server-info$/),
    { clientVersion: expect.any(String), deviceId: "PLIO-ANDROID-1" },
  ]);
  // The state does hold a user token here, and still it must not be sent.
  expect(headers).not.toHaveProperty("Authorization");
  expect([store.getState().locks.login, store.getState().login.verificationTypes]).toEqual([
    "OUTDATED",
    ["EMAIL"],
  ]);
});
