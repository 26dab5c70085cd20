import { useEffect } from "react";
import { FailureNotice } from "@/componentsCore/gate/FailureNotice";
import { hideLaunchScreen } from "@/platform/launchScreen";
import { dispatch, request } from "@/requests/request";
import { useIsInRoom } from "@/roomEngine/isInRoomAtom";

/** Shown when the app cannot be drawn. It ends the room: others would go on hearing a user who sees nothing. */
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
