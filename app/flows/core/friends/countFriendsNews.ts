import type { FriendRecord } from "@/graphql/queries/mapFriend";

type FriendsAndGroups = {
  friends: Pick<FriendRecord, "group" | "isNewFriend" | "friendshipStatus">[];
  groups: { unseenMsgsCount: number }[];
};

/** Unread messages, and one for each friend without any who is new or asks to become one. */
export const countFriendsNews = ({ friends, groups }: FriendsAndGroups): number => {
  const ofFriends = friends.map(({ group, isNewFriend, friendshipStatus }) => {
    const isNews = isNewFriend || friendshipStatus === "REQUEST_RECEIVER";
    return group?.unseenMsgsCount || (isNews ? 1 : 0);
  });
  return [...ofFriends, ...groups.map(({ unseenMsgsCount }) => unseenMsgsCount)].reduce(
    (sum, count) => sum + count,
    0,
  );
};
