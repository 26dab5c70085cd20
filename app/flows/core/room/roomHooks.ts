/** The room as its screens see it. */
import { useAtomValue } from "jotai";
import { audioDevicesAtom } from "@/roomEngine/readModel/audioDevices";
import { callKeepInfoAtom } from "@/roomEngine/readModel/callDisplay";
import { currentRoomTypeAtom, isIncomingCallAtom } from "@/roomEngine/readModel/room";
import { roommatesSortedByAddedUserIdAtom } from "@/roomEngine/readModel/roommates";

export const useAudioDevices = () => useAtomValue(audioDevicesAtom);
export const useCallKeepInfo = () => useAtomValue(callKeepInfoAtom);
/** Null outside a room. */
export const useCurrentRoomType = () => useAtomValue(currentRoomTypeAtom);
/** Somebody rings, and the user has not answered yet. */
export const useIsIncomingCall = () => useAtomValue(isIncomingCallAtom);
/** Who brought the user in comes first. */
export const useSortedRoommates = () => useAtomValue(roommatesSortedByAddedUserIdAtom);
