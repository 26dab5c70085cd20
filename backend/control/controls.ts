/** What a person or a test can switch while the backend runs. A restart clears it all. */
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
  /** How many calls it meets; without a number, all. */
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
  /** "PATCH" is said only to phones for which an update waits. */
  outdatedType: string | null;
  flags: Record<string, unknown>;
  /** The device token comes by push a moment after an empty answer. */
  isDeviceTokenPushed: boolean;
  shouldUpdatePushToken: boolean;
  shouldUpdateDeviceInfo: boolean;
  /** Seconds: who has found no teammate by then is told so. */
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
  /** Stands in front of every call of the API. */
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
