/*
 * Plays the phone's part in calls on iOS against the real room engine. A fake `CallPushes` module
 * records which calls are named or ended, and `tell` passes events to the listener that
 * `setIOSListeners` registered. A typical test announces a call with `receive`, hands its room to
 * the engine, presses buttons and then compares the phone's ended calls and the dispatched
 * requests. Engine, listener and fake module are shared by all tests, so each test leaves its room
 * and clears the recorded calls at the end.
 */
import { requireOptionalNativeModule } from "expo";
import { setUpRoomUserMachineForNative } from "@/flows/core/roomLifecycle/engine/setUpRoomUserMachineForNative";
import { getAppState, onAppStateChange, type PhoneAppState } from "@/platform/appState";
import { checkPermission } from "@/platform/permissions";
import { platform } from "@/platform/platform";
import type { VoipEvent } from "@/platform/voipPushes";
import { openMicrophone } from "@/platform/webrtc";
import { getPeerConnectionManager } from "@/roomEngine/facade/getPeerConnectionManager";
import { useFakeWebSockets } from "@/roomEngine/testing/fakeWebSocket";
import { initialState } from "@/store/initialState";
import { setLiveStore, type PlainAction } from "@/store/liveStore";
import { reportPushEnd } from "./pushEnds";
import { setIOSListeners } from "./setIOSListeners";

jest.mock("@/platform/appState");
jest.mock("@/platform/permissions");
jest.mock("@/platform/sounds");
jest.mock("@/platform/webrtc");
jest.mock("expo", () => {
  // Created once, outside the function below, so that the tests and the tested code get the same
  // mocks.
  const callPushes = { addListener: jest.fn(), nameCaller: jest.fn(), endCall: jest.fn() };
  return {
    ...jest.requireActual("expo"),
    requireOptionalNativeModule: (name: string) => (name === "CallPushes" ? callPushes : null),
  };
});

type CallPushes = Record<"addListener" | "nameCaller" | "endCall", jest.Mock>;
const phone = requireOptionalNativeModule<CallPushes>("CallPushes")!;
const engine = getPeerConnectionManager();
let tell: (event: VoipEvent) => void;
let actions: PlainAction[];
/**
 * Moves the fake clock by 100 ms and lets pending promises run in between.
 */
const settle = () => jest.advanceTimersByTimeAsync(100);
const requests = (...types: string[]) => actions.filter(({ type }) => types.includes(type));

/**
 * Uses the same `callKeepUuid` as the push from `receive`: room 1 is "call-1" in both. The phone
 * has its own name for the call, "phone-1" by default.
 */
const room = (roomId: number) => ({
  roomId,
  roomType: "FRIEND",
  iceServers: [],
  lockStatus: "LOCKED" as const,
  roomSocketUrl: "wss://rooms.test/",
  gameInfo: null,
  callKeepInfo: { callKeepId: roomId, callKeepUuid: `call-${roomId}` },
  startMuted: false,
  addedByUserId: 7,
  roommates: [{ roomId, roommateId: 7, displayName: "Yuki", ringType: "NONE" as const }],
});

/** A push for the room of this number, with the phone's call for it. */
const receive = (
  roomId: number,
  { call = `phone-${roomId}`, pushId = String(roomId), roomType = "FRIEND" } = {},
) => {
  const payload = { roomId, roomType, callKeepUuid: `call-${roomId}` };
  const plio = JSON.stringify([{ pushActionName: "PUSH_CONNECT_ROOM_SOCKET", payload }]);
  tell({ name: "received", call, data: { pushId, plio } });
};
const press = (name: "answered" | "ended", roomId: number) => tell({ name, call: `phone-${roomId}` });
/**
 * The names of the ended calls in order, since the mocks were last cleared.
 */
const ended = () => phone.endCall.mock.calls.flat();

beforeAll(() => {
  jest.useFakeTimers();
  setLiveStore({
    // Only records the action. No duck runs, so a test must itself do what a request would cause,
    // such as ending the room or reporting the end of a push.
    dispatch: (action) => actions.push(action),
    getState: () => initialState,
    subscribe: () => () => {},
  });
  actions = [];
  setIOSListeners();
  // The first call comes before the platform is set to iOS and must register nothing. The second
  // one registers the listener.
  expect(phone.addListener).not.toHaveBeenCalled();
  platform.OS = "ios";
  setUpRoomUserMachineForNative();
  setIOSListeners();
  // Has to be kept here: the listener is registered only once, and `afterEach` clears the recorded
  // calls.
  [[, tell]] = phone.addListener.mock.calls;
});
beforeEach(() => {
  jest.useFakeTimers();
  actions = [];
  useFakeWebSockets();
  jest.mocked(onAppStateChange).mockReturnValue(() => {});
  jest.mocked(checkPermission).mockResolvedValue("granted");
  jest.mocked(openMicrophone).mockResolvedValue({ getAudioTracks: () => [] } as unknown as MediaStream);
});
afterEach(async () => {
  // The engine outlives the test, and a room left open would change the next one. Settling before
  // the mocks are cleared keeps late calls to the phone out of the next test.
  if (engine.isInRoom()) await engine.endRoom(null, "USER_ENDED", "TEST");
  await settle();
  jest.clearAllMocks();
});
afterAll(() => {
  platform.OS = "android";
});

test("the push token for calls is stored and sent to the server", () => {
  tell({ name: "registered", data: "voip" });
  expect(actions).toMatchObject([
    { type: "push/savePushVoipToken", pushVoipToken: "voip" },
    { type: "push/getAndUpdatePushToken", source: "register" },
  ]);
});

test("an answer on the phone's call screen, even before the room is known, accepts the room until either ends", async () => {
  receive(1);
  // The engine does not know room 1 yet, so the answer has to be remembered. Only the push itself
  // is dispatched until `handleIncomingCall` brings the room.
  press("answered", 1);
  expect(actions).toMatchObject([
    { type: "HANDLE_PUSH_NOTIFICATION", channel: "APNS", notification: { pushId: "1" } },
  ]);
  await engine.handleIncomingCall(room(1));
  await settle();
  expect(phone.nameCaller).toHaveBeenCalledWith("Yuki");
  expect(requests("room/userAnsweredVoiceChat")).toMatchObject([{ uuid: "call-1" }]);
  engine.acceptJoinRoomRequest();
  await settle();
  tell({ name: "muted", data: true });
  expect(engine.isRoomMuted()).toBe(true);
  // Unlike an answer inside the app, an answer on the call screen keeps the phone's call open
  // while the user is in the room.
  expect(ended()).toEqual([]);

  // Hanging up on the call screen only requests the end of the room. The phone's call ends after
  // the engine has left the room, which the test does itself.
  press("ended", 1);
  await settle();
  expect(requests("room/endRoom")).toHaveLength(1);
  await engine.endRoom(1, "USER_ENDED", "TEST");
  await settle();
  expect(ended()).toEqual(["phone-1"]);
});

test("an answer to a call that is over does not accept the next call", async () => {
  receive(8);
  press("answered", 8);
  // The push of room 8 is never reported as ended and its room never arrives. Within the 10
  // seconds of both waits, its call must still end, and its answer must not pass to room 9.
  await jest.advanceTimersByTimeAsync(2000);
  await engine.handleIncomingCall(room(9));
  await jest.advanceTimersByTimeAsync(8000);
  expect(requests("room/userAnsweredVoiceChat")).toEqual([]);
  expect(ended()).toEqual(["phone-8"]);
  expect(engine.isIncomingCall()).toBe(true);
});

test.each([false, true])(
  "a call that is over disappears from the phone's call screen once its push has been handled (answered there: %s)",
  async (isAnswered) => {
    receive(1);
    if (isAnswered) press("answered", 1);
    await settle();
    expect(ended()).toEqual([]);
    // Until this report, the room could still arrive, so the call stays on the screen even after
    // 100 ms.
    reportPushEnd("1");
    await settle();
    expect(ended()).toEqual(["phone-1"]);
  },
);

test("the late end of a call that the phone did not show leaves the next one ringing", async () => {
  receive(5);
  await engine.handleIncomingCall(room(5));
  // The phone has suspended the app meanwhile.
  receive(6);
  await settle();
  // Room 5 ends after the push for room 6 has arrived, so the end must reach "phone-5" and not the
  // latest call.
  await engine.endRoom(5, "USER_ENDED", "TEST");
  await engine.handleIncomingCall(room(6));
  press("answered", 6);
  await settle();
  expect(ended()).toEqual(["phone-5"]);
  expect(requests("room/userAnsweredVoiceChat")).toMatchObject([{ uuid: "call-6" }]);
});

test("a second caller does not stop the ringing, and can be answered when the first one gives up", async () => {
  // All three pushes carry the same call of the phone, "phone-5", so one call on the screen stands
  // for several rooms in turn.
  const [second, third] = [{ call: "phone-5", pushId: "second" }, { call: "phone-5" }];
  receive(5);
  await engine.handleIncomingCall(room(5));
  receive(6, second);
  // The second push ends without a room, but room 5 still rings on the shared call, which
  // therefore has to stay.
  reportPushEnd("second");
  await settle();
  receive(7, third);
  // Room 5 gives up while the push for room 7 is still open on the same call. The call goes on,
  // and the answer below belongs to room 7.
  await engine.endRoom(5, "USER_ENDED", "TEST");
  await engine.handleIncomingCall(room(7));
  await settle();
  expect(ended()).toEqual([]);
  press("answered", 5);
  await settle();
  expect(requests("room/userAnsweredVoiceChat")).toMatchObject([{ uuid: "call-7" }]);
});

test("an answer while a second friend calls accepts the first one, whose name stays on the call screen", async () => {
  receive(13);
  await engine.handleIncomingCall(room(13));
  receive(14, { call: "phone-13" });
  // Both pushes share "phone-13", but the engine has only been given room 13, so the answer is for
  // that room.
  press("answered", 13);
  await settle();
  reportPushEnd("14");
  await settle();
  expect(requests("room/userAnsweredVoiceChat")).toMatchObject([{ uuid: "call-13" }]);
  expect(phone.nameCaller.mock.calls).toEqual([["Yuki"]]);
  expect(ended()).toEqual([]);
});

test("if a teammate is found while the app is in the background, the phone rings until the user opens the app", async () => {
  const find = async (appState: PhoneAppState) => {
    jest.mocked(getAppState).mockReturnValue(appState);
    // The app state also serves as the name of the call and the push, which keeps the two rounds
    // apart in the list of ended calls.
    receive(4, { roomType: "MATCHING", call: appState, pushId: appState });
    reportPushEnd(appState);
    await settle();
    return ended();
  };
  await engine.joinRoom({ ...room(4), roomType: "MATCHING" });
  expect(await find("background")).toEqual([]);
  expect(phone.nameCaller).toHaveBeenCalledWith("Teammate Found 🎉");
  // Calls the listener that was registered last, as if the user had just opened the app.
  jest.mocked(onAppStateChange).mock.lastCall![0]("active");
  expect(ended()).toEqual(["background"]);
  // With the app open, the user is in the room already.
  expect(await find("active")).toEqual(["background", "active"]);
});

test("the phone stops ringing when the user answers in the app", async () => {
  receive(2);
  await engine.handleIncomingCall(room(2));
  await settle();
  expect(ended()).toEqual([]);
  engine.acceptJoinRoomRequest();
  // There is no `settle` in between: the phone must stop ringing at once, within the call that
  // accepts the room.
  expect(ended()).toEqual(["phone-2"]);
});

test("a second call that is declined, ignored or even answered leaves the user in their room", async () => {
  await engine.joinRoom(room(3));
  const ring = async (roomId: number, ...buttons: ("answered" | "ended")[]) => {
    // Makes each round return only the calls that ended during it.
    phone.endCall.mockClear();
    receive(roomId);
    for (const button of buttons) press(button, roomId);
    await jest.advanceTimersByTimeAsync(10_000);
    return ended();
  };
  // What counts for the declined call is checked further down: hanging up on it must not request
  // the end of room 3.
  await ring(10, "ended");
  expect(await ring(11)).toEqual(["phone-11"]);
  // Ending this call would silence the room.
  expect(await ring(12, "answered")).toEqual([]);
  expect(requests("room/endRoom")).toEqual([]);
  expect(engine.isInRoom()).toBe(true);
  await engine.endRoom(3, "USER_ENDED", "TEST");
  await settle();
  // The answered call stayed open through its whole round and ends only now, together with the
  // room the user was in.
  expect(ended()).toEqual(["phone-12"]);
});
