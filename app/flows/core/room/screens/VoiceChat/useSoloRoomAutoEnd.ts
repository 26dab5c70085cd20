import { useEffect } from "react";
import { openEndRoomPopUp } from "@/flows/core/roomLifecycle/endRoomPopUp";
import { useEndRoomTimerStartedAt } from "@/roomEngine/readModel/callDisplay";

/** Asks whoever is left alone whether to stay, as soon as the room begins to count down. */
export const useSoloRoomAutoEnd = () => {
  const startedAt = useEndRoomTimerStartedAt();
  useEffect(() => {
    if (startedAt) openEndRoomPopUp({ userTriggered: false });
  }, [startedAt]);
};
