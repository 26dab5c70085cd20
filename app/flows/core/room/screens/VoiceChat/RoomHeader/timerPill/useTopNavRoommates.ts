/*
 * Gives the current user the shape of a roommate, and joins them with the others into the list and
 * background type that the pill shows. The user's own status is translated from the room's socket,
 * so that one check can cover everybody. The caller passes the result of the first hook to the
 * second, and neither keeps state of its own.
 */
import { useAtomValue } from "jotai";
import { useCurrentUserQuery } from "@/graphql/queries/useCurrentUserQuery";
import { roomSocketConnectionStatusAtom, usePlayerId } from "@/roomEngine/readModel/room";
import { useRoommates } from "@/roomEngine/readModel/roommates";
import type { RoommateConnectionStatus } from "@/roomEngine/roommate/connectionStatus";
import type { SocketConnectionStatus } from "@/roomEngine/socket/socketTypes";
import type { RoommateInfo } from "@/roomEngine/userRoom/roommateInfo";
import { useMute } from "../../../../useMute";
import { useWhileInRoom } from "../../../../roomHooks";

/** "DISCONNECTED" counts as connected here: without the room server, friends may still hear each other. */
export const socketConnectionStatusToRoommateConnectionStatus = (
  status: SocketConnectionStatus | null,
): RoommateConnectionStatus => {
  // No status yet means that the socket has not reported anything.
  if (status === null) return "CONNECTING";
  return status === "DISCONNECTED" ? "CONNECTED" : status;
};

export const useCurrentUserAsRoommate = (): RoommateInfo | null => {
  const { currentUser } = useCurrentUserQuery({ fetchPolicy: "cache-first" });
  const socketStatus = useAtomValue(roomSocketConnectionStatusAtom);
  const playerId = usePlayerId();
  const { isMuted } = useMute();
  // This return must stay below all the hooks, which have to run in the same order on each render.
  if (!currentUser) return null;
  // Without a profile, the name becomes empty and the avatar undefined.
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

/** The worst connection in the room decides the colour of the pill. */
const getBackgroundType = (everybody: RoommateInfo[], isAlone: boolean): PillBackgroundType => {
  const isAnybody = (status: RoommateConnectionStatus) =>
    everybody.some(({ connectionStatus }) => connectionStatus === status);
  // The order is the ranking: with one friend "RECONNECTING" and another "CONNECTING", the pill
  // shows "CONNECTING". A lone user who reconnects gets "RECONNECTING", not "SOLO".
  if (isAnybody("CONNECTING")) return "CONNECTING";
  if (isAnybody("RECONNECTING")) return "RECONNECTING";
  return isAlone ? "SOLO" : "CONNECTED";
};

/** Everybody in the room, the user first, and the state of their connections. */
export const useTopNavRoommates = ({
  currentUserAsRoommate,
}: {
  currentUserAsRoommate: RoommateInfo | null;
}) => {
  const roommates = useWhileInRoom(useRoommates());
  const roommatesWithCurrentUser = currentUserAsRoommate ? [currentUserAsRoommate, ...roommates] : roommates;
  // Being alone is judged by the others only, so it does not depend on whether the user's own
  // entry is there.
  return {
    roommatesWithCurrentUser,
    backgroundType: getBackgroundType(roommatesWithCurrentUser, roommates.length === 0),
  };
};
