/** The views that gems can fly into: balances in headers, in the gem center, in the alert itself. */
import { NavigationContext } from "@react-navigation/native";
import { useCallback, useContext, useEffect, useState, useSyncExternalStore } from "react";
import type { View } from "react-native";
import { store } from "@/atoms/atomStore";
import { fullScreenTopPadding } from "@/components/tokens/theme";
import { gemsClaimAnimationStateAtom, type GemsClaimAnimationTarget, type Priority } from "./claimState";

/** What belongs to no screen, such as an alert, is always in front. */
const useIsScreenFocused = (): boolean => {
  const navigation = useContext(NavigationContext);
  const subscribe = useCallback(
    (listener: () => void) => {
      const stops = (["focus", "blur"] as const).map((event) => navigation?.addListener(event, listener));
      return () => stops.forEach((stop) => stop?.());
    },
    [navigation],
  );
  return useSyncExternalStore(subscribe, () => navigation?.isFocused() ?? true);
};

const changeTargets = (change: (targets: Map<number, GemsClaimAnimationTarget>) => void) =>
  store.set(gemsClaimAnimationStateAtom, (state) => {
    const targets = new Map(state.targets);
    change(targets);
    return { ...state, targets };
  });

/** For the component that shows a balance: its `viewProps` go on the view that the gems fly into. */
export const useRegisterGemsClaimAnimationTarget = (priority: Priority) => {
  const [instanceId] = useState(Math.random);
  const [view, setView] = useState<View | null>(null);
  const isFocused = useIsScreenFocused();

  useEffect(() => {
    if (!isFocused || !view) return;
    changeTargets((targets) => targets.set(instanceId, { instanceId, view, priority }));
    return () => changeTargets((targets) => targets.delete(instanceId));
  }, [instanceId, isFocused, priority, view]);

  // Else a phone leaves the view out, and nobody can measure it.
  return { viewProps: { ref: setView, collapsable: false } };
};

export type Place = { x: number; y: number; width: number; height: number };

const LONGEST_MEASUREMENT = 100;

/** A view that is just going away may never answer. */
const measure = (view: View) =>
  new Promise<Place | null>((resolve) => {
    const giveUp = setTimeout(() => resolve(null), LONGEST_MEASUREMENT);
    view.measureInWindow((x, y, width, height) => {
      clearTimeout(giveUp);
      resolve({ x, y, width, height });
    });
  });

const isBelowStatusBar = ({ y, height }: Place) => y + height / 2 > fullScreenTopPadding;

/** Where gems would fly to now. */
export const getClaimAnimationTarget = async (): Promise<Place | undefined> => {
  const targets = [...store.get(gemsClaimAnimationStateAtom).targets.values()];
  targets.sort((a, b) => b.priority - a.priority);
  const places = await Promise.all(targets.map(({ view }) => measure(view)));
  return places.find((place) => place !== null && isBelowStatusBar(place)) ?? undefined;
};
