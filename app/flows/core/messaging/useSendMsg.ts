/*
 * Sends a message from the composer through the mutation that fits the recipient. It first notes
 * the newest known message order, so that after a lost answer hasArrived can tell whether the
 * message got through. Typed texts go by way of keepUntilSent, which stores them under a
 * conversation key, and useUnsentText finds them again under the same key.
 */
import { useCallback, useRef } from "react";
import type { GroupFragment, GroupMsgFragment } from "@/graphql/documents.generated";
import type { FriendRecord } from "@/graphql/queries/mapFriend";
import { useTypedSelector } from "@/store/useTypedSelector";
import { hasArrived, keepUntilSent, useUnsentText } from "./unsentTexts";
import { useGroupQuery } from "./useGroupQuery";
import { useGroupWithPaginatedMsgsQuery } from "./useGroupWithPaginatedMsgsQuery";
import { useSendFriendMsgMutation } from "./useSendFriendMsgMutation";
import { useSendGroupMsgMutation } from "./useSendGroupMsgMutation";

/** From the composer: the id of a ready-made message, or a typed text. */
export type SendRequest = ({ msgId: number } | { freeFormMsg: string }) & { showAlertOnSuccess?: string };

type Recipient = {
  sendToGroup?: Pick<GroupFragment, "id" | "type"> | null;
  sendToFriend?: Pick<FriendRecord, "id" | "groupId"> | null;
  /** The loaded messages, if the conversation is on the screen. */
  msgs?: readonly GroupMsgFragment[];
  isLoading?: boolean;
};

/** Also looks at the preview, which is often there before the messages are loaded. */
const findNewestOrder = (groupId: number | null): number | null => {
  // A new chat, without any messages.
  if (groupId === null) return 0;
  const { msgs, pageInfo } = useGroupWithPaginatedMsgsQuery.read({ groupId });
  const { group } = useGroupQuery.read({ id: groupId });
  // With null, hasArrived never reports an arrival: an older message with the same words could be
  // mistaken for this one.
  if (!pageInfo && !group) return null;
  // The list and the preview may differ in age, so the higher order counts: 7 in the list and 9 in
  // the preview give 9.
  return Math.max(msgs[0]?.groupMsgOrder ?? 0, group?.groupMsgs.nodes[0]?.groupMsgOrder ?? 0);
};

/** Sends to one friend or group, one message at a time. A typed text that could not be sent comes back. */
export const useSendMsg = ({
  sendToGroup: group,
  sendToFriend: friend,
  msgs = [],
  isLoading = false,
}: Recipient) => {
  const { sendFriendMsg, loading: isWritingToFriend } = useSendFriendMsgMutation();
  const { sendGroupMsg, loading: isWritingToGroup } = useSendGroupMsgMutation();
  // A ref changes at once, while loading only changes with the next render. A second tap in
  // between would send again.
  const isSending = useRef(false);

  // A group of type "FRIEND" is not written to as a group; its messages need sendToFriend.
  const isToGroup = group?.type === "EXTERNAL_APP" || group?.type === "USER_CREATED";
  const groupId = (isToGroup ? group.id : friend?.groupId) ?? null;
  const aboutUserId = isToGroup ? undefined : friend?.id;
  const hasRecipient = isToGroup || aboutUserId !== undefined;
  const userId = useTypedSelector(({ appUser }) => appUser.id);
  // For user 1 and friend 2 this is "1 to friend 2". The user id keeps accounts on one phone
  // apart. Stored texts are looked up by this string, so after a change of its form the old ones
  // would not be found.
  const conversation = `${userId} to ${isToGroup ? `group ${groupId}` : `friend ${aboutUserId}`}`;

  /** Returns whether the message was sent. */
  const sendMsg = useCallback(
    async ({ showAlertOnSuccess, ...content }: SendRequest): Promise<boolean> => {
      if (isSending.current || !hasRecipient) return false;
      isSending.current = true;
      // Has to be built before the send: an order read afterwards could already be that of the new
      // message, and hasArrived only accepts higher ones.
      const outgoing = {
        text: "freeFormMsg" in content ? content.freeFormMsg : null,
        cannedMsgId: "msgId" in content ? content.msgId : null,
        userId,
        newestOrder: findNewestOrder(groupId),
      };
      const msg = {
        ...("msgId" in content ? { cannedMsgId: content.msgId } : content),
        showAlertOnSuccess,
        // Reads the messages when it is called, after the failure, so that those which came in
        // during the send count too.
        isThere: () => hasArrived(outgoing, useGroupWithPaginatedMsgsQuery.read({ groupId }).msgs),
      };
      const send = async () => {
        if (aboutUserId !== undefined) return sendFriendMsg({ ...msg, aboutUserId, groupId });
        return groupId !== null && sendGroupMsg({ ...msg, groupId });
      };
      try {
        // Without this await, the finally block would clear isSending while the message is still
        // on its way. Ready-made messages have no text and are not stored.
        return await (outgoing.text ? keepUntilSent(conversation, outgoing, send) : send());
      } finally {
        isSending.current = false;
      }
    },
    [aboutUserId, conversation, groupId, hasRecipient, sendFriendMsg, sendGroupMsg, userId],
  );

  const loading = isWritingToFriend || isWritingToGroup;
  return {
    sendMsg,
    loading,
    canSend: !loading && hasRecipient,
    ...useUnsentText(conversation, { msgs, isLoading }),
  };
};

export type MsgSender = ReturnType<typeof useSendMsg>;
