import { updateFriendStatusFragment } from "@/flows/core/friends/updateFriendStatusFragment";
import { useFriendsAndGroupsQuery } from "@/graphql/queries/useFriendsAndGroupsQuery";
import type { PushPayloads } from "../pushPayloads";

/** What a friend does now, or that somebody has become one. */
export const pushFriendUpdated = (payload: PushPayloads["PUSH_FRIEND_UPDATED"]) => {
  const { userId, userStatus, friendshipStatus, statusAt, joinableRoom } = payload;
  if (!useFriendsAndGroupsQuery.read({}).friends.some(({ id }) => id === userId)) {
    // It brings the invite challenge too, for which a new friend may count.
    useFriendsAndGroupsQuery.refetch({});
    return;
  }
  updateFriendStatusFragment({
    __typename: "UserUserFriend",
    aboutUserId: userId,
    onlineStatus: userStatus,
    status: friendshipStatus,
    systemTime: statusAt,
    joinableRoom: joinableRoom ? { __typename: "Room", id: joinableRoom.id } : null,
  });
};
