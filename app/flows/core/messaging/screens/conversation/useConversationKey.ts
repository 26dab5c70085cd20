import { useState } from "react";
import { useFriendQuery } from "@/graphql/queries/useFriendQuery";
import { useTypedSelector } from "@/store/useTypedSelector";

type Selection = { groupId: number | null; friendId: number | undefined };

/** The first message to a friend makes the group of the conversation, which goes on as it is. */
const isSameConversation = (before: Selection, now: Selection) =>
  before.groupId === null &&
  now.groupId !== null &&
  before.friendId !== undefined &&
  useFriendQuery.read({ id: before.friendId }).friend?.groupId === now.groupId;

/** Changes when another conversation is opened. */
export const useConversationKey = (): number => {
  const groupId = useTypedSelector(({ msgs }) => msgs.selectedGroupId);
  const friendId = useTypedSelector(({ msgs }) => msgs._newGroupFriendIds.first());
  const [shown, setShown] = useState({ groupId, friendId, key: 0 });
  if (shown.groupId === groupId && shown.friendId === friendId) return shown.key;

  const key = isSameConversation(shown, { groupId, friendId }) ? shown.key : shown.key + 1;
  setShown({ groupId, friendId, key });
  return key;
};
