import { useAtom } from "jotai";
import { useCallback, useEffect } from "react";
import type { SocketConnectionStatus } from "@/roomEngine/socket/socketTypes";
import { navigate } from "@/routes/navigationService";
import { openInviteScreenAtRoomStartAtom } from "@/routes/openInviteScreenAtRoomStartAtom";
import { countInvitePress } from "../../inviteButtonPressedTimesAtom";
import { useCurrentRoomType } from "../../roomHooks";

/** Nobody can be invited to a room with a stranger. */
export const useInvitations = (connectionStatus: SocketConnectionStatus | null) => {
  const roomType = useCurrentRoomType();
  // The server may not have said yet what kind of room it is.
  const disableInvite = roomType !== null && roomType !== "FRIEND";

  const onPressInvite = useCallback(() => {
    if (disableInvite) return navigate("INVITE_DISABLED_POP_UP", {});
    void countInvitePress();
    navigate("INVITE_FRIENDS_TO_ROOM", {});
  }, [disableInvite]);

  // Who started the room to play with friends invites them first of all.
  const [isWanted, setIsWanted] = useAtom(openInviteScreenAtRoomStartAtom);
  useEffect(() => {
    if (!isWanted || roomType === "MATCHING" || connectionStatus !== "CONNECTED") return;
    navigate("INVITE_FRIENDS_TO_ROOM", {});
    setIsWanted(false);
  }, [connectionStatus, isWanted, roomType, setIsWanted]);

  return { disableInvite, onPressInvite };
};
