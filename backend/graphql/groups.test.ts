import { signInPhone, startTestBackend } from "../testing/client";

type Phone = Awaited<ReturnType<typeof signInPhone>>;

let backend: Awaited<ReturnType<typeof startTestBackend>>;
let ada: Phone;
let bo: Phone;
let cy: Phone;

const ask = async ({ token }: Phone, query: string) => {
  const { data, error } = await backend.graphql(token, query);
  return error ?? data;
};

/** Gives what the call answers, or its refusal. */
const change = async (phone: Phone, call: string, input: string, fields = "clientMutationId") => {
  const answer = await ask(phone, `mutation { ${call}(input: {${input}}) { ${fields} } }`);
  return answer[call] ?? answer;
};

const befriend = async (one: Phone, other: Phone) => {
  const { currentUser } = await ask(other, "{ currentUser { userPrivateReadonly { userTag } } }");
  await change(one, "currentUserAddFriend", `pAboutUserTag: "${currentUser.userPrivateReadonly.userTag}"`);
};

const createGroup = async (): Promise<number> =>
  (await change(ada, "currentUserCreateGroup", 'pEmoji: "🐰", pName: "Ours"', "group { id }")).group.id;

const add = (phone: Phone, groupId: number, { userId }: Phone) =>
  change(phone, "currentUserAddUsersToGroup", `pGroupId: ${groupId}, pAboutUserIds: [${userId}]`);

beforeEach(async () => {
  backend = await startTestBackend();
  [ada, bo, cy] = [await signInPhone(backend), await signInPhone(backend), await signInPhone(backend)];
  await befriend(ada, bo);
  await befriend(bo, cy);
});
afterEach(() => backend.close());

it("everything that happens to a group stands among its messages, in one order", async () => {
  const id = await createGroup();
  await add(ada, id, bo);
  const update = (input: string) => change(ada, "currentUserUpdateGroupInfo", `pGroupId: ${id}, ${input}`);
  await Promise.all([update('pName: "Theirs"'), update('pEmoji: "🍕"'), add(bo, id, cy)]);
  await change(bo, "currentUserLeaveGroup", `pGroupId: ${id}, pLeaveReason: "GONE_LEFT"`);
  const kick = `pGroupId: ${id}, pAboutUserId: ${cy.userId}`;
  expect(await change(cy, "currentUserKickUserFromGroup", kick)).toContain("CANNOT_SELF_KICK");
  await change(ada, "currentUserKickUserFromGroup", kick);

  const look = `{ groupById(id: ${id}) { groupMsgs(first: 10, orderBy: GROUP_MSG_ORDER_DESC) {
    nodes { groupMsgOrder type } } } }`;
  const nodes: { groupMsgOrder: number; type: string }[] = (await ask(ada, look)).groupById.groupMsgs.nodes;
  expect(nodes.map(({ groupMsgOrder }) => groupMsgOrder)).toEqual([6, 5, 4, 3, 2, 1]);
  expect(nodes.map(({ type }) => type).toSorted()).toEqual([
    "SYSTEM_ADDED_USERS",
    "SYSTEM_ADDED_USERS",
    "SYSTEM_CHANGED_EMOJI",
    "SYSTEM_CHANGED_NAME",
    "SYSTEM_LEFT_GROUP",
    "SYSTEM_LEFT_GROUP",
  ]);
  expect(await ask(cy, look)).toEqual({ groupById: null });
  expect(await add(cy, id, bo)).toBe("[halvo][USER_ADD_USERS_TO_GROUP_NOT_MEMBER]");
});

it("lets nobody into the conversation of two friends, and neither of them out", async () => {
  const { groupMsg } = await change(
    bo,
    "currentUserSendFriendMsg",
    `pAboutUserId: ${ada.userId}, pFreeFormMsg: "between us"`,
    "groupMsg { groupId }",
  );
  expect(await add(bo, groupMsg.groupId, cy)).toBe("[halvo][USER_ADD_USERS_TO_GROUP_NOT_MEMBER]");
  const leave = `pGroupId: ${groupMsg.groupId}, pLeaveReason: "GONE_LEFT"`;
  expect(await change(bo, "currentUserLeaveGroup", leave)).toBe("[halvo][USER_LEAVE_GROUP_NOT_MEMBER]");
});

it("whoever leaves comes back only by themselves, and has nothing to catch up with", async () => {
  const id = await createGroup();
  await add(ada, id, bo);
  await change(bo, "currentUserLeaveGroup", `pGroupId: ${id}, pLeaveReason: "GONE_LEFT"`);
  expect(await add(ada, id, bo)).toBe("[halvo][USER_ADD_USERS_TO_GROUP_HAVE_LEFT]");
  const write = () => change(ada, "currentUserSendNonFriendGroupMsg", `pGroupId: ${id}, pFreeFormMsg: "hm"`);
  await write();
  await write();
  const { groupById: group } = await ask(ada, `{ groupById(id: ${id}) { tag } }`);
  await change(bo, "currentUserJoinGroup", `pTag: "${group.tag}"`);
  const { groupById } = await ask(bo, `{ groupById(id: ${id}) { unseenMsgsCount } }`);
  expect(groupById).toEqual({ unseenMsgsCount: 0 });
});
