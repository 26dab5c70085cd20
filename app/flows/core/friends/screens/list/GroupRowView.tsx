/*
 * Draws one group in the list, with its preview, the time of its newest message and either a join
 * button or the number of unseen messages. The live rooms that the group is invited to are looked
 * up here, and their number is passed to the badge. The badge and the row's action share one
 * `join` function and appear under the same condition.
 */
import { memo } from "react";
import { CoreButtonBadge } from "@/componentsCore/buttons/CoreButtonBadge";
import { CoreUserListRow } from "@/componentsCore/rows/CoreUserListRow";
import { nameGroup } from "@/flows/core/messaging/nameGroup";
import { useMsgPreview } from "@/flows/core/messaging/useMsgPreview";
import { useOpenConversation } from "@/flows/core/messaging/useOpenConversation";
import { humanizedTimeSinceNow } from "@/flows/core/room/humanizedTimeSinceNow";
import { useLiveRoomsWithInvitedGroup } from "@/flows/core/room/useLiveRoomsWithInvitedGroup";
import { navigate } from "@/routes/navigationService";
import { useTypedSelector } from "@/store/useTypedSelector";
import { staticTr, t } from "@/translation/tr";
import type { GroupRecord } from "../../useActiveFriendsAndGroups";
import { MsgBadge } from "./MsgBadge";
import { shortenGroupName } from "./shortenGroupName";

type RowBadgeProps = { group: GroupRecord; roomCount: number; onJoin: () => void };

/**
 * Live rooms take precedence over unseen messages. With 2 rooms and 5 messages the badge is "Join"
 * with a counter of 2, and the 5 appears when no room is left.
 */
const RowBadge = ({ group: { name, unseenMsgsCount }, roomCount, onJoin }: RowBadgeProps) => {
  if (roomCount > 0)
    return (
      <CoreButtonBadge
        variant="live"
        icon="game"
        label={staticTr(t("Join"))}
        accessibilityLabel={[staticTr(t("Join")), name].filter(Boolean).join(", ")}
        counter={roomCount}
        onPress={onJoin}
      />
    );
  // Neither a missing count nor 0 draws a badge.
  return unseenMsgsCount ? <MsgBadge variant="default" roundness="big" label={unseenMsgsCount} /> : null;
};

export const GroupRowView = memo(function GroupRowView({ group }: { group: GroupRecord }) {
  const { id, emoji, appId, groupMsgs } = group;
  const preview = useMsgPreview({ groupId: id });
  const openConversation = useOpenConversation();
  const timeZone = useTypedSelector(({ device }) => device.timeZone);
  // Undefined for a group without messages, which leaves the time empty.
  const newestMessageAt = groupMsgs.nodes[0]?.createdAt;
  const { rooms } = useLiveRoomsWithInvitedGroup(id);
  // Opens the group's rooms rather than entering one, since there may be several.
  const join = () => navigate("GROUP_ROOMS", { groupId: id });
  return (
    <CoreUserListRow
      avatar={{ emoji, appId }}
      name={shortenGroupName(nameGroup(group))}
      subtitle={preview}
      rightContent={{
        top: newestMessageAt && humanizedTimeSinceNow(newestMessageAt, timeZone),
        bottom: <RowBadge group={group} roomCount={rooms.length} onJoin={join} />,
      }}
      actions={rooms.length > 0 ? [{ label: staticTr(t("Join")), onPress: join }] : []}
      onPress={() => openConversation({ selectedGroupId: id, friendId: null })}
    />
  );
});
