/** Plays the app's short sounds. In a room, only the room's own sounds play, with the audio set for speech. */
import { logAnything } from "@/logging/logAnything";
import { platform } from "@/platform/platform";
import { createSound, findSoundAsset, setAudioSettings, type Sound } from "@/platform/sounds";
import { makeQueue } from "@/utils/makeQueue";
import { deviceSettings, getAudioDeviceType, roomOffSettings, roomOnSettings } from "./audioSettings";
import { soundFiles } from "./soundFiles";
import { stopSound } from "./stopSound";

const assets = {
  gemWin: soundFiles.GemWin,
  joinedCall: soundFiles.JoinedCall,
  leftCall: soundFiles.LeftCall,
  reconnecting: soundFiles.Reconnecting,
};
type SoundName = keyof typeof assets;

const canPlayInRoom = (name: SoundName) => platform.OS === "android" && name !== "gemWin";
const canModifyAudioMode = () => platform.OS === "android";

const sounds = new Map<SoundName, Sound>();
let isInRoomMode = false;
const queue = makeQueue();

const logFailure = (msg: string, info: Record<string, unknown>, err?: unknown) =>
  logAnything("UNKNOWN_EVENT", { action: "SOUNDS", msg, err, info });

const inTurn =
  <Args extends unknown[]>(operation: (...args: Args) => Promise<void>) =>
  (...args: Args): Promise<void> =>
    queue(() => operation(...args));

const loadSound = async (name: SoundName) => {
  const asset = assets[name];
  try {
    const sound = await createSound(asset).catch(async () => createSound(await findSoundAsset(asset)));
    if ((await sound.getStatus()).isLoaded) sounds.set(name, sound);
    else logFailure("FAILED_TO_LOAD", { key: name });
  } catch (err) {
    logFailure("FAILED_TO_LOAD", { key: name }, err);
  }
};

export const loadSounds = inTurn(async () => {
  await Promise.all((Object.keys(assets) as SoundName[]).map(loadSound));
});

export const enableRoomMode = inTurn(async () => {
  const audioDeviceType = getAudioDeviceType();
  try {
    if (canModifyAudioMode()) await setAudioSettings(roomOnSettings(audioDeviceType));
    isInRoomMode = true;
  } catch (err) {
    logFailure("FAILED_TO_ENABLE_ROOM_MODE", { audioDeviceType }, err);
  }
});

export const disableRoomMode = inTurn(async () => {
  try {
    if (canModifyAudioMode()) await setAudioSettings(roomOffSettings);
    isInRoomMode = false;
  } catch (err) {
    logFailure("FAILED_TO_DISABLE_ROOM_MODE", {}, err);
  }
});

export const handleRoomAudioDeviceChange = inTurn(async () => {
  if (!isInRoomMode || !canModifyAudioMode()) return;
  const audioDeviceType = getAudioDeviceType();
  try {
    await setAudioSettings(deviceSettings(audioDeviceType));
  } catch (err) {
    logFailure("FAILED_TO_UPDATE_ROOM_MODE", { audioDeviceType }, err);
  }
});

const playable = (name: SoundName) => (isInRoomMode && !canPlayInRoom(name) ? undefined : sounds.get(name));

export const playSound = inTurn(async (name: SoundName) => {
  try {
    await playable(name)?.replay();
  } catch (err) {
    logFailure("FAILED_TO_PLAY", { key: name }, err);
  }
});

export const startSoundLoop = inTurn(async (name: SoundName) => {
  const sound = playable(name);
  if (!sound) return;
  try {
    const { isLoaded, isLooping } = await sound.getStatus();
    if (!isLoaded || isLooping) return;
    const status = await sound.setLooping(true);
    if (status.isLoaded && !status.isPlaying) await sound.replay();
  } catch (err) {
    logFailure("FAILED_TO_START_LOOP", { key: name }, err);
  }
});

export const stopSoundLoop = inTurn(async (name: SoundName) => {
  const sound = sounds.get(name);
  if (!sound) return;
  const onFailure = (err: unknown, retries: number) =>
    logFailure("FAILED_TO_STOP_LOOP", { key: name, retries }, err);
  await stopSound(sound, { onFailure });
});
