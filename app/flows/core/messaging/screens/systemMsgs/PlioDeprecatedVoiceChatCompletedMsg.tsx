/*
 * Shows a finished room as a calm card with the time the message was created, the friend's avatar
 * and the user's own. It passes no avatar handler, so the sender's picture does not react to a
 * tap.
 */
import { staticTr, t } from "@/translation/tr";
import { usePlioMsgCreatedAtFormatted } from "../../msgTime";
import type { PlioMsgProps } from "../msgs/msgProps";
import { openRoomDetails } from "./openRoomDetails";
import { PlioSystemVoiceChatBaseMsg } from "./PlioSystemVoiceChatBaseMsg";
import { useCardPeople } from "./useCardPeople";

/** For old messages about rooms, which have no `state` yet. */
export const PlioDeprecatedVoiceChatCompletedMsg = ({ msg, isMsgByAppUser }: PlioMsgProps) => {
  const { appUserId, ownAvatar, friend } = useCardPeople();
  const { createdTimeFormatted: formattedTime } = usePlioMsgCreatedAtFormatted(msg.createdAt);
  // The list may include the user, so the first other id is taken. If there is none, a tap on the
  // card does nothing.
  const otherUserId = msg.systemAboutUserIds?.find((userId) => userId !== appUserId);
  return (
    <PlioSystemVoiceChatBaseMsg
      msg={msg}
      isMsgByAppUser={isMsgByAppUser}
      title={staticTr(t("Room Session 🥳"))}
      text={staticTr(t("Left room at {formattedTime}", { formattedTime }))}
      avatars={[friend?.avatar, ownAvatar]}
      onPress={() => {
        if (otherUserId) openRoomDetails(msg.roomId, otherUserId);
      }}
    />
  );
};
