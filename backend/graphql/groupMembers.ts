/** The members of groups, and the messages that tell of their changes. */
import { addMsg, getMsgs, isMember } from "../messages/conversations";
import { Refusal } from "../server/refusal";
import type { Group, GroupMsg, GroupUserStatus } from "../state/model";
import type { Context } from "./context";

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

/** The same, but refuses the conversation of two friends, which nobody can join or leave. */
export const needOpenGroup = (context: Context, groupId: number, code: string): Group => {
  const group = needOwnGroup(context, groupId, code);
  if (group.type === "FRIEND") throw new Refusal(code);
  return group;
};

/** Adds a message about what happened to the group. */
export const tellGroup = (
  { parts, me }: Context,
  groupId: number,
  msg: Pick<GroupMsg, "type"> & Partial<GroupMsg>,
): GroupMsg => addMsg(parts, groupId, { systemInitiatorUserId: me.id, ...msg });

export const setMembership = (
  context: Context,
  groupId: number,
  userId: number,
  status: GroupUserStatus,
  createdAt = new Date().toISOString(),
) => {
  const known = findMembership(context, groupId, userId);
  const seenMsgOrder = getMsgs(context.parts, groupId)[0]?.groupMsgOrder ?? 0;
  if (!known) context.parts.store.state.groupUsers.push({ groupId, userId, status, createdAt, seenMsgOrder });
  // Somebody who comes back has no unread messages either.
  else Object.assign(known, isMember(known) ? { status } : { status, seenMsgOrder });
};

/** If the last admin leaves, another member becomes admin. */
export const leaveGroup = (context: Context, groupId: number) => {
  setMembership(context, groupId, context.me.id, "GONE_LEFT");
  const members = getMembers(context, groupId);
  if (members[0] && !members.some(({ status }) => status === "ADMIN")) members[0].status = "ADMIN";
  tellGroup(context, groupId, { type: "SYSTEM_LEFT_GROUP" });
};

export const isGroupMember = (context: Context, groupId: number, userId: number) =>
  getMembers(context, groupId).some((row) => row.userId === userId);

/** The group, if both people belong to it. Never their own conversation, which outlives a friendship. */
export const findSharedGroup = (
  context: Context,
  groupId: number | null | undefined,
  userId: number,
): Group | undefined => {
  const group = groupId != null && isGroupMember(context, groupId, userId) && findOwnGroup(context, groupId);
  return group && group.type !== "FRIEND" ? group : undefined;
};

/** Outsiders see the group without its tag and link, with which they could join. */
export const showGroup = (context: Context, group: Group): Group =>
  findOwnGroup(context, group.id) ? group : { ...group, tag: "", linkKey: "" };
