/*
 * Tests the search for a teammate from request to match, cancel or failure, against a fake server
 * with the real engine and stores. `startRooms` takes the server's answers by operation, and
 * `asked` records the operations in order. Many tests hold an answer back and release it later, to
 * check what happens when events cross. `settle` must follow a dispatch or a released answer
 * before anything is checked.
 */
import { store as atoms } from "@/atoms/atomStore";
import { remoteFlagsAtom } from "@/config/flags/dynamicFlags";
import { micPermissionInterrupt } from "@/push/device/micPermissionInterrupt";
import { dispatch, request } from "@/requests/request";
import { screenEventEmitter } from "@/routes/navigationService";
import {
  connectRoom,
  makeRoomAnswer,
  engine,
  refuse,
  settle,
  startRooms,
} from "../roomLifecycle/testing/startRooms";
import { userJourneyBeforeMatchingAtom } from "./logMatchingUserJourney";
import { giveUpSearch } from "./requestQuickMatch";
import { pendingMatchingPurchaseAtom } from "./pendingMatchingPurchaseAtom";

jest.mock("@/routes/navigationService");
// The real function still runs, but inside a mock, so that a single test can replace it for one
// call.
jest.mock("@/push/device/micPermissionInterrupt", () => {
  const { micPermissionInterrupt: real } = jest.requireActual("@/push/device/micPermissionInterrupt");
  return { micPermissionInterrupt: jest.fn(real) };
});

const queued = (oMatchingDurationEstimates: number[] = [30, 180]) => ({
  currentUserQueueLiveMatching: {
    result: { oCallKeepId: 5, oCallKeepUuid: "matching-5", oMatchingDurationEstimates },
  },
});
/**
 * The default purchase costs 5 gems and ALL_GAMES costs 1, as the alerts below show. Null stands
 * for a search without a purchase.
 */
const search = async (purchaseType: "ALL_GAMES" | "SPECIFIC_GAMES" | null = "SPECIFIC_GAMES") => {
  dispatch(request("quickMatch/request", { userJourney: [], gameIds: [4], purchaseType }));
  await settle();
};
const cancel = async () => {
  dispatch(request("quickMatch/cancel"));
  await settle();
};
/**
 * The purchase comes first, then the journey. Two nulls mean that nothing is left to charge or to
 * log.
 */
const getPending = () => [atoms.get(pendingMatchingPurchaseAtom), atoms.get(userJourneyBeforeMatchingAtom)];

beforeEach(() => {
  jest.useFakeTimers();
  // With this flag off, `logMatchingUserJourney` returns before it clears the journey, and the
  // checks for null would not test it.
  atoms.set(remoteFlagsAtom, { gemsForMatching: true });
});
// The engine and the atoms outlive a test, so a search left running would leak into the next one.
afterEach(async () => {
  engine.cancelMatching();
  atoms.set(pendingMatchingPurchaseAtom, null);
  atoms.set(userJourneyBeforeMatchingAtom, null);
});

test("a search shows its price and the server's estimates; cancelled, it costs nothing", async () => {
  const { server, store, actions, getAlerts } = startRooms({ queueMatching: () => queued() });
  await search();
  expect(engine.isMatchingInProgress()).toBe(true);
  expect(getAlerts()).toEqual(["You spent 5 gems. We’ll return it if you don’t find a match!"]);
  const getEstimates = () => store.getState().quickMatch.matchingDurationEstimates;
  expect(getEstimates()).toEqual([30, 180]);
  expect(store.getState().persistedAcrossUpdates.quickMatchGameIds).toEqual([4]);

  const getNotices = () =>
    actions.flatMap(({ type, title, body }) =>
      type === "notification/displayLocalNotification" ? [[title, body]] : [],
    );
  await cancel();
  expect(getNotices()).toEqual([["Find a Teammate was canceled", "You got 5 gems back 💎"]]);
  expect([engine.getUserRoomState(), ...getPending()]).toEqual(["LOBBY", null, null]);
  expect(screenEventEmitter.emit).toHaveBeenLastCalledWith("IN_QUEUE", { action: "DISMISS" });

  // An empty list of estimates keeps the earlier ones. This search has no purchase either, so its
  // notice has no body.
  server.queueMatching = () => queued([]);
  await search(null);
  expect(getEstimates()).toEqual([30, 180]);
  await cancel();
  expect(getNotices().at(-1)).toEqual(["Find a Teammate was canceled", undefined]);
});

test.each([
  ["OVERLOADED", ["Something went wrong. Please try again."]],
  ["QUEUE_MATCHING_REJECTED_BECAUSE_IN_ROOM", []],
])("a search that fails with %s leaves nothing to be paid for later", async (code, alerts) => {
  // Both codes undo the search in the same way. They differ in the alert: being in a room already
  // is not reported as an error.
  const { asked, getAlerts } = startRooms({ queueMatching: () => refuse(code) });
  await search();
  expect([engine.getUserRoomState(), ...getPending()]).toEqual(["LOBBY", null, null]);
  expect(getAlerts()).toEqual(alerts);
  // The server may have put the user into the queue before the failure.
  expect(asked).toEqual(["queueMatching", "cancelMatching"]);
});

test("a room that was left while offline does not prevent a search", async () => {
  const { asked, server, leave } = startRooms({
    queueMatching: () => queued(),
    currentUserUpdateUserLeaveRoom: () => Promise.reject(new Error("the line broke")),
  });
  dispatch(connectRoom(1));
  await settle();
  await leave();
  server.currentUserUpdateUserLeaveRoom = () => ({});
  // Emptied in place, because `startRooms` goes on writing to this same array. What follows is
  // then the search alone: the failed leave is repeated before the queue is joined.
  asked.length = 0;
  await search();
  expect(asked).toEqual(["currentUserUpdateUserLeaveRoom", "queueMatching"]);
  expect(engine.isMatchingInProgress()).toBe(true);
});

test("a search waits for the answer to an earlier request for a room, which would otherwise end the search", async () => {
  // Replaced by the promise's `resolve` once the server is asked, so it must not be called before
  // that.
  let answer = (_: object) => {};
  const { asked, leave } = startRooms({
    createRoomAndInvite: () => new Promise((resolve) => (answer = resolve)),
    queueMatching: () => queued(),
  });
  dispatch(request("room/createRoomAndInvite", { userJourney: [], source: "CREATE_ROOM_HOME" }));
  await settle();
  await leave();
  await search();
  // The search has been requested, but nothing is sent while the earlier answer is outstanding.
  expect(asked).toEqual(["createRoomAndInvite"]);
  answer({ currentUserCreateRoomAndInvite: { query: makeRoomAnswer(1) } });
  await settle();
  // The late answer brings a room that the user no longer wants, so it is left first.
  expect(asked.slice(1)).toEqual(["currentUserUpdateUserLeaveRoom", "queueMatching"]);
  expect(engine.isMatchingInProgress()).toBe(true);
});

test.each([
  ["answers", () => queued()],
  ["refuses", () => refuse("OVERLOADED")],
])("a user may give up before the server %s, and search again at once", async (_, say) => {
  // Holds back the first search's answer; `say` then decides whether it is a success or a refusal.
  let speak = () => {};
  const { asked, server, getAlerts } = startRooms({
    queueMatching: () => new Promise<void>((resolve) => (speak = resolve)).then(say),
  });
  await search();
  giveUpSearch();
  expect([engine.getUserRoomState(), ...getPending()]).toEqual(["LOBBY", null, null]);
  // Answers the second search at once, while the first one's promise is still open.
  server.queueMatching = () => queued();
  await search("ALL_GAMES");
  speak();
  await settle();
  // A search that reached the server late is cancelled before the next one begins.
  expect(asked).toEqual(["queueMatching", "cancelMatching", "cancelMatching", "queueMatching"]);
  // The first search's late answer must not clear the second one's purchase. One alert, for 1 gem,
  // shows that the abandoned search never announced its 5.
  expect([engine.isMatchingInProgress(), getPending()[0]]).toEqual([true, "ALL_GAMES"]);
  expect(getAlerts()).toEqual(["You spent 1 gem. We’ll return it if you don’t find a match!"]);
});

test("there is no search without permission to use the microphone", async () => {
  const { asked } = startRooms({}, ({ appUser }) => {
    appUser.micPermissionStatus = "DENIED";
  });
  await search();
  // The empty `asked` shows that the server hears nothing at all, not even a cancel.
  expect([engine.getUserRoomState(), asked, ...getPending()]).toEqual(["LOBBY", [], null, null]);
});

test("a search that is cancelled during the microphone question does not start after the answer", async () => {
  let allow = (_?: unknown) => {};
  // The saga waits on the yielded promise, as if the question were still on the screen, until
  // `allow` is called.
  jest.mocked(micPermissionInterrupt).mockImplementationOnce(function* () {
    yield new Promise((resolve) => (allow = resolve)) as never;
  });
  const { asked, getAlerts } = startRooms();
  await search();
  await cancel();
  allow();
  await settle();
  expect([engine.getUserRoomState(), ...getPending(), getAlerts()]).toEqual(["LOBBY", null, null, []]);
  expect(asked).not.toContain("queueMatching");
});

test("a match that comes before the answer to the search is still charged when that answer gets lost", async () => {
  let lose = (_err: Error) => {};
  const { leave } = startRooms({ queueMatching: () => new Promise((_, reject) => (lose = reject)) });
  await search();
  // The match arrives while the request for the queue is still open, which proves that the server
  // did receive it.
  dispatch(connectRoom(9, { roomType: "MATCHING", addedByUserId: null }));
  await settle();
  lose(new Error("The line is dead"));
  await settle();
  // The lost answer counts as a failure, but it must not undo the room or drop the purchase, which
  // is still owed for the match.
  expect([engine.getRoomInfo().roomId, getPending()[0]]).toEqual([9, "SPECIFIC_GAMES"]);
  // The shared clean-up ends a search but not a room, so the test leaves it here.
  await leave();
});

test("a cancel that comes too late says so, and the search goes on to its room", async () => {
  const code = "CANCEL_MATCHING_REJECTED_BECAUSE_IN_ROOM";
  const { getAlerts, store } = startRooms({
    queueMatching: () => queued(),
    cancelMatching: () => refuse(code),
  });
  await search();
  await cancel();
  expect(getAlerts().at(-1)).toBe("Cannot cancel matching, teammate found!");
  // The refused cancel keeps the purchase, since the match will have to be paid for, and resets
  // the flag, so that the user is not stuck in cancelling.
  expect([engine.isMatchingInProgress(), getPending()[0]]).toEqual([true, "SPECIFIC_GAMES"]);
  expect(store.getState().quickMatch.cancellingInProgress).toBe(false);
});
