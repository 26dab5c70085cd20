/** Sends messages to friends and groups, and keeps how far each member has read. */
import { MOST_CHARACTERS } from "../../app/referenceData/textRules";
import { cannedMsgs, findCannedMsg } from "../messages/cannedMsgs";
import { hasPersonalInfo } from "../messages/hasPersonalInfo";
import { addMsg, getMsgs, needFriendConversation } from "../messages/conversations";
import { Refusal } from "../server/refusal";
import type { Friendship, Group, GroupMsg } from "../state/model";
import type * as Api from "../schema/types.generated";
import { t } from "../speech/tr";
import { mutation, checkOwn, tooLong, type Context, type Resolvers } from "./context";
import { connect } from "./connections";
import { findFriendship, isBlocked } from "./friendships";
import { findMembership, needOwnGroup } from "./groupMembers";

/**
 * Just one of `cannedMsgId` and `text` is set, and `type` says which. `checkContent` builds it,
 * and the rest of the code relies on that.
 */
type Content = { type: "USER_CANNED" | "USER_FREE_FORM"; cannedMsgId: number | null; text: string | null };

/**
 * Turns the raw input into a `Content` or refuses it. If a phone sends both a canned message and a
 * text, the canned one wins and the text is dropped unchecked.
 */
const checkContent = (cannedMsgId?: number | null, text?: string | null): Content => {
  // Compares with null, so that an id of 0 would be looked up and not taken for a missing one.
  if (cannedMsgId != null) {
    if (!findCannedMsg(cannedMsgId)?.canBeSent) throw new Refusal("USER_SEND_MSG_CANNED_MSG_NOT_FOUND");
    return { type: "USER_CANNED", cannedMsgId, text: null };
  }
  if (!text) throw new Refusal("INVALID_REQUEST", { text: "There is nothing in it" });
  // The length counts UTF-16 units and not visible characters, so one 🐰 counts as two.
  if (text.length > MOST_CHARACTERS.message) throw tooLong();
  if (hasPersonalInfo(text)) throw new Refusal("CHECK_FREE_FORM_MSG_BLOCKED_PERSONAL_INFO");
  return { type: "USER_FREE_FORM", cannedMsgId: null, text };
};

/**
 * The words for the notification. A canned text is shown as it is, while any other canned message,
 * which has no words of its own, is described as a sticker.
 */
const describe = ({ cannedMsgId, text }: Content) => {
  const canned = findCannedMsg(cannedMsgId);
  return text ?? (canned?.type === "TEXT" ? t(canned.text) : t("Sent a sticker"));
};

/**
 * The last step of both ways to send. It checks nothing, so callers must have made sure that the
 * user may write here and that the content is allowed.
 */
const send = ({ parts, me }: Context, group: Group, content: Content) => {
  const sender = me.displayName ?? "";
  const title =
    group.type === "FRIEND"
      ? sender
      : t("{displayName} in {groupName}", { displayName: sender, groupName: group.name ?? "" });
  // The message is stored with the content's fields, while title and body only serve the
  // notification.
  const groupMsg = addMsg(parts, group.id, { userId: me.id, ...content }, { title, body: describe(content) });
  return { groupMsg, group };
};

/** The two can write as soon as one has asked to become friends, until the other one refuses. */
const OPEN = ["FRIEND", "REQUEST_INITIATOR", "REQUEST_RECEIVER"];
/**
 * Also tells the type checker that the side exists, so the callers can use it afterwards without
 * further checks.
 */
const isOpen = (side: Friendship | undefined): side is Friendship => !!side && OPEN.includes(side.status);

/** How many messages people can send before their request is answered. Those of an earlier friendship do not count. */
const MOST_UNANSWERED = 5;
/**
 * Only the one who asked is limited, and only once there is a conversation. With five own messages
 * on top the next is refused. One answer from the other among those five lifts the limit until it
 * has moved further down.
 */
const hasSaidEnough = ({ parts, me }: Context, { status, groupId, endedAt }: Friendship) => {
  if (status !== "REQUEST_INITIATOR" || groupId === null) return false;
  // Relies on `getMsgs` giving the newest messages first.
  const latest = getMsgs(parts, groupId).slice(0, MOST_UNANSWERED);
  const isUnanswered = ({ userId, createdAt }: GroupMsg) => userId === me.id && createdAt > (endedAt ?? "");
  // The length must be checked too, because `every` is also true for a shorter list: after two
  // messages the user would already be stopped.
  return latest.length === MOST_UNANSWERED && latest.every(isUnanswered);
};

const sendToFriend = (
  { pAboutUserId, pCannedMsgId, pFreeFormMsg }: Api.CurrentUserSendFriendMsgInput,
  context: Context,
) => {
  const { parts, me } = context;
  const mine = findFriendship(context, me.id, pAboutUserId);
  const theirs = findFriendship(context, pAboutUserId, me.id);
  // Both sides must be open, because each user has a record of the friendship. All these cases
  // give the same refusal, so the sender does not learn which one applies.
  if (!isOpen(mine) || !isOpen(theirs) || isBlocked(context, pAboutUserId) || hasSaidEnough(context, mine))
    throw new Refusal("USER_SEND_FRIEND_MSG_NOT_ACTIVE_FRIEND");
  // Checked before the conversation is made, so that a refused first message leaves no empty
  // conversation behind.
  const content = checkContent(pCannedMsgId, pFreeFormMsg);
  const group = needFriendConversation(parts, mine, theirs);
  mine.latestInteractionAt = theirs.latestInteractionAt = new Date().toISOString();
  return send(context, group, content);
};

const sendToGroup = (
  { pGroupId, pCannedMsgId, pFreeFormMsg }: Api.CurrentUserSendNonFriendGroupMsgInput,
  context: Context,
) => {
  const group = needOwnGroup(context, pGroupId, "USER_NOT_IN_GROUP");
  // A conversation of friends must go through `sendToFriend`. Here it would escape the checks for
  // the friendship, for blocking and for unanswered messages.
  if (group.type === "FRIEND") throw new Refusal("INVALID_REQUEST", { text: "That is no group" });
  return send(context, group, checkContent(pCannedMsgId, pFreeFormMsg));
};

const markSeen = (
  { groupId, userId, patch }: Api.UpdateGroupUserByGroupIdAndUserIdInput,
  context: Context,
) => {
  checkOwn(context, userId);
  const group = needOwnGroup(context, groupId, "USER_NOT_IN_GROUP");
  // A patch without a number counts as 0 and so changes nothing. With 2 stored, a late 1 leaves
  // the 2 as well.
  const membership = findMembership(context, groupId, userId);
  // Never goes back, because the phone's calls may arrive in another order.
  if (membership) membership.seenMsgOrder = Math.max(membership.seenMsgOrder, patch.seenMsgOrder ?? 0);
  return { group };
};

export const messageResolvers: Resolvers = {
  Query: { cannedMsgs: () => connect(cannedMsgs) },
  Mutation: {
    currentUserSendFriendMsg: mutation(sendToFriend),
    currentUserSendNonFriendGroupMsg: mutation(sendToGroup),
    updateGroupUserByGroupIdAndUserId: mutation(markSeen),
  },
};
