/*
 * Tests how friends and groups exchange messages, by calling the running backend as signed-in
 * phones. Before each test two new users sign in and become friends, so conversations and message
 * numbers start afresh. Tests send through `write` and look at the result through `read`, both of
 * which ask for the same message fields. What a phone is told meanwhile is gathered by
 * `newsDuring`, which puts a marker push behind the action and returns what came before it. A
 * refusal arrives as a string instead of an object, and several tests rely on that difference.
 */
import { setTimeout as wait } from "node:timers/promises";
import { ask, backend, befriend, openApp, signIn, type Phone } from "../testing/people";

let ada: Phone;
let bo: Phone;

beforeEach(async () => {
  [ada, bo] = [await signIn(), await signIn()];
  await befriend(ada, bo);
});

const msgFields = "groupId groupMsgOrder userId text type cannedMsgId systemInfo";

/**
 * The caller gives the content as a piece of GraphQL input, so that one helper can send free
 * texts, stickers and content that must be refused.
 */
const write = async (from: Phone, to: Phone, content: string) => {
  const answer = await ask(
    from,
    `mutation { currentUserSendFriendMsg(input: {pAboutUserId: ${to.userId}, ${content}}) {
      groupMsg { ${msgFields} } group { userUserFriends { nodes { aboutUserId groupId } } } } }`,
  );
  // A refusal is a plain string, which has no such property, so the string itself is returned and
  // tests can look for the code in it.
  return answer.currentUserSendFriendMsg ?? answer;
};

/**
 * Gives the newest messages first. The result is null for somebody who may not see the group, so
 * tests of strangers must not read fields from it.
 */
const read = async (phone: Phone, groupId: number, page = "first: 10") => {
  const { groupById } = await ask(
    phone,
    `{ groupById(id: ${groupId}) { unseenMsgsCount groupMsgs(${page}, orderBy: GROUP_MSG_ORDER_DESC) {
      nodes { ${msgFields} } pageInfo { hasNextPage endCursor } } } }`,
  );
  return groupById;
};

const LAST = "PUSH_UPDATE_PUSH_TOKEN";

/** The backend checks once a second whether to send these, so they may come at any time. */
const TIMED = ["PUSH_FRIEND_UPDATED", "PUSH_QUEST_STATUS_UPDATE"];

/** Returns the pushes that come while something happens. A last push, sent by the test, marks the end. */
const newsDuring = async (phone: Phone, happens: () => Promise<unknown>) => {
  // The app must be open before the action starts, or the first pushes would be missed.
  const { pushes } = await openApp(phone);
  await happens();
  const actions = [{ pushActionName: LAST, payload: {} }];
  // The marker goes to the same user as the news. Because it is sent after the action has
  // finished, whatever the action pushed stands before it in the list.
  await backend.control("push", { body: { userId: phone.userId, actions } });
  // Searches anew at each call, because `pushes` goes on growing while the test waits.
  const findEnd = () => pushes.findIndex(({ pushActionName }) => pushActionName === LAST);
  // There is no limit here: if the marker never came, only the test runner's own time limit would
  // end the wait.
  while (findEnd() < 0) await wait(10);
  return pushes.slice(0, findEnd()).filter(({ pushActionName }) => !TIMED.includes(pushActionName));
};

it("the first message creates the conversation of two friends, which nobody else can read", async () => {
  const { groupMsg, group } = await write(ada, bo, 'pFreeFormMsg: " hi "');
  expect(groupMsg).toMatchObject({
    groupMsgOrder: 1,
    userId: ada.userId,
    text: " hi ",
    type: "USER_FREE_FORM",
  });
  // The friend's entry on the sender's side now names the conversation, so the phone can find it
  // from the list of friends.
  expect(group.userUserFriends.nodes).toEqual([{ aboutUserId: bo.userId, groupId: groupMsg.groupId }]);
  // The answer lands in the same group with the next number, which shows that the two share one
  // conversation rather than having one each.
  expect((await write(bo, ada, "pCannedMsgId: 111")).groupMsg).toMatchObject({
    groupId: groupMsg.groupId,
    groupMsgOrder: 2,
    cannedMsgId: 111,
  });
  expect(await read(await signIn(), groupMsg.groupId)).toBeNull();
});

it("pages begin with the newest message, and new messages do not shift them", async () => {
  // Each message is awaited before the next is sent, so that the texts 1 to 12 match the order in
  // the conversation.
  for (let count = 1; count <= 12; count++) await write(ada, bo, `pFreeFormMsg: "${count}"`);
  const { groupId } = (await write(ada, bo, 'pFreeFormMsg: "13"')).groupMsg;
  const newest = (await read(bo, groupId)).groupMsgs;
  await write(bo, ada, 'pFreeFormMsg: "14"');
  // The first page held 13 to 4. Counting ten messages from the top would now begin with 4 again,
  // because 14 has moved everything down by one. The cursor goes on behind 4 instead, which leaves
  // 3, 2 and 1 and no further page.
  const older = (await read(bo, groupId, `first: 10, after: "${newest.pageInfo.endCursor}"`)).groupMsgs;
  const texts = [...newest.nodes, ...older.nodes].map(({ text }: { text: string }) => Number(text));
  expect(texts).toEqual([13, 12, 11, 10, 9, 8, 7, 6, 5, 4, 3, 2, 1]);
  expect([newest.pageInfo.hasNextPage, older.pageInfo.hasNextPage]).toEqual([true, false]);
});

it("counts what others have written since the user last looked", async () => {
  const { groupId } = (await write(ada, bo, 'pFreeFormMsg: "1"')).groupMsg;
  await write(ada, bo, 'pFreeFormMsg: "2"');
  // The writer comes first, then the reader. Both look at the same two messages, yet one's own
  // never count as unseen, hence 0 and 2.
  const counts = async () => [
    (await read(ada, groupId)).unseenMsgsCount,
    (await read(bo, groupId)).unseenMsgsCount,
  ];
  expect(await counts()).toEqual([0, 2]);
  // The lower number comes last on purpose, like a call that was overtaken on its way. Had it
  // replaced the 2, one message would count as unseen again.
  for (const order of [2, 1])
    await ask(
      bo,
      `mutation { updateGroupUserByGroupIdAndUserId(input: {groupId: ${groupId}, userId: ${bo.userId},
        patch: {seenMsgOrder: ${order}}}) { clientMutationId } }`,
    );
  expect(await counts()).toEqual([0, 0]);
});

it("the other phone shows an alert for a message, the sender's own gets it without one", async () => {
  const send = () => write(ada, bo, 'pFreeFormMsg: "hello"');
  const names = (actions: { pushActionName: string }[]) =>
    actions.map(({ pushActionName }) => pushActionName);
  const told = await newsDuring(bo, send);
  // The whole list is compared, so an additional push or another order would fail too.
  expect(names(told)).toEqual(["PUSH_CREATE_ALERT", "PUSH_CREATE_LOCAL_NOTIFICATION", "PUSH_NEW_GROUP_MSG"]);
  expect(told.at(-1)?.payload).toMatchObject({
    text: "hello",
    sender: { userId: ada.userId },
    group: { type: "FRIEND", unseenMsgsCount: 1 },
  });
  // The sender's phone still needs the message itself to show it in the conversation, but nothing
  // that calls for attention.
  expect(names(await newsDuring(ada, send))).toEqual(["PUSH_NEW_GROUP_MSG"]);
});

it("a removed member hears of the removal, and of nothing after it", async () => {
  const { currentUserCreateGroup } = await ask(
    ada,
    'mutation { currentUserCreateGroup(input: {pName: "Ours", pEmoji: "🐰"}) { group { id } } }',
  );
  const group = `pGroupId: ${currentUserCreateGroup.group.id}`;
  // Returns a function and does not call yet, so that `newsDuring` can open the app before the
  // request goes out.
  const call = (name: string, input: string) => () =>
    ask(ada, `mutation { ${name}(input: {${group}, ${input}}) { clientMutationId } }`);
  // Called at once, outside `newsDuring`, so the news of joining is not mixed with that of the
  // removal.
  await call("currentUserAddUsersToGroup", `pAboutUserIds: [${bo.userId}]`)();
  const remove = call("currentUserKickUserFromGroup", `pAboutUserId: ${bo.userId}`);
  const news = await newsDuring(bo, remove);
  expect(news.map(({ payload }) => payload.type)).toEqual(["SYSTEM_LEFT_GROUP"]);
  // Hides the outer `write` inside this test. The message comes from the remaining member, and the
  // removed one must not get a push about it.
  const write = call("currentUserSendNonFriendGroupMsg", 'pFreeFormMsg: "gone"');
  expect(await newsDuring(bo, write)).toEqual([]);
});

it.each([
  ["an empty text", 'pFreeFormMsg: ""', "INVALID_REQUEST"],
  ["a text beyond the limit", `pFreeFormMsg: "${"x".repeat(641)}"`, "INVALID_REQUEST"],
  ["an e-mail address", 'pFreeFormMsg: "write to me@example.org"', "BLOCKED_PERSONAL_INFO"],
  ["a sticker that does not exist", "pCannedMsgId: 7", "CANNED_MSG_NOT_FOUND"],
])("refuses %s", async (_, content, code) => {
  // The codes in the table may be just the end of the full code, so the answer is searched and not
  // compared as a whole.
  expect(await write(ada, bo, content)).toContain(code);
});

/**
 * Asks only from one side. Without the other's consent, the one who asks stays the initiator, to
 * whom the limit of unanswered messages applies.
 */
const requestFriendship = (from: Phone, to: Phone) =>
  ask(
    from,
    `mutation { currentUserCreateFriendRequest(input: {pAboutUserId: ${to.userId},
      pRequestSource: "REQUEST_GROUP"}) { clientMutationId } }`,
  );

it("a removed friend cannot write until they have asked to be friends again", async () => {
  // Five is the number after which an unanswered initiator is stopped. These messages are older
  // than the end of the friendship, so they must not use up the new allowance.
  for (let count = 1; count <= 5; count++) await write(ada, bo, `pFreeFormMsg: "${count}"`);
  await ask(
    bo,
    `mutation { currentUserRemoveFriendship(input: {pAboutUserId: ${ada.userId}}) { clientMutationId } }`,
  );
  expect(await write(ada, bo, 'pFreeFormMsg: "why?"')).toContain("USER_SEND_FRIEND_MSG_NOT_ACTIVE_FRIEND");
  await requestFriendship(ada, bo);
  // Number 6 shows two things: the old conversation goes on, and the refused "why?" took no
  // number.
  expect((await write(ada, bo, 'pFreeFormMsg: "sorry!"')).groupMsg).toMatchObject({ groupMsgOrder: 6 });
});

it("somebody who has only asked to be friends can send five messages, and five more after an answer", async () => {
  const cleo = await signIn();
  // Sends six messages, one more than allowed, and keeps only the type of each answer: "object"
  // for a message that went through, "string" for a refusal.
  const ask5 = async () => {
    const answers = [];
    for (let count = 1; count <= 6; count++) answers.push(await write(cleo, bo, `pFreeFormMsg: "${count}"`));
    return answers.map((answer) => typeof answer);
  };
  const fiveOfSix = [...Array<string>(5).fill("object"), "string"];
  await requestFriendship(cleo, bo);
  expect(await ask5()).toEqual(fiveOfSix);
  expect(await write(cleo, bo, 'pFreeFormMsg: "hey"')).toContain("USER_SEND_FRIEND_MSG_NOT_ACTIVE_FRIEND");
  // The answer is now among the newest five messages, so the limit no longer holds. It takes five
  // more messages to push it out of those five, and the sixth is refused again.
  await write(bo, cleo, 'pFreeFormMsg: "who are you?"');
  expect(await ask5()).toEqual(fiveOfSix);
});

it("the message about a room changes when the room begins and ends", async () => {
  const create = await ask(
    ada,
    `mutation { currentUserCreateRoomAndInvite(input: {pSource: "TEST", pInviteUserIds: [${bo.userId}]}) {
      clientMutationId } }`,
  );
  expect(create).toHaveProperty("currentUserCreateRoomAndInvite");
  const { currentUserRoom: room } = await ask(ada, "{ currentUserRoom { id } }");
  // This message is sent only to learn the id of the conversation, where the invitation already
  // stands.
  const { groupId } = (await write(ada, bo, 'pFreeFormMsg: "come"')).groupMsg;
  // With the newest first, the last node is the oldest message, which is the one about the room.
  // Messages that come later do not change that as long as all fit on one page.
  const state = async () => (await read(bo, groupId)).groupMsgs.nodes.at(-1).systemInfo.state;
  expect(await state()).toBe("INVITED");
  await ask(bo, `mutation { currentUserJoinRoom(input: {pRoomId: ${room.id}}) { clientMutationId } }`);
  // The message may change a moment after the answer to the join, so the test asks again until it
  // does.
  while ((await state()) === "INVITED") await wait(50);
  expect(await state()).toBe("JOINED");
  // The room is over when both have left, and the message must say so at the next look, without
  // waiting.
  for (const phone of [bo, ada])
    await ask(
      phone,
      `mutation { currentUserUpdateUserLeaveRoom(input: {pRoomId: ${room.id}}) { clientMutationId } }`,
    );
  expect(await state()).toBe("COMPLETED");
});
