/*
 * Narrows the user's room history to rooms that have no end and list the given group as invited; a
 * missing group id skips the query.
 */
import { useMemo } from "react";
import { useRoomHistoryListQuery } from "./useRoomHistoryListQuery";

export const useLiveRoomsWithInvitedGroup = (groupId: number | null | undefined) => {
  const { rooms: history, ...query } = useRoomHistoryListQuery({
    fetchPolicy: "cache-first",
    skip: !groupId,
  });
  const rooms = useMemo(
    () => history.filter(({ endedAt, groups }) => !endedAt && groups.nodes.some(({ id }) => id === groupId)),
    [history, groupId],
  );
  return { ...query, rooms };
};
