import { useMemo } from "react";
import type { GroupFragment } from "@/graphql/documents.generated";
import type { FriendRecord, mapGroup } from "@/graphql/queries/mapFriend";
import { getLatestInteractionAt } from "@/utils/friendOrder";

export type GroupRecord = ReturnType<typeof mapGroup<GroupFragment>>;
export type FriendOrGroup = FriendRecord | GroupRecord;

type FriendsAndGroups = { friends: FriendRecord[]; groups: GroupRecord[] };

export const isGroup = (entry: FriendOrGroup): entry is GroupRecord => "groupMsgs" in entry;

/** Entries without any interaction get 0, and so come last. */
const toTime = (entry: FriendOrGroup) => Date.parse(getLatestInteractionAt(entry)) || 0;

/** The latest interaction first. Groups of two friends are left out, because the friend's row stands for them. */
export const getActiveFriendsAndGroups = ({ friends, groups }: FriendsAndGroups): FriendOrGroup[] =>
  [
    ...friends.filter(({ status }) => status !== "INACTIVE"),
    ...groups.filter(({ type }) => type !== "FRIEND"),
  ]
    .map((entry) => ({ entry, time: toTime(entry) }))
    .toSorted((a, b) => b.time - a.time)
    .map(({ entry }) => entry);

export const useActiveFriendsAndGroups = ({ friends, groups }: FriendsAndGroups) =>
  useMemo(() => getActiveFriendsAndGroups({ friends, groups }), [friends, groups]);
