import type { ReactNode } from "react";
import { useTypedSelector } from "@/store/useTypedSelector";
import {
  getSystemAddedUserMsg,
  getSystemChangedEmojiMsg,
  getSystemChangedNameMsg,
  getSystemJoinedGroupMsg,
  getSystemLeftGroupMsg,
} from "../../groupMsgTexts";
import { usePlioMsgCreatedAtFormatted } from "../../msgTime";
import { useProfileDisplayNames } from "../../useProfilesQuery";
import { useProfileQuery } from "../../useProfileQuery";
import { getSystemVoiceChatMissedRingMsg, type SystemInfo } from "../../voiceChatMsgTexts";
import type { PlioMsgProps } from "../msgs/msgProps";
import { openRoomDetails } from "./openRoomDetails";
import { PlioSystemMsg } from "./PlioSystemMsg";

const useSystemText = (props: PlioMsgProps): ReactNode => {
  const { type, systemInitiatorUserId, systemAboutUserIds, isMsgByAppUser, createdAt } = props;
  const { profile } = useProfileQuery({ id: systemInitiatorUserId, fetchPolicy: "cache-first" });
  const aboutNames = useProfileDisplayNames(systemAboutUserIds);
  const { createdTimeFormatted } = usePlioMsgCreatedAtFormatted(createdAt);
  const initiatorName = profile?.displayName;
  const { new: newValue } = (props.systemInfo ?? {}) as SystemInfo;
  switch (type) {
    case "SYSTEM_ADDED_USERS":
      return getSystemAddedUserMsg(initiatorName, aboutNames);
    case "SYSTEM_JOINED_GROUP":
      return getSystemJoinedGroupMsg(initiatorName);
    case "SYSTEM_CHANGED_EMOJI":
      return getSystemChangedEmojiMsg(initiatorName, newValue);
    case "SYSTEM_CHANGED_NAME":
      return getSystemChangedNameMsg(initiatorName, newValue);
    case "SYSTEM_LEFT_GROUP":
      return getSystemLeftGroupMsg(initiatorName, aboutNames);
    case "SYSTEM_VOICE_CHAT_MISSED": {
      const otherName = isMsgByAppUser ? aboutNames : initiatorName;
      return getSystemVoiceChatMissedRingMsg(isMsgByAppUser, otherName, createdTimeFormatted).msg;
    }
    default:
      return null;
  }
};

/** What happened to the group, and calls that nobody took. */
export const PlioSystemGenericMsg = (props: PlioMsgProps) => {
  const { type, systemInitiatorUserId: initiatorId, systemAboutUserIds, roomId } = props;
  const appUserId = useTypedSelector(({ appUser }) => appUser.id);
  const text = useSystemText(props);
  if (!text) return null;

  const openMissedRoom = () => {
    const people = [initiatorId, ...(systemAboutUserIds ?? [])];
    const openedFromUserId = people.find((userId) => userId !== null && userId !== appUserId);
    openRoomDetails(roomId, openedFromUserId ?? undefined);
  };
  return (
    <PlioSystemMsg
      systemMsg={text}
      onPress={type === "SYSTEM_VOICE_CHAT_MISSED" ? openMissedRoom : undefined}
    />
  );
};
