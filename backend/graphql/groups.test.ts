import { ask, befriend, signIn, type Phone } from "../testing/people";

let ada: Phone;
let bo: Phone;
let cy: Phone;

beforeEach(async () => {
  [ada, bo, cy] = [await signIn(), await signIn(), await signIn()];
  await befriend(ada, bo);
  await befriend(bo, cy);
});

/** Returns the call's answer, or its refusal. */
const change = async (phone: Phone, call: string, input: string, fields = "clientMutationId") => {
  const answer = await ask(phone, `mutation { ${call}(input: {${input}}) { ${fields} } }`);
  return answer[call] ?? answer;
};

const createGroup = async (): Promise<{ id: number; tag: string }> => {
  const look = 'pEmoji: "🐰", pName: "Game Night #1!"';
  return (await change(ada, "currentUserCreateGroup", look, "group { id tag }")).group;
};
const joinGroup = (phone: Phone, tag: string) => change(phone, "currentUserJoinGroup", `pTag: "${tag}"`);
const leaveGroup = (phone: Phone, id: number) =>
  change(phone, "currentUserLeaveGroup", `pGroupId: ${id}, pLeaveReason: "GONE_LEFT"`);

const add = (phone: Phone, groupId: number, { userId }: Phone) =>
  change(phone, "currentUserAddUsersToGroup", `pGroupId: ${groupId}, pAboutUserIds: [${userId}]`);

it("every change of a group adds a message to it, with a number of its own", async () => {
  const { id } = await createGroup();
  await add(ada, id, bo);
  const update = (input: string) => change(ada, "currentUserUpdateGroupInfo", `pGroupId: ${id}, ${input}`);
  await Promise.all([update('pName: "Theirs"'), update('pEmoji: "🍕"'), add(bo, id, cy)]);
  await leaveGroup(bo, id);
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
  expect(await leaveGroup(bo, groupMsg.groupId)).toBe("[halvo][USER_LEAVE_GROUP_NOT_MEMBER]");
});

it("friends cannot bring back a member who left, who has no unread messages after joining again", async () => {
  const { id, tag } = await createGroup();
  await add(ada, id, bo);
  await leaveGroup(bo, id);
  expect(await add(ada, id, bo)).toBe("[halvo][USER_ADD_USERS_TO_GROUP_HAVE_LEFT]");
  const write = () => change(ada, "currentUserSendNonFriendGroupMsg", `pGroupId: ${id}, pFreeFormMsg: "hm"`);
  await write();
  await write();
  await joinGroup(bo, tag);
  const { groupById } = await ask(bo, `{ groupById(id: ${id}) { unseenMsgsCount } }`);
  expect(groupById).toEqual({ unseenMsgsCount: 0 });
});

it("lets a removed member come back only when another member adds them", async () => {
  const { id, tag } = await createGroup();
  const linkKey = (await ask(ada, `{ groupById(id: ${id}) { shareLink } }`)).groupById.shareLink
    .split("/")
    .at(-1);
  await joinGroup(bo, tag);
  await change(ada, "currentUserKickUserFromGroup", `pGroupId: ${id}, pAboutUserId: ${bo.userId}`);
  for (const way of [`pTag: "${tag}"`, `pLinkKey: "${linkKey}"`])
    expect(await change(bo, "currentUserJoinGroup", way)).toBe("[halvo][USER_JOIN_GROUP_NOT_FOUND]");
  await add(ada, id, bo);
  expect((await ask(bo, `{ groupById(id: ${id}) { id } }`)).groupById).toEqual({ id });
});

it("shows a group only to its members, and lets only the admin change it", async () => {
  const { id, tag } = await createGroup();
  const look = `{ groupById(id: ${id}) { name groupMsgs(first: 1) { nodes { type } } } }`;
  expect(await ask(bo, look)).toEqual({ groupById: null });

  await joinGroup(bo, tag);
  expect((await ask(bo, look)).groupById).toEqual({
    name: "Game Night #1!",
    groupMsgs: { nodes: [{ type: "SYSTEM_JOINED_GROUP" }] },
  });
  const rename = (phone: Phone, name: string) =>
    change(
      phone,
      "currentUserUpdateGroupInfo",
      `pGroupId: ${id}, pName: "${name}"`,
      "groupMsg { type systemInfo }",
    );
  expect(await rename(bo, "Mine")).toBe("[halvo][USER_UPDATE_GROUP_INFO_NOT_ADMIN]");
  // Only newer script engines know the last character as a letter.
  for (const name of ["game-night", "Garay \u{10D50}"])
    expect(await rename(ada, name)).toBe("[halvo][GROUP_NAME_INVALID]");
  expect((await rename(ada, "Café")).groupMsg).toEqual({
    type: "SYSTEM_CHANGED_NAME",
    systemInfo: { new: "Café" },
  });

  await leaveGroup(ada, id);
  expect((await rename(bo, "Mine")).groupMsg.type).toBe("SYSTEM_CHANGED_NAME");
  // After the last member has left, the first one who comes back is the admin.
  await leaveGroup(bo, id);
  await joinGroup(ada, tag);
  expect((await rename(ada, "Ours")).groupMsg.type).toBe("SYSTEM_CHANGED_NAME");
});

it("gives outsiders nothing that would let them into a group", async () => {
  const { id } = await createGroup();
  const request = `pAboutUserId: ${ada.userId}, pRequestSource: "REQUEST_GROUP", pRequestGroupId: ${id}`;
  await change(cy, "currentUserCreateFriendRequest", request);
  const requests = `{ userUserFriends(condition: {aboutUserId: ${ada.userId}}) {
    nodes { status requestGroup { tag shareLink } } } }`;
  expect((await ask(cy, requests)).userUserFriends.nodes).toEqual([
    { status: "REQUEST_INITIATOR", requestGroup: null },
  ]);

  await befriend(ada, cy);
  await change(ada, "currentUserCreateRoomAndInvite", `pSource: "X", pInviteGroupIds: [${id}]`);
  const invited = `{ currentUserJoinableRoom(pFriendId: ${ada.userId}) {
    room { groups { nodes { name tag shareLink } } } } }`;
  expect((await ask(cy, invited)).currentUserJoinableRoom.room.groups.nodes).toEqual([
    { name: "Game Night #1!", tag: "", shareLink: null },
  ]);
});

it("leaves groups and rooms in order when somebody deletes their account", async () => {
  const { id, tag } = await createGroup();
  await joinGroup(bo, tag);
  await change(bo, "currentUserCreateRoomAndInvite", `pSource: "X", pInviteUserIds: [${ada.userId}]`);
  await change(ada, "currentUserJoinRoom", `pFriendId: ${bo.userId}`);
  await change(ada, "currentUserDeviceSignOutAndDeleteAccount", "");
  const left = `{ currentUserRoommates { nodes { status } } currentUserFriends { nodes { aboutUserId } }
    groupUserByGroupIdAndUserId(groupId: ${id}, userId: ${bo.userId}) { status } }`;
  expect(await ask(bo, left)).toEqual({
    currentUserRoommates: { nodes: [{ status: "GONE_LEFT" }] },
    currentUserFriends: { nodes: [{ aboutUserId: cy.userId }] },
    groupUserByGroupIdAndUserId: { status: "ADMIN" },
  });
});
