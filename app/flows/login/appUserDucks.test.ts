/*
 * Runs the ducks for the user, sign-out and transitions in a real store, with fake timers, fake
 * GraphQL clients and a fake notification module. Most tests prepare a signed-in state through
 * start, dispatch plain actions, let time pass and then compare the state. Alerts and unsent texts
 * live outside that store, so they are checked where they are kept.
 */
import { alertsAtom } from "@/alerts/alertsAtom";
import { rememberUser } from "@/api/userLeft";
import { runDucks } from "@/ducks/testing/runDucks";
import { keepUntilSent } from "@/flows/core/messaging/unsentTexts";
import { setLiveClients } from "@/graphql/liveClient";
import { keyValueStorage } from "@/platform/keyValueStorage";
import { cancelNotifications } from "@/platform/notifications";
import { store as atoms } from "@/atoms/atomStore";
import { initialState, type State } from "@/store/initialState";
import { appUserDucks } from "./appUserDucks";
import { setAuthTokens } from "./loginDucks";
import { serverLogout } from "./serverLogout";
import { transitionDucks } from "./transitionDucks";

// Jest moves this call above the imports, so the ducks already receive the fake module when they
// load.
jest.mock("@/platform/notifications", () => ({
  // One notification is on display in every test; the last test expects exactly this id to be
  // cancelled.
  getDisplayedNotifications: async () => [{ id: "PUSH_NEW_GROUP_MSG:groupId=7" }],
  cancelNotifications: jest.fn(async () => undefined),
}));

/**
 * The middle part is base64 of a JSON object with user_id 7, from which the id 7 in the
 * expectations comes.
 */
const userToken = `x.${btoa('{"user_id":7}')}.x`;
const mutate = jest.fn();
const clearStore = jest.fn();
/**
 * Even pass() without a time is useful: it lets pending promises and timers that are due run.
 */
const pass = (ms = 0) => jest.advanceTimersByTimeAsync(ms);

/**
 * Signed in by default. The prepare function runs last and can replace the token or the status.
 */
const start = (prepare?: (state: State) => void) =>
  runDucks([...appUserDucks, ...transitionDucks, serverLogout, setAuthTokens], (state) => {
    state.persistedAcrossUpdates.userToken = userToken;
    state.appUser.loginStatus = "LOGGED_IN";
    prepare?.(state);
  });

beforeEach(() => {
  jest.useFakeTimers();
  // Forgets the recorded calls but keeps the implementations. A rejection from the failing
  // log-outs would therefore last if the resolved values were not set again below.
  jest.clearAllMocks();
  // The atoms outlive a single test, unlike the store that start creates.
  atoms.set(alertsAtom, []);
  mutate.mockResolvedValue({ data: {} });
  clearStore.mockResolvedValue([]);
  setLiveClients({ client: { clearStore }, gqlSagaClient: { mutate } } as never);
});

// The columns are the title, the token in the action, the token already held and the expected
// user. An unreadable token still counts as signed in, only without an id; having no token at all
// means signed out.
it.each<[string, string | undefined, string | null, { id: number | null; loginStatus: string }]>([
  ["the token that it holds", undefined, userToken, { id: 7, loginStatus: "LOGGED_IN" }],
  ["a new token", userToken, null, { id: 7, loginStatus: "LOGGED_IN" }],
  ["a token that it cannot read", undefined, "nonsense", { id: null, loginStatus: "LOGGED_IN" }],
  ["no token", undefined, null, { id: null, loginStatus: "LOGGED_OUT" }],
])("the store takes the user from %s", (_, newUserToken, held, user) => {
  const { store } = start((state) => {
    state.persistedAcrossUpdates.userToken = held;
    // Begins with a status that no row expects, so each result must come from the action.
    state.appUser.loginStatus = "INACTIVE_DEVICE";
  });
  store.dispatch({ type: "appUser/checkUserToken", newUserToken });
  expect(store.getState().appUser).toMatchObject(user);
});

it("logging out keeps what belongs to the phone, and deletes all data of the user", async () => {
  // These values must survive the log-out. The language and the processed notification ids set
  // below are not among them and have to return to their initial values.
  const kept = {
    deviceToken: "d",
    pushToken: "p",
    appUserGuestDisplayName: "Ada",
    gamesUserPrefersMuted: true,
  };
  const phoneClock = { timeZone: "Europe/Berlin", is24HourFormat: true };
  const { store } = start((state) => {
    Object.assign(state.persistedAcrossUpdates, kept, {
      chosenPrimaryLanguage: 17,
      processedPushNotificationIds: ["1"],
    });
    state.appUser.email = "a@b.c";
    Object.assign(state.device, phoneClock);
  });
  const text = { text: "Secret", cannedMsgId: null, userId: 7, newestOrder: 1 };
  // The promise never settles, so the text remains unsent and is still stored on the phone when
  // the user logs out.
  void keepUntilSent("to Ben", text, () => new Promise(() => {}));
  await pass();
  // Proves that the text was really stored; otherwise the empty list after the log-out would show
  // nothing.
  expect(await keyValueStorage.getItem("unsentTexts")).toContain("Secret");
  store.dispatch({ type: "authentication/serverLogout", status: "RUN" });
  await pass();
  expect(await keyValueStorage.getItem("unsentTexts")).toBe("[]");
  // The server is told once and the GraphQL cache is emptied once.
  expect([mutate, clearStore].map(({ mock }) => mock.calls.length)).toEqual([1, 1]);
  const state = store.getState();
  // Comparing with the whole initial state also catches fields that are added later and not reset.
  // A new field that should survive has to be added to kept.
  expect(state.persistedAcrossUpdates).toEqual({ ...initialState.persistedAcrossUpdates, ...kept });
  expect(state.appUser).toEqual(initialState.appUser);
  expect(state.device).toEqual({ ...initialState.device, ...phoneClock });
  // The count is the one part of login that does not return to its initial value.
  expect(state.login).toEqual({ ...initialState.login, signOutCount: 1 });
});

it("requests from before the account went to another phone are over, even when it is back", () => {
  const { store } = start();
  // Has to be taken before the device is deactivated, as a request would do when it starts.
  const hasUserLeft = rememberUser();
  store.dispatch({ type: "appUser/deactivateDevice", status: "RUN" });
  store.dispatch({ type: "appUser/checkUserToken" });
  // The status alone is back to LOGGED_IN, so it could not reveal the interruption; hasUserLeft
  // still must.
  expect([store.getState().appUser.loginStatus, hasUserLeft()]).toEqual(["LOGGED_IN", true]);
});

it("a sign-out ends even if the token is deleted meanwhile", async () => {
  const { store } = start();
  store.dispatch({ type: "appUser/clientLogout", status: "RUN" });
  // Dispatched without waiting, so the tokens vanish while the sign-out is still running. The flag
  // isClientLoggingOut must not get stuck because of that.
  store.dispatch({ type: "login/setAuthTokens", deviceToken: null, userToken: null });
  await pass();
  expect([store.getState().appUser.loginStatus, store.getState().login.isClientLoggingOut]).toEqual([
    "LOGGED_OUT",
    false,
  ]);
});

// Covers a failure at either of the two steps: the request to the server and the emptying of the
// cache.
it.each([
  ["the server", () => mutate.mockRejectedValue(new Error("no"))],
  ["the phone", () => clearStore.mockRejectedValue(new Error("full"))],
])("a log-out that fails at %s says so and leaves the user signed in", async (_, fail) => {
  // Runs after beforeEach, so it replaces the successful answer for this test only.
  fail();
  const { store } = start();
  store.dispatch({ type: "authentication/serverLogout", status: "RUN" });
  await pass();
  const { appUser, login, persistedAcrossUpdates } = store.getState();
  expect([appUser.loginStatus, persistedAcrossUpdates.userToken]).toEqual(["LOGGED_IN", userToken]);
  // Both flags have to be down again, or the log-out would still appear to be running after the
  // failure.
  expect([login.isClientLoggingOut, login.isServerLoggingOut]).toEqual([false, false]);
  expect(atoms.get(alertsAtom).map(({ payload }) => payload.body)).toEqual([
    "Log out failed. Please try again!",
  ]);
});

it("a new name is kept on the phone for guests only, who may come back", () => {
  // An email of null stands for a guest. Each call starts a new store, so the first name cannot
  // leak into the second result.
  const rename = (email: string | null) => {
    const { store } = start(({ appUser }) => {
      appUser.email = email;
    });
    store.dispatch({ type: "appUser/updateDisplayName", displayName: "Ada" });
    const { appUser, persistedAcrossUpdates } = store.getState();
    return [appUser.displayName, persistedAcrossUpdates.appUserGuestDisplayName];
  };
  expect([rename(null), rename("a@b.c")]).toEqual([
    ["Ada", "Ada"],
    ["Ada", null],
  ]);
});

it("a second request does not prolong a transition", async () => {
  const { store } = start();
  const celebrate = () =>
    store.dispatch({
      type: "transition/createTransition",
      status: "RUN",
      transition: "LOGIN_SUCCESS",
      duration: 2500,
    });
  celebrate();
  await pass(1000);
  celebrate();
  // 1000 + 1499 = 2499 ms after the first request the transition is still there, and one
  // millisecond later it ends. Had the second request restarted the 2500 ms, it would last until
  // 3500 ms.
  await pass(1499);
  expect(store.getState().transition).toBe("LOGIN_SUCCESS");
  await pass(1);
  expect(store.getState().transition).toBeNull();
});

it("signing out removes the user's notifications from the phone", async () => {
  const { store } = start();
  store.dispatch({ type: "appUser/clientLogout", status: "RUN" });
  await pass();
  // The id comes from the fake getDisplayedNotifications, so this shows that the displayed
  // notifications were looked up and passed on.
  expect(cancelNotifications).toHaveBeenCalledWith(["PUSH_NEW_GROUP_MSG:groupId=7"]);
});
