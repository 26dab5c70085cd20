import { useNavigation } from "@react-navigation/native";
import { useEffect } from "react";
import { CoreButtonPrimary } from "@/componentsCore/buttons/CoreButtonPrimary";
import { PlaceholderPage } from "@/componentsCore/placeholder/PlaceholderPage";
import { getPeerConnectionManager } from "@/roomEngine/facade/getPeerConnectionManager";
import { staticTr, t } from "@/translation/tr";

const leave = () => {
  const engine = getPeerConnectionManager();
  void engine.endRoom(engine.getRoomInfo()?.roomId ?? null, "USER_ENDED", "VoiceChatEntry");
};

/** The room itself is not there yet: one can hear each other, and leave. */
export const VoiceChatEntry = () => {
  const navigation = useNavigation();

  useEffect(
    () =>
      navigation.addListener("beforeRemove", (event) => {
        if (getPeerConnectionManager().getUserRoomState() === "IN_ROOM") event.preventDefault();
      }),
    [navigation],
  );

  return (
    <PlaceholderPage
      picture="artPopupImagesVoiceRoom"
      line={staticTr(t("You are in a room. The games come soon; talking works already."))}
    >
      <CoreButtonPrimary variant="danger" label={staticTr(t("Leave"))} onPress={leave} />
    </PlaceholderPage>
  );
};
