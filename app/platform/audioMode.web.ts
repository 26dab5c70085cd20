import { createEmitter } from "@/utils/createEmitter";
import type { AudioModeModule, PhoneAudioDevice } from "./nativeModules.types";
import { getAudioOutput, setAudioOutput } from "./remoteAudio.web";

const deviceChanges = createEmitter<[devices: PhoneAudioDevice[]]>();

/** Browsers tell no types, so the type is guessed from the name. Only the first output can be the speaker. */
const typeOf = (label: string, isFirst: boolean) => {
  if (/bluetooth|airpods/i.test(label)) return "BLUETOOTH";
  if (/head(phone|set)/i.test(label)) return "HEADPHONES";
  return isFirst ? "SPEAKER" : "OTHER";
};

/** The outputs of this computer. Browsers list them only once the microphone is allowed. */
const readDevices = async (): Promise<PhoneAudioDevice[]> => {
  const devices = (await navigator.mediaDevices?.enumerateDevices()) ?? [];
  const outputs = devices.filter(({ kind, deviceId }) => kind === "audiooutput" && deviceId);
  const selected = outputs.find(({ deviceId }) => deviceId === getAudioOutput()) ?? outputs[0];
  if (!selected) return [{ type: "SPEAKER", uid: "", selected: true }];
  return outputs.map((output, index) => ({
    type: typeOf(output.label, index === 0),
    name: output.label,
    uid: output.deviceId,
    selected: output === selected,
  }));
};

const report = async () => deviceChanges.emit(await readDevices());

export const AudioMode: AudioModeModule = {
  Event: { DEVICE_CHANGE_EVENT: "devicechange" },
  Mode: { DEFAULT: "DEFAULT", AUDIO_CALL: "AUDIO_CALL", VIDEO_CALL: "VIDEO_CALL" },
  updateDeviceList: () => void report(),
  setAudioDevice: (uid) => void setAudioOutput(uid).finally(report),
  setMode: async () => undefined,
};

navigator.mediaDevices?.addEventListener("devicechange", () => void report());

export const onAudioDevicesChange = deviceChanges.listen;

/** In a browser no phone call ever interrupts the sound. */
export const onAudioInterruption = (_listener: (isInterrupted: boolean) => void): void => undefined;
