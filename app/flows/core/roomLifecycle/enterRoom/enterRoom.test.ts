/*
 * Tests the ways into a room, by creating, calling, joining or being called, with the real engine
 * and a server whose answers the tests choose. `startRooms` provides the store, the server and the
 * lists of what was asked, logged and shown. Many tests hold an answer back with `later`, do
 * something else meanwhile, and then release it to see which room wins. The engine is shared by
 * the tests, so after each one the user leaves and must be back in the lobby.
 */
import { store as atoms } from "@/atoms/atomStore";
import { dispatch, request } from "@/requests/request";
import { roomMutedAtom } from "@/roomEngine/readModel/room";
import {
  connectRoom,
  makeRoomAnswer,
  engine,
  ME,
  refuse,
  settle,
  startRooms,
  YUKI,
} from "../testing/startRooms";
import { userJourneyBeforeRoomAtom } from "../userJourneyBeforeRoomAtom";

jest.mock("@/routes/navigationService");

const create = (fields = {}) =>
  request("room/createRoomAndInvite", { userJourney: [], source: "CREATE_ROOM_HOME", ...fields });
const callYuki = () =>
  request("room/createRoomAndRing", { userJourney: [], friendId: 101, groupId: null, source: "TEST" });
const join = (fields: object) =>
  request("room/joinRoom", { userJourney: [], source: "FRIENDS_ROW", ...fields });

/**
 * These three wrap an answer in the field that the matching request reads. A null query stands for
 * an answer without content.
 */
const created = (query: unknown) => ({ currentUserCreateRoomAndInvite: { query } });
const called = (query: unknown) => ({ currentUserCreateRoomAndRing: { query } });
const joined = (query: unknown) => ({ currentUserJoinRoom: { query } });

/** An answer that comes when the test calls `resolve`. */
const later = () => {
  let resolve: (answer: unknown) => void = () => {};
  // The promise is made once, so repeated requests get the same answer. Its function runs at once,
  // which is why `resolve` is already the real one when it is returned. Resolving with a rejected
  // promise makes the answer fail.
  const answer = new Promise((end) => (resolve = end));
  return { answer: () => answer, resolve };
};

/**
 * `start` puts the current test's function here, so that the cleanup can leave the room without
 * knowing the test.
 */
let leave = async () => {};
const start: typeof startRooms = (...args) => {
  const rooms = startRooms(...args);
  leave = rooms.leave;
  return rooms;
};

// Waits of several seconds pass at once, and tests can stop just before a time limit.
beforeEach(() => jest.useFakeTimers());
afterEach(async () => {
  await leave();
  // A test that leaves the engine in another state fails here itself, instead of breaking the next
  // one.
  expect(engine.getUserRoomState()).toBe("LOBBY");
});

test("two quick taps open one room, with how the user came there", async () => {
  const { asked, getRoom, store } = start({ createRoomAndInvite: () => created(makeRoomAnswer(1)) });
  dispatch(create());
  dispatch(create());
  // Checked without settling: the first tap has changed both states already, and that is what
  // stops the second.
  expect([engine.getUserRoomState(), store.getState().friends.startingCall]).toEqual(["ENTERING_ROOM", true]);
  await settle();
  expect(asked).toEqual(["createRoomAndInvite"]);
  expect([engine.getRoomInfo().roomId, store.getState().friends.startingCall]).toEqual([1, false]);
  expect(getRoom()).toMatchObject({ id: 1, type: "FRIEND", skipJoinedNotificationRoommateIds: [] });
  expect(atoms.get(userJourneyBeforeRoomAtom)).toEqual([
    { view: null, action: { type: "startRoom", initialGame: null, solo: true } },
  ]);
});

test("a friend who is being called counts as ringing, and people who have left are no roommates", async () => {
  // The profile is null as well, so this also shows that no name is required of somebody who has
  // left.
  const gone = { userId: 102, status: "GONE_LEFT", userProfileEditable: null };
  start({ createRoomAndRing: () => called(makeRoomAnswer(1, [{}, gone])) });
  dispatch(callYuki());
  await settle();
  expect(engine.getAllRoommateInfo().map(({ displayName }) => displayName)).toEqual(["Yuki"]);
});

// One part of the answer is broken per row, and the title is the message expected in the log.
test.each([
  ["maxRoommateCount should be defined", makeRoomAnswer(1, [], { maxRoommateCount: 0 })],
  ["lockStatus is invalid", makeRoomAnswer(1, [], { lockStatus: "OPEN" })],
  ["callKeepUuid should be defined", makeRoomAnswer(1, [], { callKeepUuid: "" })],
  ["displayName should be defined", makeRoomAnswer(1, [{ userProfileEditable: { displayName: null } }])],
  ["currentUserRoom should be defined", { ...makeRoomAnswer(1), currentUserRoom: null }],
  ["query should be defined", null],
])("an incomplete answer of the server opens no room: %s", async (msg, query) => {
  const { asked, logs, getAlerts } = start({ createRoomAndInvite: () => created(query) });
  dispatch(create());
  await settle();
  expect([engine.getUserRoomState(), getAlerts()]).toEqual(["LOBBY", ["Unable to start voice chat."]]);
  expect(logs()).toContainEqual(expect.objectContaining({ action: "room/createRoomAndInvite", msg }));
  // The user must not stay in a room that the app does not know.
  expect(asked.includes("currentUserUpdateUserLeaveRoom")).toBe(Boolean(query?.currentUserRoom));
});

test("a room that was left while offline does not prevent the next one", async () => {
  // A function, so that the rejected promise only comes into being when the request is made.
  const broken = () => Promise.reject(new Error("the line broke"));
  const { asked, server } = start({
    createRoomAndInvite: () => created(makeRoomAnswer(2)),
    currentUserUpdateUserLeaveRoom: broken,
  });
  dispatch(connectRoom(1));
  await settle();
  await leave();
  server.currentUserUpdateUserLeaveRoom = () => ({});
  // Emptied in place, because `start` handed out this very list and goes on filling it.
  asked.length = 0;
  dispatch(create());
  await settle();
  // The order matters: the failed request to leave room 1 is made up for before room 2 is
  // requested.
  expect(asked).toEqual(["currentUserUpdateUserLeaveRoom", "createRoomAndInvite"]);
  expect(engine.getRoomInfo().roomId).toBe(2);
});

test("there is no request for a room without permission to use the microphone", async () => {
  // The second argument changes the state before the start.
  const { asked, getAlerts } = start({}, ({ appUser }) => {
    appUser.micPermissionStatus = "DENIED";
  });
  dispatch(create());
  await settle();
  // The entering ends before anything is sent, so the error alert of the request does not appear
  // either.
  expect([engine.getUserRoomState(), asked, getAlerts()]).toEqual(["LOBBY", [], []]);
});

test("only users who scanned a code enter muted, and a full room causes an alert", async () => {
  const { server, getAlerts } = start({ joinRoom: () => joined(makeRoomAnswer(1, [{}])) });
  // The two sources use the same link and the same answer, so nothing but the source can explain
  // the difference.
  for (const [source, isMuted] of [
    ["PLAY_LINK_OPEN", false],
    ["PLAY_QR_LINK_OPEN", true],
  ] as const) {
    dispatch(join({ linkKey: "key", source }));
    await settle();
    expect(atoms.get(roomMutedAtom)).toBe(isMuted);
    // Without this the second join would be refused, because the user would still be in the room.
    await leave();
  }
  server.joinRoom = () => refuse("USER_JOIN_ROOM_ROOM_IS_FULL");
  dispatch(join({ roomId: 1 }));
  await settle();
  expect([engine.getUserRoomState(), getAlerts()]).toEqual(["LOBBY", ["Voice chat is full."]]);
});

test("a request for another room changes nothing about a room that is open or ringing", async () => {
  const { asked, getRoom, getEvents, store } = start();
  dispatch(connectRoom(1));
  await settle();
  expect(engine.isIncomingCall()).toBe(true);
  // The room object itself is kept for the comparison below with toBe, which would notice even a
  // copy with equal fields.
  const before = store.getState();
  dispatch(create());
  dispatch(join({ roomId: 2 }));
  dispatch(connectRoom(3));
  // The announcement of room 3 waits up to 4000 ms for a ringing call to end before it gives up,
  // so its failure is reported only after this time.
  await settle(4000);
  expect(getRoom()).toBe(before.room);
  // Room 3 is not marked as processed, so a later announcement of it is no duplicate.
  expect(store.getState().alreadyProcessedRooms.toArray()).toEqual([1]);
  expect([engine.isIncomingCall(), engine.getRoomInfo().roomId]).toEqual([true, 1]);
  expect(getEvents()).toEqual(["PUSH_PROCESSED_CALL_KEEP_DISPLAYED", "PUSH_PROCESSING_FAILED"]);
  expect(asked.filter((name) => name !== "createRoomUserEvent")).toEqual([]);
});

test("when two friends call each other, the call that the server accepted goes on ringing", async () => {
  const { answer, resolve } = later();
  const { getAlerts } = start({ createRoomAndRing: answer });
  dispatch(callYuki());
  await settle();
  // The engine is still entering and not in a room, so this announcement need not wait and rings
  // at once.
  dispatch(connectRoom(5));
  await settle();
  resolve(Promise.reject(new Error("the line broke")));
  await settle();
  expect([engine.isIncomingCall(), engine.getRoomInfo().roomId]).toEqual([true, 5]);
  // The user's own call has failed and this is told once, but the failure must not end the call
  // that rings.
  expect(getAlerts()).toHaveLength(1);
});

const answerCall = (uuid: string) => request("room/userAnsweredVoiceChat", { uuid, entry: "VOICE_CHAT" });

test.each([
  ["and is on the way", false],
  ["and has answered", true],
])("a user who is called into the room that they are joining %s enters it", async (_, hasAnswered) => {
  const { answer, resolve } = later();
  const { asked, getAlerts } = start({ joinRoom: answer });
  dispatch(join({ roomId: 5 }));
  await settle();
  dispatch(connectRoom(5));
  await settle();
  if (hasAnswered) dispatch(answerCall("call-5"));
  await settle();
  // The late answer is about the room in which the user already is or rings. It has to accept the
  // call instead of opening a second room.
  resolve(joined(makeRoomAnswer(5, [{}])));
  await settle();
  expect([engine.isIncomingCall(), engine.getRoomInfo().roomId]).toEqual([false, 5]);
  // A request to leave room 5 would throw the user out of the room that they have just entered.
  expect([getAlerts(), asked.includes("currentUserUpdateUserLeaveRoom")]).toEqual([[], false]);
});

test.each([
  ["then opens the other room", () => called(makeRoomAnswer(6, [{}]))],
  ["then refuses the call", () => refuse("USER_ENTER_ROOM_CALL_ANSWERED")],
])("a user who answers one friend while calling another gets no alert when the server %s", async (_, say) => {
  const { answer, resolve } = later();
  // `say` runs only when the answer is released, so the refusal too comes after the other call was
  // answered.
  const { getAlerts, store } = start({ createRoomAndRing: () => answer().then(say) });
  dispatch(callYuki());
  await settle();
  dispatch(connectRoom(5));
  await settle();
  dispatch(answerCall("call-5"));
  await settle();
  // Answering gives up the user's own call at once, although the server has not replied yet.
  expect(store.getState().friends.startingCall).toBe(false);
  resolve(null);
  await settle();
  // Both a room that is no longer wanted and a refusal end quietly, and room 5 stays.
  expect([engine.getRoomInfo().roomId, getAlerts()]).toEqual([5, []]);
});

test("a user who leaves before the answer stays outside, and may ask for a room again at once", async () => {
  const first = later();
  const { asked, server } = start({ createRoomAndInvite: first.answer });
  dispatch(create());
  await settle();
  await leave();
  expect(engine.getUserRoomState()).toBe("LOBBY");

  // Applies to the next request only; the first one already holds its own promise.
  server.createRoomAndInvite = () => created(makeRoomAnswer(2));
  dispatch(create());
  await settle();
  // The second request is accepted by the engine but not sent yet: it waits for the first answer,
  // so only one has been asked.
  expect([engine.getUserRoomState(), asked]).toEqual(["ENTERING_ROOM", ["createRoomAndInvite"]]);
  // Room 1 arrives too late. It is left on the server, and only then can the second request open
  // room 2.
  first.resolve(created(makeRoomAnswer(1)));
  await settle();
  expect(engine.getRoomInfo().roomId).toBe(2);
  expect(asked).toContain("currentUserUpdateUserLeaveRoom");
});

test.each([
  ["gone home", () => {}],
  ["asked for another room", () => void dispatch(create())],
])("a user who left and has %s gets no alert when the first request fails", async (_, goOn) => {
  const { answer, resolve } = later();
  const { getAlerts, server } = start({ createRoomAndInvite: answer });
  dispatch(create());
  await settle();
  await leave();
  server.createRoomAndInvite = () => created(makeRoomAnswer(2));
  // Either nothing happens or a second request follows, so the failure may meet the lobby as well
  // as a user who is entering again.
  goOn();
  await settle();
  resolve(Promise.reject(new Error("the line broke")));
  await settle();
  expect(getAlerts()).toEqual([]);
});

test("a request without an answer delays the next one only for a moment", async () => {
  // Nobody keeps the resolver, so this request is never answered.
  const { asked, getAlerts, server } = start({ createRoomAndInvite: later().answer });
  dispatch(create());
  await settle();
  await leave();
  server.createRoomAndInvite = () => created(makeRoomAnswer(2));
  dispatch(create());
  // After 1900 ms the second request is still held back, and 100 ms later it has opened room 2.
  // The wait for the first one thus ends after about two seconds.
  await settle(1900);
  expect(asked).toHaveLength(1);
  await settle(100);
  expect([engine.getRoomInfo().roomId, getAlerts()]).toEqual([2, []]);
});

test("a request to leave without an answer is cancelled when the user is back in the room", async () => {
  const { server, steps } = start();
  server.currentUserUpdateUserLeaveRoom = later().answer;
  dispatch(connectRoom(1));
  await settle();
  await leave();
  // The request to leave is still open here, which makes sure that the error found below comes
  // from returning.
  expect(steps()).not.toContain("UPDATE_USER_LEAVE_ROOM ERROR");
  server.currentUserUpdateUserLeaveRoom = () => ({});
  dispatch(connectRoom(1));
  await settle();
  expect(steps()).toContain("UPDATE_USER_LEAVE_ROOM ERROR");
  // A minute gives a repeated attempt time to appear. There must be none, since it would take the
  // user out of the room they are back in: RUN stays at one.
  await settle(60_000);
  expect(steps().filter((step) => step === "UPDATE_USER_LEAVE_ROOM RUN")).toHaveLength(1);
});

test("leaving a room does not cancel the request to leave another one", async () => {
  const { server, steps } = start();
  const slow = later();
  server.currentUserUpdateUserLeaveRoom = slow.answer;
  // Both requests wait for the same promise, so they are open at the same time and one `resolve`
  // ends both. Two completions show that neither cancelled the other.
  for (const roomId of [1, 2]) dispatch(request("UPDATE_USER_LEAVE_ROOM", { roomId }));
  await settle();
  slow.resolve({});
  await settle();
  expect(steps().filter((step) => step === "UPDATE_USER_LEAVE_ROOM COMPLETED")).toHaveLength(2);
});

test("a user who leaves while joining and joins the same room again has left it first", async () => {
  const first = later();
  const { asked, server } = start({ joinRoom: first.answer });
  dispatch(join({ roomId: 1 }));
  await settle();
  await leave();
  server.joinRoom = () => joined(makeRoomAnswer(1, [{}]));
  dispatch(join({ roomId: 1 }));
  await settle();
  first.resolve(joined(makeRoomAnswer(1, [{}])));
  await settle();
  expect(engine.getRoomInfo().roomId).toBe(1);
  // If the request to leave came after the second joinRoom, it would remove the user from the room
  // just joined. Later requests do not matter, hence the slice.
  expect(asked.slice(0, 3)).toEqual(["joinRoom", "currentUserUpdateUserLeaveRoom", "joinRoom"]);
});

describe("an announced room", () => {
  test("does not interrupt a search for a teammate", async () => {
    const { getRoom, getEvents, steps } = start();
    engine.requestMatching();
    dispatch(connectRoom(1));
    await settle();
    expect([engine.getUserRoomState(), getRoom().id]).toEqual(["MATCHING", null]);
    expect(getEvents()).toEqual(["PUSH_PROCESSING_FAILED"]);
    // The announcement is refused before any details of the room reach the store.
    expect(steps()).not.toContain("room/receiveActiveRoomDetails RUN");
    // Leaving a room does not belong to a search, so it is cancelled here to bring the engine back
    // to the lobby.
    engine.cancelMatching();
  });

  test.each([
    ["nobody is signed in any more", "LOGGED_OUT"],
    ["the user has gone to another phone", "INACTIVE_DEVICE"],
  ] as const)("does not ring when %s", async (_, loginStatus) => {
    start({}, ({ appUser }) => void (appUser.loginStatus = loginStatus));
    dispatch(connectRoom(1));
    await settle();
    expect(engine.getUserRoomState()).toBe("LOBBY");
  });

  test("rings once, and again after the user has declined", async () => {
    const { getEvents } = start();
    dispatch(connectRoom(1));
    // The same room is announced twice, as when two pushes arrive for one call. The second is
    // skipped as a duplicate.
    dispatch(connectRoom(1));
    await settle();
    await leave();
    // Declining makes the room forgotten as processed, so the same id may ring again.
    dispatch(connectRoom(1));
    await settle();
    expect(engine.isIncomingCall()).toBe(true);
    expect(getEvents()).toEqual([
      "PUSH_PROCESSED_CALL_KEEP_DISPLAYED",
      "PUSH_DUPLICATE_PROCESSING_SKIPPED",
      "USER_ENDED_SUCCESS",
      "PUSH_PROCESSED_CALL_KEEP_DISPLAYED",
    ]);
  });

  test("rings even if the previous call is not closed yet", async () => {
    start();
    dispatch(connectRoom(1));
    await settle();
    dispatch(connectRoom(2));
    // The first call is still ringing, so the second may wait up to 4000 ms. Leaving after 3000 ms
    // is in time; with the shorter limit of 2000 ms for other rooms it would have been refused.
    await settle(3000);
    await leave();
    expect(engine.getRoomInfo().roomId).toBe(2);
  });

  test("is entered at once when it is a match, and alone when it is the user's own", async () => {
    const { steps } = start();
    dispatch(connectRoom(1, { roomType: "MATCHING" }));
    await settle();
    expect([engine.getUserRoomState(), engine.isIncomingCall()]).toEqual(["IN_ROOM", false]);
    expect(steps()).toContain("notification/displayLocalNotification RUN");
    await leave();
    // A server may list only the others.
    for (const roommates of [[{ ...YUKI, userId: ME }], []]) {
      // The lists hold one roommate and none, which gives the rooms 3 and 2. Different ids keep
      // the second from being taken for a duplicate.
      const roomId = 2 + roommates.length;
      // A null addedByUserId marks the room as the user's own, which is what allows entering it
      // alone.
      dispatch(connectRoom(roomId, { roommates, addedByUserId: null }));
      await settle();
      expect([engine.getRoomInfo().roomId, engine.isIncomingCall()]).toEqual([roomId, false]);
      await leave();
    }
  });

  test.each([
    ["nobody", []],
    ["only the user who is called", [{ ...YUKI, userId: ME }]],
  ])("is over when its push names %s, but the friend can call again", async (_, roommates) => {
    const { getEvents } = start();
    // Here the room was not opened by the user, so being alone in it means that the caller has
    // gone.
    dispatch(connectRoom(1, { roommates }));
    await settle();
    expect([engine.getUserRoomState(), getEvents()]).toEqual(["LOBBY", ["PUSH_PROCESSING_FAILED"]]);
    // A refused announcement is not recorded as processed, so the same room can still ring.
    dispatch(connectRoom(1));
    await settle();
    expect(engine.isIncomingCall()).toBe(true);
  });
});

test("only the call that is on the screen can be answered", async () => {
  const { said, getEvents } = start();
  dispatch(connectRoom(1));
  await settle();
  const answer = (uuid: string) => request("room/userAnsweredVoiceChat", { uuid, entry: "CALLKEEP" });
  // The uuid of room 1 is "call-1". An answer to another call is reported but must neither accept
  // this one nor send anything.
  dispatch(answer("call-0"));
  await settle();
  expect([engine.isIncomingCall(), getEvents().at(-1), said()]).toEqual([
    true,
    "CALL_KEEP_UUID_MISMATCH",
    [],
  ]);
  dispatch(answer("call-1"));
  await settle();
  expect(engine.isIncomingCall()).toBe(false);
  // The list holds a single message, so the mismatched answer has not been sent late either.
  expect(said()).toEqual([expect.objectContaining({ action: "ACCEPT" })]);
});

test("a friend who is added to the room is called, and a refusal is explained", async () => {
  const added = {
    currentUserAddUserToRoom: {
      query: { currentUserRoommates: { nodes: [{ userId: 101, userProfileEditable: YUKI }] } },
    },
  };
  const { getAlerts, server } = start({
    createRoomAndInvite: () => created(makeRoomAnswer(1)),
    addUserToRoom: () => added,
  });
  dispatch(create());
  await settle();
  const add = request("room/addUserToRoom", { aboutUserId: 101, roomId: 1, groupId: null });
  dispatch(add);
  await settle();
  // The room was opened without roommates, so the one counted here is the friend who was added.
  expect(engine.getAllRoommateInfo()).toHaveLength(1);
  // Uses the FRIEND form of the code, although the request is the same; both forms lead to the
  // same alert.
  server.addUserToRoom = () => refuse("USER_ADD_FRIEND_TO_ROOM_TOO_MANY_USERS");
  dispatch(add);
  await settle();
  expect(getAlerts()).toEqual(["Added Yuki to the voice chat!", "Room is full."]);

  // A user who has left meanwhile gets no more alerts about it.
  const { answer, resolve } = later();
  server.addUserToRoom = answer;
  dispatch(add);
  await settle();
  await leave();
  resolve(added);
  await settle();
  // Still the two alerts from before: the answer names a room in which the user no longer is, so
  // it is dropped.
  expect(getAlerts()).toHaveLength(2);
});
