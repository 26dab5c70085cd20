import { useAtomValue } from "jotai";
import { useEffect } from "react";
import type { OrientationLock } from "@/platform/orientation.types";
import { store } from "@/atoms/atomStore";
import { useValueRef } from "@/utils/useValueRef";
import { orientationLockDesiredAtom } from "./orientationAtoms";

type ScreenNavigation = {
  /** Only native stacks, which turn single screens, read the option `orientation`. Elsewhere the whole app turns. */
  setOptions(options: object): void;
  navigate(name: "VOICE_CHAT", params: undefined, options: { pop: true }): void;
};

/** Turns the phone while the screen is mounted. Each turn closes the screens above `VOICE_CHAT`. */
export const useOrientationLockSwitcher = (navigation: ScreenNavigation, desired: OrientationLock) => {
  const lock = useAtomValue(orientationLockDesiredAtom);

  useEffect(() => {
    store.set(orientationLockDesiredAtom, desired);
    return () => store.set(orientationLockDesiredAtom, "portrait");
  }, [desired]);

  // In a ref, because only a turn may close the screens above, not a new navigation object.
  const latest = useValueRef(navigation);
  useEffect(() => {
    latest.current.setOptions({ orientation: lock });
    latest.current.navigate("VOICE_CHAT", undefined, { pop: true });
  }, [latest, lock]);

  useEffect(() => () => latest.current.setOptions({ orientation: "portrait" }), [latest]);
};
