import { useAtom } from "jotai";
import { useCallback, useEffect } from "react";
import type { SocketConnectionStatus } from "@/roomEngine/socket/socketTypes";
import { navigate } from "@/routes/navigationService";
import { openInviteScreenAtRoomStartAtom } from "@/routes/openInviteScreenAtRoomStartAtom";
import { countInvitePress } from "../../inviteButtonPressedTimesAtom";
import { useCurrentRoomType } from "../../roomHooks";

export const useInvitations = (connectionStatus: SocketConnectionStatus | null) => {
  const roomType = useCurrentRoomType();
  // Null means that the type of the room is not known yet.
  const disableInvite = roomType !== null && roomType !== "FRIEND";

  const onPressInvite = useCallback(() => {
    if (disableInvite) return navigate("INVITE_DISABLED_POP_UP", {});
    void countInvitePress();
    navigate("INVITE_FRIENDS_TO_ROOM", {});
  }, [disableInvite]);

  // Opens the invitations at once if the user started the room to play with friends.
  const [isWanted, setIsWanted] = useAtom(openInviteScreenAtRoomStartAtom);
  useEffect(() => {
    if (!isWanted || roomType === "MATCHING" || connectionStatus !== "CONNECTED") return;
    navigate("INVITE_FRIENDS_TO_ROOM", {});
    setIsWanted(false);
  }, [connectionStatus, isWanted, roomType, setIsWanted]);

  return { disableInvite, onPressInvite };
};
