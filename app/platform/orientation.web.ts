/*
 * Gives the browser the orientation of the phone that the surrounding frame plays. A lock is sent
 * to the frame as a wish and announced once the window has the matching shape, while the
 * orientations themselves are read from what the frame tells about the phone.
 */
import { createEmitter } from "@/utils/createEmitter";
import type { DeviceOrientation, Orientation, OrientationLock } from "./orientation.types";
import { getPhone, onFrameMessage, phoneKnown, tellFrame } from "./phoneFrame.web";

const lockChanges = createEmitter<[lock: Orientation]>();

let lock: OrientationLock = "portrait";
/**
 * Reads the lock when it is called, so each later resize announces the latest one again.
 */
const tellLock = () => lockChanges.emit(lock === "portrait" ? "PORTRAIT" : "LANDSCAPE-LEFT");
// Listeners are called once the window has its new size, as on a phone: earlier, a screen would be half turned.
window.addEventListener("resize", tellLock);

/** Asks the frame to turn, which gives the window its new size. */
export const lockOrientation = async (wanted: OrientationLock): Promise<void> => {
  // Set before the frame is told, so that the resize that follows announces the new lock.
  lock = wanted;
  tellFrame({ type: "orientationLocked", lock });
  const isWide = window.innerWidth > window.innerHeight;
  // No resize is to be expected if the page has no frame around it or the window already has the
  // right shape. At 800 by 400, "landscape" is announced at once.
  if (window.parent === window || isWide === (lock === "landscape")) tellLock();
};

export const onOrientationLockChange = lockChanges.listen;

/**
 * The message may be about something else of the phone, so the listener is called only if the
 * value read differs from the last one.
 */
const onTurn = <Value>(read: () => Value, listener: (value: Value) => void) => {
  let last = read();
  return onFrameMessage("phoneChanged", () => {
    const value = read();
    if (value !== last) listener((last = value));
  });
};

export const onInterfaceOrientationChange = (listener: (orientation: Orientation) => void): (() => void) =>
  onTurn(() => getPhone().orientation, listener);

export const onDeviceOrientationChange = (listener: (orientation: DeviceOrientation) => void): (() => void) =>
  onTurn(() => getPhone().deviceOrientation, listener);

export const getInterfaceOrientation = async (): Promise<Orientation> => {
  await phoneKnown;
  return getPhone().orientation;
};

export const getDeviceOrientation = async (): Promise<DeviceOrientation> => {
  await phoneKnown;
  return getPhone().deviceOrientation;
};

export const initialOrientation: Orientation =
  window.innerWidth > window.innerHeight ? "LANDSCAPE-LEFT" : "PORTRAIT";
