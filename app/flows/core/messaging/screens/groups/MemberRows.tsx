import { memo } from "react";
import { PlioText } from "@/components/PlioText";
import { CoreUserListRow } from "@/componentsCore/rows/CoreUserListRow";
import { getPlioUserStatusText } from "@/flows/core/friends/getPlioUserStatusText";
import { useCurrentUserQuery } from "@/graphql/queries/useCurrentUserQuery";
import { navigate } from "@/routes/navigationService";
import { useTypedSelector } from "@/store/useTypedSelector";
import { skipTr, staticTr, t } from "@/translation/tr";
import type { GroupmateRecord } from "../../useGroupmatesQuery";

const describeRole = (status: string | undefined) =>
  status === "ADMIN" ? (
    <PlioText type="helper" color="grey">
      {staticTr(t("Admin"))}
    </PlioText>
  ) : null;

export const AppUserRow = ({ status }: { status: string | undefined }) => {
  const { currentUser } = useCurrentUserQuery({ fetchPolicy: "cache-first" });
  const displayName = useTypedSelector(({ appUser }) => appUser.displayName);
  return (
    <CoreUserListRow
      avatar={{ avatar: currentUser?.userProfileEditable?.avatar }}
      name={skipTr(displayName ?? "")}
      rightContent={describeRole(status)}
    />
  );
};

export const GroupmateRow = memo(function GroupmateRow({ groupmate }: { groupmate: GroupmateRecord }) {
  const { avatar, displayName, onlineStatus, status } = groupmate;
  return (
    <CoreUserListRow
      avatar={{ avatar, onlineStatus }}
      name={skipTr(displayName ?? "")}
      subtitle={getPlioUserStatusText({ status: onlineStatus })}
      rightContent={describeRole(status)}
      onPress={() => navigate("GROUPMATE_ACTION_LIST_POP_UP", { selectedGroupmateProfile: groupmate })}
    />
  );
});
