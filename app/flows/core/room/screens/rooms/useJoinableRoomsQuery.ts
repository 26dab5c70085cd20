import { createQueryHook } from "@/graphql/createQueryHook";
import { JoinableRoomsDocument, type RoomHistoryFragment } from "@/graphql/documents.generated";

export type JoinableRoom = RoomHistoryFragment & {
  /** The friends in the room. */
  joinableThroughFriendIds: number[];
};

/** Open rooms that the user can join because a friend is there, by room id. */
export const useJoinableRoomsQuery = createQueryHook(JoinableRoomsDocument, {
  data: (answer) => {
    const rooms = new Map<number, JoinableRoom>();
    for (const { aboutUserId, joinableRoom } of answer?.currentUserRecentlyActiveUserFriends?.nodes ?? []) {
      if (!joinableRoom) continue;
      const friendIds = rooms.get(joinableRoom.id)?.joinableThroughFriendIds ?? [];
      rooms.set(joinableRoom.id, {
        ...joinableRoom,
        joinableThroughFriendIds: [...friendIds, aboutUserId],
      });
    }
    return { rooms };
  },
});
