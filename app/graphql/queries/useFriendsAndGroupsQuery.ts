import { rememberEach } from "@/utils/rememberEach";
import { createQueryHook } from "../createQueryHook";
import {
  FriendsAndGroupsDocument,
  type FriendsAndGroupsQuery,
  type GroupFragment,
} from "../documents.generated";
import { mapFriend, mapGroup } from "./mapFriend";

const mapListedGroup = rememberEach(mapGroup<GroupFragment>);

const toDate = (text: string | null | undefined) => (text ? new Date(text) : undefined);

export const mapChallenge = (user: FriendsAndGroupsQuery["currentUser"] | undefined) => {
  const challenge = user?.userPrivateReadonly;
  const reward = user?.userRewards.nodes.find(({ type }) => type === "INVITED_THREE_FRIENDS");
  return {
    secondsLeft: challenge?.invite3FriendsChallengeLeftSeconds ?? 0,
    startedAt: toDate(challenge?.invite3FriendsChallengeStartedAt),
    userCount: challenge?.invite3FriendsChallengeUserCount ?? 0,
    rewardGivenAt: toDate(reward?.createdAt),
  };
};

/** The friends tab's whole list, in the server's order. */
export const useFriendsAndGroupsQuery = createQueryHook(FriendsAndGroupsDocument, {
  data: (answer) => {
    const everybody = (answer?.currentUserFriends?.nodes ?? []).map(mapFriend);
    return {
      friendBoosts: everybody.filter(({ friendshipStatus }) => friendshipStatus === "UNACKNOWLEDGED"),
      friends: everybody.filter(({ friendshipStatus }) => friendshipStatus !== "UNACKNOWLEDGED"),
      groups: (answer?.currentUserGroups?.nodes ?? []).map(mapListedGroup),
      systemTime: answer?.currentUserSystemTime,
      invite3FriendsChallenge: mapChallenge(answer?.currentUser),
    };
  },
});
