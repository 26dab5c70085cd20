/** Facts about the room for its screens. */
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

/** The state of the connection to the room. It is "CONNECTING" from the moment at which the user asks for a room. */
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
/** True until the user has answered the call. */
export const useIsIncomingCall = () => useAtomValue(isIncomingCallAtom);
/** The person who invited the user comes first. */
export const useSortedRoommates = () => useAtomValue(roommatesSortedByAddedUserIdAtom);
