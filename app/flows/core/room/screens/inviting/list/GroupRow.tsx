/*
 * Turns a group item into a `Row`. A group that is not invited yet gets a button that invites all
 * of it, while an invited one gets an info button that opens the same screen as a press on the row
 * itself. The component is memoized, so it renders again only when its item, its pending action,
 * the actions or the selected app title change.
 */
import { memo } from "react";
import { nameGroup } from "@/flows/core/messaging/nameGroup";
import { navigateTop } from "@/routes/navigationService";
import { useTypedSelector } from "@/store/useTypedSelector";
import { skipTr, staticTr, t } from "@/translation/tr";
import type { InviteGroup } from "../inviteListItem";
import { Row } from "./Row";
import type { InviteActions, PendingAction } from "./useInviteActions";

type GroupRowProps = { item: InviteGroup; pendingAction?: PendingAction; actions: InviteActions };

export const GroupRow = memo(function GroupRow({ item, pendingAction, actions }: GroupRowProps) {
  const { id: groupId, subtitle, avatar, roomStatus } = item;
  // Stays undefined when the avatar names no app or the store does not have that app, and then the
  // badge has no text.
  const appTitle = useTypedSelector(({ entities }) =>
    avatar.appId ? entities.allApps.get(avatar.appId)?.title : undefined,
  );
  const openGroup = () => navigateTop("ROOM", { screen: "INVITE_GROUP_TO_ROOM", params: { groupId } });

  const isInvited = roomStatus === "INVITED";
  // The confirmation lasts only while the action runs. After that the app title takes its place,
  // if there is one.
  const isJustInvited = isInvited && pendingAction === "invited";
  const action = isInvited
    ? ({ actionImage: "info", actionLabel: staticTr(t("Info")), onCTAPress: openGroup } as const)
    : ({
        actionImage: "addCircle",
        actionLabel: staticTr(t("Invite Full Group")),
        onCTAPress: () => actions.inviteGroup(item),
      } as const);

  return (
    <Row
      {...action}
      title={nameGroup(item)}
      subtitle={subtitle}
      avatar={avatar}
      badge={{
        hasCheckmark: isInvited,
        text: isJustInvited ? staticTr(t("Invited!")) : appTitle && skipTr(appTitle),
      }}
      CTADisabled={pendingAction !== undefined}
      onLeftPress={openGroup}
    />
  );
});
