import type { Avatar } from "@/referenceData/avatar";
import { createAlert } from "@/alerts/createAlert";
import { FriendStatusByUserIdAndAboutUserIdDocument } from "@/graphql/documents.generated";
import { getClient } from "@/graphql/liveClient";
import { useFriendsAndGroupsQuery } from "@/graphql/queries/useFriendsAndGroupsQuery";
import { staticTr, t } from "@/translation/tr";
import { isNotNull } from "@/utils/isNotNull";

export type OtherUser = { aboutUserId: number; displayName: string; avatar?: Avatar | null };

/** Pushes about the friendship have the same key: what they said before is out of date once the two are friends. */
export const getFriendshipMatter = (userId: number) => `FRIENDSHIP:userId=${userId}`;

export const celebrateFriendship = ({ aboutUserId, displayName, avatar }: OtherUser) => {
  createAlert({
    body: staticTr(t("You became friends with {displayName}!", { displayName })),
    mode: "SUCCESS",
    matter: getFriendshipMatter(aboutUserId),
    avatar: avatar?.filter(isNotNull),
  });
  useFriendsAndGroupsQuery.refetch({});
};

/** For a "yes" after a room: the server's answer does not tell whether the other user has said yes too. */
export const celebrateIfFriends = async (userId: number, other: OtherUser) => {
  const { data } = await getClient().query({
    query: FriendStatusByUserIdAndAboutUserIdDocument,
    variables: { userId, aboutUserId: other.aboutUserId },
    fetchPolicy: "network-only",
  });
  if (data?.userUserFriendByUserIdAndAboutUserId?.status === "FRIEND") celebrateFriendship(other);
};
