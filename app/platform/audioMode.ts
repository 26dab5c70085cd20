import { NativeEventEmitter, NativeModules } from "react-native";
import type { AudioModeModule, PhoneAudioDevice } from "./nativeModules.types";

export type { PhoneAudioDevice };

const native = NativeModules.AudioMode;

/** Without the native module the phone chooses the output by itself, and there is no list. */
export const AudioMode: AudioModeModule = {
  Event: { DEVICE_CHANGE_EVENT: native?.DEVICE_CHANGE_EVENT ?? "AudioModeDeviceChange" },
  Mode: {
    DEFAULT: native?.DEFAULT ?? "DEFAULT",
    AUDIO_CALL: native?.AUDIO_CALL ?? "AUDIO_CALL",
    VIDEO_CALL: native?.VIDEO_CALL ?? "VIDEO_CALL",
  },
  updateDeviceList: () => native?.updateDeviceList(),
  setAudioDevice: (uid) => native?.setAudioDevice(uid),
  setMode: async (mode) => {
    await native?.setMode(mode);
  },
};

/** The full list of outputs each time it changes or was asked for. */
export const onAudioDevicesChange = (listener: (devices: PhoneAudioDevice[]) => void): (() => void) => {
  if (!native) return () => undefined;
  const subscription = new NativeEventEmitter(native).addListener(
    AudioMode.Event.DEVICE_CHANGE_EVENT,
    listener,
  );
  return () => subscription.remove();
};
