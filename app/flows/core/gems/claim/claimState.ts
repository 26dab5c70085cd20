import { atom } from "jotai/vanilla";
import type { View } from "react-native";

/** Gems fly to the view with the highest priority among those on the screen. */
export const Priority = { normal: 0, high: 1 } as const;
export type Priority = (typeof Priority)[keyof typeof Priority];

export type GemsClaimAnimationTarget = { instanceId: number; view: View; priority: Priority };

export type Flight = {
  animationId: number;
  gems: number;
  /** The alert from which the gems were collected. */
  alertKey?: string;
};

type GemsClaimAnimationState = {
  targets: ReadonlyMap<number, GemsClaimAnimationTarget>;
  animationsInProgress: readonly Flight[];
  rewardAlertBalanceSlideInInProgress: boolean;
};

export const gemsClaimAnimationStateAtom = atom<GemsClaimAnimationState>({
  targets: new Map(),
  animationsInProgress: [],
  rewardAlertBalanceSlideInInProgress: false,
});

export const isClaimAnimatedAtom = atom(
  (get) => get(gemsClaimAnimationStateAtom).animationsInProgress.length > 0,
);

/** In milliseconds. The phases follow each other. */
export const gemsClaimAnimationDurations = { entry: 400, moveToCorner: 400, waitBeforeExit: 0, exit: 400 };

export const gemsClaimAnimationFullDuration = Object.values(gemsClaimAnimationDurations).reduce(
  (sum, duration) => sum + duration,
);

/** When the gems arrive at the balance, in milliseconds after the start. */
export const landingTime = gemsClaimAnimationFullDuration - gemsClaimAnimationDurations.exit;
