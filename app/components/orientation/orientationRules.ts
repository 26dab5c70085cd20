/*
 * Decides from the phone's reports how screens are laid out, and at which side the room header
 * then stands. Both functions are pure and take the platform as an argument, so atoms and tests
 * can share them.
 */
import type { DeviceOrientation, Orientation } from "@/platform/orientation.types";
import type { PlatformName } from "@/platform/phone.types";

export const isAnyLandscape = (orientation: string): orientation is "LANDSCAPE-LEFT" | "LANDSCAPE-RIGHT" =>
  orientation === "LANDSCAPE-LEFT" || orientation === "LANDSCAPE-RIGHT";

type ReportedOrientations = {
  lock: Orientation;
  reported: Orientation;
  device: DeviceOrientation;
};

/** On iOS the side to which the user holds the phone wins over a report that disagrees with it. */
export const effectiveOrientation = (
  { lock, reported, device }: ReportedOrientations,
  os: PlatformName,
): Orientation => {
  // A portrait lock beats the other reports.
  if (!isAnyLandscape(lock)) return "PORTRAIT";
  if (os === "ios" && isAnyLandscape(device)) return device;
  // While the report is still portrait, the lock already names the coming side.
  return isAnyLandscape(reported) ? reported : lock;
};

type RoomHeaderSide = "top" | "left" | "right";

export const roomHeaderSide = (orientation: Orientation, os: PlatformName): RoomHeaderSide => {
  if (!isAnyLandscape(orientation)) return "top";
  // LANDSCAPE-LEFT gives "left" on Android and "right" on iOS; LANDSCAPE-RIGHT gives the reverse.
  return (orientation === "LANDSCAPE-LEFT") === (os === "android") ? "left" : "right";
};
