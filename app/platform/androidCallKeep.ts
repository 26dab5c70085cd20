import { NativeModules } from "react-native";
import type { AndroidCallKeepModule } from "./nativeModules.types";

export type { AndroidCallKeepModule };

const native: AndroidCallKeepModule | undefined = NativeModules.AndroidCallKeep;

export const AndroidCallKeep: AndroidCallKeepModule = {
  getDefaultRingtoneUri: async () => (await native?.getDefaultRingtoneUri()) ?? null,
  // Without the module there is nothing to wait for, and nobody should go on asking.
  setActivityOnLockScreen: async () => (native ? native.setActivityOnLockScreen() : true),
  unsetActivityOnLockScreen: async () => {
    await native?.unsetActivityOnLockScreen();
  },
};
