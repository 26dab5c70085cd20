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

/** Until Android's player is told how to treat sounds, each of them pauses the user's music. */
let isTold = platform.OS !== "android";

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

/** Settles when the sound is loaded, or when it has become clear that it will not be: see its status. */
export const createSound = async (source: SoundSource): Promise<Sound> => {
  // Else iOS falls silent with the end of a short sound, and so does a room that has just begun.
  const player = audio().createAudioPlayer(source, { keepAudioSessionActive: true });
  let removed = false;
  // Android's player calls itself neither loaded nor playing while it goes back to the start, or has come to the end.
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
        if (!isTold) await setAudioSettings({ staysActiveInBackground: false, playsInSilentMode: false });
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

/** Looks a file of the app up, bringing it onto the device if need be, and gives its address. */
export const findSoundAsset = async (asset: number): Promise<string> => {
  const [found] = await Asset.loadAsync(asset);
  if (!found) throw new Error("The app has no such sound");
  return found.localUri ?? found.uri;
};

/** How the phone treats the app's sound from now on. */
export const setAudioSettings = async (settings: AudioSettings): Promise<void> => {
  const isForRoom = settings.staysActiveInBackground;
  // The package would send everything to the loudspeaker or the earpiece, whatever output the user has picked.
  if (isForRoom === undefined) return;
  isTold = true;
  await audio().setAudioModeAsync(
    withoutUndefined({
      // Else each short sound takes the phone's sound from the room, and pauses the user's music.
      interruptionMode: "mixWithOthers" as const,
      shouldPlayInBackground: isForRoom,
      playsInSilentMode: settings.playsInSilentMode,
      shouldRouteThroughEarpiece: settings.playsThroughEarpiece,
      allowsRecording: settings.allowsRecording,
    }),
  );
  await AudioMode.setMode(isForRoom ? AudioMode.Mode.VIDEO_CALL : AudioMode.Mode.DEFAULT);
};
