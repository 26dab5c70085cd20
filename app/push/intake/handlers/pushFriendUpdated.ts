import { updateFriendStatusFragment } from "@/flows/core/friends/updateFriendStatusFragment";
import { updateFriendsAndGroupsQuery } from "@/flows/core/messaging/updateFriendsAndGroupsQuery";
import { useFriendsAndGroupsQuery } from "@/graphql/queries/useFriendsAndGroupsQuery";
import type { PushPayloads } from "../pushPayloads";

const findListed = (userId: number) =>
  useFriendsAndGroupsQuery.read({}).friends.find(({ id }) => id === userId);

/** What a friend does now, or that somebody has become one, or is none any more. */
export const pushFriendUpdated = (payload: PushPayloads["PUSH_FRIEND_UPDATED"]) => {
  const { userId, userStatus, friendshipStatus, statusAt, joinableRoom } = payload;
  if (!findListed(userId)) {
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
  // Their request would stay as a friend whom nobody can write to.
  if (findListed(userId)?.friendshipStatus === "REMOVED")
    updateFriendsAndGroupsQuery({ removeFriend: { id: userId } });
};
