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

const beatOn = (route: string) =>
  ask(
    ada,
    `mutation { currentUserPollServer(input: {pUserId: ${ada.userId}, pAppState: "active",
      pClientVersion: "1.0.0", pAppRoute: "CORE", pInnerRoute: "${route}", pNativeSessionId: "n",
      pJsSessionId: "j", pClientOccurredAt: "2030-01-01T00:00:00Z"}) { clientMutationId } }`,
  );

it("rewards a quest once, when it is done", async () => {
  const look =
    "{ currentUserQuests { nodes { id status quest { gemRewardAmount imagePath backgroundImagePath } } } }";
  const [quest] = (await ask(ada, look)).currentUserQuests.nodes;
  expect(quest.status).toBe("ACTIVE");
  const claim = `mutation { currentUserClaimQuestReward(input: {pQuestUserIds: [${quest.id}]}) {
    query { currentUser { userPrivateReadonly { gems } } } } }`;
  expect(await ask(ada, claim)).toBe("[halvo][USER_CLAIM_REWARD_QUEST_NOT_READY]");
  await befriend(ada, bo);
  expect((await ask(ada, claim)).currentUserClaimQuestReward.query.currentUser.userPrivateReadonly.gems).toBe(
    quest.quest.gemRewardAmount,
  );
  expect(await ask(ada, claim)).toBe("[halvo][USER_CLAIM_REWARD_QUEST_ALREADY_CLAIMED]");
  for (const path of [quest.quest.imagePath, quest.quest.backgroundImagePath])
    expect((await backend.call("assets", `/${path}`)).status).toBe(200);
});

it("announces all waiting gems together, once the user is not busy", async () => {
  const { pushes } = await openApp(ada);
  const hear = () =>
    pushes.flatMap(({ pushActionName, payload }): string[] => {
      if (pushActionName === "PUSH_CREATE_ALERT") return [payload.body];
      if (pushActionName !== "PUSH_QUEST_STATUS_UPDATE") return [];
      return payload.updatedQuests.map(({ quest }: any) => quest.titleTranslated);
    });
  const look = () => ask(ada, "{ currentUserQuests { nodes { id } } }");

  await befriend(ada, bo);
  await look();
  const createRoom = `mutation { currentUserCreateRoomAndInvite(input: {pSource: "X"}) {
    query { currentUserRoom { id } } } }`;
  const { id } = (await ask(ada, createRoom)).currentUserCreateRoomAndInvite.query.currentUserRoom;
  await changeProfile(ada, 'aboutMe: "Hi"');
  await look();
  const quests = ["Make a friend", "Say hello to the world"];
  expect(hear().filter((text) => !text.startsWith("Added"))).toEqual(quests);

  await beatOn("MESSAGES");
  await ask(ada, `mutation { currentUserUpdateUserLeaveRoom(input: {pRoomId: ${id}}) { clientMutationId } }`);
  await look();
  expect(hear().some((text) => text.includes("gems"))).toBe(false);
  await beatOn("CORE");
  await look();
  await look();
  await ask(ada, "{ currentUser { id } }");
  expect(hear().slice(-3)).toEqual([...quests, "75 gems are waiting for you 💎"]);
  // With quests in it, the alert would stay until it is pressed.
  expect(pushes.at(-1)).toEqual({
    pushActionName: "PUSH_QUEST_STATUS_UPDATE",
    payload: { updatedQuests: [] },
  });
});

it("announces gems to a new user only once the tabs have taken the place of the first steps", async () => {
  ada = await signIn({ email: "ada@example.com" });
  const phone = await openApp(ada);
  const look = () => ask(ada, "{ currentUserQuests { nodes { id } } }");
  const isAlert = ({ pushActionName }: { pushActionName: string }) => pushActionName === "PUSH_CREATE_ALERT";
  await look();
  await look();
  expect(phone.pushes.some(isAlert)).toBe(false);
  await beatOn("CORE");
  await look();
  const { title } = await waitForPush(phone, "PUSH_CREATE_ALERT");
  expect(title).toBe("Your account is safe!");
});

it("tells an open app of a quest that begins anew", async () => {
  const phone = await openApp(ada);
  const look = () => ask(ada, "{ currentUserQuests { nodes { id expiredAt } } }");
  const isTimed = ({ expiredAt }: { expiredAt: string | null }) => expiredAt !== null;
  const { id, expiredAt } = (await look()).currentUserQuests.nodes.find(isTimed);
  const clock = jest.spyOn(Date, "now").mockReturnValue(Date.parse(expiredAt));
  await look();
  clock.mockRestore();
  const { updatedQuests } = await waitForPush(phone, "PUSH_QUEST_STATUS_UPDATE");
  expect(updatedQuests).toEqual([expect.objectContaining({ status: "ACTIVE", id: expect.any(Number) })]);
  expect(updatedQuests[0].id).not.toBe(id);
});

it("has one quest for each place of the app, and gives only the gems that were not claimed before", async () => {
  const { nodes } = (
    await ask(ada, "{ currentUserQuests { nodes { id status expiredAt quest { cta { type gameId } } } } }")
  ).currentUserQuests;
  const kinds = nodes.map(({ quest }: any) => quest.cta.type);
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
  const both = await claim("OPEN_ADD_FRIEND", "OPEN_PRIVATE_PROFILE");
  expect(both.currentUserClaimQuestReward.query.currentUser.userPrivateReadonly.gems).toBe(75);
});
