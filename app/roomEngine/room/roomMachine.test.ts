import { createActor, fromTransition } from "xstate";
import type { GameInfo } from "../dependencies/roomTypes";
import { settle } from "../testing/fakeConnection";
import { createFakeDependencies } from "../testing/fakeDependencies";
import { roomMachine } from "./roomMachine";
import { RoomJoinType, type RoomEvent, type RoomInput, type RoomReport } from "./roomTypes";

beforeEach(() => jest.useFakeTimers());

const open = (overrides: Partial<RoomInput> = {}) => {
  const phone = createFakeDependencies();
  const reports: RoomReport[] = [];
  const userRoom = createActor(fromTransition((_, event: RoomReport) => void reports.push(event), undefined));
  userRoom.start();
  const { log, stateLog, notificationHandler } = phone.input;
  const room = createActor(roomMachine, {
    input: {
      userRoom,
      log,
      stateLog,
      notificationHandler,
      webRTCController: phone.webRTCController,
      roomSocket: phone.socket,
      roomType: "FRIEND",
      roomId: 1,
      iceServers: [],
      addedByUserId: null,
      isMuted: false,
      joinType: RoomJoinType.STARTED_OR_JOINED,
      joinedAt: new Date(),
      joinedTick: 0,
      lockStatus: "LOCKED",
      gameInfo: null,
      ...overrides,
    },
  }).start();
  const send = (event: RoomEvent) => room.send(event);
  return {
    ...phone,
    room,
    reports,
    send,
    messagesLogged: () => phone.records.map(({ msg }) => msg),
    roommate: (roommateId: number) => room.getSnapshot().context.roommates[roommateId]!.getSnapshot(),
  };
};

const ready = (roommateId: number, connectionId = 10, source: string | null = null) =>
  ({
    type: "onRoommateReadyToConnect",
    roomId: 1,
    roommateId,
    connectionInfo: { connectionId, isLeader: true },
    displayName: `Roommate ${roommateId}`,
    playerId: null,
    source,
  }) as const;
const added = (roommateId: number, roomId = 1) =>
  ({
    type: "onRoommateAdded",
    roomId,
    roommateId,
    displayName: `Roommate ${roommateId}`,
    ringType: "OUTGOING",
  }) as const;
const signal = (roommateId: number, data: object) =>
  ({ type: "onSignalingDataReceived", roommateId, data }) as RoomEvent;

test("an answered call opens the microphone, then connects to the roommates who were ready before", async () => {
  const test = open({ joinType: RoomJoinType.INCOMING_CALL_BACKGROUND });
  test.send(ready(7));
  await settle();
  expect(test.webRTCController.prepareAudioService).not.toHaveBeenCalled();
  expect(test.roommate(7).context.ringType).toBe("INCOMING-BACKGROUND");

  test.send({ type: "onAcceptedJoinRoomRequest" });
  test.send({ type: "onAcceptedJoinRoomRequest" });
  await settle();
  expect(test.reports).toEqual([{ type: "onRoomJoinComplete" }]);
  expect(test.webRTCController.getConnection).toHaveBeenCalledWith(7, [], false);
  expect(test.messagesLogged()).toContain("IGNORED_EVENT");
});

test.each([
  ["a call that nobody answered is a plain leave", null, "LEFT_ROOM"],
  ["the end of another room changes nothing", 2, "ACCEPTING"],
])("%s", (_, roomId, state) => {
  const { room, send } = open({ joinType: RoomJoinType.INCOMING_CALL_FOREGROUND });
  send({ type: "onUnexpectedRoomEnd", err: "timeout", roomId });
  expect(room.getSnapshot().matches(state as "ACCEPTING")).toBe(true);
});

test.each([
  [new Error("Microphone permission not granted: blocked"), "Microphone permission not granted: blocked"],
  [{}, "Room ended unexpectedly"],
])("a room without a microphone ends with the reason, and releases everything", async (err, message) => {
  const test = open({ joinType: RoomJoinType.INCOMING_CALL_FOREGROUND });
  test.webRTCController.prepareAudioService.mockRejectedValue(err);
  test.send({ type: "onAcceptedJoinRoomRequest" });
  await settle();
  expect(test.noticesOf("handleUnexpectedRoomEnded")).toEqual([[1, message]]);
  expect(test.reports).toEqual([{ type: "onRoomEnded", roomId: 1 }]);
  expect(test.socket.disconnect).toHaveBeenCalled();
  expect(test.webRTCController.releaseAudioService).toHaveBeenCalled();
});

test("only the end of this room ends it, not that of another", async () => {
  const test = open();
  await settle();
  test.send(ready(7));
  await settle();
  test.send({ type: "onUnexpectedRoomEnd", err: "gone", roomId: 2 });
  expect(test.room.getSnapshot().value).toBe("IN_ROOM");
  expect(test.messagesLogged()).toContain("WRONG_ROOM_EVENT");

  test.send({ type: "onUnexpectedRoomEnd", err: "gone", roomId: 1 });
  expect(test.noticesOf("handleUnexpectedRoomEnded")).toEqual([[1, "gone"]]);
  // The roommate may still be there.
  expect(test.noticesOf("notifyRoommateLeft")).toEqual([]);
  expect(test.linkTo(7).connection.close).toHaveBeenCalled();
  expect(test.socket.disconnect).toHaveBeenCalled();
  expect(test.webRTCController.releaseAudioService).toHaveBeenCalled();
  expect(test.reports.at(-1)).toEqual({ type: "onRoomEnded", roomId: 1 });
});

test("a link that is ready only after the room was left is closed at once", async () => {
  const test = open();
  await settle();
  test.send(ready(7));
  test.send({ type: "onLeaveRoom", reason: "USER_ENDED" });
  await settle();
  expect(test.linkTo(7).connection.close).toHaveBeenCalled();
  expect(test.linkTo(7).connection.addAudioStream).not.toHaveBeenCalled();
  expect(jest.getTimerCount()).toBe(0);
});

test("a roommate gets one link, which learns of a newer connection id and sends its messages to the server", async () => {
  const test = open();
  await settle();
  test.send(ready(7, 10, "RING_FRIEND"));
  await settle();
  expect(test.noticesOf("notifyRoommateConnecting")).toEqual([[7, "Roommate 7", []]]);
  expect(test.roommate(7).context.ringType).toBe("ROOMMATE-OUTGOING");
  test.linkTo(7).report("negotiation");
  await settle();
  expect(test.socket.sendMsg.mock.calls).toEqual([
    [
      {
        action: "SIGNALING",
        roommateId: 7,
        data: { description: { type: "offer", sdp: "own offer" }, offerId: 1000 },
      },
    ],
  ]);
  test.linkTo(7).report("state", "connected");
  test.send(ready(7, 11));
  expect(test.roommate(7).value).toBe("WAITING_FOR_CONNECTION_INFO");
  expect(test.roommate(7).context.connectionInfo?.connectionId).toBe(11);
  expect(test.webRTCController.getConnection).toHaveBeenCalledTimes(1);
});

test.each([
  ["from a stranger", 8, { description: { type: "offer", sdp: "offer" } }],
  ["without a session", 7, { description: { type: "offer" } }],
  ["about nothing", 7, {}],
])("signalling %s is ignored and logged", async (_, roommateId, data) => {
  const test = open();
  await settle();
  test.send(ready(7));
  await settle();
  test.send(signal(roommateId, data));
  await settle();
  expect(test.messagesLogged()).toContain("UNEXPECTED_ROOM_EVENT");
  expect(test.linkTo(7).connection.createAnswer).not.toHaveBeenCalled();
});

test("when the connection to the server was lost, every link is renewed after it is back", async () => {
  const test = open();
  await settle();
  for (const roommateId of [8, 7]) test.send(ready(roommateId, roommateId));
  await settle();
  test.socket.connectionStatus = "RECONNECTING";
  test.send({ type: "onRoomSocketReconnecting" });
  expect(test.noticesOf("handleRoomSocketDisconnected")).toEqual([[true]]);
  for (const roommateId of [7, 8]) expect(test.linkTo(roommateId).connection.close).toHaveBeenCalled();
  test.send({ type: "onRoomSocketConnected" });
  expect(test.noticesOf("requestNewConnection")).toEqual([
    [7, 7],
    [8, 8],
  ]);
});

test("the reconnecting sound does not start while a friend's phone is only ringing, as no link would end it", async () => {
  const test = open();
  await settle();
  test.send(added(7));
  test.send({ type: "onRoomSocketReconnecting" });
  expect(test.noticesOf("handleRoomSocketDisconnected")).toEqual([[false]]);
});

test.each([
  ["at once while the server is there", "CONNECTED", 2, 0],
  ["by the server otherwise", "RECONNECTING", 1, 1],
] as const)("a broken link is replaced %s", async (_, status, links, requests) => {
  const test = open();
  await settle();
  test.send(ready(7));
  await settle();
  test.socket.connectionStatus = status;
  test.linkTo(7).report("state", "failed");
  await settle();
  expect(test.webRTCController.getConnection).toHaveBeenCalledTimes(links);
  expect(test.noticesOf("requestNewConnection")).toHaveLength(requests);
});

test("a link that was replaced is not closed again at the end of the room", async () => {
  const test = open();
  await settle();
  test.send(ready(7));
  await settle();
  const first = test.linkTo(7).connection;
  test.linkTo(7).report("state", "failed");
  await settle();
  const second = test.linkTo(7).connection;
  test.send({ type: "onLeaveRoom", reason: "USER_ENDED" });
  // Once each: the first link is not closed again at the end.
  expect([first, second].map(({ close }) => close.mock.calls.length)).toEqual([1, 1]);
});

test("changes of mute, lock and roommates are reported once, even if their events are repeated", async () => {
  const test = open();
  await settle();
  test.send(added(7));
  test.send(added(7));
  test.send(added(8, 2));
  const lock = { type: "onLockStatusChange", lockStatusUpdatedByUserId: 7 } as const;
  for (let i = 0; i < 2; i++) {
    test.send({ ...lock, lockStatus: "UNLOCKED_FRIENDS_GROUPMATES" });
    test.send({ type: "onSetMute", muted: true });
  }
  expect(test.roommate(7).context.shouldStartMuted).toBe(true);
  expect(test.noticesOf("handleRoommateJoined")).toHaveLength(1);
  expect(test.noticesOf("handleLockStatusChange")).toEqual([
    [1, "UNLOCKED_FRIENDS_GROUPMATES", { roommateId: 7, displayName: "Roommate 7", avatar: undefined }],
  ]);
  expect(test.reports.at(-1)).toEqual({ type: "onRoomLockStatusChange", unlocked: true });
  expect(test.messagesLogged()).toEqual(["IGNORED_EVENT", "WRONG_ROOM_EVENT", "IGNORED_EVENT"]);
});

const game: GameInfo = {
  gameId: 5,
  gameVersion: 1,
  gameStatus: "PLAYING",
  gameSessionId: 1,
  playerId: 1,
  landscape: false,
};
const player = { roommateId: 7, displayName: "Roommate 7", avatar: [] };
test.each([
  [
    "a new game",
    null,
    game,
    ["handleGameChanged", { gameId: 5, gameLastUpdatedByUserId: 7, changedByRoommate: player }],
  ],
  ["the same game", game, { ...game }],
  [
    "another round",
    game,
    { ...game, gameSessionId: 2 },
    ["handleGameRestarted", { isNewGameVersion: false, restartedByRoommate: player }],
  ],
  ["the end of the game", game, null],
])("reports to the app for %s", async (_, gameInfo, next, ...news) => {
  const test = open({ gameInfo });
  await settle();
  test.send(added(7));
  test.notices.length = 0;
  const update = { type: "onGameUpdated", gameLastUpdatedByUserId: 7 } as const;
  test.send({ ...update, roomId: 2, gameInfo: { ...game, gameId: 9 } });
  test.send({ ...update, roomId: 1, gameInfo: next });
  expect(test.room.getSnapshot().context.gameInfo).toEqual(next);
  expect(test.notices).toEqual(news);
});

test("a matching room asks for feedback about its roommate, if it had one", async () => {
  const empty = open({ roomType: "MATCHING" });
  empty.send({ type: "onLeaveRoom", reason: "USER_ENDED" });
  expect(empty.reports).toEqual([{ type: "onRoomEnded", roomId: 1 }]);

  const matched = open({ roomType: "MATCHING" });
  matched.send(ready(7));
  matched.send({ type: "onLeaveRoom", reason: "USER_ENDED" });
  expect(matched.reports).toEqual([
    expect.objectContaining({ type: "onRoomEndedFeedbackRequired", roomId: 1, userId: 7 }),
  ]);
});
