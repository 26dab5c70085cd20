import { createQueryHook } from "@/graphql/createQueryHook";
import { JoinableRoomsDocument, type RoomHistoryFragment } from "@/graphql/documents.generated";

export type JoinableRoom = RoomHistoryFragment & {
  /** The friends who are in it. */
  joinableThroughFriendIds: number[];
};

/** The live rooms into which friends lead the user, by their ids. */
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
