import { Asset } from "expo-asset";
import { Failure } from "@/utils/Failure";
import type { AudioSettings, Sound, SoundSource, SoundStatus } from "./sounds.types";

const LOADING_TIMEOUT = 5000;
const HAVE_ENOUGH_DATA = 4;

/** Gives up after a while, because the way into a room waits for this. */
const whenLoaded = (audio: HTMLAudioElement) =>
  new Promise<void>((resolve) => {
    const timeout = setTimeout(resolve, LOADING_TIMEOUT);
    const done = () => {
      clearTimeout(timeout);
      resolve();
    };
    audio.addEventListener("canplaythrough", done, { once: true });
    audio.addEventListener("error", done, { once: true });
    audio.load();
  });

export const createSound = async (source: SoundSource): Promise<Sound> => {
  const audio = new Audio(typeof source === "number" ? Asset.fromModule(source).uri : source);
  audio.preload = "auto";
  await whenLoaded(audio);
  let isLoaded = audio.readyState === HAVE_ENOUGH_DATA;

  const status = (): SoundStatus => ({
    isLoaded,
    isPlaying: isLoaded && !audio.paused && !audio.ended,
    isLooping: isLoaded && audio.loop,
  });
  const change = async (step: () => unknown) => {
    if (!isLoaded) throw new Failure("SOUND_NOT_LOADED", "The sound is not loaded");
    await step();
    return status();
  };
  const rewind = () => {
    audio.pause();
    audio.currentTime = 0;
  };

  return {
    getStatus: async () => status(),
    replay: () =>
      change(() => {
        rewind();
        return audio.play();
      }),
    setLooping: (looping) => change(() => void (audio.loop = looping)),
    stop: () => change(rewind),
    unload: async () => {
      audio.pause();
      audio.removeAttribute("src");
      isLoaded = false;
    },
  };
};

export const findSoundAsset = async (asset: number): Promise<string> => Asset.fromModule(asset).uri;

/** A browser has no such settings: it plays everything through one output, also in the background. */
export const setAudioSettings = async (_settings: AudioSettings): Promise<void> => undefined;
