/*
 * Picks the friends who are online out of the cached friend list and puts them in display order.
 */
import { useMemo } from "react";
import type { FriendRecord } from "@/graphql/queries/mapFriend";
import { useFriendsAndGroupsQuery } from "@/graphql/queries/useFriendsAndGroupsQuery";
import { compareFriendsForSort } from "@/utils/friendOrder";
import { isFriendOnline } from "@/utils/onlineStatus";

/**
 * The -1 places friends without a room last. Rooms 7, none and 9 come out as 9, 7, none, and
 * friends with equal values are ordered by compareFriendsForSort.
 */
const roomIdOf = ({ joinableRoom }: FriendRecord) => joinableRoom?.id ?? -1;

/** Friends whose room the user can join come first. */
export const sortOnlineFriends = (friends: FriendRecord[]) =>
  friends
    .filter(({ status }) => isFriendOnline(status))
    .toSorted((a, b) => roomIdOf(b) - roomIdOf(a) || compareFriendsForSort(a, b));

export const useOnlineFriends = () => {
  const { friends } = useFriendsAndGroupsQuery({ fetchPolicy: "cache-first" });
  return useMemo(() => sortOnlineFriends(friends), [friends]);
};
