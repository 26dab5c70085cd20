/** The room as its screens see it. */
import { useAtomValue } from "jotai";
import { audioDevicesAtom } from "@/roomEngine/readModel/audioDevices";
import { callKeepInfoAtom } from "@/roomEngine/readModel/callDisplay";
import {
  currentRoomTypeAtom,
  isIncomingCallAtom,
  roomSocketConnectionStatusAtom,
} from "@/roomEngine/readModel/room";
import { roommatesSortedByAddedUserIdAtom } from "@/roomEngine/readModel/roommates";
import { useIsJoiningRoom, useUserState } from "@/roomEngine/readModel/userState";
import { useTypedSelector } from "@/store/useTypedSelector";
import { useLastWhile } from "@/utils/useLastWhile";

/** Keeps the last value while the room's screen closes, so that it looks the same until it is gone. */
export const useWhileInRoom = <Value>(value: Value): Value => useLastWhile(useUserState() !== "LOBBY", value);

/** Of the line to the room. A request for a room counts before there is one, also when an older one has just ended. */
export const useConnectionStatus = () => {
  const isStarting = useTypedSelector(({ friends }) => friends.startingCall);
  const isJoining = useIsJoiningRoom();
  const socketStatus = useAtomValue(roomSocketConnectionStatusAtom);
  return isStarting || isJoining ? "CONNECTING" : socketStatus;
};

export const useAudioDevices = () => useAtomValue(audioDevicesAtom);
export const useCallKeepInfo = () => useAtomValue(callKeepInfoAtom);
/** Null outside a room. */
export const useCurrentRoomType = () => useAtomValue(currentRoomTypeAtom);
/** Somebody rings, and the user has not answered yet. */
export const useIsIncomingCall = () => useAtomValue(isIncomingCallAtom);
/** Who brought the user in comes first. */
export const useSortedRoommates = () => useAtomValue(roommatesSortedByAddedUserIdAtom);
