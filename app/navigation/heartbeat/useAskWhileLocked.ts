import { useEffect } from "react";
import { dispatch, request } from "@/requests/request";
import { useTypedSelector } from "@/store/useTypedSelector";
import { appRouteSelector } from "@/routes/routeSelectors";
import { HEARTBEAT_PERIOD } from "./useHeartbeat";
import { lockSelector } from "@/componentsCore/gate/lockSelector";

/** A lock of the whole app also stops the heartbeat of the tabs. Without this one, the app would never be unlocked. */
export const useAskWhileLocked = () => {
  const isLocked = useTypedSelector((state) => lockSelector(state, null).lockType !== null);
  const isSignedIn = useTypedSelector((state) => appRouteSelector(state) === "CORE");

  useEffect(() => {
    if (!isLocked) return;
    const type = isSignedIn ? "locks/pollServer" : "locks/publicPollServer";
    const timer = setInterval(() => dispatch(request(type)), HEARTBEAT_PERIOD);
    return () => clearInterval(timer);
  }, [isLocked, isSignedIn]);
};
