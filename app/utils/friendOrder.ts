import { onlineStatusSortOrder } from "./onlineStatus";

type Friend = { status: string; latestInteractionAt: string };
type Groupmate = { userId: number; onlineStatus?: string | null };
type Conversation = { groupMsgs?: { nodes: readonly ({ createdAt: string } | null)[] } | null };
type FriendWithGroup = { group: Conversation | null; latestInteractionAt: string };
type Group = Conversation & { createdAt: string };

/** By status, then the latest interaction first. */
export const compareFriendsForSort = (a: Friend, b: Friend): number => {
  if (a.status !== b.status)
    return (onlineStatusSortOrder[a.status] ?? 0) - (onlineStatusSortOrder[b.status] ?? 0);
  if (a.latestInteractionAt === b.latestInteractionAt) return 0;
  return a.latestInteractionAt < b.latestInteractionAt ? 1 : -1;
};

const rankOf = ({ onlineStatus }: Groupmate) =>
  onlineStatus ? (onlineStatusSortOrder[onlineStatus] ?? 0) : Infinity;

/** By status, then the oldest account first. Groupmates without a status come last. */
export const compareGroupmatesForSort = (a: Groupmate, b: Groupmate): number =>
  rankOf(a) - rankOf(b) || a.userId - b.userId;

const newestMessageAt = (conversation: Conversation | null) => conversation?.groupMsgs?.nodes[0]?.createdAt;

/** The time by which a list of both friends and groups is sorted. */
export const getLatestInteractionAt = (entry: FriendWithGroup | Group): string =>
  "group" in entry
    ? (newestMessageAt(entry.group) ?? entry.latestInteractionAt)
    : (newestMessageAt(entry) ?? entry.createdAt);
