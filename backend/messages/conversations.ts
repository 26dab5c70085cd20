/** The messages of conversations, and the pushes that tell their members. */
import type { PushAction } from "../../app/push/intake/pushPayloads";
import { createLinkKey } from "../accounts/makeUser";
import { createTag } from "../accounts/tags";
import type { Parts } from "../parts";
import type { Announcement } from "../pushes/pushes";
import { firstValues } from "../state/firstValues";
import type { Friendship, Group, GroupMsg, GroupUser, User } from "../state/model";
import { rowsBy } from "../state/rowsBy";

/** Whether somebody is in the group now. Rows of former members stay. */
export const isMember = ({ status }: GroupUser) => status === "ADMIN" || status === "MEMBER";

const findMsgs = rowsBy<GroupMsg>(({ groupId }) => groupId);
const findMsgsFrom = rowsBy<GroupMsg>(({ userId }) => userId);
const findMsgsAbout = rowsBy<GroupMsg>(({ roomId }) => roomId);

/** The newest first. */
export const getMsgs = ({ store }: Parts, groupId: number) =>
  findMsgs(store.state.groupMsgs, groupId).toReversed();

export const hasWritten = ({ store }: Parts, userId: number) =>
  findMsgsFrom(store.state.groupMsgs, userId).length > 0;

/** Messages about a room, in all conversations that are invited to it. */
export const getMsgsAbout = ({ store }: Parts, roomId: number) =>
  findMsgsAbout(store.state.groupMsgs, roomId);

/** Does not count the user's own messages. */
export const countUnseen = (parts: Parts, groupId: number, userId: number) => {
  const row = parts.store.state.groupUsers.find((each) => each.groupId === groupId && each.userId === userId);
  if (!row) return 0;
  const msgs = findMsgs(parts.store.state.groupMsgs, groupId);
  let count = 0;
  for (let place = msgs.length - 1; place >= 0; place--) {
    const msg = msgs[place]!;
    if (msg.groupMsgOrder <= row.seenMsgOrder) break;
    if (msg.userId !== userId && msg.systemInitiatorUserId !== userId) count++;
  }
  return count;
};

/** Everybody who has the link can join the group. */
export const getGroupLink = ({ addresses }: Parts, { linkKey, type }: Group) =>
  type === "USER_CREATED" ? `${addresses.http("app")}/group/${linkKey}` : null;

/** The message as phones store it, with the conversation as this user sees it. */
const describe = (
  parts: Parts,
  group: Group,
  { groupId: _groupId, userId: _senderId, ...content }: GroupMsg,
  sender: User | undefined,
  userId: number,
) => ({
  ...content,
  groupInvite: null,
  group: {
    id: group.id,
    type: group.type,
    createdAt: group.createdAt,
    name: group.name,
    emoji: group.emoji,
    tag: group.tag,
    shareLink: getGroupLink(parts, group),
    unseenMsgsCount: countUnseen(parts, group.id, userId),
    appId: null,
    freeFormRestriction: null,
    externalGroupCode: null,
  },
  sender: sender ? { userId: sender.id, displayName: sender.displayName, avatar: sender.avatar } : null,
});

/** Members hear of every message. A removed one still hears of the removal, but of nothing after it. */
const isTold = ({ type, systemAboutUserIds }: GroupMsg, row: GroupUser) =>
  isMember(row) || (type === "SYSTEM_LEFT_GROUP" && systemAboutUserIds?.includes(row.userId));

/**
 * Sends the message to the phones of all members. The sender's gets it too, without an alert, because the answer to
 * its call may have been lost.
 */
const tellMembers = (parts: Parts, msg: GroupMsg, announcement?: Pick<Announcement, "title" | "body">) => {
  const { store, pushes } = parts;
  const group = store.state.groups.find(({ id }) => id === msg.groupId);
  if (!group) return;
  const sender = store.state.users.find(({ id }) => id === msg.userId);
  const thread = sender && { from: sender, threadKey: `PUSH_NEW_GROUP_MSG:groupId=${group.id}` };
  for (const { userId } of store.state.groupUsers.filter(
    (row) => row.groupId === group.id && isTold(msg, row),
  )) {
    const news: PushAction = {
      pushActionName: "PUSH_NEW_GROUP_MSG",
      payload: describe(parts, group, msg, sender, userId),
    };
    if (announcement && userId !== msg.userId)
      pushes.announce(userId, { setting: "notificationFriendPing", ...announcement, ...thread }, [news]);
    else pushes.toUser(userId, [news]);
  }
};

export const addMsg = (
  parts: Parts,
  groupId: number,
  msg: Pick<GroupMsg, "type"> & Partial<GroupMsg>,
  announcement?: Pick<Announcement, "title" | "body">,
): GroupMsg => {
  const now = new Date().toISOString();
  const groupMsg: GroupMsg = {
    ...firstValues.groupMsgs(),
    groupId,
    groupMsgOrder: (getMsgs(parts, groupId)[0]?.groupMsgOrder ?? 0) + 1,
    createdAt: now,
    updatedAt: now,
    ...msg,
  };
  parts.store.state.groupMsgs.push(groupMsg);
  parts.store.changed();
  tellMembers(parts, groupMsg, announcement);
  return groupMsg;
};

/** For messages about a room, which change when the room begins and ends. */
export const changeMsg = (parts: Parts, msg: GroupMsg, changes: Partial<GroupMsg>) => {
  Object.assign(msg, changes, { updatedAt: new Date().toISOString() });
  parts.store.changed();
  tellMembers(parts, msg);
};

/** The conversation of two friends, which is created with its first message. Needs both sides of their friendship. */
export const needFriendConversation = (
  { store }: Pick<Parts, "store">,
  mine: Friendship,
  theirs: Friendship,
): Group => {
  const known = store.state.groups.find(({ id }) => id === mine.groupId);
  if (known) return known;
  const group: Group = {
    id: store.newId(),
    type: "FRIEND",
    createdAt: new Date().toISOString(),
    name: null,
    emoji: null,
    tag: createTag(),
    linkKey: createLinkKey(),
  };
  store.state.groups.push(group);
  for (const side of [mine, theirs]) {
    side.groupId = group.id;
    store.state.groupUsers.push({
      groupId: group.id,
      userId: side.userId,
      status: "MEMBER",
      createdAt: group.createdAt,
      seenMsgOrder: 0,
    });
  }
  return group;
};
