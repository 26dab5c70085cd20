import { useMutation } from "@apollo/client/react";
import { createAlert } from "@/alerts/createAlert";
import { SendFriendMsgDocument } from "@/graphql/documents.generated";
import { errHandler } from "@/graphql/errHandler";
import { staticTr, t } from "@/translation/tr";

type FriendMsg = {
  aboutUserId: number;
  /** The conversation with the friend, if there is one. */
  groupId: number | null;
  cannedMsgId: number;
  showAlertOnSuccess?: string;
};

/** Canned messages only: nobody can type one yet. */
export const useSendFriendMsgMutation = () => {
  const [mutate, { loading }] = useMutation(SendFriendMsgDocument);

  const sendFriendMsg = async ({ aboutUserId, cannedMsgId, showAlertOnSuccess }: FriendMsg) => {
    try {
      const { data } = await mutate({ variables: { aboutUserId, cannedMsgId } });
      const [friend] = data?.currentUserSendFriendMsg?.group?.userUserFriends.nodes ?? [];
      if (showAlertOnSuccess && friend?.userProfileEditable.displayName)
        createAlert({ body: showAlertOnSuccess, mode: "SUCCESS" });
    } catch (err) {
      errHandler(err, {
        default: { alert: [staticTr(t("Your message couldn't be sent. Please retry.")), "ERR"] },
      });
    }
  };

  return { sendFriendMsg, loading };
};
