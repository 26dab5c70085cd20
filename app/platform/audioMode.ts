import { requireOptionalNativeModule, type NativeModuleType } from "expo";
import type { AudioModeModule, PhoneAudioDevice } from "./nativeModules.types";

export type { PhoneAudioDevice };

const DEVICE_CHANGE_EVENT = "devices";

type NativeAudioMode = NativeModuleType<{
  [DEVICE_CHANGE_EVENT]: (event: { devices: PhoneAudioDevice[] }) => void;
  interruption: (event: { isInterrupted: boolean }) => void;
}> & {
  updateDeviceList: () => Promise<void>;
  setAudioDevice: (uid: string) => Promise<void>;
  setMode: (mode: string | number) => Promise<void>;
};

const native = requireOptionalNativeModule<NativeAudioMode>("AudioMode");

/** Without the native module the phone chooses the output by itself, and there is no list. */
export const AudioMode: AudioModeModule = {
  Event: { DEVICE_CHANGE_EVENT },
  Mode: { DEFAULT: "DEFAULT", AUDIO_CALL: "AUDIO_CALL", VIDEO_CALL: "VIDEO_CALL" },
  updateDeviceList: () => void native?.updateDeviceList(),
  // If the phone refuses, nothing changes, and the list goes on showing the output in use.
  setAudioDevice: (uid) => void native?.setAudioDevice(uid).catch(() => undefined),
  setMode: async (mode) => {
    await native?.setMode(mode);
  },
};

/** Gives the full list of outputs each time it changes, and after `updateDeviceList`. */
export const onAudioDevicesChange = (listener: (devices: PhoneAudioDevice[]) => void): (() => void) => {
  const subscription = native?.addListener(DEVICE_CHANGE_EVENT, ({ devices }) => listener(devices));
  return () => subscription?.remove();
};

/**
 * Tells when a phone call interrupts the sound of the room, and when the call is over. Android only: an iPhone
 * silences the room by itself.
 */
export const onAudioInterruption = (listener: (isInterrupted: boolean) => void): void => {
  native?.addListener("interruption", ({ isInterrupted }) => listener(isInterrupted));
};
