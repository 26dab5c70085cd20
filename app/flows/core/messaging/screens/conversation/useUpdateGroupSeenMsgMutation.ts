import { useMutation } from "@apollo/client/react";
import { UpdateGroupSeenMsgDocument } from "@/graphql/documents.generated";
import { errHandler } from "@/graphql/errHandler";
import { logAnything } from "@/logging/logAnything";
import { useTypedSelector } from "@/store/useTypedSelector";
import { updateGroupInfoFragment } from "../../updateGroupInfoFragment";

type Seen = { seenMsgOrder: number; groupId: number; prevUnseenMsgsCount: number };

export const useUpdateGroupSeenMsgMutation = () => {
  const userId = useTypedSelector(({ appUser }) => appUser.id);
  const [mutate] = useMutation(UpdateGroupSeenMsgDocument);

  /** The badges go at once, and come back if the server does not hear of it. */
  const updateGroupSeenMsg = async ({ seenMsgOrder, groupId, prevUnseenMsgsCount }: Seen) => {
    if (userId === null)
      return logAnything("UNEXPECTED_EVENT", {
        action: "updateGroupSeenMsg",
        msg: "userId should be defined",
      });
    const setCount = (unseenMsgsCount: number) =>
      updateGroupInfoFragment({
        id: groupId,
        produceNewData: (group) => void Object.assign(group, { unseenMsgsCount }),
      });
    setCount(0);
    try {
      await mutate({ variables: { seenMsgOrder, groupId, userId } });
    } catch (err) {
      setCount(prevUnseenMsgsCount);
      errHandler(err);
    }
  };

  return { updateGroupSeenMsg };
};
