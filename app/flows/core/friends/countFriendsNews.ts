import { isGroup, type FriendOrGroup } from "./useActiveFriendsAndGroups";

const countNews = (entry: FriendOrGroup) => {
  if (isGroup(entry)) return entry.unseenMsgsCount;
  const isNews = entry.isNewFriend || entry.friendshipStatus === "REQUEST_RECEIVER";
  return entry.group?.unseenMsgsCount || (isNews ? 1 : 0);
};

/** Counts unread messages, and one for each new friend or friend request without unread messages. */
export const countFriendsNews = (entries: FriendOrGroup[]) =>
  entries.reduce((sum, entry) => sum + countNews(entry), 0);
