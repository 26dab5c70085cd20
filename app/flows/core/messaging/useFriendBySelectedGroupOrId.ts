import { useFriendQuery } from "@/graphql/queries/useFriendQuery";
import { useTypedSelector } from "@/store/useTypedSelector";

/** The friend of the open conversation, which may still be without a first message. */
export const useFriendBySelectedGroupOrId = () => {
  const groupId = useTypedSelector(({ msgs }) => msgs.selectedGroupId);
  const newChatFriendId = useTypedSelector(({ msgs }) => msgs._newGroupFriendIds.first());
  const whom = groupId ? { groupId } : { id: newChatFriendId };
  return useFriendQuery({ ...whom, fetchPolicy: "cache-first" });
};
