import { Asset } from "expo-asset";
import type * as ExpoAudio from "expo-audio";
import { withoutUndefined } from "@/utils/withoutUndefined";
import { Failure } from "@/utils/Failure";
import { AudioMode } from "./audioMode";
import { platform } from "./platform";
import type { AudioSettings, Sound, SoundSource, SoundStatus } from "./sounds.types";

export type { AudioSettings, Sound, SoundSource, SoundStatus };

// The package extends its native half while it loads.
const audio = (): typeof ExpoAudio => require("expo-audio");

const LOADING_TIMEOUT = 5000;

/** On Android every sound pauses the user's music until the audio mode is set. */
let isModeSet = platform.OS !== "android";

const whenLoaded = (player: ExpoAudio.AudioPlayer) =>
  new Promise<void>((resolve) => {
    const done = () => {
      clearTimeout(timeout);
      subscription.remove();
      resolve();
    };
    const timeout = setTimeout(done, LOADING_TIMEOUT);
    const subscription = player.addListener("playbackStatusUpdate", ({ isLoaded }) => isLoaded && done());
    if (player.isLoaded) done();
  });

/** Settles when the sound is loaded or has failed to load, which its status tells. */
export const createSound = async (source: SoundSource): Promise<Sound> => {
  // Without this, the end of a short sound also silences a room that has just begun on iOS.
  const player = audio().createAudioPlayer(source, { keepAudioSessionActive: true });
  let removed = false;
  // Kept here, because Android's player reports neither while it rewinds and after the end.
  let hasLoaded = false;
  let isPlaying = false;
  player.addListener("playbackStatusUpdate", ({ didJustFinish }) => {
    if (didJustFinish && !player.loop) isPlaying = false;
  });
  await whenLoaded(player);

  const status = (): SoundStatus => ({
    isLoaded: !removed && (hasLoaded ||= player.isLoaded),
    isPlaying: !removed && isPlaying,
    isLooping: !removed && player.loop,
  });
  const change = async (step: () => unknown) => {
    if (removed) throw new Failure("SOUND_NOT_LOADED", "The sound is not loaded");
    await step();
    return status();
  };

  return {
    getStatus: async () => status(),
    replay: () =>
      change(async () => {
        if (!isModeSet) await setAudioSettings({ staysActiveInBackground: false, playsInSilentMode: false });
        await player.seekTo(0);
        player.play();
        isPlaying = true;
      }),
    setLooping: (looping) => change(() => void (player.loop = looping)),
    stop: () =>
      change(async () => {
        isPlaying = false;
        player.pause();
        await player.seekTo(0);
      }),
    unload: async () => {
      if (!removed) player.remove();
      removed = true;
    },
  };
};

/** The address of one of the app's own sound files. Downloads the file first if necessary. */
export const findSoundAsset = async (asset: number): Promise<string> => {
  const [found] = await Asset.loadAsync(asset);
  if (!found) throw new Error("The app has no such sound");
  return found.localUri ?? found.uri;
};

export const setAudioSettings = async (settings: AudioSettings): Promise<void> => {
  const isForRoom = settings.staysActiveInBackground;
  // Such settings only choose the output, and with them the package would override the user's own choice.
  if (isForRoom === undefined) return;
  isModeSet = true;
  await audio().setAudioModeAsync(
    withoutUndefined({
      // Any other mode lets a short sound interrupt the room and pause the user's music.
      interruptionMode: "mixWithOthers" as const,
      shouldPlayInBackground: isForRoom,
      playsInSilentMode: settings.playsInSilentMode,
      shouldRouteThroughEarpiece: settings.playsThroughEarpiece,
      allowsRecording: settings.allowsRecording,
    }),
  );
  await AudioMode.setMode(isForRoom ? AudioMode.Mode.VIDEO_CALL : AudioMode.Mode.DEFAULT);
};
