import { useEffect } from "react";
import { createQueryHook } from "@/graphql/createQueryHook";
import { RecentlyActiveFriendStatusesDocument } from "@/graphql/documents.generated";
import { getClient } from "@/graphql/liveClient";
import { updateFriendStatusFragment } from "../../updateFriendStatusFragment";

const POLL_INTERVAL = 3000;

const useRecentlyActiveFriendStatusesQuery = createQueryHook(RecentlyActiveFriendStatusesDocument, {
  data: (answer) => ({
    recentlyActiveFriendStatuses: answer?.currentUserRecentlyActiveUserFriends?.nodes ?? [],
  }),
});

/** Keeps the friends' statuses up to date while their list is on the screen. */
export const usePollRecentlyActiveFriendStatusesQuery = ({ skip = false } = {}) => {
  const { recentlyActiveFriendStatuses } = useRecentlyActiveFriendStatusesQuery({
    skip,
    // `updateFriendStatusFragment` writes to the cache, and only statuses that are newer.
    fetchPolicy: "no-cache",
    pollInterval: POLL_INTERVAL,
  });
  useEffect(() => {
    getClient().cache.batch({
      update: () => recentlyActiveFriendStatuses.forEach(updateFriendStatusFragment),
    });
  }, [recentlyActiveFriendStatuses]);
};
