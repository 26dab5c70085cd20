/*
 * Turns a person item into a `Row` whose button depends on the status in the room: none for
 * somebody inside, an invitation without a status, and a reminder otherwise. A press on the rest
 * of the row opens the profile in each case.
 */
import { memo } from "react";
import { navigate } from "@/routes/navigationService";
import { skipTr, staticTr, t } from "@/translation/tr";
import type { InvitePerson } from "../inviteListItem";
import { Row } from "./Row";
import type { InviteActions, PendingAction } from "./useInviteActions";

type InviteFriendRowProps = {
  item: InvitePerson;
  pendingAction?: PendingAction;
  groupId?: number;
  actions: InviteActions;
};

export const InviteFriendRow = memo(function InviteFriendRow({
  item,
  pendingAction,
  groupId,
  actions,
}: InviteFriendRowProps) {
  const common = {
    title: skipTr(item.name),
    avatar: item.avatar,
    CTADisabled: pendingAction !== undefined,
    onLeftPress: () =>
      navigate("PUBLIC_PROFILE", {
        aboutUserId: item.id,
        requestSource: "REQUEST_DURING_ROOM",
        groupId: groupId ?? null,
        popToTopAfterReportOrRemove: false,
        allowFriendRequest: true,
      }),
  };
  // The sections leave out people in the room, but a row keeps its place until the order has
  // rested for a second. Somebody who has just come is shown like this in the meantime.
  if (item.roomStatus === "IN_ROOM")
    return <Row {...common} actionImage="checkmark" actionLabel={staticTr(t("In room"))} actionDisabled />;
  if (!item.roomStatus)
    return (
      <Row
        {...common}
        actionImage="invite"
        actionLabel={staticTr(t("Invite"))}
        onCTAPress={() => actions.invitePerson(item)}
      />
    );

  // INVITED and GONE_LEFT both get here, so a person who was in the room and left is reminded, not
  // invited anew.
  const pendingTexts = { invited: t("Invited!"), poked: t("Poked!") };
  return (
    <Row
      {...common}
      badge={{ hasCheckmark: true, text: pendingAction && staticTr(pendingTexts[pendingAction]) }}
      actionImage="bell"
      actionLabel={staticTr(t("Remind"))}
      onCTAPress={() => actions.remind(item)}
    />
  );
});
