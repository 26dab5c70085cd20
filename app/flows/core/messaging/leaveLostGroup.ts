import { alertErr } from "@/alerts/createAlert";
import { useFriendsAndGroupsQuery } from "@/graphql/queries/useFriendsAndGroupsQuery";
import { navigate } from "@/routes/navigationService";
import { staticTr, t } from "@/translation/tr";

/** For a user who was removed from a group while its screens are open. */
export const leaveLostGroup = () => {
  navigate("CORE", { screen: "FRIENDS_TAB" });
  useFriendsAndGroupsQuery.refetch({});
  alertErr(staticTr(t("You are no longer a part of this group")));
};
