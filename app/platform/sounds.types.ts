export type SoundStatus = { isLoaded: boolean; isPlaying: boolean; isLooping: boolean };

export type Sound = {
  getStatus: () => Promise<SoundStatus>;
  /** Plays from the start. */
  replay: () => Promise<SoundStatus>;
  setLooping: (looping: boolean) => Promise<SoundStatus>;
  stop: () => Promise<SoundStatus>;
  unload: () => Promise<void>;
};

/** A file of the app, as `require` returns it, or an address. */
export type SoundSource = number | string;

/** A setting that is left out stays as it was. */
export type AudioSettings = {
  staysActiveInBackground?: boolean;
  /** iOS */
  playsInSilentMode?: boolean;
  /** Android */
  playsThroughEarpiece?: boolean;
  /** iOS */
  allowsRecording?: boolean;
};
