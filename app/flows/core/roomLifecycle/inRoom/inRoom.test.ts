/*
 * Plays the room server and the app's other actions against freshly started rooms, and checks the
 * links, notifications, alerts, logs and messages that result. Most tests call `enter` to be in
 * room 1, send news with `hear` or dispatch a request, and read the outcome from the engine or
 * from the helpers that `startRooms` returns. In the data, 101 is Yuki and 102 is Theo. The engine
 * is shared by the tests, so each test's room is left afterwards.
 */
import { dispatch, request } from "@/requests/request";
import type { RoomState } from "@/requests/roomRequests";
import { navigateTop } from "@/routes/navigationService";
import { connectRoom, makeRoomAnswer, engine, ME, settle, startRooms, YUKI } from "../testing/startRooms";

jest.mock("@/routes/navigationService");

const THEO = { userId: 102, displayName: "Theo", avatar: [2] };

/** A roommate as the room server describes them. */
const roommate = (connectionId?: number, changes = {}) => ({
  ...(connectionId && { connection: { connectionId, leaderUserId: ME } }),
  socketStatus: "CONNECTED",
  playerId: null,
  displayName: "Yuki",
  avatar: [],
  source: null,
  ...changes,
});
/**
 * Delivers one message of the room server and waits for its effects. `others` holds the fields
 * next to the roommates, such as `sessionEndedMsg`.
 */
const hear = async (roommates: RoomState["roommates"], others = {}) => {
  dispatch(request("room/processRoomStateChanged", { socketMsg: { roommates, ...others } }));
  await settle();
};
const linkTo = (roommateId: number) => engine.getPeerConnectionInfo(roommateId)?.connectionInfo?.connectionId;

/**
 * Replaced whenever a test starts rooms, so that `afterEach` leaves the right ones.
 */
let leave = async () => {};

/** Enters a room with these people. */
const enter = async (people = [YUKI, THEO], type: "FRIEND" | "MATCHING" = "FRIEND") => {
  const nodes = people.map((person) => ({ userId: person.userId, userProfileEditable: person }));
  const rooms = startRooms({
    joinRoom: () => ({ currentUserJoinRoom: { query: makeRoomAnswer(1, nodes, { type }) } }),
  });
  leave = rooms.leave;
  dispatch(request("room/joinRoom", { userJourney: [], source: "TEST", roomId: 1 }));
  await settle();
  // Empties the array in place, so that tests see only what happens after the user has entered,
  // still through the same `actions`.
  rooms.actions.length = 0;
  return rooms;
};

beforeEach(() => {
  jest.useFakeTimers();
  // Forgets earlier calls of `navigateTop`, because one test expects that there are none.
  jest.clearAllMocks();
});
afterEach(async () => {
  await leave();
});

test("links follow the server: a higher id replaces one, a lower one never does", async () => {
  const { getRoom, logs } = await enter();
  await hear({ 101: roommate(10), 102: roommate(20) }, { hasNewerGamePersistEntry: true });
  expect([linkTo(101), linkTo(102)]).toEqual([10, 20]);
  // The ids come from the first message with roommates. Later messages do not add to them.
  expect(getRoom()).toMatchObject({
    skipJoinedNotificationRoommateIds: [101, 102],
    hasNewerGamePersistEntry: true,
  });

  // Yuki's part of the message is out of date, but Theo's still counts.
  await hear({ 101: roommate(9), 102: roommate(21) });
  expect([linkTo(101), linkTo(102)]).toEqual([10, 21]);
  expect(logs()).toContainEqual(
    expect.objectContaining({ msg: "Socket msg with stale connection ID", action: expect.any(String) }),
  );

  // Yuki's state has no connection id, so it is neither stale nor newer, and ENDED closes the
  // link. Theo's id is still 21, which changes nothing.
  await hear({ 101: roommate(undefined, { socketStatus: "ENDED" }), 102: roommate(21) });
  expect(engine.getAllRoommateInfo().map(({ roommateId }) => roommateId)).toEqual([102]);
});

test("a link that does not close delays no other roommate", async () => {
  await enter();
  await hear({ 101: roommate(10), 102: roommate(20) });
  // Only the first call hangs. It is the one for Yuki, because 101 comes before 102 in the
  // entries. Theo's link is then closed by the real method and replaced.
  const close = jest.spyOn(engine, "closePeerConnection").mockReturnValueOnce(new Promise(() => {}));
  await hear({ 101: roommate(10, { socketStatus: "ENDED" }), 102: roommate(21) });
  close.mockRestore();
  expect(linkTo(102)).toBe(21);
});

test("a new link is requested once for a broken one, and reports of older links are ignored", async () => {
  const { said, actions } = await enter();
  await hear({ 101: roommate(10) });
  await hear({ 101: roommate(11) });
  const report = async (connectionId: number) => {
    const type = "room/peerConnectionDisconnected";
    dispatch(request(type, { roommateId: 101, connectionId, eventType: "FAILED" }));
    await settle();
    const isEvent = ({ type: name, status }: (typeof actions)[number]) =>
      name === "CREATE_ROOM_CONNECTION_USER_EVENT" && status === "RUN";
    // Takes the last event, because the actions of both reports pile up in the same array.
    return actions.findLast(isEvent)!.msg;
  };
  // Link 10 has been replaced by 11, so its failure is recorded but nothing is sent to the room
  // server.
  expect(await report(10)).toBe("OLD_CONNECTION_FAILED");
  expect(said()).toEqual([]);
  expect(await report(11)).toBe("CURRENT_CONNECTION_FAILED");
  expect(said()).toEqual([{ action: "P2P_UNEXPECTED_DISCONNECTION", connectionId: 11 }]);
});

test("roommates are announced only if they come later or come back", async () => {
  const { actions } = await enter();
  await hear({ 101: roommate(10) });
  const connect = async (roommateId: number, isReconnecting = false) => {
    actions.length = 0;
    const connection = { connectionId: 10, displayName: "Yuki", isReconnecting };
    dispatch(request("room/peerConnectionConnected", { roommateId, ...connection }));
    await settle();
    return actions.find(({ type }) => type === "notification/displayLocalNotification")?.title;
  };
  // Yuki was in the first message, so this connection is silent, but it also takes the id off the
  // list. That is why the next one is announced.
  expect(await connect(101)).toBeUndefined();
  expect(await connect(101, true)).toBe("Yuki reconnected ✨");
  // The id 103 was in no message, so this person counts as a newcomer.
  expect(await connect(103)).toBe("Yuki joined the room 😎");
});

describe("a user who is left alone", () => {
  const tellAlone = async () => {
    dispatch(request("room/handleAloneInRoom", { hasRoommates: false }));
    await settle();
  };

  test("is asked whether to stay in a room of friends", async () => {
    await enter();
    await tellAlone();
    expect(navigateTop).toHaveBeenCalledWith("ROOM", {
      screen: "END_ROOM_POP_UP",
      params: { userTriggered: false },
    });
    expect(engine.getUserRoomState()).toBe("IN_ROOM");
  });

  test("leaves a match at once, without a question", async () => {
    await enter([YUKI], "MATCHING");
    // Not awaited yet, so that the server's news and the report of being alone overlap, and the
    // match has to end properly with both.
    const hearing = hear({ 101: roommate(undefined, { socketStatus: "ENDED" }) });
    await tellAlone();
    await hearing;
    expect(engine.getUserRoomState()).toBe("LOBBY");
    expect(navigateTop).not.toHaveBeenCalled();
  });

  test("also leaves a match at once if the teammate never came", async () => {
    await enter([YUKI], "MATCHING");
    // RECONNECTING is not ENDED, so the match goes on. There is no connection id either, so no
    // link is ever made, and the end has to come from the server's message alone.
    await hear({ 101: roommate(undefined, { socketStatus: "RECONNECTING" }) });
    expect(engine.getUserRoomState()).toBe("IN_ROOM");
    await hear({ 101: roommate(undefined, { socketStatus: "ENDED" }) });
    expect(engine.getUserRoomState()).toBe("LOBBY");
  });

  test("is no longer called by somebody who has left", async () => {
    // Nobody joins here. `connectRoom` brings a call that stays unanswered, and it must survive
    // the report that roommates are present.
    ({ leave } = startRooms());
    dispatch(connectRoom(1));
    await settle();
    dispatch(request("room/handleAloneInRoom", { hasRoommates: true }));
    await settle();
    expect(engine.isIncomingCall()).toBe(true);
    await tellAlone();
    expect(engine.getUserRoomState()).toBe("LOBBY");
  });
});

test("the user is told who changed the game, unless it was the user", async () => {
  const { getAlerts } = await enter();
  // The user's own change gives no alert, 101 is known to the engine by name, and 555 is not, so
  // it becomes "A friend". No title is at hand, hence the short sentences.
  for (const gameLastUpdatedByUserId of [ME, 101, 555])
    dispatch(request("room/gameChanged", { gameId: 3, gameLastUpdatedByUserId }));
  await settle();
  expect(getAlerts()).toEqual(["Yuki changed the game.", "A friend changed the game."]);
});

test("the notification of an expired room is shown after the older ones have been removed", async () => {
  const { steps, logs } = await enter();
  dispatch(request("room/handleTokenExpired", { socketUrl: "wss://rooms.test/?token=secret&transport=X" }));
  await settle();
  // The two cancellations come from `endRoom`, one for each of its notification ids. The notice
  // has to follow both of them and the exit.
  const notices = steps().filter((step) => step.startsWith("notification/") || step === "room/exitRoom RUN");
  expect(notices).toEqual([
    "notification/cancelLocalNotifications RUN",
    "notification/cancelLocalNotifications RUN",
    "room/exitRoom RUN",
    "notification/displayLocalNotification RUN",
  ]);
  const info = expect.objectContaining({
    room: expect.objectContaining({ socketUrl: "wss://rooms.test/?transport=X" }),
  });
  expect(logs()).toContainEqual(expect.objectContaining({ action: "room/handleTokenExpired", info }));
  // Searches all the logs as text, so that the token would be found in any field.
  expect(JSON.stringify(logs())).not.toContain("secret");
});

test("when the server ends the room for this phone, the app does not tell the server that the user leaves", async () => {
  const { said, asked } = await enter();
  await hear({}, { sessionEndedMsg: "NEW_SESSION_ID" });
  // This reason is not `USER_ENDED`, so `endRoom` skips the goodbye and nothing is said to the
  // server.
  expect([engine.getUserRoomState(), said()]).toEqual(["LOBBY", []]);
  expect(asked).not.toContain("showDialogAfterRoom");
});
