import { useAtomValue } from "jotai";
import { useEffect } from "react";
import type { OrientationLock } from "@/platform/orientation.types";
import { store } from "@/atoms/atomStore";
import { useValueRef } from "@/utils/useValueRef";
import { orientationLockDesiredAtom } from "./orientationAtoms";

type ScreenNavigation = {
  /** Stacks that turn their screens one by one read `orientation`; under the others the whole app turns. */
  setOptions(options: object): void;
  navigate(name: "VOICE_CHAT", params: undefined, options: { pop: true }): void;
};

/** Turns the phone for as long as the screen is shown. Screens of the room above it close. */
export const useOrientationLockSwitcher = (navigation: ScreenNavigation, desired: OrientationLock) => {
  const lock = useAtomValue(orientationLockDesiredAtom);

  useEffect(() => {
    store.set(orientationLockDesiredAtom, desired);
    return () => store.set(orientationLockDesiredAtom, "portrait");
  }, [desired]);

  // Only a turn closes what lies above, not a new navigation object.
  const latest = useValueRef(navigation);
  useEffect(() => {
    latest.current.setOptions({ orientation: lock });
    latest.current.navigate("VOICE_CHAT", undefined, { pop: true });
  }, [latest, lock]);

  useEffect(() => () => latest.current.setOptions({ orientation: "portrait" }), [latest]);
};
