import { useEffect, useState } from "react";
import { createQueryHook } from "@/graphql/createQueryHook";
import {
  Invite3FriendsChallengeInfoDocument,
  StartInvite3FriendsChallengeDocument,
} from "@/graphql/documents.generated";
import { errHandler } from "@/graphql/errHandler";
import { getClient } from "@/graphql/liveClient";
import { mapChallenge, useFriendsAndGroupsQuery } from "@/graphql/queries/useFriendsAndGroupsQuery";
import { staticTr, t } from "@/translation/tr";

const DAY = 24 * 60 * 60_000;

const startInvite3FriendsChallenge = () => {
  getClient()
    .mutate({ mutation: StartInvite3FriendsChallengeDocument })
    .catch((err) => {
      const alert = staticTr(t('Unable to start "Invite 3 Friends" Challenge'));
      errHandler(err, { default: { alert } });
    });
};

const useInvite3FriendsChallengeInfoQuery = createQueryHook(Invite3FriendsChallengeInfoDocument, {
  data: (answer) => ({ invite3FriendsChallenge: mapChallenge(answer?.currentUser) }),
});

/** The challenge starts when the user has a first friend. Its banner stays after the end, to show the result. */
export const useChallenge = () => {
  const friendCount = useFriendsAndGroupsQuery({ fetchPolicy: "cache-first" }).friends.length;
  const { invite3FriendsChallenge } = useInvite3FriendsChallengeInfoQuery({
    fetchPolicy: "cache-and-network",
  });
  const { startedAt, secondsLeft, userCount: installCount, rewardGivenAt } = invite3FriendsChallenge;
  const isDue = friendCount > 0 && startedAt === undefined;

  // A start that failed is tried again with the next friend.
  useEffect(() => {
    if (isDue) startInvite3FriendsChallenge();
  }, [friendCount, isDue]);

  const [openedAt] = useState(Date.now);
  const [wasRunning, setWasRunning] = useState(false);
  if (secondsLeft > 0 && !wasRunning) setWasRunning(true);
  const isLongWon = rewardGivenAt !== undefined && openedAt - rewardGivenAt.getTime() > DAY;
  return { isVisible: wasRunning && !isLongWon, installCount, secondsLeft };
};
