/*
 * Runs pushes through the real duck and its handlers on a test store, while the phone's modules
 * and the call socket are faked. Requests get a fresh id from push, start builds a store whose
 * state the test may edit, and the assertions read the recorded actions, the log and the alerts
 * atom. That atom lives outside the store, so it is emptied after each test, and the app state is
 * set back to active before each one. A call stays unfinished until the test runs ring, which
 * shows when a push counts as ended.
 */
import { strToU8, zlibSync } from "fflate";
import { alertsAtom } from "@/alerts/alertsAtom";
import { store as atoms } from "@/atoms/atomStore";
import { basicSagaAction } from "@/ducks/basicSagaAction";
import { plainDuck } from "@/ducks/plainDuck";
import { runDucks } from "@/ducks/testing/runDucks";
import { redact } from "@/logging/redact";
import { getAppState } from "@/platform/appState";
import { getDeviceFacts } from "@/platform/deviceFacts";
import { request } from "@/requests/request";
import type { PushData } from "@/requests/pushRequests";
import type { CompletedAction, Saga } from "@/store/duck";
import type { State } from "@/store/initialState";
import { handlePushNotification, saveProcessedNotificationIds } from "./handlePushNotification";
import { displayLocalNotification } from "./notifications/localNotificationDucks";
import { getPushActions } from "./pushActions";
import { waitForPushEnd } from "./pushEnds";

jest.mock("@/platform/appState", () => ({ getAppState: jest.fn(), onAppStateChange: () => () => {} }));
jest.mock("@/platform/deviceFacts");
jest.mock("@/platform/notifications");
jest.mock("@/updates/otaUpdate", () => ({ otaUpdateController: { startCheckForUpdate: jest.fn() } }));

/**
 * Lets a test edit the state of a running store through an action, as when the saved state is
 * restored late.
 */
const change = plainDuck({
  actionRootName: "change" as never,
  reducer: (state, { edit }: { edit: (state: State) => void }) => edit(state),
});

/** Lets the call ring. */
let ring = () => {};
const connectRoomSocket = basicSagaAction({
  actionRootName: "room/connectRoomSocket",
  *sagaFunction(): Saga<CompletedAction> {
    // The saga stops here until the test calls ring, which is replaced by this promise's resolve
    // on each call.
    yield new Promise<void>((resolve) => (ring = resolve));
    return { type: "room/connectRoomSocket", status: "COMPLETED" };
  },
});

const ducks = [
  handlePushNotification,
  saveProcessedNotificationIds,
  displayLocalNotification,
  connectRoomSocket,
];

/**
 * The defaults describe an open app with a signed-in user. The edit runs last, so a test can
 * override them.
 */
const start = (edit: (state: State) => void = () => undefined) =>
  runDucks([...ducks, change], (state) => {
    state.isStateRehydrated = true;
    state.device.isUIRendered = true;
    state.appUser.loginStatus = "LOGGED_IN";
    edit(state);
  });

const act = (pushActionName: string, payload?: object) => ({ pushActionName, payload });
const refresh = act("PUSH_UPDATE_PUSH_TOKEN");
const notice = act("PUSH_CREATE_LOCAL_NOTIFICATION", { title: "Mia", body: "Hi" });
const alert = act("PUSH_CREATE_ALERT", { body: "Hi" });

/**
 * Counts on across the tests, so ids do not repeat, and String(count) is the id of the latest
 * push.
 */
let count = 0;
const push = (actions: object[], extras: PushData = {}) =>
  request("HANDLE_PUSH_NOTIFICATION", {
    notification: { pushId: String(++count), plio: JSON.stringify(actions), ...extras },
    channel: "FIREBASE",
    appState: "UNKNOWN",
  });

/**
 * A timer runs after the promise callbacks that are already queued, so sagas waiting on resolved
 * promises have moved on by then.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve));
const alerts = () => atoms.get(alertsAtom).map(({ payload }) => payload.body);

beforeEach(() => jest.mocked(getAppState).mockReturnValue("active"));
afterEach(() => atoms.set(alertsAtom, []));

/**
 * Lists what the handlers asked for: actions with status RUN, without the pushes themselves.
 */
const requestsOf = ({ actions }: ReturnType<typeof start>) =>
  actions.flatMap(({ type, status }) =>
    status === "RUN" && type !== "HANDLE_PUSH_NOTIFICATION" ? [type] : [],
  );

test("a push runs once, even if it arrives several times or the app is started again", async () => {
  const app = start((state) => {
    // Pushes that arrive before the saved state is restored have to wait, because the ids handled
    // earlier are not known yet.
    state.isStateRehydrated = false;
  });
  const [known, fresh] = [push([refresh]), push([refresh])];
  for (const each of [known, fresh, fresh]) app.store.dispatch(each);
  expect(requestsOf(app)).toEqual([]);

  // The restored list is full: the known id plus 499 others makes 500. Adding the fresh id must
  // push out the oldest, so the length stays 500 and the known id moves to index 1.
  const seen = Array.from({ length: 500 }, (_, index) => `seen ${index}`);
  const restore = (state: State) => {
    state.persistedAcrossUpdates.processedPushNotificationIds = [
      known.notification.pushId!,
      ...seen.slice(1),
    ];
    state.isStateRehydrated = true;
  };
  app.store.dispatch({ type: "change", edit: restore });
  app.store.dispatch(fresh);
  app.store.dispatch(push([refresh], { pushId: "" }));
  await settle();
  // The fresh push was sent three times, twice before the restore and once after, yet its token
  // refresh is requested once. The known push adds none.
  expect(requestsOf(app)).toEqual(["push/getAndUpdatePushToken"]);
  const { processedPushNotificationIds: ids } = app.store.getState().persistedAcrossUpdates;
  expect([ids.length, ids[0], ids[1]]).toEqual([500, fresh.notification.pushId, known.notification.pushId]);

  // Nobody has to wait for the end of a push that is known already.
  const end = waitForPushEnd(known.notification.pushId!);
  // If a known push did not report its end, the await below would hang until the test times out.
  app.store.dispatch(known);
  await end;
});

test("a push is an alert in the app and a notification outside", async () => {
  const app = start();
  app.store.dispatch(push([alert, notice], { avatarUrl: "https://a.example/7.png" }));
  expect([alerts(), requestsOf(app)]).toEqual([["Hi"], []]);
  expect(atoms.get(alertsAtom)[0]?.payload).toMatchObject({
    mode: "DEFAULT",
    avatarUrl: "https://a.example/7.png",
    notificationData: { pushId: String(count) },
  });
  // The state inactive counts as outside the app too. Each round adds one notification and no
  // alert, so the list of alerts still holds the one from before.
  for (const elsewhere of ["background", "inactive"] as const) {
    jest.mocked(getAppState).mockReturnValue(elsewhere);
    app.store.dispatch(push([alert, notice]));
  }
  const show = "notification/displayLocalNotification";
  expect([alerts(), requestsOf(app)]).toEqual([["Hi"], [show, show]]);
});

test.each<[string, (state: State) => void]>([
  ["is being signed out", ({ login }) => (login.isClientLoggingOut = true)],
  ["has been signed out", ({ appUser }) => (appUser.loginStatus = "LOGGED_OUT")],
  ["uses another phone now", ({ appUser }) => (appUser.loginStatus = "INACTIVE_DEVICE")],
])("no alert is shown for a user who %s", async (_, edit) => {
  // The app is active here, so the user's login state is what keeps the alert away.
  start(edit).store.dispatch(push([alert]));
  await settle();
  expect(alerts()).toEqual([]);
});

test("an app that was only started in the background carries out the urgent actions and skips the others", async () => {
  jest.mocked(getAppState).mockReturnValue("background");
  const app = start((state) => {
    state.device.isUIRendered = false;
    state.appUser.loginStatus = "LOGGED_OUT";
  });
  // This message is skipped while no UI is rendered, as no step of it appears in the list below.
  // The notification and the call do run.
  const message = act("PUSH_NEW_GROUP_MSG");
  const call = act("PUSH_CONNECT_ROOM_SOCKET", { roomId: 7, roomSocketUrl: "wss://r/?token=t" });
  app.store.dispatch(push([message, notice, call]));
  await settle();
  // Log entries are left out because the handler logs a received push in stages other than LIVE,
  // which is not what this test is about.
  const steps = () => app.steps().filter((step) => step !== "LOG_ANYTHING");
  const before = [
    "HANDLE_PUSH_NOTIFICATION RUN",
    "push/saveProcessedNotificationIds",
    "HANDLE_PUSH_NOTIFICATION STARTED",
    "appUser/checkUserToken",
    "notification/displayLocalNotification RUN",
    "notification/displayLocalNotification STARTED",
    "notification/displayLocalNotification COMPLETED",
    "room/connectRoomSocket RUN",
    "room/connectRoomSocket STARTED",
  ];
  // The push is not completed before the call rings, because the phone may suspend the app after it.
  expect(steps()).toEqual(before);
  ring();
  await settle();
  expect(steps()).toEqual([
    ...before,
    "room/connectRoomSocket COMPLETED",
    "HANDLE_PUSH_NOTIFICATION COMPLETED",
  ]);
});

test("an action that fails is reported by its name alone, and the next ones run", () => {
  const app = start();
  const text = "for your eyes only";
  const broken = act("PUSH_NEW_GROUP_MSG", { groupMsgOrder: 1, text });
  // The name toString would be found on the prototype of a plain object. Here it has to count as
  // unknown, which is skipped without a log entry. The broken message lacks its group, and the
  // refresh after it must still run.
  app.store.dispatch(push([act("toString"), broken, refresh]));
  expect(requestsOf(app)).toEqual(["push/getAndUpdatePushToken"]);
  expect(app.logs()).toMatchObject([{ msg: "Error running push action: PUSH_NEW_GROUP_MSG" }]);

  // The extra bracket makes the JSON invalid, so no action can be read and the push as a whole
  // ends with ERROR, unlike a single failing action.
  app.store.dispatch(push([], { plio: `${JSON.stringify([broken])}]` }));
  expect(app.steps().at(-1)).toBe("HANDLE_PUSH_NOTIFICATION ERROR");
  expect(app.logs()[1]).toMatchObject({ msg: "The push is unreadable" });
  // The message text must not survive redaction in either entry, neither as payload nor inside an
  // error.
  expect(JSON.stringify(redact(app.logs()))).not.toContain(text);
});

test("a push is carried out even if the phone's facts for the log cannot be read", async () => {
  // Fails one time, in the report on the lowered priority. That report comes after the actions, so
  // the alert is already there.
  jest.mocked(getDeviceFacts).mockRejectedValueOnce(new Error("no facts"));
  const app = start();
  app.store.dispatch({ ...push([alert]), priorityDowngraded: true });
  await settle();
  expect(alerts()).toEqual(["Hi"]);
});

test("compressed actions are read, unless the push has them uncompressed too", () => {
  // The umlaut and the emoji take several bytes in UTF-8, so reading the bytes as single
  // characters would garble them.
  const actions = [{ pushActionName: "PUSH_CREATE_ALERT", payload: { body: "Grüße 👋" } }];
  const plioCompressed = Buffer.from(zlibSync(strToU8(JSON.stringify(actions)))).toString("base64");
  expect(getPushActions({ plio: "", plioCompressed })).toEqual(actions);
  // An uncompressed list wins even when it holds no actions.
  expect(getPushActions({ plio: "[]", plioCompressed })).toEqual([]);
  expect(getPushActions({})).toEqual([]);
});

describe("the alert of a message", () => {
  const message = (id: number, more: object = {}) => act("PUSH_NEW_GROUP_MSG", { group: { id }, ...more });
  const invitation = { type: "SYSTEM_VOICE_CHAT", systemInfo: { state: "INVITED" } };

  // In the last case the invitation comes first, so getSkipAlert returns false before it reaches
  // the plain message of the open conversation, which would have returned true.
  test.each([
    ["is left out while the conversation is open", [message(7)], []],
    ["shows in another conversation", [message(8)], ["Hi"]],
    ["shows when it is an invitation to a room", [message(7, invitation), message(7)], ["Hi"]],
  ])("%s", (_, messages, expected) => {
    const app = start((state) => {
      state.msgs.selectedGroupId = 7;
      const routes = [{ name: "CORE" }, { name: "MSG" }];
      // The index 1 selects MSG among the nested routes, so the conversation is the current route.
      state.navigation = [{ name: "TOP_LEVEL", state: { index: 1, routes } }];
    });
    app.store.dispatch(push([alert, ...messages]));
    expect(alerts()).toEqual(expected);
  });
});

test("a call that arrives twice has ended, for both pushes, once it rings", async () => {
  const app = start();
  const call = push([act("PUSH_CONNECT_ROOM_SOCKET", { roomId: 7 })]);
  app.store.dispatch(call);
  const isDealtWith = jest.fn();
  void waitForPushEnd(call.notification.pushId!).then(isDealtWith);
  // The repeat is dropped as already known, but the first run still waits for the call. It must
  // not end the wait early, or the phone could suspend the app before the call rings.
  app.store.dispatch(call);
  await settle();
  expect(isDealtWith).not.toHaveBeenCalled();
  ring();
  await settle();
  expect(isDealtWith).toHaveBeenCalled();
});
