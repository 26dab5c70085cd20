import { RoomEndedAtFragmentDoc } from "@/graphql/documents.generated";
import { getClient } from "@/graphql/liveClient";
import { useRoomHistoryListQuery } from "./useRoomHistoryListQuery";

const TWO_HOURS = 2 * 60 * 60 * 1000;

/** Marks old rooms in the cache as ended, because the app may have been closed when their end was sent. */
export const markOldOngoingRoomsAsEndedInCache = () => {
  const { cache } = getClient();
  const now = Date.now();
  for (const { id, createdAt, endedAt } of useRoomHistoryListQuery.read({}).rooms) {
    if (endedAt || now - Date.parse(createdAt) < TWO_HOURS) continue;
    const room = { __typename: "Room" as const, id };
    cache.writeFragment({
      id: cache.identify(room),
      fragment: RoomEndedAtFragmentDoc,
      data: { ...room, endedAt: new Date(now).toISOString() },
    });
  }
};
