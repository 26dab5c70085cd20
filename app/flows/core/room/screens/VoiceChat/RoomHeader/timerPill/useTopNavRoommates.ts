import { useAtomValue } from "jotai";
import { useCurrentUserQuery } from "@/graphql/queries/useCurrentUserQuery";
import { roomSocketConnectionStatusAtom, usePlayerId } from "@/roomEngine/readModel/room";
import { useRoommates } from "@/roomEngine/readModel/roommates";
import type { RoommateConnectionStatus } from "@/roomEngine/roommate/connectionStatus";
import type { SocketConnectionStatus } from "@/roomEngine/socket/socketTypes";
import type { RoommateInfo } from "@/roomEngine/userRoom/roommateInfo";
import { useMute } from "../../../../useMute";
import { useWhileInRoom } from "../../../../roomHooks";

/** Friends may still hear each other when the line to the room is gone for good: no ring turns for it here. */
export const socketConnectionStatusToRoommateConnectionStatus = (
  status: SocketConnectionStatus | null,
): RoommateConnectionStatus => {
  if (status === null) return "CONNECTING";
  return status === "DISCONNECTED" ? "CONNECTED" : status;
};

export const useCurrentUserAsRoommate = (): RoommateInfo | null => {
  const { currentUser } = useCurrentUserQuery({ fetchPolicy: "cache-first" });
  const socketStatus = useAtomValue(roomSocketConnectionStatusAtom);
  const playerId = usePlayerId();
  const { isMuted } = useMute();
  if (!currentUser) return null;
  const { displayName, avatar } = currentUser.userProfileEditable ?? {};
  return {
    roommateId: currentUser.id,
    displayName: displayName ?? "",
    avatar: avatar ?? undefined,
    connectionStatus: socketConnectionStatusToRoommateConnectionStatus(socketStatus),
    playerId,
    roommateMuted: isMuted,
  };
};

export type PillBackgroundType = "SOLO" | "CONNECTING" | "RECONNECTING" | "CONNECTED";

/** The worst link in the room colours the pill. */
const getBackgroundType = (everybody: RoommateInfo[], isAlone: boolean): PillBackgroundType => {
  const isAnybody = (status: RoommateConnectionStatus) =>
    everybody.some(({ connectionStatus }) => connectionStatus === status);
  if (isAnybody("CONNECTING")) return "CONNECTING";
  if (isAnybody("RECONNECTING")) return "RECONNECTING";
  return isAlone ? "SOLO" : "CONNECTED";
};

/** Everybody in the room, the user first, and how well they hear each other. */
export const useTopNavRoommates = ({
  currentUserAsRoommate,
}: {
  currentUserAsRoommate: RoommateInfo | null;
}) => {
  const roommates = useWhileInRoom(useRoommates());
  const roommatesWithCurrentUser = currentUserAsRoommate ? [currentUserAsRoommate, ...roommates] : roommates;
  return {
    roommatesWithCurrentUser,
    backgroundType: getBackgroundType(roommatesWithCurrentUser, roommates.length === 0),
  };
};
