import { atom, useAtomValue } from "jotai";
import { isRecord } from "@/utils/isRecord";

/** The value of each flag until the backend or a developer changes it. The flags screen keeps this order. */
export const bundledDynamicFlags = {
  animatedAllLayout: false,
  animatedFeaturedGameItem: false,
  animatedInviteFriendsChallenge: false,
  animatedRoomTopNavTimer: false,
  animatedSplashScreen: false,
  animatedMatchingChooseGames: false,
  animatedCurationList: false,
  animatedInviteList: false,
  animatedFriendSuggestionList: false,
  questsBackend: false,
  enableOnboardingRewards: false,
  gemsForMatching: false,
  newSounds: true,
};

export type DynamicFlagName = keyof typeof bundledDynamicFlags;
/** The backend may send values of any type. Every truthy one means "on". */
type DynamicFlags = Record<DynamicFlagName, unknown>;
export type FlagLayer = Partial<DynamicFlags>;

export const dynamicFlagNames = Object.keys(bundledDynamicFlags) as DynamicFlagName[];

export const pickDynamicKeys = (record: unknown): FlagLayer => {
  if (!isRecord(record)) return {};
  const known = dynamicFlagNames.filter((name) => Object.hasOwn(record, name));
  return Object.fromEntries(known.map((name) => [name, record[name]]));
};
export { pickDynamicKeys as pickAllKeys };

export const remoteFlagsAtom = atom<FlagLayer>({});
export const overrideFlagsAtom = atom<FlagLayer>({});

export const dynamicFlagsAtom = atom((get): DynamicFlags => ({
  ...bundledDynamicFlags,
  ...pickDynamicKeys(get(remoteFlagsAtom)),
  ...pickDynamicKeys(get(overrideFlagsAtom)),
}));

export const useDynamicFlags = () => ({ dynamicFlags: useAtomValue(dynamicFlagsAtom) });
