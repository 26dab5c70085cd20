/** The views that gems can fly to: the balances in headers, in the gem center and in alerts. */
import { NavigationContext } from "@react-navigation/native";
import { useContext, useEffect, useState } from "react";
import type { View } from "react-native";
import { store } from "@/atoms/atomStore";
import { fullScreenTopPadding } from "@/components/tokens/theme";
import { gemsClaimAnimationStateAtom, type GemsClaimAnimationTarget, type Priority } from "./claimState";

const changeTargets = (change: (targets: Map<number, GemsClaimAnimationTarget>) => void) =>
  store.set(gemsClaimAnimationStateAtom, (state) => {
    const targets = new Map(state.targets);
    change(targets);
    return { ...state, targets };
  });

/** For components that show a balance: put the `viewProps` on the view that the gems fly to. */
export const useRegisterGemsClaimAnimationTarget = (priority: Priority) => {
  const [instanceId] = useState(Math.random);
  const [view, setView] = useState<View | null>(null);
  // Undefined outside of screens, as in an alert. Such a view is always in front.
  const navigation = useContext(NavigationContext);

  useEffect(() => {
    if (!view) return;
    const add = () => changeTargets((targets) => targets.set(instanceId, { instanceId, view, priority }));
    const remove = () => changeTargets((targets) => targets.delete(instanceId));
    if (!navigation || navigation.isFocused()) add();
    const stops = [navigation?.addListener("focus", add), navigation?.addListener("blur", remove)];
    return () => {
      stops.forEach((stop) => stop?.());
      remove();
    };
  }, [instanceId, navigation, priority, view]);

  // `collapsable`: Android would otherwise leave the view out, and it could not be measured.
  return { viewProps: { ref: setView, collapsable: false } };
};

export type Place = { x: number; y: number; width: number; height: number };

const LONGEST_MEASUREMENT = 100;

/** Gives up after a while, because a view that is being removed may never answer. */
const measure = (view: View) =>
  new Promise<Place | null>((resolve) => {
    const giveUp = setTimeout(() => resolve(null), LONGEST_MEASUREMENT);
    view.measureInWindow((x, y, width, height) => {
      clearTimeout(giveUp);
      resolve({ x, y, width, height });
    });
  });

const isBelowStatusBar = ({ y, height }: Place) => y + height / 2 > fullScreenTopPadding;

/** The place that gems fly to at this moment; undefined if no balance is in view. */
export const getClaimAnimationTarget = async (): Promise<Place | undefined> => {
  const targets = [...store.get(gemsClaimAnimationStateAtom).targets.values()];
  targets.sort((a, b) => b.priority - a.priority);
  const places = await Promise.all(targets.map(({ view }) => measure(view)));
  return places.find((place) => place !== null && isBelowStatusBar(place)) ?? undefined;
};
