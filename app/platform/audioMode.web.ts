import { createEmitter } from "@/utils/createEmitter";
import type { AudioModeModule, PhoneAudioDevice } from "./nativeModules.types";
import { getAudioOutput, setAudioOutput } from "./remoteAudio.web";

const deviceChanges = createEmitter<[devices: PhoneAudioDevice[]]>();

/** Only one can be the speaker: the others are told apart by their names. */
const typeOf = (label: string, isFirst: boolean) => {
  if (/bluetooth|airpods/i.test(label)) return "BLUETOOTH";
  if (/head(phone|set)/i.test(label)) return "HEADPHONES";
  return isFirst ? "SPEAKER" : "OTHER";
};

/** The outputs of this computer, which browsers tell once the microphone is allowed. */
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

/** A browser knows of no phone calls. */
export const onAudioInterruption = (_listener: (isInterrupted: boolean) => void): void => undefined;
