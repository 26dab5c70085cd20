/*
 * Runs the real room engine and its peer connection manager against mocks of the phone: app state,
 * notifications, permissions, sounds and WebRTC. The engine is set up once and shared by the
 * tests, so a test that leaves a room or a search open would disturb the next one. A typical test
 * joins a room built by `details`, lets pending work run with `settle`, and then looks at the last
 * notification, the alerts or the recorded actions. Dispatched actions are only recorded and never
 * handled, so the state of the store does not react to them.
 */
import { alertsAtom } from "@/alerts/alertsAtom";
import { getAppState, onAppStateChange, type PhoneAppState } from "@/platform/appState";
import {
  cancelNotification,
  createChannel,
  displayNotification,
  stopForegroundService,
  type LocalNotification,
} from "@/platform/notifications";
import { checkPermission, requestPermission } from "@/platform/permissions";
import { openMicrophone } from "@/platform/webrtc";
import { store } from "@/atoms/atomStore";
import { initialState, type State } from "@/store/initialState";
import { setLiveStore, type PlainAction } from "@/store/liveStore";
import { handleCallKeepNotificationMsg } from "./handleCallKeepNotificationMsg";
import { getPeerConnectionManager } from "@/roomEngine/facade/getPeerConnectionManager";
import { sendUserRoomEvent } from "@/roomEngine/facade/userRoomEvents";
import { setUpRoomUserMachineForNative } from "./setUpRoomUserMachineForNative";
import { FakeWebSocket, latest, useFakeWebSockets } from "@/roomEngine/testing/fakeWebSocket";

jest.mock("@/platform/appState");
jest.mock("@/platform/notifications");
jest.mock("@/platform/permissions");
jest.mock("@/platform/sounds");
jest.mock("@/platform/webrtc");
// The other facts about the device stay real; only the version is fixed, so that the tests do not
// depend on the default of the test environment.
jest.mock("@/platform/deviceFacts", () => ({
  ...jest.requireActual("@/platform/deviceFacts"),
  getSystemVersion: () => "15",
}));

const manager = getPeerConnectionManager();
/**
 * The store's dispatch reads this variable at the time of the call, so a test may assign a new
 * list to look only at what follows.
 */
let actions: PlainAction[];
/**
 * The engine's log records travel through the same dispatch and would get in the way of checks for
 * requests.
 */
const requests = () => actions.filter(({ type }) => type !== "LOG_ANYTHING");
const settle = async () => {
  // One turn lets the promise callbacks that are already queued run. Drawing a notification awaits
  // several steps in a row, so a single turn might not reach its end. This relies on real timers.
  for (let turn = 0; turn < 5; turn++) await new Promise((resolve) => setImmediate(resolve));
};
let hearAppState: (state: PhoneAppState) => void;
/**
 * The mock is changed before the listener is called, so that code which reacts to the change and
 * reads getAppState finds the same value.
 */
const changeAppState = (state: PhoneAppState) => {
  jest.mocked(getAppState).mockReturnValue(state);
  hearAppState(state);
};
const startStore = (room: Partial<State["room"]> = {}) => {
  actions = [];
  setLiveStore({
    dispatch: (action) => actions.push(action),
    // Built anew from the initial state at each call, with the given room fields on top. No action
    // changes it, so isSelfEnding, for example, must be passed to startStore.
    getState: () => ({ ...initialState, room: { ...initialState.room, ...room } }),
    subscribe: () => () => {},
  });
};

/**
 * The ids of the call follow from the room: room 1 gets the uuid "call-1", which is also the
 * default of `press`. The roommate has id 7 in whichever room is made.
 */
const details = (roomId: number) => ({
  roomId,
  roomType: "FRIEND",
  iceServers: [],
  lockStatus: "LOCKED" as const,
  roomSocketUrl: "wss://rooms.test/?token=room-token",
  gameInfo: null,
  callKeepInfo: { callKeepId: roomId, callKeepUuid: `call-${roomId}` },
  startMuted: false,
  addedByUserId: null,
  roommates: [{ roomId, roommateId: 7, displayName: "Yuki", ringType: "NONE" as const }],
});

/** The latest notification, as the phone shows it. */
const shown = () => {
  // If nothing has been displayed, this is undefined and the next line throws, so a missing
  // notification fails the test.
  const notification = jest.mocked(displayNotification).mock.lastCall?.[0] as LocalNotification;
  const { id, title, body, buttons } = notification;
  return { id, title, body, buttons: buttons?.map((button) => button.title) };
};
/**
 * Acts like a tap on a button of the notification: the key "MUTE" becomes
 * "NOTIFICATION_ACTION_MUTE". The uuid ties the tap to one call, so another uuid plays the part of
 * an old notification.
 */
const press = (key: string, callKeepUuid = "call-1") =>
  handleCallKeepNotificationMsg({
    type: "buttonPressed",
    notification: { channelId: "", data: { callKeepUuid } },
    pressId: `NOTIFICATION_ACTION_${key}`,
  });

// The app state and the store must be there before the setup, because the engine starts to run
// within it.
beforeAll(() => {
  jest.mocked(getAppState).mockReturnValue("active");
  startStore();
  setUpRoomUserMachineForNative();
  // Takes the first argument of the only registration. This has to happen now, since clearAllMocks
  // erases the recorded calls after the first test.
  [[hearAppState]] = jest.mocked(onAppStateChange).mock.calls as [[typeof hearAppState]];
});
beforeEach(() => {
  useFakeWebSockets();
  startStore();
  jest.mocked(checkPermission).mockResolvedValue("granted");
  // The stream has no audio tracks, which is enough for the engine to count the microphone as
  // opened.
  jest.mocked(openMicrophone).mockResolvedValue({ getAudioTracks: () => [] } as unknown as MediaStream);
});
// The room is ended and the remaining work awaited before the alerts and mocks are cleared;
// otherwise late calls would be counted in the next test. clearAllMocks forgets calls but keeps
// the mocked results, so the app stays "active".
afterEach(async () => {
  changeAppState("active");
  if (manager.isInRoom()) await manager.endRoom(null, "USER_ENDED", "TEST");
  await settle();
  store.set(alertsAtom, []);
  jest.clearAllMocks();
});

test("the app's state reaches the room", async () => {
  expect(manager.getUserRoomState()).toBe("LOBBY");
  // In the lobby there is no socket, and the message is dropped instead of kept: after joining,
  // `sent` below holds one message, not two.
  manager.sendToRoom({ action: "APP_STATE_CHANGE", appState: "active" });
  expect(FakeWebSocket.made).toEqual([]);
  await manager.joinRoom(details(1));
  latest().open();
  manager.sendToRoom({ action: "APP_STATE_CHANGE", appState: "active" });
  expect(manager.getUserRoomState()).toBe("IN_ROOM");
  expect(latest().sent).toEqual([{ action: "APP_STATE_CHANGE", appState: "active" }]);
});

test("a room is a call of the phone, whose mute button follows the room", async () => {
  await manager.joinRoom(details(1));
  await settle();
  const call = { id: "PUSH_FOREGROUND:call-1", title: "Yuki", body: "In room" };
  expect(shown()).toEqual({ ...call, buttons: ["Mute", "Leave Room"] });
  press("MUTE");
  await settle();
  expect(manager.isRoomMuted()).toBe(true);
  expect(shown()).toEqual({ ...call, buttons: ["Unmute", "Leave Room"] });
  await manager.endRoom(1, "USER_ENDED", "TEST");
  await settle();
  expect(stopForegroundService).toHaveBeenCalledTimes(1);
});

test("the mute button is right even if the user changes it again while the phone is still drawing it", async () => {
  await manager.joinRoom(details(1));
  await settle();
  // The promise below runs its function at once, so `finish` is the real resolver before any
  // button is pressed.
  let finish = (_: string) => {};
  jest.mocked(createChannel).mockReturnValueOnce(new Promise((resolve) => (finish = resolve)));
  press("MUTE");
  await settle();
  // Arrives while the drawing for MUTE still waits for its channel. Once that drawing goes on, the
  // result must show the newer state: not muted, hence a button that says "Mute".
  press("UNMUTE");
  finish("");
  await settle();
  expect([manager.isRoomMuted(), shown().buttons]).toEqual([false, ["Mute", "Leave Room"]]);
});

test("in the background, a notification asks the user to open the app before the microphone is used", async () => {
  // Must precede joining, because the room then starts without the app being on the screen.
  changeAppState("background");
  await manager.joinRoom(details(1));
  await settle();
  expect(shown()).toMatchObject({ title: "Yuki", body: "Tap to start voice chat 🤙" });
  changeAppState("active");
  await settle();
  expect(shown()).toMatchObject({ body: "In room" });
});

test("a notification that is drawn late does not stay after the end of its room", async () => {
  let finish = (_: string) => {};
  jest.mocked(createChannel).mockReturnValueOnce(new Promise((resolve) => (finish = resolve)));
  await manager.joinRoom(details(1));
  await settle();
  await manager.endRoom(1, "USER_ENDED", "TEST");
  await settle();
  // The drawing still waits for its channel. Stopping the service now would be too early, as the
  // notification would appear afterwards and stay.
  expect(stopForegroundService).not.toHaveBeenCalled();
  finish("");
  await settle();
  const [display] = jest.mocked(displayNotification).mock.invocationCallOrder;
  // Jest numbers the calls of its mocks in one common order, so a greater number proves that the
  // service was stopped after the display.
  expect(jest.mocked(stopForegroundService).mock.invocationCallOrder[0]).toBeGreaterThan(display!);
});

test("the notification of an earlier room cannot end the current one", async () => {
  await manager.joinRoom(details(1));
  // The current call is "call-1", so both taps belong to a call that is over. They may remove
  // their own notification but must not touch the room or its service.
  for (const key of ["DECLINE_VOICE_CHAT", "LEAVE_ROOM"]) press(key, "call-0");
  await settle();
  expect(requests()).not.toContainEqual(expect.objectContaining({ type: "room/endRoom" }));
  expect(stopForegroundService).not.toHaveBeenCalled();
  expect(cancelNotification).toHaveBeenCalledWith("PUSH_FOREGROUND:call-0");
});

describe("without a microphone", () => {
  // Runs after the outer beforeEach and so replaces its "granted".
  beforeEach(() => {
    jest.mocked(checkPermission).mockResolvedValue("denied");
    jest.mocked(requestPermission).mockResolvedValue("denied");
  });
  const sadNews = () => store.get(alertsAtom).map(({ payload }) => payload.body);

  test("the user is told why the room has ended, and the app ends it", async () => {
    await manager.joinRoom(details(1));
    await settle();
    expect(manager.getUserRoomState()).toBe("LOBBY");
    expect(sadNews()).toEqual(["Unable to start voice chat."]);
    expect(requests()).toContainEqual({
      type: "room/endRoom",
      status: "RUN",
      sessionEndedMsg: "UNEXPECTED",
      source: "MICROPHONE_FAILED",
    });
  });

  test("there is no second alert while the room is already ending", async () => {
    await manager.joinRoom(details(1));
    // Ends the first room without settling, before its refused permission can be dealt with.
    await manager.endRoom(1, "UNEXPECTED", "ROOM_SOCKET");
    await settle();
    // Also empties the recorded actions. The alerts are kept, so the check for them below covers
    // both rooms, while the one for requests covers only the second.
    startStore({ isSelfEnding: true });
    await manager.joinRoom(details(2));
    await settle();
    expect(manager.getUserRoomState()).toBe("LOBBY");
    expect(sadNews()).not.toContain("Unable to start voice chat.");
    expect(requests()).not.toContainEqual(expect.objectContaining({ type: "room/endRoom" }));
  });
});

test("a log record holds the state of the engine, but no secrets", async () => {
  await manager.joinRoom(details(1));
  await settle();
  actions = [];
  // This roommate belongs to room 2 while the engine is in room 1, which gives a WRONG_ROOM_EVENT
  // record that holds the whole state.
  manager.addRoommate({ ...details(2).roommates[0]!, avatar: [] }, "NONE");
  const record = actions.find(({ type }) => type === "LOG_ANYTHING");
  expect(record).toMatchObject({
    category: "UNKNOWN_EVENT",
    logPayload: {
      action: "USER_ROOM_STATE_MACHINE",
      msg: "WRONG_ROOM_EVENT",
      roomId: 1,
      info: {
        roommateId: 7,
        userRoomState: "IN_ROOM",
        roomState: "IN_ROOM",
        roommateState: "WAITING_FOR_CONNECTION_INFO",
        callKeepState: { FRIEND_ROOM: { IN_ROOM: "READY" } },
        context: { room: { roomType: "FRIEND" }, callKeep: { callKeepDisplayName: "Yuki" } },
      },
    },
  });
  await manager.endRoom(1, "USER_ENDED", "TEST");
  actions = [];
  manager.requestMatching();
  // A call during a search is logged as well, and its details contain the socket's address with
  // the token. The expected length of one makes sure that there is a record to search for it.
  sendUserRoomEvent({ type: "onIncomingCall", ...details(3), roomType: "FRIEND", isForeground: true });
  expect(actions).toHaveLength(1);
  expect(JSON.stringify(actions)).not.toContain("room-token");
  // The cleanup after a test only ends rooms, so the search has to be stopped here.
  manager.cancelMatching();
});
