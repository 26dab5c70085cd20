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

/** Milliseconds. Drawing the room keeps a phone busy, so the first connection gets time to be made before that. */
const LINK_FIRST = 150;

const useIsRingingShown = () => {
  const isRinging = useIsIncomingCall();
  const isAnswering = useTrailingValue(isRinging, LINK_FIRST);
  const isHeard = useAtomValue(anyRoommateConnectedAtom);
  return useWhileInRoom(isRinging || (isAnswering && !isHeard));
};

/** The main screen of a room: first the incoming call, then the room itself. */
export const VoiceChatEntry = () => {
  const navigation = useNavigation();
  const isRingingShown = useIsRingingShown();

  // Otherwise the user could go back by accident while the others still hear them.
  useEffect(
    () =>
      navigation.addListener("beforeRemove", (event) => {
        if (checkIsInRoom()) event.preventDefault();
        // A user who goes back while still entering must not be put into the room a moment later.
        else if (getPeerConnectionManager().getUserRoomState() === "ENTERING_ROOM")
          dispatch(request("room/endRoom", { sessionEndedMsg: "USER_ENDED", source: "BACK_WHILE_ENTERING" }));
      }),
    [navigation],
  );

  return <View style={styles.room}>{isRingingShown ? <IncomingVoiceChat /> : <VoiceChat />}</View>;
};

const styles = StyleSheet.create({ room: { flex: 1, backgroundColor: palette.plum } });
