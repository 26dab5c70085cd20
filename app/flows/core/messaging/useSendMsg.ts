import { useRef } from "react";
import type { GroupFragment } from "@/graphql/documents.generated";
import type { FriendRecord } from "@/graphql/queries/mapFriend";
import { useTypedSelector } from "@/store/useTypedSelector";
import { keepUnsentText, useUnsentText } from "./unsentTexts";
import { useSendFriendMsgMutation, type MsgContent } from "./useSendFriendMsgMutation";
import { useSendGroupMsgMutation } from "./useSendGroupMsgMutation";

/** What the composer hands over: the id of a ready message, or a typed text. */
export type SendRequest = ({ msgId: number } | { freeFormMsg: string }) & { showAlertOnSuccess?: string };

type Recipient = {
  sendToGroup?: Pick<GroupFragment, "id" | "type"> | null;
  sendToFriend?: Pick<FriendRecord, "id" | "groupId"> | null;
};

/** Sends to one friend or group, one message at a time. A typed text that does not go out comes back. */
export const useSendMsg = ({ sendToGroup: group, sendToFriend: friend }: Recipient) => {
  const toFriend = useSendFriendMsgMutation();
  const toGroup = useSendGroupMsgMutation();
  const isSending = useRef(false);

  const isToGroup = group?.type === "EXTERNAL_APP" || group?.type === "USER_CREATED";
  const recipient = isToGroup ? `group ${group.id}` : friend && `friend ${friend.id}`;
  const appUserId = useTypedSelector(({ appUser }) => appUser.id);
  const conversation = `${appUserId} to ${recipient}`;

  const send = (msg: MsgContent & { showAlertOnSuccess?: string }) => {
    if (isToGroup) return toGroup.sendGroupMsg({ ...msg, groupId: group.id });
    return friend
      ? toFriend.sendFriendMsg({ ...msg, aboutUserId: friend.id, groupId: friend.groupId })
      : false;
  };

  /** Gives whether the message has gone out. */
  const sendMsg = async ({ showAlertOnSuccess, ...content }: SendRequest): Promise<boolean> => {
    if (isSending.current || !recipient) return false;
    isSending.current = true;
    const text = "freeFormMsg" in content ? content.freeFormMsg : "";
    let isSent = false;
    try {
      const msg = "msgId" in content ? { cannedMsgId: content.msgId } : content;
      isSent = await send({ ...msg, showAlertOnSuccess });
    } finally {
      isSending.current = false;
      if (!isSent && text) keepUnsentText(conversation, text);
    }
    return isSent;
  };

  const loading = toFriend.loading || toGroup.loading;
  return { sendMsg, loading, canSend: !loading && Boolean(recipient), ...useUnsentText(conversation) };
};

export type MsgSender = ReturnType<typeof useSendMsg>;
