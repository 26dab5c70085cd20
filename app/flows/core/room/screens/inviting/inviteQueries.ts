/** Queries about the groups that can be invited. */
import { mapGroupmate } from "@/flows/core/messaging/useGroupmatesQuery";
import { createQueryHook } from "@/graphql/createQueryHook";
import {
  GroupmatesInRoomDocument,
  GroupUserCountsDocument,
  RoomHistoryGroupDocument,
} from "@/graphql/documents.generated";

/** How many members each of the user's groups has. */
export const useGroupUserCountsQuery = createQueryHook(GroupUserCountsDocument, {
  data: (answer) => ({
    groupUserCounts: Object.fromEntries(
      (answer?.currentUserGroups?.nodes ?? []).map(({ id, userCount }) => [id, userCount ?? 0]),
    ) as Record<number, number>,
  }),
});

export const useRoomHistoryGroupQuery = createQueryHook(RoomHistoryGroupDocument, {
  variables: ({ id }: { id: number | null | undefined }) => (id ? { id } : "SKIP"),
  data: (answer) => ({ group: answer?.groupById ?? undefined }),
});

/** The other members of a group, whether or not the user is one of them. */
export const useGroupmatesInRoomQuery = createQueryHook(GroupmatesInRoomDocument, {
  variables: ({ groupId }: { groupId: number | null | undefined }) => (groupId ? { groupId } : "SKIP"),
  data: (answer) => ({ groupmates: (answer?.currentUserGroupmatesInRoom?.nodes ?? []).map(mapGroupmate) }),
});
