import { updateFriendStatusFragment } from "@/flows/core/friends/updateFriendStatusFragment";
import { updateFriendsAndGroupsQuery } from "@/flows/core/messaging/updateFriendsAndGroupsQuery";
import { useFriendsAndGroupsQuery } from "@/graphql/queries/useFriendsAndGroupsQuery";
import type { PushPayloads } from "../pushPayloads";

const findListed = (userId: number) =>
  useFriendsAndGroupsQuery.read({}).friends.find(({ id }) => id === userId);

/** A friend's status has changed, or a friendship has begun or ended. */
export const pushFriendUpdated = (payload: PushPayloads["PUSH_FRIEND_UPDATED"]) => {
  const { userId, userStatus, friendshipStatus, statusAt, joinableRoom } = payload;
  if (!findListed(userId)) {
    // The same query fetches the invite challenge, for which a new friend may count.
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
  // Otherwise their request would stay in the list, as a friend to whom the user cannot write.
  if (findListed(userId)?.friendshipStatus === "REMOVED")
    updateFriendsAndGroupsQuery({ removeFriend: { id: userId } });
};
