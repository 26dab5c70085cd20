/** The room's sounds. The flag `newSounds`, which is read at every call, chooses between the two players. */
import { dynamicFlagsAtom } from "@/config/flags/dynamicFlags";
import { store } from "@/atoms/atomStore";
import * as olderSounds from "./olderRoomSounds";
import { playSound, startSoundLoop, stopSoundLoop } from "./soundService";

const choose = (newer: () => Promise<void>, older: () => Promise<void>) => () =>
  void (store.get(dynamicFlagsAtom).newSounds ? newer() : older());

export const roomSounds = {
  joined: choose(() => playSound("joinedCall"), olderSounds.playRoommateJoinSound),
  left: choose(() => playSound("leftCall"), olderSounds.playRoommateLeaveSound),
  reconnecting: choose(() => playSound("reconnecting"), olderSounds.playRoommateReconnectingSound),
  startReconnectingLoop: choose(() => startSoundLoop("reconnecting"), olderSounds.startReconnectingSound),
  stopReconnectingLoop: choose(() => stopSoundLoop("reconnecting"), olderSounds.stopReconnectingSound),
};
