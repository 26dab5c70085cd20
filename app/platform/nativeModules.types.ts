/** The app's own native modules, which come with the native projects. */
export type AndroidCallKeepModule = {
  /** The user's ringtone; null when there is none. */
  getDefaultRingtoneUri: () => Promise<string | null>;
  /** Creates a channel with the user's ringtone as its sound. Its notifications show over any app. */
  createRingChannel: (id: string, name: string, vibrationPattern: number[]) => Promise<void>;
  /** True once the app shows over the lock screen. */
  setActivityOnLockScreen: () => Promise<boolean>;
  unsetActivityOnLockScreen: () => Promise<void>;
};

export type PlioUtilsModule = {
  /** A new id for each native process. */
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
  /** Asks the phone for its outputs. The listeners get the answer. */
  updateDeviceList: () => void;
  /** Sends the sound of the room to this output. */
  setAudioDevice: (uid: string) => void;
  setMode: (mode: string | number) => Promise<void>;
};
