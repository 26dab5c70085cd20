import { useCallback } from "react";
import { useActionCallbackRef } from "@/utils/useActionCallbackRef";
import type { GroupMsgFragment } from "@/graphql/documents.generated";
import { navigate } from "@/routes/navigationService";
import { useGroupmatesQuery } from "../../useGroupmatesQuery";
import { useSelectedMsgsGroup } from "../../useSelectedMsgsGroup";

/** Opens the profile of a friend who wrote a message, or the pop-up for a member of the group. */
export const useOpenSender = () => {
  const { group } = useSelectedMsgsGroup();
  const { groupmates } = useGroupmatesQuery({ groupId: group?.id, fetchPolicy: "cache-first" });

  const open = useActionCallbackRef(({ type, userId, systemInitiatorUserId }: GroupMsgFragment) => {
    const aboutUserId = type === "SYSTEM_VOICE_CHAT" ? systemInitiatorUserId : userId;
    if (!aboutUserId) return;
    if (group?.type === "FRIEND")
      return navigate("PUBLIC_PROFILE", {
        aboutUserId,
        requestSource: "REQUEST_GROUP",
        groupId: null,
        popToTopAfterReportOrRemove: false,
        allowFriendRequest: true,
      });
    const selectedGroupmateProfile = groupmates.find((groupmate) => groupmate.userId === aboutUserId);
    if (selectedGroupmateProfile) navigate("GROUPMATE_ACTION_LIST_POP_UP", { selectedGroupmateProfile });
  });
  // Always the same function, or all rows would be drawn again whenever a member comes online.
  return useCallback((msg: GroupMsgFragment) => open.current(msg), [open]);
};
