import { useEffect } from "react";
import { FriendStatusFragmentDoc, type FriendsAndGroupsQuery } from "@/graphql/documents.generated";
import { getClient } from "@/graphql/liveClient";
import { useValueRef } from "@/utils/useValueRef";

type Answer = { data: FriendsAndGroupsQuery | undefined; systemTime: string | null | undefined };

/** Marks the cached friends with the time of this answer, so that older statuses no longer replace theirs. */
export const useSetSystemTimeOnFriends = ({ data, systemTime }: Answer) => {
  const latest = useValueRef(data);
  useEffect(() => {
    const friends = latest.current?.currentUserFriends?.nodes;
    if (!systemTime || !friends) return;
    const { cache } = getClient();
    // In one go, so that the screens are drawn anew only once.
    cache.batch({
      update: () =>
        friends.forEach((friend) =>
          cache.writeFragment({
            id: cache.identify(friend),
            fragment: FriendStatusFragmentDoc,
            data: { ...friend, systemTime },
          }),
        ),
    });
  }, [latest, systemTime]);
};
