import { useNavigation } from "@react-navigation/native";
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { palette } from "@/components/tokens/palette";
import { getPeerConnectionManager } from "@/roomEngine/facade/getPeerConnectionManager";
import { useIsIncomingCall } from "../roomHooks";
import { IncomingVoiceChat } from "./IncomingVoiceChat/IncomingVoiceChat";
import { VoiceChat } from "./VoiceChat/VoiceChat";

/** The bottom of everything in a room: it rings first, and then it is the room. */
export const VoiceChatEntry = () => {
  const navigation = useNavigation();
  const isRinging = useIsIncomingCall();

  // Nobody steps out of a room by accident and goes on being heard.
  useEffect(
    () =>
      navigation.addListener("beforeRemove", (event) => {
        if (getPeerConnectionManager().getUserRoomState() === "IN_ROOM") event.preventDefault();
      }),
    [navigation],
  );

  return <View style={styles.room}>{isRinging ? <IncomingVoiceChat /> : <VoiceChat />}</View>;
};

const styles = StyleSheet.create({ room: { flex: 1, backgroundColor: palette.plum } });
