import { useRoute } from "@react-navigation/native";
import { useAtomValue } from "jotai";
import { useEffect, useState } from "react";
import { nativeAssets } from "@/components/images/nativeAssets";
import { orientationAnyLandscapeAtom } from "@/components/orientation/orientationAtoms";
import { PlioText } from "@/components/PlioText";
import { CorePopUp, type PopUpButton } from "@/componentsCore/popUp/CorePopUp";
import { isEndRoomPopUpWanted } from "@/flows/core/roomLifecycle/endRoomPopUp";
import { dispatch, request } from "@/requests/request";
import { useEndRoomTimerStartedAt, useSetStayInRoomAloneTrue } from "@/roomEngine/readModel/callDisplay";
import { closeRoute, navigate } from "@/routes/navigationService";
import { useParams } from "@/routes/useParams";
import { staticTr, t } from "@/translation/tr";
import { useConnectionStatus } from "../roomHooks";

const COUNTDOWN = 60;

/** Never 0, because the room ends by itself a moment later. */
const secondsLeft = (startedAt: Date) =>
  Math.max(1, COUNTDOWN - Math.round((Date.now() - startedAt.getTime()) / 1000));

const useTimeLeft = () => {
  const startedAt = useEndRoomTimerStartedAt();
  const [tick, setTick] = useState({ startedAt, timeLeft: COUNTDOWN });
  useEffect(() => {
    if (!startedAt) return;
    const ticking = setInterval(() => setTick({ startedAt, timeLeft: secondsLeft(startedAt) }), 1000);
    return () => clearInterval(ticking);
  }, [startedAt]);
  return startedAt && tick.startedAt === startedAt ? tick.timeLeft : COUNTDOWN;
};

const leaveButton = (source: string): PopUpButton => ({
  type: "primary",
  variant: "danger",
  label: staticTr(t("Leave Room")),
  onPress: () => dispatch(request("room/endRoom", { sessionEndedMsg: "USER_ENDED", source })),
});

const changeGameButton = (): PopUpButton => ({
  type: "primary",
  variant: "default",
  label: staticTr(t("Change Game")),
  onPress: () => navigate("ROOM_GAMES"),
});

const LeavePopUp = () => {
  const isConnecting = useConnectionStatus() === "CONNECTING";
  // While joining, there is no game to change. Kept as it was at first, so that no button moves under the finger.
  const [isJoining] = useState(isConnecting);
  return (
    <CorePopUp
      image={nativeAssets.artPopupImagesLeaveRoom}
      heading={staticTr(t("Are you sure you want to leave this room?"))}
      buttons={[
        ...(isJoining ? [] : [changeGameButton()]),
        leaveButton("END_ROOM_SHEET_USER_TRIGGERED_LEAVE_ROOM"),
      ]}
    />
  );
};

const AlonePopUp = () => {
  const timeLeft = useTimeLeft();
  const stay = useSetStayInRoomAloneTrue();
  const isLandscape = useAtomValue(orientationAnyLandscapeAtom);
  return (
    <CorePopUp
      image={nativeAssets.artPopupImagesWarning}
      heading={staticTr(t("End Room?"))}
      subheading={staticTr(
        t(
          "You’re alone in the room. Press stay, if you’d like to continue the party 🎉 Otherwise, the room will automatically end!",
        ),
      )}
      buttons={[
        {
          type: "primary",
          variant: "default",
          label: staticTr(t("Stay In Room")),
          onPress: () => stay(true),
        },
        leaveButton("END_ROOM_SHEET_AUTO_MANUAL_LEAVE_ROOM"),
      ]}
    >
      <PlioText type="helper" color="red" align={isLandscape ? "left" : "center"}>
        {staticTr(t("Room ending in {timeLeft} seconds", { timeLeft }))}
      </PlioText>
    </CorePopUp>
  );
};

/** Asks before the user leaves, or before the room ends because nobody else is in it. */
export const EndRoomPopUp = () => {
  const params = useParams("END_ROOM_POP_UP");
  const { key } = useRoute();
  useEffect(() => {
    if (!isEndRoomPopUpWanted()) closeRoute(key);
  }, [key]);
  return params.userTriggered ? <LeavePopUp /> : <AlonePopUp />;
};
