/** The older way to play room sounds, which is used on Android while the flag `newSounds` is off. */
import { platform } from "@/platform/platform";
import { createSound, findSoundAsset, setAudioSettings, type Sound } from "@/platform/sounds";
import { store } from "@/atoms/atomStore";
import { loggingAtom } from "../dependencies/dependencyAtoms";
import type { MachineLogRecord } from "../dependencies/machineLog";
import { getAudioDeviceType, roomOffSettings, roomOnSettings } from "./audioSettings";
import { soundFiles } from "./soundFiles";
import { isExpectedError, stopSound } from "./stopSound";

const names = ["JoinedCall", "LeftCall", "Reconnecting"] as const;
type RoomSoundName = (typeof names)[number];

const slots = new Map<RoomSoundName, Sound>();
/** Whether the reconnecting loop should play. If a start and a stop overlap, the later call wins. */
let isLoopWanted = false;

const log = (record: MachineLogRecord) => store.get(loggingAtom)?.log(record);

export const isRoomSoundEnabled = () => platform.OS === "android";

const loadSlot = async (name: RoomSoundName) => {
  try {
    slots.set(name, await createSound(await findSoundAsset(soundFiles[name])));
  } catch (err) {
    log({ category: "UNKNOWN_EVENT", msg: "FAILED_TO_LOAD_AUDIO", err });
  }
};

export const loadSounds = async () => {
  const missing = names.filter((name) => !slots.has(name));
  if (!isRoomSoundEnabled() || !missing.length) return;
  const audioDeviceType = getAudioDeviceType();
  try {
    await setAudioSettings(roomOnSettings(audioDeviceType));
  } catch (err) {
    log({ category: "UNKNOWN_EVENT", msg: "FAILED_TO_SET_AUDIO_MODE", event: { audioDeviceType }, err });
  }
  await Promise.all(missing.map(loadSlot));
};

export const unloadSounds = async () => {
  if (!isRoomSoundEnabled()) return;
  const unloads = names.map((name) => slots.get(name)?.unload());
  // Before the `await`, because the next room may load its own sounds meanwhile.
  slots.clear();
  const results = await Promise.allSettled([...unloads, setAudioSettings(roomOffSettings)]);
  results.forEach((result, operation) => {
    if (result.status === "fulfilled") return;
    const err = result.reason instanceof Error ? result.reason.message : String(result.reason);
    log({ category: "INFO", msg: "FAILED_TO_UNLOAD_AUDIO", event: { operation, err } });
  });
};

const playOnce = (name: RoomSoundName) => async () => {
  const sound = slots.get(name);
  if (!isRoomSoundEnabled() || !sound || isLoopWanted) return;
  const status = await sound.getStatus();
  if (!status.isLoaded || status.isPlaying) return;
  try {
    await sound.replay();
  } catch (err) {
    if (!isExpectedError(err))
      log({ category: "UNEXPECTED_EVENT", msg: "PLAY_ROOM_SOUND_ERROR", event: { status }, err });
  }
};

export const playRoommateJoinSound = playOnce("JoinedCall");
export const playRoommateLeaveSound = playOnce("LeftCall");
export const playRoommateReconnectingSound = playOnce("Reconnecting");

export const startReconnectingSound = async () => {
  if (!isRoomSoundEnabled()) return;
  isLoopWanted = true;
  const sound = slots.get("Reconnecting");
  if (!sound) return;
  try {
    const { isLoaded, isLooping } = await sound.getStatus();
    if (!isLoopWanted || !isLoaded || isLooping) return;
    const status = await sound.setLooping(true);
    if (isLoopWanted && status.isLoaded && !status.isPlaying) await sound.replay();
  } catch {
    // Without the sound, reconnecting still works.
  }
};

export const stopReconnectingSound = async () => {
  if (!isRoomSoundEnabled()) return;
  isLoopWanted = false;
  const sound = slots.get("Reconnecting");
  if (!sound) return;
  await stopSound(sound, {
    isWanted: () => !isLoopWanted,
    onFailure: (err, attempt, status) =>
      log({
        category: "UNKNOWN_EVENT",
        msg: "STOP_RECONNECTING_SOUND_FAILED",
        event: { status, attempt },
        err,
      }),
  });
};
