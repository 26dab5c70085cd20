/** Who belongs to a group, and what the group is told about it. */
import { Refusal } from "../server/refusal";
import type { Group, GroupMsg, GroupUser, GroupUserStatus } from "../state/model";
import type { Context } from "./context";

/** Whether a row stands for somebody who is in the group now. */
export const isMember = ({ status }: GroupUser) => status === "ADMIN" || status === "MEMBER";

const findGroup = ({ parts }: Context, groupId: number) =>
  parts.store.state.groups.find(({ id }) => id === groupId);

export const findMembership = ({ parts }: Context, groupId: number, userId: number) =>
  parts.store.state.groupUsers.find((row) => row.groupId === groupId && row.userId === userId);

export const getMembers = ({ parts }: Context, groupId: number) =>
  parts.store.state.groupUsers.filter((row) => row.groupId === groupId && isMember(row));

/** The group, if the caller belongs to it: nobody else may look inside. */
export const findOwnGroup = (context: Context, groupId: number): Group | undefined => {
  const membership = findMembership(context, groupId, context.me.id);
  return membership && isMember(membership) ? findGroup(context, groupId) : undefined;
};

export const getOwnGroups = (context: Context) =>
  context.parts.store.state.groups.filter(({ id, type }) => type !== "FRIEND" && findOwnGroup(context, id));

export const needOwnGroup = (context: Context, groupId: number, code: string): Group => {
  const group = findOwnGroup(context, groupId);
  if (!group) throw new Refusal(code);
  return group;
};

export const getMsgs = ({ parts }: Context, groupId: number) =>
  parts.store.state.groupMsgs
    .filter((msg) => msg.groupId === groupId)
    .toSorted((a, b) => b.groupMsgOrder - a.groupMsgOrder);

/** What happened to a group stands among its messages. */
export const tellGroup = (
  context: Context,
  groupId: number,
  msg: Pick<GroupMsg, "type"> & Partial<GroupMsg>,
): GroupMsg => {
  const now = new Date().toISOString();
  const groupMsg: GroupMsg = {
    groupId,
    groupMsgOrder: (getMsgs(context, groupId)[0]?.groupMsgOrder ?? 0) + 1,
    userId: null,
    cannedMsgId: null,
    text: null,
    createdAt: now,
    updatedAt: now,
    systemInitiatorUserId: context.me.id,
    systemAboutUserIds: null,
    systemInfo: null,
    roomId: null,
    ...msg,
  };
  context.parts.store.state.groupMsgs.push(groupMsg);
  return groupMsg;
};

export const setMembership = (context: Context, groupId: number, userId: number, status: GroupUserStatus) => {
  const known = findMembership(context, groupId, userId);
  if (known) known.status = status;
  else
    context.parts.store.state.groupUsers.push({
      groupId,
      userId,
      status,
      createdAt: new Date().toISOString(),
      seenMsgOrder: getMsgs(context, groupId)[0]?.groupMsgOrder ?? 0,
    });
};

/** Those who stay have somebody to run the group. */
export const leaveGroup = (context: Context, groupId: number) => {
  setMembership(context, groupId, context.me.id, "GONE_LEFT");
  const members = getMembers(context, groupId);
  if (members[0] && !members.some(({ status }) => status === "ADMIN")) members[0].status = "ADMIN";
  tellGroup(context, groupId, { type: "SYSTEM_LEFT_GROUP" });
};

export const isGroupMember = (context: Context, groupId: number, userId: number) =>
  getMembers(context, groupId).some((row) => row.userId === userId);

/** The group, if the caller and the other one both belong to it. */
export const findSharedGroup = (
  context: Context,
  groupId: number | null | undefined,
  userId: number,
): Group | undefined =>
  groupId != null && isGroupMember(context, groupId, userId) ? findOwnGroup(context, groupId) : undefined;

/** Outsiders may see which group it is, but not what lets them in. */
export const showGroup = (context: Context, group: Group): Group =>
  findOwnGroup(context, group.id) ? group : { ...group, tag: "", linkKey: "" };
