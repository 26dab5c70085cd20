import { alertsAtom } from "@/alerts/alertsAtom";
import { WENDLE_CONFIG } from "@/config/stage";
import { setLiveStore, type PlainAction } from "@/store/liveStore";
import type { State } from "@/store/initialState";
import { store } from "@/atoms/atomStore";
import { wendleVersion } from "@/config/stage";
import { getPeerConnectionManager } from "@/roomEngine/facade/getPeerConnectionManager";
import { sendUserRoomEvent } from "@/roomEngine/facade/userRoomEvents";
import { pendingRoomLockStatusAtom, roomSocketConnectionStatusAtom } from "@/roomEngine/readModel/room";
import { FakeWebSocket, latest, useFakeWebSockets } from "@/roomEngine/testing/fakeWebSocket";
import { createRoomSocket } from "./createRoomSocket";
import { gameServerMessageEmitter, setUserTappedWebView } from "@/roomEngine/socket/gameTraffic";

jest.mock("@/roomEngine/facade/userRoomEvents");
jest.mock("@/config/stage", () => ({
  ...jest.requireActual("@/config/stage"),
  WENDLE_CONFIG: { APP_STAGE: "BETA", API_STAGE: "launchpad" },
}));

let actions: PlainAction[];
const requests = () =>
  actions.filter(({ type }) => type !== "LOG_ANYTHING").map(({ status: _, ...rest }) => rest);
const logged = () =>
  actions
    .filter(({ type }) => type === "LOG_ANYTHING")
    .map(({ logPayload }) => logPayload as { msg: string });

beforeEach(() => {
  jest.useFakeTimers();
  useFakeWebSockets();
  actions = [];
  jest.mocked(sendUserRoomEvent).mockClear();
  setLiveStore({
    dispatch: (action) => actions.push(action),
    getState: () => ({ appState: "active" }) as State,
    subscribe: () => () => {},
  });
});

const createToken = (claims: object) =>
  `head.${Buffer.from(JSON.stringify(claims)).toString("base64url")}.sign`;
const open = ({ roomId = 1, token = "t", isAccepted = true, more = "" } = {}) => {
  const url = `wss://rooms.test/?token=${token}${more}`;
  const socket = createRoomSocket(roomId, url, [], isAccepted);
  latest().open();
  return { socket, url };
};

const engine = getPeerConnectionManager();
beforeEach(() => {
  jest.spyOn(engine, "isIncomingCall").mockReturnValue(false);
  jest.spyOn(engine, "waitForNotInRoom").mockResolvedValue();
});

test("the address says whether the user has accepted the call, also after reconnecting", () => {
  const { url } = open({ isAccepted: false });
  expect(store.get(roomSocketConnectionStatusAtom)).toBe("CONNECTED");
  latest().drop();
  expect(store.get(roomSocketConnectionStatusAtom)).toBe("RECONNECTING");
  jest.advanceTimersByTime(1500);
  for (const { url: connected } of FakeWebSocket.made)
    expect(connected).toBe(`${url}&isAccepted=0&appState=active&clientVersion=${wendleVersion}`);
  const events = jest.mocked(sendUserRoomEvent).mock.calls.map(([{ type }]) => type);
  expect(events).toEqual(["onRoomSocketConnected", "onRoomSocketReconnecting"]);
});

test("an answer to a call that may have been lost is repeated in the address of every reconnection", () => {
  const { socket } = open({ isAccepted: false });
  latest().drop();
  socket.sendMsg({ action: "ACCEPT", isForeground: true });
  for (let opening = 0; opening < 2; opening++) {
    jest.advanceTimersByTime(1500);
    expect(latest().url).toContain("&isAccepted=1");
    latest().drop();
  }
});

test("the lock button follows the room's state, even if the user's own change was lost", () => {
  open();
  store.set(pendingRoomLockStatusAtom, "LOCKED");
  latest().receive({ type: "ROOM_STATE_CHANGED", lockStatus: "UNLOCKED_FRIENDS_GROUPMATES" });
  expect(store.get(pendingRoomLockStatusAtom)).toBe("UNLOCKED_FRIENDS_GROUPMATES");
});

test("the room's state goes to the app and then to the machines", () => {
  open();
  const message = {
    type: "ROOM_STATE_CHANGED",
    lockStatus: "LOCKED",
    gameId: 5,
    gameVersion: 2,
    playerId: 8,
  };
  latest().receive(message);
  expect(requests()).toEqual([{ type: "room/processRoomStateChanged", socketMsg: message }]);
  const game = {
    gameId: 5,
    gameVersion: 2,
    gameStatus: null,
    gameSessionId: null,
    playerId: 8,
    landscape: false,
  };
  expect(sendUserRoomEvent).toHaveBeenCalledWith(
    expect.objectContaining({ type: "onGameUpdated", roomId: 1, gameInfo: game }),
  );
  latest().receive({ ...message, gameVersion: null });
  expect(sendUserRoomEvent).toHaveBeenLastCalledWith(expect.objectContaining({ gameInfo: null }));
});

const ending = (sessionEndedMsg: string, source: string) => [
  { type: "room/endRoom", sessionEndedMsg, source },
];
test.each([
  [{ type: "EXIT_ROOM", reason: "STALE_SESSION_ID" }, ending("NEW_SESSION_ID", "ROOM_SOCKET")],
  [{ type: "EXIT_ROOM" }, ending("UNEXPECTED", "ROOM_SOCKET")],
  [
    { type: "ERR", errCode: "ROOM_USER_CONNECT_ROOM_ENDED" },
    ending("UNEXPECTED", "HANDLE_SOCKET_MSG_ENDED_ERR_CODE"),
  ],
  [{ type: "ERR", errCode: "NEW_CODE" }, []],
  [{ type: "NEW_TYPE" }, []],
])("reacts to the message %j", (message, expected) => {
  open();
  latest().receive(message);
  expect(requests()).toEqual(expected);
  expect(logged().some(({ msg }) => msg === "SOCKET_ERR")).toBe(!expected.length);
});

test.each([
  ["somebody in the room is told", false, 1],
  ["somebody who was only rung is not", true, 0],
])("when the user has lost their place in the room, %s", async (_, isIncomingCall, notices) => {
  jest.mocked(engine.isIncomingCall).mockReturnValue(isIncomingCall);
  open();
  latest().receive({ type: "ERR", errCode: "ROOM_USER_CONNECT_SOCKET_STATUS_ENDED" });
  await jest.advanceTimersByTimeAsync(0);
  const told = requests().filter(({ title }) => title === "You've been disconnected from the room.");
  expect(told).toHaveLength(notices);
});

test.each([
  ["ROOM_GAME_START_FAILED", "Failed to start game!"],
  ["USER_JOIN_ROOM_ROOM_IS_FULL", "Voice chat is full."],
  ["USER_JOIN_ROOM_ROOM_IS_LOCKED", "Unable to join voice chat."],
])("the refusal %s is an alert", (errCode, body) => {
  open();
  latest().receive({ type: "ERR", errCode });
  expect(store.get(alertsAtom).at(-1)?.payload).toEqual({ mode: "ERR", body });
});

test("game traffic reaches the game whole and the records not at all; a touch counts once", () => {
  const heard: unknown[] = [];
  const stop = gameServerMessageEmitter.addListener("serverToGame", (payload) => heard.push(payload));
  open();
  latest().receive({ type: "GAME_SERVER_MSG", data: "move e4" });
  stop();
  latest().receive({ type: "GAME_SERVER_MSG", data: "move e5" });
  expect(heard).toEqual([{ msg: "move e4" }]);
  expect(JSON.stringify(logged())).not.toContain("move");

  setUserTappedWebView();
  latest().receive({ type: "KEEP_ALIVE" });
  latest().receive({ type: "KEEP_ALIVE" });
  expect(latest().sent.map(({ activeUser }) => activeUser)).toEqual([true, false]);
});

test("signalling reaches the engine whole and the records without people's addresses", () => {
  const process = jest.spyOn(getPeerConnectionManager(), "processSignalingData").mockReturnValue();
  open({ token: "room-token" });
  const data = { candidate: { candidate: "192.0.2.7", sdpMid: "0" }, offerId: 1 };
  latest().receive({ type: "SIGNALING", roommateId: 7, data });
  expect(process).toHaveBeenCalledWith({ roommateId: 7, data });
  expect(logged().map(({ msg }) => msg)).toContain("SOCKET_MSG_RECEIVED");
  expect(JSON.stringify(logged())).not.toMatch(/192\.0\.2|room-token/);
});

test.each([
  ["within its lifetime", { iat: 5000, exp: 8600 }, 3500, true],
  ["after its lifetime", { iat: 5000, exp: 8600 }, 3601, false],
  ["that runs out while the next attempt waits", { iat: 5000, exp: 8600 }, 3599.9, false],
  ["without a beginning", { exp: 1 }, 9999, true],
])("reconnects only with a valid token: one %s", (_, claims, seconds, comesBack) => {
  const { socket } = open({ token: createToken(claims) });
  jest.setSystemTime(0);
  // Keep-alives, so that the connection lasts until `drop`.
  for (let passed = 0; passed + 5 <= seconds; passed += 5) {
    jest.advanceTimersByTime(5000);
    latest().receive({ type: "KEEP_ALIVE" });
  }
  jest.advanceTimersByTime((seconds % 5) * 1000);
  latest().drop();
  jest.advanceTimersByTime(1500);
  expect(FakeWebSocket.made).toHaveLength(comesBack ? 2 : 1);
  expect(socket.connectionStatus).toBe(comesBack ? "RECONNECTING" : "DISCONNECTED");
  expect(requests().filter(({ type }) => type === "room/handleTokenExpired")).toHaveLength(comesBack ? 0 : 1);
});

test("in the live stage the plain records of one room in a hundred are kept, and all faults", () => {
  Object.assign(WENDLE_CONFIG, { APP_STAGE: "LIVE" });
  open({ roomId: 1201 });
  latest().receive({ type: "NEW_TYPE" });
  expect(logged().map(({ msg }) => msg)).toEqual(["SOCKET_ERR"]);
  open({ roomId: 1200 });
  expect(logged().map(({ msg }) => msg)).toContain("SOCKET_OPENED");
  Object.assign(WENDLE_CONFIG, { APP_STAGE: "BETA" });
});

test("an unknown transport is refused", () => {
  expect(() => open({ more: "&transport=FOO" })).toThrow("Unrecognized socket transport: FOO");
});
