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
const settle = () => jest.advanceTimersByTimeAsync(100);
const requests = (...types: string[]) => actions.filter(({ type }) => types.includes(type));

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

beforeAll(() => {
  jest.useFakeTimers();
  setLiveStore({
    dispatch: (action) => actions.push(action),
    getState: () => initialState,
    subscribe: () => () => {},
  });
  actions = [];
  setIOSListeners();
  expect(phone.addListener).not.toHaveBeenCalled();
  platform.OS = "ios";
  setUpRoomUserMachineForNative();
  setIOSListeners();
  [[, tell]] = phone.addListener.mock.calls;
});
beforeEach(() => {
  actions = [];
  useFakeWebSockets();
  jest.mocked(onAppStateChange).mockReturnValue(() => {});
  jest.mocked(checkPermission).mockResolvedValue("granted");
  jest.mocked(openMicrophone).mockResolvedValue({ getAudioTracks: () => [] } as unknown as MediaStream);
});
afterEach(async () => {
  if (engine.isInRoom()) await engine.endRoom(null, "USER_ENDED", "TEST");
  await settle();
  jest.clearAllMocks();
});
afterAll(() => {
  platform.OS = "android";
  jest.useRealTimers();
});

test("the address for calls is kept and told to the server", () => {
  tell({ name: "registered", data: "voip" });
  expect(actions).toMatchObject([
    { type: "push/savePushVoipToken", pushVoipToken: "voip" },
    { type: "push/getAndUpdatePushToken", source: "register" },
  ]);
});

test("who answers on the phone's own screen, even before the room is known, is in the room until either ends", async () => {
  tell({ name: "received", data: { pushId: "1" } });
  tell({ name: "answered" });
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
  expect(phone.endCall).not.toHaveBeenCalled();

  tell({ name: "ended" });
  await settle();
  expect(requests("room/endRoom")).toHaveLength(1);
  await engine.endRoom(1, "USER_ENDED", "TEST");
  await settle();
  expect(phone.endCall).toHaveBeenCalled();
});

test.each([2000, 8000])(
  "who answers a call that is over does not answer the friend who rings %i ms later",
  async (pause) => {
    const announced = [{ pushActionName: "PUSH_CONNECT_ROOM_SOCKET", payload: { callKeepUuid: "call-8" } }];
    tell({ name: "received", data: { pushId: "1", plio: JSON.stringify(announced) } });
    tell({ name: "answered" });
    await jest.advanceTimersByTimeAsync(pause);
    await engine.handleIncomingCall(room(9));
    await settle();
    expect(requests("room/userAnsweredVoiceChat")).toEqual([]);
    expect(phone.endCall).toHaveBeenCalled();
    expect(engine.isIncomingCall()).toBe(true);
  },
);

test.each([false, true])(
  "a call that is over leaves the phone's screen once its push is dealt with (answered there: %s)",
  async (isAnswered) => {
    tell({ name: "received", data: { pushId: "1" } });
    if (isAnswered) tell({ name: "answered" });
    await settle();
    expect(phone.endCall).not.toHaveBeenCalled();
    reportPushEnd("1");
    await settle();
    expect(phone.endCall).toHaveBeenCalledTimes(1);
  },
);

test("a teammate who is found while the app is away rings until the user comes", async () => {
  const announced = { roomId: 4, roomType: "MATCHING", callKeepUuid: "call-4" };
  const plio = JSON.stringify([{ pushActionName: "PUSH_CONNECT_ROOM_SOCKET", payload: announced }]);
  const find = async (appState: PhoneAppState) => {
    jest.mocked(getAppState).mockReturnValue(appState);
    tell({ name: "received", data: { pushId: appState, plio } });
    reportPushEnd(appState);
    await settle();
    return phone.endCall.mock.calls.length;
  };
  await engine.joinRoom({ ...room(4), roomType: "MATCHING" });
  expect(await find("background")).toBe(0);
  expect(phone.nameCaller).toHaveBeenCalledWith("Teammate Found 🎉");
  jest.mocked(onAppStateChange).mock.lastCall![0]("active");
  expect(phone.endCall).toHaveBeenCalledTimes(1);
  // Whoever looks at the app is in the room already.
  expect(await find("active")).toBe(2);
});

test("the phone stops ringing for who answers in the app", async () => {
  tell({ name: "received", data: { pushId: "1" } });
  await engine.handleIncomingCall(room(2));
  await settle();
  expect(phone.endCall).not.toHaveBeenCalled();
  engine.acceptJoinRoomRequest();
  expect(phone.endCall).toHaveBeenCalledTimes(1);
});

test("a second call that is declined, ignored or even taken leaves the user in their room", async () => {
  await engine.joinRoom(room(3));
  const ring = async (...events: VoipEvent[]) => {
    phone.endCall.mockClear();
    for (const event of [{ name: "received", data: { pushId: "2" } } as const, ...events]) tell(event);
    await jest.advanceTimersByTimeAsync(10_000);
    return phone.endCall.mock.calls.length;
  };
  await ring({ name: "ended" });
  expect(await ring()).toBe(1);
  // Its end would take the sound away from the room.
  expect(await ring({ name: "answered" })).toBe(0);
  expect(requests("room/endRoom")).toEqual([]);
  expect(engine.isInRoom()).toBe(true);
});
