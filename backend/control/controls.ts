/** Settings that a person or a test can change while the backend runs. A restart clears them. */
import { setTimeout as wait } from "node:timers/promises";
import { Refusal } from "../server/refusal";

/** Slows down or refuses every call of one GraphQL operation ("pollServer") or REST path ("/public/open-link"). */
type Rule = {
  call: string;
  delay?: number;
  /** Code of the refusal; without one the call goes through after its delay. */
  code?: string;
  text?: string;
  status?: number;
  /** To how many calls it applies; to all if missing. */
  times?: number;
};

/** Any text locks the feature; phones know "MAINTENANCE" and "OUTDATED" by name. */
type Locks = Partial<
  Record<
    | "friendsLockedType"
    | "boostLockedType"
    | "matchingLockedType"
    | "gamesLockedType"
    | "settingsLockedType"
    | "onboardingLockedType"
    | "loginLockedType",
    string | null
  > &
    Record<
      "matchingUnlockHours" | "matchingUnlockMins" | "nonMatchingUnlockHours" | "nonMatchingUnlockMins",
      number | null
    >
>;

export type Settings = {
  isUnderMaintenance: boolean;
  locks: Locks;
  /** "PATCH" is sent only to phones for which an update waits. */
  outdatedType: string | null;
  flags: Record<string, unknown>;
  /** Whether phones get their device token by push, a moment after an empty answer. */
  isDeviceTokenPushed: boolean;
  shouldUpdatePushToken: boolean;
  shouldUpdateDeviceInfo: boolean;
  /** Seconds after which a search for a teammate ends without one. */
  matchingEndsAfter: number;
  rules: Rule[];
};

const createSettings = (): Settings => ({
  isUnderMaintenance: false,
  locks: {},
  outdatedType: null,
  flags: { enableOnboardingRewards: true, questsBackend: true, gemsForMatching: true },
  isDeviceTokenPushed: false,
  shouldUpdatePushToken: false,
  shouldUpdateDeviceInfo: false,
  matchingEndsAfter: 180,
  rules: [],
});

export type Controls = {
  readonly settings: Settings;
  change: (changes: Partial<Settings>) => void;
  reset: () => void;
  /** Runs before every call of the API, and delays or refuses it if a setting says so. */
  pass: (call: string) => Promise<void>;
};

export const createControls = (): Controls => {
  let settings = createSettings();
  return {
    get settings() {
      return settings;
    },
    change: (changes) => {
      settings = { ...settings, ...changes };
    },
    reset: () => {
      settings = createSettings();
    },
    pass: async (call) => {
      const rule = settings.rules.find((candidate) => candidate.call === call && candidate.times !== 0);
      if (rule?.times) rule.times--;
      if (rule?.delay) await wait(rule.delay);
      if (rule?.code) throw new Refusal(rule.code, { status: rule.status, text: rule.text });
      if (settings.isUnderMaintenance) throw new Refusal("HALVO_SERVER_UNDER_MAINTENANCE", { status: 503 });
    },
  };
};
