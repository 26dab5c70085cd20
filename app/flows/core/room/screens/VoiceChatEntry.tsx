import { useNavigation } from "@react-navigation/native";
import { useAtomValue } from "jotai";
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { palette } from "@/components/tokens/palette";
import { dispatch, request } from "@/requests/request";
import { getPeerConnectionManager } from "@/roomEngine/facade/getPeerConnectionManager";
import { checkIsInRoom } from "@/roomEngine/facade/userRoomEvents";
import { anyRoommateConnectedAtom } from "@/roomEngine/readModel/roommates";
import { useTrailingValue } from "@/utils/useTrailingValue";
import { useIsIncomingCall, useWhileInRoom } from "../roomHooks";
import { IncomingVoiceChat } from "./IncomingVoiceChat/IncomingVoiceChat";
import { VoiceChat } from "./VoiceChat/VoiceChat";

/** Drawing the room keeps a phone busy, so a quick link comes up before it. */
const LINK_FIRST = 150;

const useIsRingingShown = () => {
  const isRinging = useIsIncomingCall();
  const isAnswering = useTrailingValue(isRinging, LINK_FIRST);
  const isHeard = useAtomValue(anyRoommateConnectedAtom);
  return useWhileInRoom(isRinging || (isAnswering && !isHeard));
};

/** The bottom of everything in a room: it rings first, and then it is the room. */
export const VoiceChatEntry = () => {
  const navigation = useNavigation();
  const isRingingShown = useIsRingingShown();

  // Nobody steps out of a room by accident and goes on being heard.
  useEffect(
    () =>
      navigation.addListener("beforeRemove", (event) => {
        if (checkIsInRoom()) event.preventDefault();
        // Whoever goes back while still entering does not want to be in the room a moment later.
        else if (getPeerConnectionManager().getUserRoomState() === "ENTERING_ROOM")
          dispatch(request("room/endRoom", { sessionEndedMsg: "USER_ENDED", source: "BACK_WHILE_ENTERING" }));
      }),
    [navigation],
  );

  return <View style={styles.room}>{isRingingShown ? <IncomingVoiceChat /> : <VoiceChat />}</View>;
};

const styles = StyleSheet.create({ room: { flex: 1, backgroundColor: palette.plum } });
