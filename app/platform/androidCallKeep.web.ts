import type { AndroidCallKeepModule } from "./nativeModules.types";

/** The frame of the phone rings by itself and has no lock screen. */
export const AndroidCallKeep: AndroidCallKeepModule = {
  getDefaultRingtoneUri: async () => null,
  createRingChannel: async () => undefined,
  setActivityOnLockScreen: async () => true,
  unsetActivityOnLockScreen: async () => undefined,
};
