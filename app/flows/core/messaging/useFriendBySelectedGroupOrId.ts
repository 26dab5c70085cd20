import { useFriendQuery } from "@/graphql/queries/useFriendQuery";
import { useTypedSelector } from "@/store/useTypedSelector";

/** The friend of the open conversation. A new chat has no group yet, so the friend is found by their id. */
export const useFriendBySelectedGroupOrId = () => {
  const groupId = useTypedSelector(({ msgs }) => msgs.selectedGroupId);
  const newChatFriendId = useTypedSelector(({ msgs }) => msgs._newGroupFriendIds.first());
  const whom = groupId ? { groupId } : { id: newChatFriendId };
  return useFriendQuery({ ...whom, fetchPolicy: "cache-first" });
};
