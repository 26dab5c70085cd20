/*
 * Turns a system message into a grey line in the conversation. Facts about the people and the
 * formatted time go into the words that systemMsgWords holds for the message's kind, and the
 * resulting text is drawn in a pill. A missed call can also be tapped to open the details of its
 * room.
 */
import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { Pressable } from "@/components/touch/touchables";
import { useTypedSelector } from "@/store/useTypedSelector";
import { usePlioMsgCreatedAtFormatted } from "../../msgTime";
import { isKnownSystemMsg, systemMsgWords, useSystemMsgFacts } from "../../systemMsgWords";
import type { PlioMsgProps } from "../msgs/msgProps";
import { openRoomDetails } from "./openRoomDetails";

type PlioSystemMsgProps = { systemMsg: ReactNode; onPress?: () => void };

const PlioSystemMsg = ({ systemMsg, onPress }: PlioSystemMsgProps) => (
  <Pressable
    accessibilityRole={onPress && "button"}
    disabled={!onPress}
    onPress={onPress}
    style={styles.pill}
  >
    <PlioText type="small" color="veryLightGrey" align="center">
      {systemMsg}
    </PlioText>
  </Pressable>
);

/** A short line about a change in the group, or about a missed call. */
export const PlioSystemGenericMsg = ({ msg, kind }: PlioMsgProps) => {
  const { systemInitiatorUserId: initiatorId, systemAboutUserIds, roomId } = msg;
  const appUserId = useTypedSelector(({ appUser }) => appUser.id);
  const facts = useSystemMsgFacts(msg);
  const { createdTimeFormatted: createdTime } = usePlioMsgCreatedAtFormatted(msg.createdAt);
  // The check must come before the lookup, because an unknown kind has no entry. Kinds whose line
  // is null give undefined here, and both cases end in rendering nothing.
  const text = isKnownSystemMsg(kind) && systemMsgWords[kind].line?.({ ...facts, createdTime });
  if (!text) return null;

  const openMissedRoom = () => {
    const people = [initiatorId, ...(systemAboutUserIds ?? [])];
    // Picks the first person who is not the user: with initiator 1 and about ids [2], user 1 gets
    // 2 and user 2 gets 1. If nobody is left, the details open without a person.
    const openedFromUserId = people.find((userId) => userId !== null && userId !== appUserId);
    openRoomDetails(roomId, openedFromUserId ?? undefined);
  };
  return (
    <PlioSystemMsg
      systemMsg={text}
      onPress={kind === "SYSTEM_VOICE_CHAT_MISSED" ? openMissedRoom : undefined}
    />
  );
};

const styles = StyleSheet.create({
  pill: {
    width: rel(240),
    alignSelf: "center",
    paddingVertical: rel(8),
    paddingHorizontal: rel(12),
    borderRadius: rel(8),
    backgroundColor: palette.christalle,
  },
});
