/** The app's own native modules, which come with the native projects. */
export type AndroidCallKeepModule = {
  /** The user's ringtone; null when there is none. */
  getDefaultRingtoneUri: () => Promise<string | null>;
  /** A channel that sounds as the user's ringtone does. With a banner, its notifications come down over any app. */
  createRingChannel: (
    id: string,
    name: string,
    isBanner: boolean,
    vibrationPattern: number[],
  ) => Promise<void>;
  /** True once the app shows over the lock screen. */
  setActivityOnLockScreen: () => Promise<boolean>;
  unsetActivityOnLockScreen: () => Promise<void>;
};

export type PlioUtilsModule = {
  /** Names the running native process. */
  nativeSessionId: string;
  /** True for the first run of the scripts in this process, false after a reload. */
  upsertIsNativeColdBoot: () => Promise<boolean>;
};

/** An audio output as the phone reports it. */
export type PhoneAudioDevice = {
  /** "SPEAKER", "EARPIECE", "HEADPHONES", "BLUETOOTH" or another type of the phone. */
  type: string;
  name?: string;
  uid: string;
  selected: boolean;
};

export type AudioModeModule = {
  Event: { DEVICE_CHANGE_EVENT: string };
  Mode: { DEFAULT: string | number; AUDIO_CALL: string | number; VIDEO_CALL: string | number };
  /** Has the phone report its outputs; the answer comes to the listeners. */
  updateDeviceList: () => void;
  /** Sends the sound of the room to this output. */
  setAudioDevice: (uid: string) => void;
  setMode: (mode: string | number) => Promise<void>;
};
