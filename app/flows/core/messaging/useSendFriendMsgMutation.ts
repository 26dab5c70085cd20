import { useMutation } from "@apollo/client/react";
import { useCallback } from "react";
import { createAlert } from "@/alerts/createAlert";
import { updateFriendStatusFragment } from "@/flows/core/friends/updateFriendStatusFragment";
import { SendFriendMsgDocument } from "@/graphql/documents.generated";
import { errHandler } from "@/graphql/errHandler";
import { mayPass } from "@/graphql/failures";
import { useFriendsAndGroupsQuery } from "@/graphql/queries/useFriendsAndGroupsQuery";
import { change, dispatch } from "@/requests/request";
import { staticTr, t } from "@/translation/tr";
import { makeRefusals } from "./refusedMsg";
import { updateGroupWithPaginatedMsgsQuery } from "./updateGroupWithPaginatedMsgsQuery";

/** A ready-made message, or a typed text. */
export type MsgContent = { cannedMsgId: number } | { freeFormMsg: string };

export type SendOptions = {
  showAlertOnSuccess?: string;
  /** Whether the message is in its conversation, though its answer was lost. */
  isThere?: () => boolean;
};

type FriendMsg = MsgContent &
  SendOptions & {
    aboutUserId: number;
    /** The conversation with the friend, if there is one. */
    groupId: number | null;
  };

export const useSendFriendMsgMutation = () => {
  const [mutate, { loading }] = useMutation(SendFriendMsgDocument);

  /** Returns whether the message was sent. A failure shows an alert. */
  const sendFriendMsg = useCallback(
    async ({ groupId, showAlertOnSuccess, isThere, ...msg }: FriendMsg): Promise<boolean> => {
      const { aboutUserId } = msg;
      try {
        const { data } = await mutate({ variables: msg });
        const { group, groupMsg } = data?.currentUserSendFriendMsg ?? {};
        if (group) dispatch(change("friends/selectMsgsGroup", { friendId: aboutUserId, groupId: group.id }));
        if (groupMsg) updateGroupWithPaginatedMsgsQuery({ groupId: groupMsg.groupId }, { addMsg: groupMsg });
        if (showAlertOnSuccess && group?.userUserFriends.nodes[0]?.userProfileEditable.displayName)
          createAlert({ body: showAlertOnSuccess, mode: "SUCCESS" });
        return true;
      } catch (err) {
        if (mayPass(err) && isThere?.()) return true;
        // If only the answer was lost, the friend has a group by now.
        if (groupId === null) useFriendsAndGroupsQuery.refetch({});
        errHandler(err, {
          ...makeRefusals({ selectedGroupId: groupId, friendId: aboutUserId }),
          USER_SEND_FRIEND_MSG_NOT_ACTIVE_FRIEND: {
            alert: staticTr(t("Your message couldn't be sent. You can only write to friends.")),
            handler: () =>
              updateFriendStatusFragment({
                id: aboutUserId,
                update: (friend) => {
                  // After a friend request the server may only refuse more messages: the other user is still active.
                  if (friend.status !== "REQUEST_INITIATOR") friend.onlineStatus = "INACTIVE";
                },
              }),
          },
        });
        return false;
      }
    },
    [mutate],
  );

  return { sendFriendMsg, loading };
};
