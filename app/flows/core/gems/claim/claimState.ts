import { atom } from "jotai/vanilla";
import type { View } from "react-native";

/** Gems fly to the view with the highest one that can be seen. */
export const Priority = { normal: 0, high: 1 } as const;
export type Priority = (typeof Priority)[keyof typeof Priority];

export type GemsClaimAnimationTarget = { instanceId: number; view: View; priority: Priority };

export type Flight = {
  animationId: number;
  gems: number;
  /** The alert that it was started from. */
  alertKey?: string;
};

type GemsClaimAnimationState = {
  targets: ReadonlyMap<number, GemsClaimAnimationTarget>;
  animationsInProgress: readonly Flight[];
  rewardAlertBalanceSlideInInProgress: boolean;
};

/** Everything that moves while gems are collected, and where to. */
export const gemsClaimAnimationStateAtom = atom<GemsClaimAnimationState>({
  targets: new Map(),
  animationsInProgress: [],
  rewardAlertBalanceSlideInInProgress: false,
});

export const isClaimAnimatedAtom = atom(
  (get) => get(gemsClaimAnimationStateAtom).animationsInProgress.length > 0,
);

/** In milliseconds, one after the other. */
export const gemsClaimAnimationDurations = { entry: 400, moveToCorner: 400, waitBeforeExit: 0, exit: 400 };

export const gemsClaimAnimationFullDuration = Object.values(gemsClaimAnimationDurations).reduce(
  (sum, duration) => sum + duration,
);

/** When the gems arrive in the purse. */
export const landingTime = gemsClaimAnimationFullDuration - gemsClaimAnimationDurations.exit;
