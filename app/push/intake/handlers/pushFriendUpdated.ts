import { updateFriendStatusFragment } from "@/flows/core/friends/updateFriendStatusFragment";
import { useFriendsAndGroupsQuery } from "@/graphql/queries/useFriendsAndGroupsQuery";
import type { UserUserFriendStatus } from "@/referenceData/enums.generated";

type FriendUpdate = {
  userId: number;
  userStatus: string;
  friendshipStatus: UserUserFriendStatus;
  statusAt: string;
  joinableRoom?: { id: number } | null;
};

/** What a friend does now, or that somebody has become one. */
export const pushFriendUpdated = (payload: FriendUpdate) => {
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
