import { staticTr, t } from "@/translation/tr";
import { usePlioMsgCreatedAtFormatted } from "../../msgTime";
import type { PlioMsgProps } from "../msgs/msgProps";
import { openRoomDetails } from "./openRoomDetails";
import { PlioSystemVoiceChatBaseMsg } from "./PlioSystemVoiceChatBaseMsg";
import { useCardPeople } from "./useCardPeople";

/** Rooms that ended before their messages knew a state. */
export const PlioDeprecatedVoiceChatCompletedMsg = ({
  systemAboutUserIds,
  createdAt,
  roomId,
  isMsgByAppUser,
  systemInitiatorUserId,
}: PlioMsgProps) => {
  const { appUserId, ownAvatar, friend } = useCardPeople();
  const { createdTimeFormatted: formattedTime } = usePlioMsgCreatedAtFormatted(createdAt);
  const otherUserId = systemAboutUserIds?.find((userId) => userId !== appUserId);
  return (
    <PlioSystemVoiceChatBaseMsg
      title={staticTr(t("Room Session 🥳"))}
      msg={staticTr(t("Left room at {formattedTime}", { formattedTime }))}
      createdAt={createdAt}
      avatars={[friend?.avatar, ownAvatar]}
      onPress={() => {
        if (otherUserId) openRoomDetails(roomId, otherUserId);
      }}
      isMsgByAppUser={isMsgByAppUser}
      systemInitiatorUserId={systemInitiatorUserId}
    />
  );
};
