/** The rows for inviting the members of a group. */
import type { GroupmateRecord } from "@/flows/core/messaging/useGroupmatesQuery";
import type { RoomHistoryFragment } from "@/graphql/documents.generated";
import { compareGroupmatesForSort } from "@/utils/friendOrder";
import { createPersonItem, type InvitePerson } from "./inviteListItem";

/**
 * Sorting uses the status shown on the avatar, which is "ROOM" for someone in the room, whatever
 * the groupmate record says.
 */
const toGroupmate = ({ id, avatar }: InvitePerson) => ({ userId: id, onlineStatus: avatar.onlineStatus });

export const compareGroupmateItems = (a: InvitePerson, b: InvitePerson) =>
  compareGroupmatesForSort(toGroupmate(a), toGroupmate(b));

type Sources = {
  groupmates: GroupmateRecord[];
  roomUserStatuses: RoomHistoryFragment["users"]["nodes"];
  /** Whether the whole group was invited, which includes every member. */
  isGroupInvited: boolean;
};

export const createGroupmateItems = ({ groupmates, roomUserStatuses, isGroupInvited }: Sources) => {
  // If a user id occurred twice, the later status would count.
  const statuses = new Map(roomUserStatuses.map(({ userId, status }) => [userId, status]));
  // A personal status goes before the group's invitation: with the whole group invited, a member
  // with "IN_ROOM" keeps it, and one without a status gets "INVITED". Sorting comes last because
  // it needs the finished items.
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
