import { atom } from "jotai";
import {
  getDeviceOrientation,
  getInterfaceOrientation,
  initialOrientation,
  lockOrientation,
  onDeviceOrientationChange,
  onInterfaceOrientationChange,
  onOrientationLockChange,
  type DeviceOrientation,
  type Orientation,
  type OrientationLock,
} from "@/platform/orientation";
import { platform } from "@/platform/platform";
import { store } from "@/atoms/atomStore";
import { effectiveOrientation, isAnyLandscape, roomHeaderSide } from "./orientationRules";
import { watchOrientationLock } from "./watchOrientationLock";

/** The orientation that the app wants. Screens set it through `useOrientationLockSwitcher`. */
export const orientationLockDesiredAtom = atom<OrientationLock>("portrait");

/** True from the moment the app wants another orientation until the phone has turned. */
export const orientationRotatingAtom = atom(false);

/** What the phone reports: its lock, how the interface lies and how the phone is held. */
export const orientationLockAtom = atom<Orientation>("PORTRAIT");
export const reportedOrientationAtom = atom<Orientation>("PORTRAIT");
export const deviceOrientationAtom = atom<DeviceOrientation>(initialOrientation);

export const orientationAtom = atom((get) =>
  effectiveOrientation(
    {
      lock: get(orientationLockAtom),
      reported: get(reportedOrientationAtom),
      device: get(deviceOrientationAtom),
    },
    platform.OS,
  ),
);

export const orientationAnyLandscapeAtom = atom((get) => isAnyLandscape(get(orientationAtom)));

export const orientationRoomTopMenuAlignAtom = atom((get) =>
  roomHeaderSide(get(orientationAtom), platform.OS),
);

// These listeners stay for as long as the app runs.
onOrientationLockChange((lock) => store.set(orientationLockAtom, lock));
onInterfaceOrientationChange((orientation) => store.set(reportedOrientationAtom, orientation));
onDeviceOrientationChange((orientation) => store.set(deviceOrientationAtom, orientation));
// If the phone does not answer, the atoms keep their initial values until it turns.
getInterfaceOrientation().then(
  (orientation) => store.set(reportedOrientationAtom, orientation),
  () => undefined,
);
getDeviceOrientation().then(
  (orientation) => store.set(deviceOrientationAtom, orientation),
  () => undefined,
);

watchOrientationLock({
  getDesired: () => store.get(orientationLockDesiredAtom),
  onDesiredChange: (listener) => store.sub(orientationLockDesiredAtom, listener),
  setRotating: (isRotating) => store.set(orientationRotatingAtom, isRotating),
  lockOrientation,
});
