/** The members of a group, as the room's invite list shows them. */
import type { GroupmateRecord } from "@/flows/core/messaging/useGroupmatesQuery";
import type { RoomHistoryFragment } from "@/graphql/documents.generated";
import { onlineStatusSortOrder } from "@/utils/onlineStatus";
import { createPersonItem, type InvitePerson } from "./inviteListItem";

const rankOf = ({ avatar: { onlineStatus } }: InvitePerson) =>
  onlineStatus ? (onlineStatusSortOrder[onlineStatus] ?? 0) : Infinity;

/** Who can be reached first. */
export const compareGroupmateItems = (a: InvitePerson, b: InvitePerson) => {
  const [rankA, rankB] = [rankOf(a), rankOf(b)];
  return rankA === rankB ? a.id - b.id : rankA - rankB;
};

type Sources = {
  groupmates: GroupmateRecord[];
  roomUserStatuses: RoomHistoryFragment["users"]["nodes"];
  /** Then every member is. */
  isGroupInvited: boolean;
};

export const createGroupmateItems = ({ groupmates, roomUserStatuses, isGroupInvited }: Sources) => {
  const statuses = new Map(roomUserStatuses.map(({ userId, status }) => [userId, status]));
  return groupmates
    .map(({ userId, displayName, avatar, onlineStatus }) =>
      createPersonItem({
        id: userId,
        displayName,
        avatar,
        onlineStatus,
        roomStatus: statuses.get(userId) ?? (isGroupInvited ? "INVITED" : undefined),
      }),
    )
    .toSorted(compareGroupmateItems);
};
