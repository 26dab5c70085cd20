/** The rows for inviting: friends, groups, and people who are already invited. */
import type { FriendOrGroup, GroupRecord } from "@/flows/core/friends/useActiveFriendsAndGroups";
import type { RoomHistoryFragment } from "@/graphql/documents.generated";
import type { FriendRecord } from "@/graphql/queries/mapFriend";
import {
  compareFriendAndGroupItems,
  createPersonItem,
  describeMemberCount,
  type InviteGroup,
  type InviteListItem,
} from "./inviteListItem";

type Sources = {
  ownItem: InviteListItem;
  friends: FriendRecord[];
  groups: GroupRecord[];
  /** Members by group id. */
  groupUserCounts: Record<number, number>;
  roomUserStatuses: RoomHistoryFragment["users"]["nodes"];
  invitedGroups: RoomHistoryFragment["groups"]["nodes"];
};

/**
 * `sortItem` is set only for the user's own friends and groups; rows without it sort last.
 */
type Sortable = { item: InviteListItem; sortItem?: FriendOrGroup };

type Group = Pick<GroupRecord, "id" | "name" | "emoji" | "appId">;

const createGroupItem = (
  { id, name, emoji, appId }: Group,
  userCount: number,
  isInvited: boolean,
): InviteGroup => ({
  key: `group-${id}`,
  id,
  type: "group",
  name: name ?? "",
  subtitle: describeMemberCount(userCount),
  avatar: { emoji, appId },
  roomStatus: isInvited ? "INVITED" : undefined,
});

export const createFriendItems = ({
  ownItem,
  friends,
  groups,
  groupUserCounts,
  roomUserStatuses,
  invitedGroups,
}: Sources): InviteListItem[] => {
  // Lets a friend's row carry the status in the room without a search through the list for each
  // friend.
  const statuses = new Map(roomUserStatuses.map(({ userId, status }) => [userId, status]));
  const invitedGroupIds = new Set(invitedGroups.map(({ id }) => id));

  // The order matters, because the first row with a given key wins below. A friend who is also
  // invited appears twice here: first with a `sortItem`, then from the room's statuses without
  // one. The sources after the friends and groups thus only add those not covered yet, such as a
  // roommate who is no friend.
  const found: Sortable[] = [
    { item: ownItem },
    ...friends
      .filter(({ friendshipStatus }) => friendshipStatus === "FRIEND")
      .map((friend) => ({
        item: createPersonItem({
          ...friend,
          onlineStatus: friend.status,
          roomStatus: statuses.get(friend.id),
        }),
        sortItem: friend,
      })),
    ...roomUserStatuses.map(({ userId, user, status }) => ({
      item: createPersonItem({
        id: userId,
        displayName: user?.userProfileEditable?.displayName,
        avatar: user?.userProfileEditable?.avatar,
        roomStatus: status,
      }),
    })),
    // A group without other members cannot be invited.
    ...groups
      .filter(({ id, type }) => type !== "FRIEND" && (groupUserCounts[id] ?? 0) > 1)
      .map((group) => ({
        item: createGroupItem(group, groupUserCounts[group.id]!, invitedGroupIds.has(group.id)),
        sortItem: group,
      })),
    ...invitedGroups.map((group) => ({ item: createGroupItem(group, group.userCount ?? 0, true) })),
  ];

  const keys = new Set<string>();
  // `add` returns the set, which is truthy, so a first occurrence passes and a repeat is dropped.
  // This must come before sorting, which would mix up the order of preference. Rows without a
  // `sortItem` compare as equal, and the stable sort keeps them as built: own item, people in the
  // room, invited groups.
  return found
    .filter(({ item: { key } }) => !keys.has(key) && keys.add(key))
    .toSorted((a, b) => compareFriendAndGroupItems(a.sortItem, b.sortItem))
    .map(({ item }) => item);
};
