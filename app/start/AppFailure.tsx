import { useEffect } from "react";
import { FailureNotice } from "@/componentsCore/gate/FailureNotice";
import { hideLaunchScreen } from "@/platform/launchScreen";
import { dispatch, request } from "@/requests/request";
import { useIsInRoom } from "@/roomEngine/isInRoomAtom";

/** Shown when the app fails to draw. Ends the room, where others would still hear a user who can no longer see it. */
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
