import { rememberEach } from "@/utils/rememberEach";
import type { FriendFragment, GroupFragment } from "../documents.generated";

export const mapGroup = <Group extends Pick<GroupFragment, "unseenMsgsCount">>(group: Group) => ({
  ...group,
  unseenMsgsCount: group.unseenMsgsCount ?? 0,
});

/** Turns a cached friendship into a friend. The `id` is the friend's user id. */
export const mapFriend = rememberEach(
  ({ userProfileEditable, matchingContext, ...friendship }: FriendFragment) => ({
    __typename: friendship.__typename,
    id: friendship.aboutUserId,
    aboutMe: userProfileEditable.aboutMe,
    displayName: userProfileEditable.displayName,
    avatar: userProfileEditable.avatar,
    status: friendship.onlineStatus,
    type: friendship.type,
    friendshipStatus: friendship.status,
    latestInteractionAt: friendship.latestInteractionAt,
    becameFriendsAt: friendship.becameFriendsAt,
    isNewFriend: friendship.isNewFriend,
    groupId: friendship.groupId,
    group: friendship.group ? mapGroup(friendship.group) : null,
    matchingAppId: friendship.matchingApp?.id ?? null,
    matchingContext: { ...matchingContext, friendBoostCardOrder: matchingContext?.friendBoostCardOrder },
    joinableRoom: friendship.joinableRoom,
    requestGroupName: friendship.requestGroup?.name || null,
  }),
);

export type FriendRecord = ReturnType<typeof mapFriend>;
