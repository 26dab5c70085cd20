/*
 * Plays through the search for a partner from the phones' side: who gets matched, when a search
 * ends, what a match costs and what it leaves behind. Each test starts with two new people whose
 * apps are open, and with the games that two can play. Searches go in as mutations, while matches
 * and endings come back later as pushes. A test therefore waits for a push where one is due, and
 * for a fixed time where none may come.
 */
import { setTimeout as wait } from "node:timers/promises";
import {
  ask,
  backend,
  changeProfile,
  openApp,
  signIn,
  waitForPush,
  type OpenPhone,
  type Phone,
} from "../testing/people";

const search = async (phone: Phone, ...gameIds: number[]) => {
  const answer = await ask(
    phone,
    `mutation { currentUserQueueLiveMatching(input: {pGameIds: [${gameIds.join()}]}) {
      result { oMatchingDurationEstimates } } }`,
  );
  // A refused call gives a plain string, on which the field is undefined, so the refusal itself is
  // returned and tests can compare it.
  return answer.currentUserQueueLiveMatching?.result.oMatchingDurationEstimates ?? answer;
};
const leave = (phone: Phone, roomId: number) =>
  ask(phone, `mutation { currentUserUpdateUserLeaveRoom(input: {pRoomId: ${roomId}}) { clientMutationId } }`);
const cancel = (phone: Phone) => ask(phone, "mutation { currentUserCancelMatching(input: {}) { boolean } }");
const pay = async (phone: Phone, roomId: number, gems = 5, type = "SPECIFIC_GAMES") => {
  const answer = await ask(
    phone,
    `mutation { currentUserPurchaseMatching(input: {pGemCost: ${gems}, pRoomId: ${roomId}, pType: "${type}"}) {
      query { currentUser { userPrivateReadonly { gems } } } } }`,
  );
  // The result is the balance after paying, or the refusal's text.
  return answer.currentUserPurchaseMatching?.query.currentUser.userPrivateReadonly.gems ?? answer;
};
/** The session changes with every start of the app. */
const beat = (phone: Phone, session: string) =>
  ask(
    phone,
    `mutation { currentUserPollServer(input: {pUserId: ${phone.userId}, pAppState: "active", pClientVersion: "1",
      pAppRoute: "X", pInnerRoute: "X", pClientOccurredAt: "2030-01-01T00:00:00Z", pNativeSessionId: "1",
      pJsSessionId: "${session}"}) { clientMutationId } }`,
  );
const earn = (phone: Phone) =>
  ask(
    phone,
    `mutation { currentUserClaimOnboardingReward(input: {pRewardType: "ONBOARDING_SAVED_NAME"}) {
      clientMutationId } }`,
  );

/**
 * Looks only at pushes that have already arrived, so a false result means something only after the
 * backend has had time to match.
 */
const isMatched = ({ pushes }: OpenPhone) =>
  pushes.some(({ pushActionName }) => pushActionName === "PUSH_CONNECT_ROOM_SOCKET");

let ada: OpenPhone;
let bo: OpenPhone;
let gameIds: number[];

beforeEach(async () => {
  [ada, bo] = [await openApp(await signIn()), await openApp(await signIn())];
  const { currentUserAllGames } = await ask(
    ada,
    "{ currentUserAllGames { nodes { id latestVersion { multiplayerMinPlayers multiplayerMaxPlayers } } } }",
  );
  // The same condition as isForTwo in the backend. A search drops other games, and is refused if
  // none remain.
  gameIds = currentUserAllGames.nodes
    .filter(
      ({ latestVersion: { multiplayerMinPlayers, multiplayerMaxPlayers } }: any) =>
        multiplayerMinPlayers <= 2 && multiplayerMaxPlayers >= 2,
    )
    .map(({ id }: { id: number }) => id);
});

it("brings two people together in a locked room with a game that both want, and takes the price once", async () => {
  const cleo = await openApp(await signIn());
  const [one, two, three] = gameIds as [number, number, number];
  // Nobody has been matched yet, so there are no waits to estimate from and only the end of the
  // search is returned.
  expect(await search(ada, one, two)).toEqual([180]);
  // Cleo's search is older than Bo's but shares no game with Ada's, so age alone must not decide.
  await search(cleo, three);
  // Game two is the only one in common, which makes the random pick predictable.
  await search(bo, two);
  const room = await waitForPush(ada, "PUSH_CONNECT_ROOM_SOCKET");
  expect(room).toMatchObject({
    roomType: "MATCHING",
    gameId: two,
    lockStatus: "LOCKED",
    maxRoommateCount: 2,
  });
  expect((await waitForPush(bo, "PUSH_CONNECT_ROOM_SOCKET")).roomId).toBe(room.roomId);
  expect(isMatched(cleo)).toBe(false);
  expect(await cancel(ada)).toBe("[halvo][CANCEL_MATCHING_REJECTED_BECAUSE_IN_ROOM]");
  expect(await search(ada, one)).toBe("[halvo][QUEUE_MATCHING_REJECTED_BECAUSE_IN_ROOM]");

  expect(await pay(ada, room.roomId)).toBe("[halvo][USER_PURCHASE_MATCHING_INSUFFICIENT_GEMS]");
  await earn(ada);
  // Ada could afford this, but the price has to match exactly.
  expect(await pay(ada, room.roomId, 1)).toBe("[halvo][USER_PURCHASE_MATCHING_WRONG_PRICE]");
  // The second payment finds the stay marked as paid and takes nothing: 25 - 5 = 20, and then
  // still 20.
  expect([await pay(ada, room.roomId), await pay(ada, room.roomId)]).toEqual([20, 20]);
  // With gems in her purse, Cleo can only be refused for not being in the room.
  await earn(cleo);
  expect(await pay(cleo, room.roomId)).toBe("[halvo][USER_PURCHASE_MATCHING_NOT_IN_MATCHING_ROOM]");
});

it("matches nobody who has cancelled, and tells people when their search has ended without a match", async () => {
  await search(ada, gameIds[0]!);
  await cancel(ada);
  await search(bo, gameIds[0]!);
  // The limit is read anew in each round of matching, so it also shortens the search that Bo has
  // already begun.
  await backend.control("settings", { body: { matchingEndsAfter: 2 } });
  await waitForPush(bo, "PUSH_LIVE_MATCHING_ENDED");
  expect([ada, bo].map(isMatched)).toEqual([false, false]);
});

it("ends the search of an app that was restarted", async () => {
  await beat(ada, "first");
  await search(ada, gameIds[0]!);
  // A repeated session is no restart. Only the changed one in the next call ends the search.
  await beat(ada, "first");
  await beat(ada, "second");
  await search(bo, gameIds[0]!);
  await wait(1500);
  expect(isMatched(bo)).toBe(false);
});

/** Opens the push service, which also reaches a phone whose app is closed. */
const openPushService = async (phone: Phone) => {
  // The phone's record and the socket must carry the same token, so it is stored before the socket
  // opens.
  const pushToken = "a-registration-token";
  await ask(
    phone,
    `mutation { updateDeviceUserInfoByUserIdAndDeviceId(input: {userId: ${phone.userId},
      deviceId: "${phone.deviceId}", patch: {pushToken: "${pushToken}"}}) { clientMutationId } }`,
  );
  const line = backend.socket("socket", `/push?token=${pushToken}`);
  await new Promise((resolve) => line.once("open", resolve));
  const pushes: string[] = [];
  line.on("message", (text) => pushes.push(String(text)));
  return { line, hasHeard: (name: string) => pushes.some((push) => push.includes(name)) };
};
/**
 * Kept from before any mocking, since the mock would otherwise call itself without end.
 */
const { now } = Date;
/**
 * Shifts Date.now alone. `new Date()` keeps the real time, so the start of a search and the check
 * of its full duration are not affected.
 */
const moveClock = (by: number) => jest.spyOn(Date, "now").mockImplementation(() => now() + by);

it("ends the search of an app that was closed, and does not start the app for a match", async () => {
  const { line, hasHeard } = await openPushService(ada);
  await search(ada, gameIds[0]!);
  ada.close();
  await search(bo, gameIds[0]!);
  await wait(1500);
  // Just over the 30 seconds of TIME_TO_RETURN. Both Ada's absence and the age of her search must
  // exceed it, because the smaller of the two counts.
  const clock = moveClock(31_000);
  // Any message will do. Without one the backend closes this socket as silent, too.
  line.send("");
  // The clock stays shifted until the push arrives, as the search ends only in a later round of
  // matching.
  while (!hasHeard("PUSH_LIVE_MATCHING_ENDED")) await wait(100);
  clock.mockRestore();
  line.terminate();
  expect([isMatched(bo), hasHeard("PUSH_CONNECT_ROOM_SOCKET")]).toEqual([false, false]);
});

it("keeps the search of an app whose socket is not open yet", async () => {
  const { line, hasHeard } = await openPushService(ada);
  // Ada's app closes while the clock is a minute behind, so once it is restored she seems to have
  // been away for 60 seconds. Her search is only about 1.5 seconds old when checked, and that
  // smaller number keeps it alive.
  const clock = moveClock(-60_000);
  ada.close();
  // Gives the backend time to notice the closed socket before the clock returns.
  await wait(200);
  clock.mockRestore();
  await search(ada, gameIds[0]!);
  await wait(1500);
  expect(hasHeard("PUSH_LIVE_MATCHING_ENDED")).toBe(false);
  await openApp(ada);
  await search(bo, gameIds[0]!);
  await waitForPush(bo, "PUSH_CONNECT_ROOM_SOCKET");
  line.terminate();
});

it("never brings together people of whom one has reported the other", async () => {
  await ask(
    ada,
    `mutation { currentUserReportUser(input: {pAboutUserId: ${bo.userId}, pType: "LIVE", pReportReason: "OTHER"}) {
      clientMutationId } }`,
  );
  const cleo = await openApp(await signIn());
  for (const phone of [ada, bo]) await search(phone, gameIds[0]!);
  await wait(1500);
  expect([ada, bo].map(isMatched)).toEqual([false, false]);
  // Cleo's match shows that the two searches were still running, and that only the report kept
  // them apart.
  await search(cleo, gameIds[0]!);
  await waitForPush(cleo, "PUSH_CONNECT_ROOM_SOCKET");
});

it("lets somebody search whose app was closed in the middle of a room", async () => {
  await beat(ada, "first");
  await ask(ada, `mutation { currentUserCreateRoomAndInvite(input: {pSource: "X"}) { clientMutationId } }`);
  await beat(ada, "first");
  expect(await search(ada, gameIds[0]!)).toBe("[halvo][QUEUE_MATCHING_REJECTED_BECAUSE_IN_ROOM]");
  // The new session makes the app's start later than the moment Ada joined, so her next search
  // first leaves the old room.
  await beat(ada, "second");
  expect(await search(ada, gameIds[0]!)).toEqual([180]);
});

it("lets nobody call back a stranger who has left", async () => {
  for (const phone of [ada, bo]) await search(phone, gameIds[0]!);
  const { roomId } = await waitForPush(bo, "PUSH_CONNECT_ROOM_SOCKET");
  await leave(bo, roomId);
  // Ada is still in the room and Bo was there, yet a match gives her no right to call him.
  expect(
    await ask(
      ada,
      `mutation { currentUserPokeRoommate(input: {pRoomId: ${roomId}, pAboutUserId: ${bo.userId}}) {
        clientMutationId } }`,
    ),
  ).toBe("[halvo][USER_POKE_ROOMMATE_NOT_INVITED]");
});

it("suggests people as friends after a room together, but not after a match", async () => {
  for (const phone of [ada, bo]) await changeProfile(phone, 'displayName: "Anna"');
  const suggest = async () => {
    const answer = await ask(bo, "{ currentUserFriendSuggestions { nodes { aboutUser { id } } } }");
    return answer.currentUserFriendSuggestions.nodes.map(({ aboutUser }: any) => aboutUser.id);
  };
  for (const phone of [ada, bo]) await search(phone, gameIds[0]!);
  const { roomId } = await waitForPush(bo, "PUSH_CONNECT_ROOM_SOCKET");
  for (const phone of [ada, bo]) await leave(phone, roomId);
  expect(await suggest()).toEqual([]);

  const { currentUserCreateRoomAndInvite: made } = await ask(
    ada,
    'mutation { currentUserCreateRoomAndInvite(input: {pSource: "X"}) { query { currentUserRoom { shareLink } } } }',
  );
  // The key is the last part of the link's path.
  const linkKey = made.query.currentUserRoom.shareLink.split("/").at(-1);
  await ask(bo, `mutation { currentUserJoinRoom(input: {pLinkKey: "${linkKey}"}) { clientMutationId } }`);
  // The same two people as before, so only the kind of room makes the difference.
  expect(await suggest()).toEqual([ada.userId]);
});

it("asks nobody for a rating after a room with a stranger, who may just have been reported", async () => {
  const dialogs: unknown[] = [];
  for (const stranger of [bo, await openApp(await signIn()), await openApp(await signIn())]) {
    for (const phone of [ada, stranger]) await search(phone, gameIds[0]!);
    const { roomId } = await waitForPush(stranger, "PUSH_CONNECT_ROOM_SOCKET");
    // Ada has to leave as well, or her search in the next round would be refused.
    for (const phone of [stranger, ada]) await leave(phone, roomId);
    const answer = await ask(ada, `{ currentUserShowDialogAfterRoom(pRoomId: ${roomId}) { oDialogType } }`);
    dialogs.push(answer.currentUserShowDialogAfterRoom.oDialogType);
  }
  expect(dialogs).toEqual([null, null, null]);
});
