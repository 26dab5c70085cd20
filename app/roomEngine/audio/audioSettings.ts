/** The phone's audio settings for the app's sounds, inside and outside of rooms. */
import type { AudioSettings } from "@/platform/sounds";
import { store } from "@/atoms/atomStore";
import { selectedAudioDeviceAtom } from "../readModel/audioDevices";

/**
 * Reads the store once per call, so a later change of device needs a new call. Undefined if no
 * device is selected.
 */
export const getAudioDeviceType = () => store.get(selectedAudioDeviceAtom)?.type;

/**
 * Both are true for "EARPIECE" and false for another type or none.
 */
export const deviceSettings = (deviceType?: string): AudioSettings => ({
  playsThroughEarpiece: deviceType === "EARPIECE",
  allowsRecording: deviceType === "EARPIECE",
});

export const roomOnSettings = (deviceType?: string): AudioSettings => ({
  staysActiveInBackground: true,
  playsInSilentMode: true,
  ...deviceSettings(deviceType),
});

export const roomOffSettings: AudioSettings = { staysActiveInBackground: false, playsInSilentMode: false };
