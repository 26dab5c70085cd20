import { useEffect } from "react";
import { updateFriendStatusFragment } from "@/flows/core/friends/updateFriendStatusFragment";
import { useFriendStatusQuery } from "../../useFriendStatusQuery";

const PAUSE = 2000;

/** Whom the user writes to shows as they are now. */
export const usePollFriendStatusQuery = ({ id, skip }: { id: number | undefined; skip: boolean }) => {
  const { friend } = useFriendStatusQuery({ id, skip, fetchPolicy: "no-cache", pollInterval: PAUSE });
  useEffect(() => {
    if (friend) updateFriendStatusFragment(friend);
  }, [friend]);
};
