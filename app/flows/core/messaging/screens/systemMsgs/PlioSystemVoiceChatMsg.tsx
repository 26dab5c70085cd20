/*
 * Shows a room invitation through its stages. The state in the message's systemInfo chooses the
 * card: an invited or joined room is active and joins on a tap, a completed one opens its details,
 * and a missed one cannot be tapped. Texts come from getSystemVoiceChatMsg, and the drawing is
 * left to PlioSystemVoiceChatBaseMsg.
 */
import { dispatch, request } from "@/requests/request";
import { useSelectedMsgsGroup } from "../../useSelectedMsgsGroup";
import { getSystemVoiceChatMsg, type SystemInfo } from "../../voiceChatMsgTexts";
import type { PlioMsgProps } from "../msgs/msgProps";
import { openRoomDetails } from "./openRoomDetails";
import { PlioSystemVoiceChatBaseMsg } from "./PlioSystemVoiceChatBaseMsg";
import type { CardAvatar } from "./PlioSystemVoiceChatMsgAvatars";
import { useCardPeople } from "./useCardPeople";

const joinRoom = (roomId: number | null) => {
  if (roomId) dispatch(request("room/handleJoinRoom", { roomId, source: "MESSAGING_INVITE_MSG" }));
};

/** A room that the people of this conversation were invited to, from the invitation to the room's end. */
export const PlioSystemVoiceChatMsg = (props: PlioMsgProps) => {
  const { isMsgByAppUser } = props;
  const { systemInitiatorUserId, systemAboutUserIds, systemInfo, roomId } = props.msg;
  const { group } = useSelectedMsgsGroup();
  const { appUserId, ownAvatar, friend } = useCardPeople();
  const { state, room_user_duration: roomUserDurations } = (systemInfo ?? {}) as SystemInfo;

  // For the user's own invitation this is the first person invited, otherwise the inviter. An own
  // invitation with an empty list therefore shows no card in any state.
  const openedFromUserId = isMsgByAppUser ? systemAboutUserIds?.[0] : systemInitiatorUserId;
  if (!systemInitiatorUserId || !openedFromUserId || !group || appUserId === null) return null;

  const { title, msg: text } = getSystemVoiceChatMsg({
    systemInitiatorUserId,
    isCurrentUserSystemMessageInitiator: isMsgByAppUser,
    friendDisplayName: group.type === "FRIEND" ? friend?.displayName : undefined,
    roomUserDurations,
    state,
    group,
    appUserId,
  });
  const other: CardAvatar =
    group.type === "FRIEND" ? friend?.avatar : { emoji: group.emoji, appId: group.appId };
  // The inviter has to come first, because the arrow between the avatars points from the first to
  // the second.
  const avatars: [CardAvatar, CardAvatar] = isMsgByAppUser ? [ownAvatar, other] : [other, ownAvatar];

  const card = { ...props, title, text };
  switch (state) {
    case "INVITED":
    case "JOINED":
      return (
        <PlioSystemVoiceChatBaseMsg {...card} avatars={avatars} isActive onPress={() => joinRoom(roomId)} />
      );
    case "COMPLETED": {
      const open = () => openRoomDetails(roomId, openedFromUserId);
      return <PlioSystemVoiceChatBaseMsg {...card} avatars={avatars} onPress={open} />;
    }
    case "MISSED":
      // The null puts an unknown person in place of whoever did not come.
      return <PlioSystemVoiceChatBaseMsg {...card} avatars={[avatars[0], null]} />;
    default:
      // A missing or unfamiliar state shows nothing.
      return null;
  }
};
