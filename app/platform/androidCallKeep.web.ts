import type { AndroidCallKeepModule } from "./nativeModules.types";

/** The frame around the phone does the ringing, and it has no lock screen. */
export const AndroidCallKeep: AndroidCallKeepModule = {
  getDefaultRingtoneUri: async () => null,
  createRingChannel: async () => undefined,
  setActivityOnLockScreen: async () => true,
  unsetActivityOnLockScreen: async () => undefined,
};
