/*
 * Tests that quests are noticed, offered and paid out correctly, both in the answers to calls and
 * in the pushes to an open app. Each test starts with two new users and fulfils quests by real
 * actions, such as making friends or writing a line about oneself. Gems are offered only after a
 * heartbeat has shown that the user has reached the tabs, so tests of the offer send one first.
 * The backend looks for finished quests once a second, which is why those tests wait for a push
 * instead of looking at once.
 */
import {
  ask,
  backend,
  befriend,
  changeProfile,
  openApp,
  signIn,
  waitForPush,
  type Phone,
} from "../testing/people";

let ada: Phone;
let bo: Phone;

beforeEach(async () => {
  [ada, bo] = [await signIn(), await signIn()];
});

/** Phones send none before their user has reached the tabs. */
const sendHeartbeat = () =>
  ask(
    ada,
    `mutation { currentUserPollServer(input: {pUserId: ${ada.userId}, pAppState: "active",
      pClientVersion: "1.0.0", pAppRoute: "CORE", pInnerRoute: "CORE", pNativeSessionId: "n",
      pJsSessionId: "j", pClientOccurredAt: "2030-01-01T00:00:00Z"}) { clientMutationId } }`,
  );

it("rewards a quest once, when it is done", async () => {
  const look =
    "{ currentUserQuests { nodes { id status quest { gemRewardAmount imagePath backgroundImagePath } } } }";
  // Takes the first quest of the list, which is the one for making a friend.
  const [quest] = (await ask(ada, look)).currentUserQuests.nodes;
  expect(quest.status).toBe("ACTIVE");
  // The claim names the id of the user's own entry, not that of the quest in the common list.
  const claim = `mutation { currentUserClaimQuestReward(input: {pQuestUserIds: [${quest.id}]}) {
    query { currentUser { userPrivateReadonly { gems } } } } }`;
  expect(await ask(ada, claim)).toBe("[halvo][USER_CLAIM_REWARD_QUEST_NOT_READY]");
  await befriend(ada, bo);
  // Claimed right after the friendship began, without waiting for a push. The claim must therefore
  // see by itself that the quest is done.
  expect((await ask(ada, claim)).currentUserClaimQuestReward.query.currentUser.userPrivateReadonly.gems).toBe(
    quest.quest.gemRewardAmount,
  );
  expect(await ask(ada, claim)).toBe("[halvo][USER_CLAIM_REWARD_QUEST_ALREADY_CLAIMED]");
  // Both paths must lead to pictures that the backend really serves.
  for (const path of [quest.quest.imagePath, quest.quest.backgroundImagePath])
    expect((await backend.call("assets", `/${path}`)).status).toBe(200);
});

it("offers the gems of a room after it, all together, in the push that reports the quests", async () => {
  await sendHeartbeat();
  const phone = await openApp(ada);
  // The user stays alone in this room. While it lasts, finished quests are reported but no gems
  // are offered.
  const createRoom = `mutation { currentUserCreateRoomAndInvite(input: {pSource: "X"}) {
    query { currentUserRoom { id } } } }`;
  const { id } = (await ask(ada, createRoom)).currentUserCreateRoomAndInvite.query.currentUserRoom;
  await befriend(ada, bo);
  await changeProfile(ada, 'aboutMe: "Hi"');
  // Waits until the second quest has been reported. Without this, the check below for missing
  // offers could pass merely because it came too early.
  await waitForPush(phone, "PUSH_QUEST_STATUS_UPDATE", ({ updatedQuests }) =>
    updatedQuests.some(({ quest }: any) => quest.titleTranslated === "Say hello to the world"),
  );
  const isReady = expect.objectContaining({ status: "READY_TO_CLAIM" });
  // 50 gems for the friend and 25 for the line about oneself make 75, in one offer instead of two.
  const isOffer = ({ payload }: { payload: any }) => payload.body === "75 gems are waiting for you 💎";
  // A push without a body is no problem: the pattern then tests the word "undefined", which does
  // not match.
  expect(phone.pushes.some(({ payload }) => /gems/.test(payload.body))).toBe(false);

  await ask(ada, `mutation { currentUserUpdateUserLeaveRoom(input: {pRoomId: ${id}}) { clientMutationId } }`);
  await waitForPush(phone, "PUSH_CREATE_ALERT", (payload) => isOffer({ payload }));
  // From the offer on, the list must hold these three and nothing else. The last push carries both
  // quests, although each was already reported during the stay.
  expect(phone.pushes.slice(phone.pushes.findIndex(isOffer))).toEqual([
    expect.objectContaining({ pushActionName: "PUSH_CREATE_ALERT" }),
    expect.objectContaining({ pushActionName: "PUSH_CREATE_LOCAL_NOTIFICATION" }),
    { pushActionName: "PUSH_QUEST_STATUS_UPDATE", payload: { updatedQuests: [isReady, isReady] } },
  ]);
});

it("offers gems to a new user only once the tabs have taken the place of the first steps", async () => {
  // Replaces the user from `beforeEach`, and the heartbeat below then speaks for this one. Having
  // an email fulfils a quest from the start, so there is something to offer at once.
  ada = await signIn({ email: "ada@example.com" });
  const phone = await openApp(ada);
  await waitForPush(phone, "PUSH_QUEST_STATUS_UPDATE");
  // The finished quest was reported, but no alert came with it, because no heartbeat has arrived
  // yet.
  expect(phone.pushes).toHaveLength(1);
  await sendHeartbeat();
  const { title } = await waitForPush(phone, "PUSH_CREATE_ALERT");
  expect(title).toBe("Your account is safe!");
});

it("tells an open app of a quest that begins anew", async () => {
  const phone = await openApp(ada);
  const look = () => ask(ada, "{ currentUserQuests { nodes { id expiredAt } } }");
  // Only a quest that runs out has this time, and there is one such quest.
  const isTimed = ({ expiredAt }: { expiredAt: string | null }) => expiredAt !== null;
  const { id, expiredAt } = (await look()).currentUserQuests.nodes.find(isTimed);
  // Sets the clock to the very moment at which the quest runs out, so that the next look starts it
  // anew without a wait of 24 hours.
  const clock = jest.spyOn(Date, "now").mockReturnValue(Date.parse(expiredAt));
  await look();
  // The real clock returns before the push is awaited, so only that one look happens in the
  // future.
  clock.mockRestore();
  const { updatedQuests } = await waitForPush(phone, "PUSH_QUEST_STATUS_UPDATE");
  expect(updatedQuests).toEqual([expect.objectContaining({ status: "ACTIVE", id: expect.any(Number) })]);
  // The new round gets an entry of its own, so a claim for the old id cannot be mistaken for one
  // for the new round.
  expect(updatedQuests[0].id).not.toBe(id);
});

it("has one quest for each place of the app, and gives only the gems that were not claimed before", async () => {
  const { nodes } = (
    await ask(ada, "{ currentUserQuests { nodes { id status expiredAt quest { cta { type gameId } } } } }")
  ).currentUserQuests;
  const kinds = nodes.map(({ quest }: any) => quest.cta.type);
  // Ten different kinds for ten quests. The helper `idOf` below depends on this, since it finds a
  // quest by its kind alone.
  expect(new Set(kinds).size).toBe(10);
  const timed = nodes.find(({ expiredAt }: any) => expiredAt);
  expect(Date.parse(timed.expiredAt)).toBeGreaterThan(Date.now());
  expect(timed.quest.cta.gameId).toEqual(expect.any(Number));

  await befriend(ada, bo);
  await changeProfile(ada, 'aboutMe: "Hi"');
  const idOf = (type: string) => nodes.find(({ quest }: any) => quest.cta.type === type).id;
  const claim = (...types: string[]) =>
    ask(
      ada,
      `mutation { currentUserClaimQuestReward(input: {pQuestUserIds: [${types.map(idOf).join()}]}) {
        query { currentUser { userPrivateReadonly { gems } } } } }`,
    );
  await claim("OPEN_ADD_FRIEND");
  // The friend quest has been paid before, so only the 25 gems of the other are added to the 50:
  // 75 and not 125. A claim for nothing but paid quests is refused, as the first test shows, but a
  // mixed one goes through.
  const both = await claim("OPEN_ADD_FRIEND", "OPEN_PRIVATE_PROFILE");
  expect(both.currentUserClaimQuestReward.query.currentUser.userPrivateReadonly.gems).toBe(75);
});
