import { useTypedSelector } from "@/store/useTypedSelector";
import { usePlioMsgCreatedAtFormatted } from "../../msgTime";
import { isKnownSystemMsg, systemMsgWords, useSystemMsgFacts } from "../../systemMsgWords";
import type { PlioMsgProps } from "../msgs/msgProps";
import { openRoomDetails } from "./openRoomDetails";
import { PlioSystemMsg } from "./PlioSystemMsg";

/** What happened to the group, and calls that nobody took. */
export const PlioSystemGenericMsg = (props: PlioMsgProps) => {
  const { type, systemInitiatorUserId: initiatorId, systemAboutUserIds, roomId } = props;
  const appUserId = useTypedSelector(({ appUser }) => appUser.id);
  const facts = useSystemMsgFacts(props);
  const { createdTimeFormatted: createdTime } = usePlioMsgCreatedAtFormatted(props.createdAt);
  const text = isKnownSystemMsg(type) && systemMsgWords[type].line?.({ ...facts, createdTime });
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
