import { useEffect } from "react";
import { FailureNotice } from "@/componentsCore/gate/FailureNotice";
import { hideLaunchScreen } from "@/platform/launchScreen";
import { dispatch, request } from "@/requests/request";
import { useIsInRoom } from "@/roomEngine/isInRoomAtom";

/** Nothing of the app can be drawn: nobody is heard by others meanwhile. */
export const AppFailure = ({ onRetry }: { onRetry: () => void }) => {
  const isInRoom = useIsInRoom();
  useEffect(() => {
    void hideLaunchScreen().catch(() => undefined);
  }, []);
  useEffect(() => {
    if (isInRoom) dispatch(request("room/endRoom", { sessionEndedMsg: "USER_ENDED", source: "APP_FAILED" }));
  }, [isInRoom]);
  return <FailureNotice onRetry={isInRoom ? undefined : onRetry} />;
};
