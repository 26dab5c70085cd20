import { signInPhone, startTestBackend } from "../testing/client";

type Backend = Awaited<ReturnType<typeof startTestBackend>>;
type Phone = Awaited<ReturnType<typeof signInPhone>>;

let backend: Backend;
let ada: Phone;
let bo: Phone;

beforeEach(async () => {
  backend = await startTestBackend();
  ada = await signInPhone(backend);
  bo = await signInPhone(backend);
});
afterEach(() => backend.close());

const ask = async ({ token }: Phone, query: string) => {
  const { data, error } = await backend.graphql(token, query);
  return error ?? data;
};

const changeProfile = ({ userId }: Phone, patch: string) =>
  `mutation { updateUserProfileEditableByUserId(input: {userId: ${userId}, patch: {${patch}}}) {
    user { userProfileEditable { displayName } userPrivateReadonly { displayNameUpdatedAt gems } }
  } }`;

const befriend = async (one: Phone, other: Phone) => {
  const { currentUser } = await ask(other, "{ currentUser { userPrivateReadonly { userTag } } }");
  const tag: string = currentUser.userPrivateReadonly.userTag;
  return ask(
    one,
    `mutation { currentUserAddFriend(input: {pAboutUserTag: "${tag}"}) { userUserFriend { status } } }`,
  );
};

it("takes a new user's country and language from the phone, and never over their own choice", async () => {
  const home = async (deviceCountry: string, deviceLanguageCode: string) => {
    const facts = `deviceCountry: "${deviceCountry}", deviceLanguageCode: "${deviceLanguageCode}"`;
    await ask(
      ada,
      `mutation { updateDeviceByDeviceId(input: {deviceId: "${ada.deviceId}", patch: {${facts}}}) {
        clientMutationId } }`,
    );
    const { currentUser } = await ask(
      ada,
      "{ currentUser { userProfileEditable { countryId primaryLanguageId } } }",
    );
    return currentUser.userProfileEditable;
  };
  expect(await home("??", "??")).toEqual({ countryId: null, primaryLanguageId: null });
  const chosen = await home("US", "es");
  expect(chosen).toEqual({ countryId: expect.any(Number), primaryLanguageId: 17 });
  expect(await home("MX", "en")).toEqual(chosen);
});

it("leads a new user through onboarding to the first gems", async () => {
  const flags = `{ currentUser { displayNameUpdatedAt: userPrivateReadonly {
    useNewOnboarding displayNameUpdatedAt avatarUpdatedAt onboardingAvatarSet } } }`;
  expect((await ask(ada, flags)).currentUser.displayNameUpdatedAt).toEqual({
    useNewOnboarding: true,
    displayNameUpdatedAt: null,
    avatarUpdatedAt: null,
    onboardingAvatarSet: false,
  });
  expect(await ask(ada, changeProfile(ada, 'displayName: "x<script>"'))).toBe(
    "[halvo][USER_DISPLAY_NAME_INVALID]",
  );
  const { user } = (await ask(ada, changeProfile(ada, 'displayName: " Ada   Lo "')))
    .updateUserProfileEditableByUserId;
  expect(user.userProfileEditable.displayName).toBe("Ada Lo");
  expect(Date.parse(user.userPrivateReadonly.displayNameUpdatedAt)).not.toBeNaN();

  const claim = `mutation { currentUserClaimOnboardingReward(input: {pRewardType: "ONBOARDING_SAVED_NAME"}) {
    query { userRewards { nodes { type } } currentUser { userPrivateReadonly { gems } } } } }`;
  await ask(ada, claim);
  expect((await ask(ada, claim)).currentUserClaimOnboardingReward.query).toEqual({
    userRewards: { nodes: [{ type: "ONBOARDING_SAVED_NAME" }] },
    currentUser: { userPrivateReadonly: { gems: 25 } },
  });
  // The name that she has costs nothing.
  expect(await ask(ada, changeProfile(ada, 'displayName: "Ada Lo"'))).toBeInstanceOf(Object);
  expect(await ask(ada, changeProfile(ada, 'displayName: "Adele"'))).toContain("INSUFFICIENT_GEMS");
});

it("shows private things to their owner only", async () => {
  const forbidden = "[halvo][USER_NOT_ALLOWED] That belongs to somebody else";
  for (const query of [
    `{ userPrivateReadonlyByUserId(userId: ${bo.userId}) { userTag } }`,
    `{ userPrivateEditableByUserId(userId: ${bo.userId}) { friendBoost } }`,
    `{ deviceUserInfos(condition: {userId: ${bo.userId}}) { nodes { id } } }`,
    `{ userUserFriendByUserIdAndAboutUserId(userId: ${bo.userId}, aboutUserId: 101) { id } }`,
    changeProfile(bo, 'displayName: "Mallory"'),
  ])
    expect(await ask(ada, query)).toBe(forbidden);
  const seen = await ask(
    ada,
    `{ userById(id: ${bo.userId}) { id userPrivateReadonly { email } userRewards { nodes { id } } } }`,
  );
  expect(seen.userById).toEqual({ id: bo.userId, userPrivateReadonly: null, userRewards: { nodes: [] } });
});

it("makes friends by tag, by request and with the people who live here", async () => {
  const friends = async (phone: Phone) =>
    (await ask(phone, "{ currentUserFriends { nodes { aboutUserId status } } }")).currentUserFriends.nodes;
  const request = (
    aboutUserId: number,
    source = "REQUEST_GROUP",
  ) => `mutation { currentUserCreateFriendRequest(
    input: {pAboutUserId: ${aboutUserId}, pRequestSource: "${source}"}) {
      query { currentUserIsUserFriend(pAboutUserId: ${aboutUserId}) } } }`;

  // What no list of friends could show would break it for both.
  expect(await ask(ada, request(bo.userId, "REQUEST_NOWHERE"))).toBe("[halvo][INVALID_REQUEST]");
  await ask(ada, request(bo.userId));
  expect(await friends(bo)).toEqual([{ aboutUserId: ada.userId, status: "REQUEST_RECEIVER" }]);
  expect(await ask(ada, request(bo.userId))).toBe("[halvo][USER_CREATE_FRIEND_REQUEST_ALREADY_EXISTS]");
  expect((await ask(bo, request(ada.userId))).currentUserCreateFriendRequest.query).toEqual({
    currentUserIsUserFriend: true,
  });
  expect(await friends(ada)).toEqual([{ aboutUserId: bo.userId, status: "FRIEND" }]);

  // Whoever has said no can still say yes, and whoever asked need not answer.
  await ask(
    ada,
    `mutation { currentUserRemoveFriendship(input: {pAboutUserId: ${bo.userId}}) { clientMutationId } }`,
  );
  await ask(ada, request(bo.userId));
  await ask(
    bo,
    `mutation { currentUserRejectFriendRequest(input: {pAboutUserId: ${ada.userId}}) { clientMutationId } }`,
  );
  expect(await friends(bo)).toEqual([]);
  expect((await ask(bo, request(ada.userId))).currentUserCreateFriendRequest.query).toEqual({
    currentUserIsUserFriend: true,
  });

  expect((await ask(ada, request(101))).currentUserCreateFriendRequest.query.currentUserIsUserFriend).toBe(
    true,
  );
  expect(await befriend(ada, ada)).toBe("[halvo][USER_ADD_FRIEND_CANNOT_ADD_SELF]");
});

it("rewards whoever brings friends, and three of them in time once more", async () => {
  const gemsOf = async (phone: Phone) =>
    (await ask(phone, "{ currentUser { userPrivateReadonly { gems shareLink } } }")).currentUser
      .userPrivateReadonly;
  await befriend(ada, bo);
  const start = `mutation { currentUserStartInvite3FriendsChallenge(input: {}) { query { currentUser {
    userPrivateReadonly { startedAt: invite3FriendsChallengeStartedAt } } } } }`;
  // Starting it again wins no time.
  const started = await ask(ada, start);
  expect(await ask(ada, start)).toEqual(started);

  const key = (await gemsOf(ada)).shareLink.split("/").at(-1);
  const add = `mutation { currentUserAddFriend(input: {pLinkKey: "${key}"}) { userUserFriend { status } } }`;
  for (const gems of [500, 1000, 4500, 5000]) {
    const newcomer = await signInPhone(backend);
    await ask(newcomer, add);
    await ask(newcomer, add);
    expect((await gemsOf(ada)).gems).toBe(gems);
  }
  const challenge = `{ userRewards { nodes { type } }
    currentUser { userPrivateReadonly { invite3FriendsChallengeUserCount } } }`;
  expect(await ask(ada, challenge)).toEqual({
    userRewards: { nodes: [{ type: "INVITED_THREE_FRIENDS" }] },
    currentUser: { userPrivateReadonly: { invite3FriendsChallengeUserCount: 4 } },
  });
});

const createGroup = async (phone: Phone): Promise<{ id: number; tag: string }> => {
  const create = `mutation { currentUserCreateGroup(input: {pEmoji: "🐰", pName: "Game Night #1!"}) {
    group { id tag } } }`;
  return (await ask(phone, create)).currentUserCreateGroup.group;
};

const joinGroup = (phone: Phone, tag: string) =>
  ask(phone, `mutation { currentUserJoinGroup(input: {pTag: "${tag}"}) { group { id } } }`);

it("keeps a group to its members and its changes to the admin", async () => {
  const { id, tag } = await createGroup(ada);
  const look = `{ groupById(id: ${id}) { name groupMsgs(first: 1) { nodes { type } } } }`;
  expect(await ask(bo, look)).toEqual({ groupById: null });

  await joinGroup(bo, tag);
  expect((await ask(bo, look)).groupById).toEqual({
    name: "Game Night #1!",
    groupMsgs: { nodes: [{ type: "SYSTEM_JOINED_GROUP" }] },
  });
  const rename = (name: string) =>
    `mutation { currentUserUpdateGroupInfo(input: {pGroupId: ${id}, pName: "${name}"}) { groupMsg { type systemInfo } } }`;
  expect(await ask(bo, rename("Mine"))).toBe("[halvo][USER_UPDATE_GROUP_INFO_NOT_ADMIN]");
  expect(await ask(ada, rename("game-night"))).toBe("[halvo][GROUP_NAME_INVALID]");
  expect((await ask(ada, rename("Café"))).currentUserUpdateGroupInfo.groupMsg).toEqual({
    type: "SYSTEM_CHANGED_NAME",
    systemInfo: { new: "Café" },
  });

  await ask(
    ada,
    `mutation { currentUserLeaveGroup(input: {pGroupId: ${id}, pLeaveReason: "GONE_LEFT"}) { clientMutationId } }`,
  );
  expect((await ask(bo, rename("Mine"))).currentUserUpdateGroupInfo.groupMsg.type).toBe(
    "SYSTEM_CHANGED_NAME",
  );
});

it("gives outsiders nothing that would let them into a group", async () => {
  const { id } = await createGroup(ada);
  await ask(
    bo,
    `mutation { currentUserCreateFriendRequest(input: {pAboutUserId: ${ada.userId},
      pRequestSource: "REQUEST_GROUP", pRequestGroupId: ${id}}) { clientMutationId } }`,
  );
  const requests = `{ userUserFriends(condition: {aboutUserId: ${ada.userId}}) {
    nodes { status requestGroup { tag shareLink } } } }`;
  expect((await ask(bo, requests)).userUserFriends.nodes).toEqual([
    { status: "REQUEST_INITIATOR", requestGroup: null },
  ]);

  await befriend(ada, bo);
  await ask(
    ada,
    `mutation { currentUserCreateRoomAndInvite(input: {pSource: "X", pInviteGroupIds: [${id}]}) {
      clientMutationId } }`,
  );
  const invited = `{ currentUserJoinableRoom(pFriendId: ${ada.userId}) {
    room { groups { nodes { name tag shareLink } } } } }`;
  expect((await ask(bo, invited)).currentUserJoinableRoom.room.groups.nodes).toEqual([
    { name: "Game Night #1!", tag: "", shareLink: null },
  ]);
});

it("makes no room when it refuses one of the invited", async () => {
  const { id } = await createGroup(ada);
  const create = `mutation { currentUserCreateRoomAndInvite(input: {pSource: "X", pInviteGroupIds: [${id}]}) {
    clientMutationId } }`;
  expect(await ask(bo, create)).toBe("[halvo][USER_NOT_IN_GROUP]");
  expect(await ask(bo, "{ currentUserRoom { id } }")).toEqual({ currentUserRoom: null });
});

it("keeps people apart for good once one has reported the other", async () => {
  await befriend(ada, bo);
  const report = `mutation { currentUserReportUser(input: {pAboutUserId: ${bo.userId}, pType: "FRIEND",
    pReportReason: "INSULT"}) { userUserFeedback { id } query { currentUserFriends { nodes { id } } } } }`;
  expect((await ask(ada, report)).currentUserReportUser.query.currentUserFriends.nodes).toEqual([]);
  expect(await ask(ada, report)).toBe("[halvo][USER_REPORT_USER_DUPLICATE_REPORT]");
  expect(await befriend(bo, ada)).toBe("[halvo][USER_ADD_FRIEND_NOT_FOUND]");
  const remove = `mutation { currentUserRemoveFriendship(input: {pAboutUserId: ${ada.userId}}) {
    query { currentUserFriends { nodes { id } } } } }`;
  expect((await ask(bo, remove)).currentUserRemoveFriendship.query.currentUserFriends.nodes).toEqual([]);
});

it("leaves groups and rooms in order when somebody deletes their account", async () => {
  await befriend(ada, bo);
  const { id, tag } = await createGroup(ada);
  await joinGroup(bo, tag);
  await ask(
    bo,
    `mutation { currentUserCreateRoomAndInvite(input: {pSource: "X", pInviteUserIds: [${ada.userId}]}) {
      clientMutationId } }`,
  );
  await ask(ada, "mutation { currentUserDeviceSignOutAndDeleteAccount(input: {}) { clientMutationId } }");
  const left = `{ currentUserRoommates { nodes { status } } currentUserFriends { nodes { id } }
    groupUserByGroupIdAndUserId(groupId: ${id}, userId: ${bo.userId}) { status } }`;
  expect(await ask(bo, left)).toEqual({
    currentUserRoommates: { nodes: [{ status: "GONE_LEFT" }] },
    currentUserFriends: { nodes: [] },
    groupUserByGroupIdAndUserId: { status: "ADMIN" },
  });
});

it("shows nobody online whose account is gone", async () => {
  await befriend(ada, bo);
  const socket = backend.socket("socket", `/?token=${bo.token}`);
  await new Promise((resolve) => socket.once("open", resolve));
  const heard = new Promise((resolve) =>
    socket.on("message", (text) => {
      const actions = JSON.parse(JSON.parse(String(text)).plio ?? "[]");
      const news = actions.find(({ payload }: any) => payload.friendshipStatus === "REMOVED");
      if (news) resolve(news.payload);
    }),
  );
  await ask(ada, "mutation { currentUserDeviceSignOutAndDeleteAccount(input: {}) { clientMutationId } }");
  expect(await heard).toMatchObject({ userId: ada.userId, userStatus: "INACTIVE" });
  socket.terminate();
});

const ENTER = `query { currentUserRoom { id maxRoommateCount lockStatus callKeepId callKeepUuid shareLink
    enteringRoomInfo { gameId } }
  currentUserRoomSocketUrl currentUserRoomIceServers
  currentUserRoommates { nodes { userId status userProfileEditable { displayName } } } }`;

it("makes a room, lets a friend in and ends it with the last one", async () => {
  await befriend(ada, bo);
  const create = `mutation { currentUserCreateRoomAndInvite(input: {pSource: "X", pInitialGameId: 1,
    pInviteUserIds: [${bo.userId}]}) ${ENTER.replace("query", "{ query")} } }`;
  const entered = (await ask(ada, create)).currentUserCreateRoomAndInvite.query;
  const { id, shareLink } = entered.currentUserRoom;
  expect(entered.currentUserRoom).toMatchObject({
    lockStatus: "UNLOCKED_FRIENDS_GROUPMATES",
    enteringRoomInfo: { gameId: 1 },
  });
  // Nobody waits for a roommate whose phone does not ring.
  expect(entered.currentUserRoommates.nodes).toEqual([]);
  expect(entered.currentUserRoomSocketUrl).toMatch(/^ws:\/\/rooms\.phones\.localhost:\d+\/\?token=.+\..+\./);

  const joinable = (by: string) => `{ currentUserJoinableRoom(${by}) { room { id } err } }`;
  const key = shareLink.split("/").at(-1);
  for (const by of [`pFriendId: ${ada.userId}`, `pRoomId: ${id}`, `pLinkKey: "${key}"`])
    expect((await ask(bo, joinable(by))).currentUserJoinableRoom).toEqual({ room: { id }, err: null });

  const join = `mutation { currentUserJoinRoom(input: {pRoomId: ${id}}) { query { currentUserRoom { id } } } }`;
  expect((await ask(bo, join)).currentUserJoinRoom.query.currentUserRoom).toEqual({ id });
  const leave = `mutation { currentUserUpdateUserLeaveRoom(input: {pRoomId: ${id}}) { clientMutationId } }`;
  for (const phone of [ada, bo]) await ask(phone, leave);
  expect((await ask(bo, joinable(`pRoomId: ${id}`))).currentUserJoinableRoom.err).toBe(
    "[halvo][USER_JOINABLE_ROOM_ROOM_ENDED]",
  );
  expect(await ask(bo, join)).toBe("[halvo][USER_JOIN_ROOM_ROOM_ENDED]");
});

it("rings a friend who is there, and nobody else", async () => {
  const ringBo = `mutation { currentUserCreateRoomAndRing(input: {pAboutUserId: ${bo.userId}, pSource: "X"}) {
    query { currentUserRoom { id } } } }`;
  expect(await ask(ada, ringBo)).toContain("[USER_NOT_FRIEND]");
  await befriend(ada, bo);
  expect(await ask(ada, ringBo)).toBe("[halvo][USER_CREATE_ROOM_RECEIVER_OFFLINE]");

  const socket = backend.socket("socket", `/?token=${bo.token}`);
  const ringing = new Promise<any>((resolve) =>
    socket.on("message", (text) => {
      const { plio = "[]" } = JSON.parse(String(text));
      const isRing = (action: any) => action.pushActionName === "PUSH_CONNECT_ROOM_SOCKET";
      const ring = JSON.parse(plio).find(isRing);
      if (ring) resolve(ring);
    }),
  );
  await new Promise((resolve) => socket.once("open", resolve));
  const { id } = (await ask(ada, ringBo)).currentUserCreateRoomAndRing.query.currentUserRoom;
  const { payload } = await ringing;
  socket.terminate();
  expect(payload).toMatchObject({ roomId: id, addedByUserId: ada.userId, roomType: "FRIEND" });
  expect(payload.roommates).toEqual([{ userId: ada.userId, displayName: null, avatar: [] }]);
});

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

it("speaks of gems when nobody is busy, and then of all at once", async () => {
  const heard: string[] = [];
  const socket = backend.socket("socket", `/?token=${ada.token}`);
  socket.on("message", (text) => {
    const actions = JSON.parse(JSON.parse(String(text)).plio ?? "[]");
    for (const { pushActionName, payload } of actions)
      if (pushActionName === "PUSH_CREATE_ALERT") heard.push(payload.body);
      else if (pushActionName === "PUSH_QUEST_STATUS_UPDATE")
        heard.push(...payload.updatedQuests.map(({ quest }: any) => quest.titleTranslated));
  });
  await new Promise((resolve) => socket.once("open", resolve));
  const look = () => ask(ada, "{ currentUserQuests { nodes { id } } }");

  await befriend(ada, bo);
  await look();
  const createRoom = `mutation { currentUserCreateRoomAndInvite(input: {pSource: "X"}) {
    query { currentUserRoom { id } } } }`;
  const { id } = (await ask(ada, createRoom)).currentUserCreateRoomAndInvite.query.currentUserRoom;
  await ask(ada, changeProfile(ada, 'aboutMe: "Hi"'));
  await look();
  const quests = ["Make a friend", "Say hello to the world"];
  expect(heard.filter((text) => !text.startsWith("Added"))).toEqual(quests);

  const beatOn = (route: string) =>
    ask(
      ada,
      `mutation { currentUserPollServer(input: {pUserId: ${ada.userId}, pAppState: "active",
        pClientVersion: "4.55.1", pAppRoute: "CORE", pInnerRoute: "${route}", pNativeSessionId: "n",
        pJsSessionId: "j", pClientOccurredAt: "2030-01-01T00:00:00Z"}) { clientMutationId } }`,
    );
  await beatOn("MESSAGES");
  await ask(ada, `mutation { currentUserUpdateUserLeaveRoom(input: {pRoomId: ${id}}) { clientMutationId } }`);
  await look();
  expect(heard.some((text) => text.includes("gems"))).toBe(false);
  await beatOn("CORE");
  await look();
  await look();
  await ask(ada, "{ currentUser { id } }");
  socket.terminate();
  expect(heard.slice(-3)).toEqual(["75 gems are waiting for you 💎", ...quests]);
});

it("leads everywhere with its quests, and gives what is still to be had", async () => {
  const { nodes } = (
    await ask(ada, "{ currentUserQuests { nodes { id status expiredAt quest { cta { type gameId } } } } }")
  ).currentUserQuests;
  const kinds = nodes.map(({ quest }: any) => quest.cta.type);
  expect(new Set(kinds).size).toBe(10);
  const timed = nodes.find(({ expiredAt }: any) => expiredAt);
  expect(Date.parse(timed.expiredAt)).toBeGreaterThan(Date.now());
  expect(timed.quest.cta.gameId).toEqual(expect.any(Number));

  await befriend(ada, bo);
  await ask(ada, changeProfile(ada, 'aboutMe: "Hi"'));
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

it("dresses people in what is free or paid for", async () => {
  const { currentUserOnboardingAvatars, avatarItems } = await ask(
    ada,
    "{ currentUserOnboardingAvatars { nodes { avatar } } avatarItems { nodes { id gemCost } } }",
  );
  const wear = (avatar: number[]) => ask(ada, changeProfile(ada, `avatar: [${avatar.join()}]`));
  for (const { avatar } of currentUserOnboardingAvatars.nodes)
    expect(await wear(avatar)).toHaveProperty("updateUserProfileEditableByUserId");
  const { id } = avatarItems.nodes.find(({ gemCost }: { gemCost: number }) => gemCost > 0);
  expect(await wear([id])).toBe("[halvo][USER_SAVING_UNPURCHASED_AVATAR_ITEM]");
  const buy = `mutation { currentUserPurchaseItem(input: {pAvatarItemId: ${id}}) { clientMutationId } }`;
  expect(await ask(ada, buy)).toBe("[halvo][USER_PURCHASE_ITEM_INSUFFICIENT_GEMS]");
});
