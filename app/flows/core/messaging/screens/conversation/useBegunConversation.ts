import { useEffect } from "react";
import type { FriendRecord } from "@/graphql/queries/mapFriend";
import { change, dispatch } from "@/requests/request";

/** A new chat goes on in the conversation that has begun meanwhile, perhaps by a message whose answer was lost. */
export const useBegunConversation = (selectedGroupId: number | null, friend: FriendRecord | undefined) => {
  const friendId = friend?.id;
  const groupId = friend?.groupId;
  useEffect(() => {
    if (selectedGroupId === null && friendId && groupId)
      dispatch(change("friends/selectMsgsGroup", { friendId, groupId }));
  }, [selectedGroupId, friendId, groupId]);
};
