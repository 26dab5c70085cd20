import { requireOptionalNativeModule } from "expo";
import type { AndroidCallKeepModule } from "./nativeModules.types";

export type { AndroidCallKeepModule };

const native = requireOptionalNativeModule<AndroidCallKeepModule>("AndroidCallKeep");

export const AndroidCallKeep: AndroidCallKeepModule = {
  getDefaultRingtoneUri: async () => (await native?.getDefaultRingtoneUri()) ?? null,
  createRingChannel: async (...channel) => {
    await native?.createRingChannel(...channel);
  },
  // True without the module, because the caller tries again until it is true.
  setActivityOnLockScreen: async () => (native ? native.setActivityOnLockScreen() : true),
  unsetActivityOnLockScreen: async () => {
    await native?.unsetActivityOnLockScreen();
  },
};
