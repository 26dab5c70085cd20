import { atom, useAtomValue } from "jotai";

/** What each switch is until the backend or a developer says otherwise. The flags screen shows this order. */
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
/** Remote values come unchecked: a reader takes any value that counts as true for "on". */
type DynamicFlags = Record<DynamicFlagName, unknown>;
export type FlagLayer = Partial<DynamicFlags>;

export const dynamicFlagNames = Object.keys(bundledDynamicFlags) as DynamicFlagName[];

export const pickDynamicKeys = (record: unknown): FlagLayer => {
  if (typeof record !== "object" || record === null) return {};
  const known = dynamicFlagNames.filter((name) => Object.hasOwn(record, name));
  return Object.fromEntries(known.map((name) => [name, (record as FlagLayer)[name]]));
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
