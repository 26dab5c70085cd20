import { createAlert } from "@/alerts/createAlert";
import { useFriendsAndGroupsQuery } from "@/graphql/queries/useFriendsAndGroupsQuery";
import type { Avatar } from "@/routes/routes";
import { staticTr, t } from "@/translation/tr";
import { isNotNull } from "@/utils/isNotNull";

export type OtherUser = { aboutUserId: number; displayName: string; avatar?: Avatar };

export const celebrateFriendship = ({ displayName, avatar }: OtherUser) => {
  createAlert({
    body: staticTr(t("You became friends with {displayName}!", { displayName })),
    mode: "SUCCESS",
    avatar: avatar?.filter(isNotNull),
  });
  useFriendsAndGroupsQuery.refetch({});
};
