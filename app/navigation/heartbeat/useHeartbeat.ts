import { useEffect } from "react";
import { dispatch, request } from "@/requests/request";
import { useIsMatchingOrInRoom } from "@/roomEngine/readModel/userState";
import { isAppReadySelector } from "@/store/isAppReadySelector";
import { useTypedSelector } from "@/store/useTypedSelector";

export const HEARTBEAT_PERIOD = 30_000;

const ask = () => dispatch(request("locks/pollServer"));

/** Asks the server at once, and then regularly while the app is in the foreground, in a room or matching. */
export const useHeartbeat = () => {
  const isReady = useTypedSelector(isAppReadySelector);
  const isActive = useTypedSelector(({ appState }) => appState === "active");
  const isMatchingOrInRoom = useIsMatchingOrInRoom();

  useEffect(() => {
    if (isReady) ask();
  }, [isReady]);

  useEffect(() => {
    if (!isReady || !(isActive || isMatchingOrInRoom)) return;
    const timer = setInterval(ask, HEARTBEAT_PERIOD);
    return () => clearInterval(timer);
  }, [isReady, isActive, isMatchingOrInRoom]);
};
