/** A row for inviting a person or a group. */
import type { Avatar } from "@/referenceData/avatar";
import { isGroup, type FriendOrGroup } from "@/flows/core/friends/useActiveFriendsAndGroups";
import type { RoomUserStatusStatus } from "@/referenceData/enums.generated";
import { skipTr, staticTr, t } from "@/translation/tr";
import { getLatestInteractionAt } from "@/utils/friendOrder";
import { onlineStatusSortOrder } from "@/utils/onlineStatus";

type Common = {
  /** Unique among people and groups together. */
  key: string;
  id: number;
  name: string;
  /** Missing for somebody who is neither in the room nor invited. */
  roomStatus?: RoomUserStatusStatus;
};

export type InvitePerson = Common & {
  type: "user";
  avatar: { avatar: Avatar | null | undefined; onlineStatus?: string | null };
};

export type InviteGroup = Common & {
  type: "group";
  subtitle: string;
  avatar: { emoji: string | null; appId: number | null };
};

export type InviteListItem = InvitePerson | InviteGroup;

type Person = Pick<InvitePerson, "id" | "roomStatus"> & {
  displayName: string | null | undefined;
  avatar: Avatar | null | undefined;
  onlineStatus?: string | null;
};

export const createPersonItem = ({
  id,
  displayName,
  avatar,
  roomStatus,
  onlineStatus,
}: Person): InvitePerson => ({
  key: `user-${id}`,
  id,
  type: "user",
  name: displayName ?? "",
  avatar: { avatar, onlineStatus: roomStatus === "IN_ROOM" ? "ROOM" : onlineStatus },
  roomStatus,
});

/** The user's own item, which is in the list but not shown. */
export const createOwnItem = ({ id, displayName, avatar }: Omit<Person, "id"> & { id: number | null }) =>
  createPersonItem({
    id: id ?? 0,
    displayName: skipTr(`${displayName ?? ""} (${t("You")})`),
    avatar,
    roomStatus: "IN_ROOM",
  });

export const describeMemberCount = (count: number) =>
  staticTr(
    t("{0, plural, one {# member} two {# members} few {# members} many {# members} other {# members}}", {
      0: count,
    }),
  );

const rankOf = (entry: FriendOrGroup) =>
  onlineStatusSortOrder[isGroup(entry) ? "OFFLINE" : entry.status] ?? 0;
const timeOf = (entry: FriendOrGroup) => Date.parse(getLatestInteractionAt(entry)) || 0;

/** Available people first, then by the latest interaction. People and groups that are not the user's come last. */
export const compareFriendAndGroupItems = (a: FriendOrGroup | undefined, b: FriendOrGroup | undefined) => {
  if (!a || !b) return Number(!a) - Number(!b);
  return rankOf(a) - rankOf(b) || timeOf(b) - timeOf(a);
};
