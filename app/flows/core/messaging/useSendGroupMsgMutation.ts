/*
 * Sends one message to a group and tells by a boolean whether it got there. On success the message
 * is added to the loaded list of its conversation. On failure errHandler gets the refusals for
 * this group, and USER_NOT_IN_GROUP runs leaveLostGroup.
 */
import { useMutation } from "@apollo/client/react";
import { useCallback } from "react";
import { createAlert } from "@/alerts/createAlert";
import { SendGroupMsgDocument } from "@/graphql/documents.generated";
import { errHandler } from "@/graphql/errHandler";
import { mayPass } from "@/graphql/failures";
import { leaveLostGroup } from "./leaveLostGroup";
import { makeRefusals } from "./refusedMsg";
import { updateGroupWithPaginatedMsgsQuery } from "./updateGroupWithPaginatedMsgsQuery";
import type { MsgContent, SendOptions } from "./useSendFriendMsgMutation";

type GroupMsg = MsgContent & SendOptions & { groupId: number };

export const useSendGroupMsgMutation = () => {
  const [mutate, { loading }] = useMutation(SendGroupMsgDocument);

  /** Returns whether the message was sent. A failure shows an alert. */
  const sendGroupMsg = useCallback(
    async ({ showAlertOnSuccess, isThere, ...msg }: GroupMsg): Promise<boolean> => {
      try {
        // The alert text and isThere were taken out above, so msg holds only the variables of the
        // mutation.
        const { data } = await mutate({ variables: msg });
        const { group, groupMsg } = data?.currentUserSendNonFriendGroupMsg ?? {};
        if (groupMsg) updateGroupWithPaginatedMsgsQuery({ groupId: groupMsg.groupId }, { addMsg: groupMsg });
        if (showAlertOnSuccess && group?.name) createAlert({ body: showAlertOnSuccess, mode: "SUCCESS" });
        return true;
      } catch (err) {
        // If the message turns up in the conversation, it counts as sent although the call failed.
        // Returning false would put the typed text back in the field, to be sent twice.
        if (mayPass(err) && isThere?.()) return true;
        errHandler(err, {
          ...makeRefusals({ selectedGroupId: msg.groupId, friendId: null }),
          USER_NOT_IN_GROUP: { handler: leaveLostGroup },
        });
        return false;
      }
    },
    [mutate],
  );

  return { sendGroupMsg, loading };
};
