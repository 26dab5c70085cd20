/*
 * Plays out how two people become friends, part and come back to each other, by sending the server
 * the queries and mutations that their phones would send. A refusal comes back from ask as a plain
 * string such as "[halvo][INVALID_REQUEST]", so the tests compare an answer with either an object
 * or an error code. A friendship has one row for each side, which is why many checks read the
 * status once as Ada and once as Bo. Tests about notifications open an app before the step in
 * question and then look at the pushes it has collected.
 */
import { ask, befriend, changeProfile, openApp, signIn, waitForPush, type Phone } from "../testing/people";

let ada: Phone;
let bo: Phone;

// Both accounts are new for each test, so none of them can lean on a friendship that another test
// has left behind.
beforeEach(async () => {
  [ada, bo] = [await signIn(), await signIn()];
});

it("makes friends by tag, by request and with the people who live here", async () => {
  const friends = async (phone: Phone) =>
    (await ask(phone, "{ currentUserFriends { nodes { aboutUserId status } } }")).currentUserFriends.nodes;
  // The mutation asks in the same breath whether the two are friends now, which tells a request
  // that was accepted at once from one that still waits.
  const request = (aboutUserId: number, source = "REQUEST_GROUP") => `mutation {
    currentUserCreateFriendRequest(input: {pAboutUserId: ${aboutUserId}, pRequestSource: "${source}"}) {
      query { currentUserIsUserFriend(pAboutUserId: ${aboutUserId}) } } }`;

  // An unknown type would break the lists of friends of both.
  expect(await ask(ada, request(bo.userId, "REQUEST_NOWHERE"))).toBe("[halvo][INVALID_REQUEST]");
  await ask(ada, request(bo.userId));
  // Only Bo has something to answer. Ada's own row is REQUEST_INITIATOR, a status that the list of
  // friends leaves out.
  expect(await friends(bo)).toEqual([{ aboutUserId: ada.userId, status: "REQUEST_RECEIVER" }]);
  expect(await ask(ada, request(bo.userId))).toBe("[halvo][USER_CREATE_FRIEND_REQUEST_ALREADY_EXISTS]");
  // Bo does not accept but asks in turn. Ada's row is still REQUEST_INITIATOR, so the server takes
  // his request as a yes.
  expect((await ask(bo, request(ada.userId))).currentUserCreateFriendRequest.query).toEqual({
    currentUserIsUserFriend: true,
  });
  expect(await friends(ada)).toEqual([{ aboutUserId: bo.userId, status: "FRIEND" }]);

  // Somebody who has refused a request can ask for themselves, and both are friends at once.
  await ask(
    bo,
    `mutation { currentUserRemoveFriendship(input: {pAboutUserId: ${ada.userId}}) { clientMutationId } }`,
  );
  // Bo's row is REMOVED by now, and that is no open wish for friendship, so this makes a new
  // request and not a friendship.
  await ask(ada, request(bo.userId));
  await ask(
    bo,
    `mutation { currentUserRejectFriendRequest(input: {pAboutUserId: ${ada.userId}}) { clientMutationId } }`,
  );
  expect(await friends(bo)).toEqual([]);
  // Ada's row stayed at REQUEST_INITIATOR when Bo refused, and that is why his own request finds
  // hers still open.
  expect((await ask(bo, request(ada.userId))).currentUserCreateFriendRequest.query).toEqual({
    currentUserIsUserFriend: true,
  });

  // User 101 has not asked Ada for anything, so the immediate yes depends on this user being a
  // resident.
  expect((await ask(ada, request(101))).currentUserCreateFriendRequest.query.currentUserIsUserFriend).toBe(
    true,
  );
  expect(await befriend(ada, ada)).toBe("[halvo][USER_ADD_FRIEND_CANNOT_ADD_SELF]");
});

/**
 * The text in more lands inside the braces of the input, right after the user id, so it has to
 * begin with a comma.
 */
const call = (phone: Phone, name: string, about: Phone, more = "") =>
  ask(phone, `mutation { ${name}(input: {pAboutUserId: ${about.userId}${more}}) { clientMutationId } }`);
const requestFriendship = (phone: Phone, about: Phone) =>
  call(phone, "currentUserCreateFriendRequest", about, ', pRequestSource: "REQUEST_GROUP"');
const remove = (phone: Phone, about: Phone) => call(phone, "currentUserRemoveFriendship", about);
const reject = (phone: Phone, about: Phone) => call(phone, "currentUserRejectFriendRequest", about);
/**
 * Reads the row on the side of the phone that asks. To see both sides of a friendship, call it
 * twice with the people swapped. It throws if there is no such row.
 */
const getStatus = async (phone: Phone, about: Phone) => {
  const pair = `userId: ${phone.userId}, aboutUserId: ${about.userId}`;
  const answer = await ask(phone, `{ userUserFriendByUserIdAndAboutUserId(${pair}) { status } }`);
  return answer.userUserFriendByUserIdAndAboutUserId.status;
};

it("lets a removed friend only ask, but makes two people friends again at once when the one who left asks", async () => {
  await befriend(ada, bo);
  await remove(bo, ada);
  // Bo's row has hasRefused set since he left, so Ada's attempts become requests. The second
  // attempt shows that trying again does not wear the refusal down.
  for (let times = 0; times < 2; times++) await befriend(ada, bo);
  expect([await getStatus(ada, bo), await getStatus(bo, ada)]).toEqual([
    "REQUEST_INITIATOR",
    "REQUEST_RECEIVER",
  ]);
  // Ada has refused nothing, so the same call makes friends at once when it comes from Bo.
  await befriend(bo, ada);
  expect(await getStatus(ada, bo)).toBe("FRIEND");

  // The friendship made just above is announced to Ada, so her app is opened after it. Otherwise
  // that alert could be mistaken for one from the loop below.
  const adasApp = await openApp(ada);
  // Bo comes back once through befriend and once through a request. Both ways find Ada's row at
  // REMOVED_INCOMING, which makes them friends again and keeps the alert away.
  for (const comeBack of [befriend, requestFriendship]) {
    await remove(bo, ada);
    await comeBack(bo, ada);
    expect(await getStatus(ada, bo)).toBe("FRIEND");
  }
  // She was never told that the friendship had ended.
  expect(adasApp.pushes.filter(({ pushActionName }) => pushActionName === "PUSH_CREATE_ALERT")).toEqual([]);
});

it("accepts the same answer to a request twice, but no other one after it", async () => {
  const accept = (phone: Phone, about: Phone) => call(phone, "currentUserAcceptFriendRequest", about);
  const isGone = "[halvo][USER_FRIEND_REQUEST_NOT_FOUND]";
  await requestFriendship(ada, bo);
  await accept(bo, ada);
  const becameFriends = "{ currentUserFriends { nodes { becameFriendsAt } } }";
  // The time is noted after the first answer. If accepting again ran through makeFriends,
  // becameFriendsAt would move and the comparison below would fail.
  const before = await ask(bo, becameFriends);
  expect(await accept(bo, ada)).not.toBe(isGone);
  expect(await ask(bo, becameFriends)).toEqual(before);
  // Bo's row is FRIEND now, which is neither an open request nor the answer he is giving, so
  // nothing is left to refuse.
  expect(await reject(bo, ada)).toBe(isGone);

  await remove(bo, ada);
  // Bo has to end the friendship first, because a request between friends is turned down.
  await requestFriendship(ada, bo);
  await reject(bo, ada);
  expect(await reject(bo, ada)).not.toBe(isGone);
  expect(await accept(bo, ada)).toBe(isGone);
});

it("hides the online status from somebody who has only asked to be friends", async () => {
  await openApp(ada);
  await openApp(bo);
  const getOnlineStatus = async (phone: Phone, about: Phone) => {
    const pair = `userId: ${phone.userId}, aboutUserId: ${about.userId}`;
    const answer = await ask(phone, `{ userUserFriendByUserIdAndAboutUserId(${pair}) { onlineStatus } }`);
    return answer.userUserFriendByUserIdAndAboutUserId.onlineStatus;
  };
  await requestFriendship(ada, bo);
  // What counts is the row of the person being looked at. Bo's row is REQUEST_RECEIVER, so Ada
  // sees INACTIVE, while her own REQUEST_INITIATOR lets Bo see that she is in the lobby.
  expect([await getOnlineStatus(ada, bo), await getOnlineStatus(bo, ada)]).toEqual(["INACTIVE", "LOBBY"]);
  // Nor can they see it in the conversation.
  const write = `mutation { currentUserSendFriendMsg(input: {pAboutUserId: ${bo.userId}, pFreeFormMsg: "Hi"}) {
    group { id } } }`;
  const { id } = (await ask(ada, write)).currentUserSendFriendMsg.group;
  const getMateStatus = async (phone: Phone) => {
    const answer = await ask(
      phone,
      `{ currentUserGroupmatesByGroupId(pGroupId: ${id}) { nodes { onlineStatus } } }`,
    );
    return answer.currentUserGroupmatesByGroupId.nodes[0].onlineStatus;
  };
  expect([await getMateStatus(ada), await getMateStatus(bo)]).toEqual(["INACTIVE", "LOBBY"]);
  // Bo's request meets Ada's open one and makes them friends, so both rows now let the other
  // person see the status.
  await requestFriendship(bo, ada);
  expect([await getOnlineStatus(ada, bo), await getOnlineStatus(bo, ada)]).toEqual(["LOBBY", "LOBBY"]);
  expect([await getMateStatus(ada), await getMateStatus(bo)]).toEqual(["LOBBY", "LOBBY"]);
});

it("lets nobody find people by guessing their tags", async () => {
  const add = (tag: string) =>
    ask(ada, `mutation { currentUserAddFriend(input: {pAboutUserTag: "${tag}"}) { clientMutationId } }`);
  const answers = [];
  // The last two answers show where the limit lies: attempt 100 is still looked up and not found,
  // and attempt 101 is turned away before that.
  for (let time = 0; time < 101; time++) answers.push(await add("000"));
  expect(answers.slice(-2)).toEqual([
    "[halvo][USER_ADD_FRIEND_NOT_FOUND]",
    "[halvo][USER_CREATE_FRIEND_REQUEST_TOO_MANY_REQUESTS_TODAY]",
  ]);
  // A tag that exists gets the same refusal, so the answer no longer tells right guesses from
  // wrong ones.
  expect(await befriend(ada, bo)).toBe(answers.at(-1));
});

it("does not make two people friends again by a wish that is older than the end of their friendship", async () => {
  // The room stays the same in each call, so a later wish goes to the same room and pair of people
  // as the earlier one.
  const wish = (phone: Phone, about: Phone) => {
    const whom = `roomId: 7, userId: ${phone.userId}, aboutUserId: ${about.userId}`;
    const feedback = `${whom}, experience: SKIPPED, addFriend: true`;
    return ask(
      phone,
      `mutation { upsertUserUserFeedbackByRoomIdAndUserIdAndAboutUserId(input: {
        userUserFeedback: {${feedback}}, patch: {addFriend: true}}) { clientMutationId } }`,
    );
  };
  for (const [phone, other] of [
    [ada, bo],
    [bo, ada],
  ] as const)
    await wish(phone, other);
  expect(await getStatus(ada, bo)).toBe("FRIEND");
  // Bo's wish from before is now older than the end of the friendship. Ada's new wish alone must
  // therefore leave his row at REMOVED.
  await remove(bo, ada);
  await wish(ada, bo);
  expect(await getStatus(bo, ada)).toBe("REMOVED");
  // With this both have wished for it since the end, and that is enough again.
  await wish(bo, ada);
  expect(await getStatus(ada, bo)).toBe("FRIEND");
});

it("announces a request once a day, and never again after a refusal", async () => {
  const bosApp = await openApp(bo);
  const countNotices = () =>
    bosApp.pushes.filter(({ pushActionName }) => pushActionName === "PUSH_CREATE_ALERT").length;
  await requestFriendship(ada, bo);
  // Taking the request back keeps requestedAt on Ada's row, so the next request on the same day is
  // not announced again.
  await remove(ada, bo);
  await requestFriendship(ada, bo);
  expect(await getStatus(bo, ada)).toBe("REQUEST_RECEIVER");
  await reject(bo, ada);
  await remove(ada, bo);
  // Bo's row is REQUEST_REJECTED, so this request changes Ada's side alone. He keeps his status
  // and gets no second alert.
  await requestFriendship(ada, bo);
  expect([await getStatus(bo, ada), countNotices()]).toEqual(["REQUEST_REJECTED", 1]);

  // Requests that were taken back count, too.
  const strangers = await Promise.all(Array.from({ length: 30 }, () => signIn()));
  const answers = [];
  for (const stranger of strangers) {
    answers.push(await requestFriendship(ada, stranger));
    await remove(ada, stranger);
  }
  // Bo was asked earlier in this test and uses up one of the 30 requests. Strangers 0 to 28 take
  // the other 29, so the stranger at index 29 is the first to be refused.
  expect(answers.findIndex((answer) => typeof answer === "string")).toBe(29);
  expect(answers[29]).toContain("TOO_MANY_REQUESTS_TODAY");
});

it("tells people who are added who their new friend is", async () => {
  await changeProfile(ada, 'displayName: "Ada"');
  // The app has to be open before Ada adds Bo, so that the alert has somewhere to arrive.
  const bosApp = await openApp(bo);
  await befriend(ada, bo);
  expect(await waitForPush(bosApp, "PUSH_CREATE_ALERT")).toMatchObject({
    title: "Ada",
    body: "is your friend now 🎉",
  });
});

it("gives gems for each invited friend, and once more for three within the time of the challenge", async () => {
  const gemsOf = async (phone: Phone) =>
    (await ask(phone, "{ currentUser { userPrivateReadonly { gems shareLink } } }")).currentUser
      .userPrivateReadonly;
  // This friendship comes neither from a link nor from within the challenge. The first amount of
  // 500 below shows that it has earned nothing.
  await befriend(ada, bo);
  const start = `mutation { currentUserStartInvite3FriendsChallenge(input: {}) { query { currentUser {
    userPrivateReadonly { startedAt: invite3FriendsChallengeStartedAt } } } } }`;
  // Starting it again does not give more time.
  const started = await ask(ada, start);
  expect(await ask(ada, start)).toEqual(started);

  const key = (await gemsOf(ada)).shareLink.split("/").at(-1);
  const add = `mutation { currentUserAddFriend(input: {pLinkKey: "${key}"}) { userUserFriend { status } } }`;
  // Each newcomer is worth 500 gems and the third brings 3000 more: 500, 1000, 1500 + 3000 = 4500,
  // then 5000. The fourth does not bring the extra gems again.
  for (const gems of [500, 1000, 4500, 5000]) {
    const newcomer = await signIn();
    await ask(newcomer, add);
    // Opening the link a second time finds the friendship already there and must not pay again.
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

it("rewards nobody twice for the same phone, whoever signs in there", async () => {
  await befriend(ada, bo);
  await ask(ada, "mutation { currentUserStartInvite3FriendsChallenge(input: {}) { clientMutationId } }");
  const look = `{ currentUser { userPrivateReadonly {
    gems shareLink installs: invite3FriendsChallengeUserCount } } }`;
  const lookAtPurse = async () => (await ask(ada, look)).currentUser.userPrivateReadonly;
  const key = (await lookAtPurse()).shareLink.split("/").at(-1);
  // All three accounts below sign in with this one id, so to the server they are the same phone.
  const deviceId = "PLIO-ANDROID-again";
  const deleteAccount =
    "mutation { currentUserDeviceSignOutAndDeleteAccount(input: {}) { clientMutationId } }";
  // The first account has no email and is deleted again before the next one signs in. Neither the
  // deletion nor a new email may make the phone count as new, so the sum stays at 500 gems and one
  // install.
  for (const email of [undefined, "one@example.org", "two@example.org"]) {
    const newcomer = await signIn({ deviceId, email });
    await ask(
      newcomer,
      `mutation { currentUserAddFriend(input: {pLinkKey: "${key}"}) { clientMutationId } }`,
    );
    if (!email) await ask(newcomer, deleteAccount);
  }
  expect(await lookAtPurse()).toMatchObject({ gems: 500, installs: 1 });
});

it("no longer shows a friend as online whose account is deleted", async () => {
  await befriend(ada, bo);
  const bosApp = await openApp(bo);
  await ask(ada, "mutation { currentUserDeviceSignOutAndDeleteAccount(input: {}) { clientMutationId } }");
  // An update about Ada with another status does not end the wait, only the one that tells of the
  // end.
  const isGone = ({ friendshipStatus }: any) => friendshipStatus === "REMOVED";
  expect(await waitForPush(bosApp, "PUSH_FRIEND_UPDATED", isGone)).toMatchObject({
    userId: ada.userId,
    userStatus: "INACTIVE",
  });
});
